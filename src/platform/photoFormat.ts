const accepted = ['image/jpeg', 'image/jpg', 'image/png'];

/** Servers take no others; where the phone does not say the type, the picture may pass. */
export const isJpegOrPng = (type: string) => type === '' || accepted.includes(type);
