import { Linking } from 'react-native';
import { expect, test, vi } from 'vitest';
import { openFirstAvailable } from './links';

test("a web page can open other apps, but none of the phone's files", async () => {
  const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  expect(await openFirstAvailable(['file:///data/x', 'CONTENT://media/1'])).toBe(false);
  expect(await openFirstAvailable(['file:///data/x', 'maya://pay'])).toBe(true);
  expect(open.mock.calls).toEqual([['maya://pay', '_self']]);
});
