import { expect, test } from 'vitest';
import { linesOf } from './lines';

test('a group begins a line of its own, under its heading if it has one', () => {
  const groupOf = (word: string) => word.replace(/\d/, '');
  expect(linesOf(['a1', 'a2', 'a3', 'b1', '1'], 2, groupOf)).toEqual([
    'a',
    ['a1', 'a2'],
    ['a3'],
    'b',
    ['b1'],
    ['1'],
  ]);
  expect(linesOf(['a1', 'b1'], 1)).toEqual([['a1'], ['b1']]);
});
