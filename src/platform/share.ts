import { Share } from 'react-native';

/** `url` is a data URI. */
export async function sharePicture(url: string, title: string, message: string) {
  const { default: Sharing } = await import('react-native-share');
  await Sharing.open({
    url,
    title,
    subject: title,
    message,
    // Otherwise the library saves the picture where other apps can't read it.
    useInternalStorage: true,
    failOnCancel: false,
  });
}

export async function shareText(message: string, title: string) {
  await Share.share({ message, title });
}
