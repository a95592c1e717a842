import { getRandomBytes } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, type MMKV } from 'react-native-mmkv';

const keyName = 'corvane-storage-key';
let opened: Promise<MMKV> | undefined;

/**
 * Opens the file with the app's saved data. It is encrypted, with its key in the phone's secure
 * store.
 */
async function open(): Promise<MMKV> {
  let encryptionKey = await SecureStore.getItemAsync(keyName);
  if (!encryptionKey) {
    encryptionKey = randomKey();
    await SecureStore.setItemAsync(keyName, encryptionKey);
  }
  return createMMKV({ id: 'corvane', encryptionKey, encryptionType: 'AES-256' });
}

function randomKey(): string {
  const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_';
  return Array.from(getRandomBytes(32), (byte) => characters[byte % 64]).join('');
}

const storage = () => {
  opened ??= open();
  return opened;
};

export async function readText(key: string): Promise<string | null> {
  return (await storage()).getString(key) ?? null;
}

/** Fails if the phone's storage is full or its secure store does not work. */
export async function writeText(key: string, text: string) {
  (await storage()).set(key, text);
}
