import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { lines, pictures } from '@/assets/images.generated.web';

test('every picture has its file', () => {
  const files = [pictures, lines].flatMap((table) => Object.values(table)).map(({ uri }) => uri);
  expect(files.length).toBeGreaterThan(400);
  expect(files.filter((file) => !existsSync(`public${file}`))).toEqual([]);
});
