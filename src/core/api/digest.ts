/*
 * Hashes the UTF-8 bytes of a text to lower-case hex: 32 characters for MD5, 40 for SHA-1.
 */
import { md5 as digest, sha1 as longDigest } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The server expects signatures in MD5. */
export const md5 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));

export const sha1 = (text: string) => bytesToHex(longDigest(utf8ToBytes(text)));
