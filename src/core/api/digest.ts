import { md5 as digest, sha1 as longDigest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Lower-case hexadecimal MD5 of the text's UTF-8 bytes, as the server expects it in signatures. */
export const md5 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));

/** SHA-1 of the text's UTF-8 bytes, in lower-case hexadecimal. */
export const sha1 = (text: string) => bytesToHex(longDigest(utf8ToBytes(text)));
