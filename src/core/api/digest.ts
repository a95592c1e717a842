import { md5 as digest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Lower-case hexadecimal MD5 of the text's UTF-8 bytes, as the server's signatures ask. */
export const md5 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));
