/** A random id in its usual form of 36 characters. */
export { randomUUID } from 'expo-crypto';
