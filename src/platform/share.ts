import { Share } from 'react-native';

/** Offers a picture, given as data, with some words to the phone's other apps. */
export async function sharePicture(url: string, title: string, message: string) {
  const { default: Sharing } = await import('react-native-share');
  await Sharing.open({
    url,
    title,
    subject: title,
    message,
    // Other apps cannot read its file anywhere else.
    useInternalStorage: true,
    failOnCancel: false,
  });
}

export async function shareText(message: string, title: string) {
  await Share.share({ message, title });
}
