/** A random UUID of 36 characters. */
export { randomUUID } from 'expo-crypto';
