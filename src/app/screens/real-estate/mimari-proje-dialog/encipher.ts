import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';

/**
 * Enciphers a text as the map proxy expects it: AES-256-CBC in OpenSSL's passphrase form, which is
 * "Salted__", the salt and the ciphertext as base64.
 */
export function encipher(text: string, passphrase: string): string {
  const salt = randomBytes(8);
  const secret = concatBytes(utf8ToBytes(passphrase), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const iv = md5(concatBytes(second, secret));
  const ciphertext = cbc(concatBytes(first, second), iv).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...concatBytes(utf8ToBytes('Salted__'), salt, ciphertext)));
}
