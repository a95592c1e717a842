import { expect, test, vi } from 'vitest';
import { getPhoto } from './photos';

vi.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: () => Promise.reject({ code: 'ERR_USER_REJECTED_PERMISSIONS' }),
}));

test('a camera without the storage permission names that permission', async () => {
  await expect(getPhoto('camera')).rejects.toThrow('storage access');
});
