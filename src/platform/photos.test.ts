import { expect, test, vi } from 'vitest';
import { getPhoto } from './photos';

vi.mock('expo-image-picker', () => ({
  requestCameraPermissionsAsync: async () => ({ granted: true }),
  launchCameraAsync: () => Promise.reject({ code: 'ERR_USER_REJECTED_PERMISSIONS' }),
}));

test('a camera that may not save its photo names the permission', async () => {
  await expect(getPhoto('camera')).rejects.toThrow('storage access');
});
