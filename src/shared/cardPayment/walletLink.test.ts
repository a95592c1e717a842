import { expect, test } from 'vitest';
import { walletLink } from './walletLink';

test.each([
  ['', undefined],
  ['https://pay.example/?next=intent://x', undefined],
  ['gcash://pay?id=1', 'gcash://pay?id=1'],
  ['intent://pay?id=1#Intent;scheme=gcash;package=a.b;end', 'gcash://pay?id=1'],
  ['intent://pay#Intent;scheme=maya;end', 'maya://pay'],
  ['intent://pay?id=1#Intent;end', 'gcash://pay?id=1#Intent;end'],
  ['intent://#Intent;scheme=maya;end', 'gcash://#Intent;scheme=maya;end'],
])('the link %j opens as %j', (address, link) => {
  expect(walletLink(address)).toBe(link);
});
