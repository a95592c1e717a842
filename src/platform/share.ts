import { Share } from 'react-native';

/** Shares a picture, given as a data URI, with a text. */
export async function sharePicture(url: string, title: string, message: string) {
  const { default: Sharing } = await import('react-native-share');
  await Sharing.open({
    url,
    title,
    subject: title,
    message,
    // The picture must be in internal storage, because other apps can't read it in any other
    // folder.
    useInternalStorage: true,
    failOnCancel: false,
  });
}

export async function shareText(message: string, title: string) {
  await Share.share({ message, title });
}
