import { type FormValues, notEmpty } from '@/components/form/useForm';
import { Validators } from '@/core/validators';
import { isPlainCode } from '../cartEntries';
import type { StringOrNumber } from '../requests';
import type { ProductBody, SellerProduct } from './requests';

export type Mode = 'new' | 'edit' | 'resubmission';

const categories = [
  'Apparel, Bags, and Accessories',
  'Beauty, Fragrances, and Health and Wellness',
  'Babies and Kids',
  'Home and Living',
  'Pet Care',
  'Mobile and Electronics',
  'Car/Motorcycle Parts and Accessories',
  'Travel, Hobbies, Sports and Games',
  'Food and Consumables',
  'Grocery Items',
];

const resubmissionCategories = ['Accessory', 'Beauty Care', 'Wellness', 'Other'];

const icon = 'document' as const;

/** Text without digits, such as ".", counts as empty. */
const decimal = {
  icon,
  keyboardType: 'decimal-pad',
  filter: Validators.numberWithDot,
  rules: [(text: string) => Number.isNaN(Number.parseFloat(text)) && notEmpty('', {})],
} as const;

export function productFields(mode: Mode) {
  const naming = { icon, disabled: mode === 'edit' };
  return [
    { ...naming, key: 'name', label: 'Product Name' },
    { key: 'description', label: 'Product Description', icon, lines: 5 },
    {
      ...naming,
      key: 'category',
      label: 'Category',
      kind: 'choice',
      placeholder: 'Select Category',
      options: mode === 'new' ? categories : resubmissionCategories,
    },
    {
      ...naming,
      key: 'code',
      label: 'Product Code',
      filter: mode === 'new' ? Validators.noSpace : undefined,
      rules: [(text: string) => mode !== 'edit' && !isPlainCode(text) && invalidCode],
    },
    [
      { ...decimal, key: 'price', label: 'Price' },
      { ...decimal, key: 'weight', label: 'Weight' },
    ],
    { key: 'stock', label: 'Stocks', kind: 'counter', max: 9999, editable: true },
  ] as const;
}

const invalidCode = `The code can't contain "|" or ",".`;

type Details = FormValues<ReturnType<typeof productFields>>;

const prefix = 'SP-';

/** "1,150.75" would otherwise be read as 1. */
const withoutCommas = (number?: StringOrNumber) => String(number ?? '').replaceAll(',', '');

export function detailsOf(product: SellerProduct): Details {
  const code = String(product.product_code ?? '');
  return {
    name: String(product.product_name ?? ''),
    description: String(product.product_desc ?? ''),
    category: product.category,
    code: code.startsWith(prefix) ? code.slice(prefix.length) : code,
    price: withoutCommas(product.price),
    weight: withoutCommas(product.weight),
    stock: Number.parseInt(withoutCommas(product.inventory), 10) || 0,
  };
}

export const productBody = (
  mode: Mode,
  seller: string,
  details: Details,
  original?: SellerProduct,
): ProductBody => ({
  ...(mode === 'resubmission' && { old_product: original?.product_code }),
  seller_regcode: seller,
  product_code: prefix + details.code,
  product_name: details.name,
  product_desc: details.description,
  price: Number.parseFloat(details.price),
  weight: Number.parseFloat(details.weight),
  inventory: details.stock,
  category: details.category ?? '',
  product_image: original?.product_image ?? '',
});
