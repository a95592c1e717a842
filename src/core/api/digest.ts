import { md5 as digest, sha1 as longDigest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Lower-case hexadecimal MD5 of the text's UTF-8 bytes, as the server's signatures ask. */
export const md5 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));

/** The same with SHA-1. */
export const sha1 = (text: string) => bytesToHex(longDigest(utf8ToBytes(text)));
