import { expect, test } from 'vitest';
import { validateFields } from '@/components/form/useForm';
import { detailsOf, productBody, productFields } from './product';

const former = {
  product_code: 'SP-SP-1',
  product_name: 'Mat',
  product_desc: 'Woven',
  category: 'Pet Care',
  price: '1,250.50',
  weight: 1,
  inventory: '7',
  product_image: 'https://example.org/old.png',
} as const;

test.each([
  ['new', false, 10, 'AB', 'seller_regcode'],
  ['edit', true, 4, 'A B', 'seller_regcode'],
  ['resubmission', false, 4, 'A B', 'old_product'],
] as const)('the form for %s', (mode, isFixed, categories, code, firstKey) => {
  const [name, , category, codeField] = productFields(mode);
  expect([name, category, codeField].map(({ disabled }) => disabled)).toEqual(
    Array(3).fill(isFixed),
  );
  expect(category.options).toHaveLength(categories);
  expect(codeField.filter?.('A B') ?? 'A B').toBe(code);
  const body = productBody(mode, 'F1', detailsOf(former), former);
  expect(Object.keys(body)[0]).toBe(firstKey);
  expect(body).toMatchObject({ ...former, price: 1250.5, inventory: 7 });
});

test.each([
  ['new', 'P950|1,P400', true],
  ['resubmission', 'A,B', true],
  ['resubmission', 'A B', false],
  ['edit', 'A|B', false],
] as const)('the form for %s with the code "%s"', (mode, code, isRefused) => {
  const errors = validateFields(productFields(mode).flat(), { ...detailsOf(former), code });
  expect('code' in errors).toBe(isRefused);
});

test.each([
  ['12.5.3', 12.5],
  ['.5', 0.5],
  ['..', undefined],
  ['', undefined],
])('a price of "%s" is %s', (price, sent) => {
  const details = { ...detailsOf(former), price };
  const errors = validateFields(productFields('new').flat(), details);
  expect(errors).toEqual(sent ? {} : { price: 'This field is required.' });
  if (sent) expect(productBody('new', 'F1', details).price).toBe(sent);
});
