import { recordsIn } from '@/core/api/recordsIn';
import { type Group, groupBy } from '@/core/groupBy';
import { capitalized } from '@/core/text';
import { isSoldOut } from '../products';
import type { SellerProduct, Uploads } from './requests';

export const reviews = ['PENDING', 'APPROVED', 'DENIED'] as const;

export const totalItems = (uploads?: Uploads) =>
  reviews.reduce((sum, review) => sum + (Number(uploads?.[review]?.count) || 0), 0);

export function stockLists(products?: SellerProduct[]) {
  const all = recordsIn(products);
  return {
    all,
    inStock: all.filter((product) => !isSoldOut(product)),
    outStock: all.filter(isSoldOut),
  };
}

export const byCategory = (products: SellerProduct[]): Group<SellerProduct>[] =>
  groupBy(products, ({ category = '' }) => String(category))
    .map(({ title, items }) => ({ title: capitalized(title.replace('_', ' ')), items }))
    .sort((one, other) => Number(one.title > other.title) - Number(one.title < other.title));

type Sales = { name: string; sales: number };

export function bestSellers(records: readonly Sales[]) {
  const sum = (some: readonly Sales[]) => some.reduce((total, { sales }) => total + sales, 0);
  const sorted = [...records].sort((one, other) => other.sales - one.sales);
  return [...sorted.slice(0, 4), { name: 'Others', sales: sum(sorted.slice(4)) }].map(
    ({ name, sales }) => {
      const share = (sales / sum(records)) * 100;
      return { share, label: `${name} (${share.toFixed(2)}%)` };
    },
  );
}
