/*
 * Builds the shop's products from a table when the module loads, and serves their list and
 * pictures. `productsByCode` is the shared store: orders look products up in it and change `stock`
 * on the same objects, so the list shows what is left after each purchase. The table is in pesos,
 * the products in centavos.
 */
import { settings } from '../../src/core/settings.generated.ts';
import { formatPesos } from '../core/formats.ts';
import { pictureReply, type RawReply, rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { action, webGet } from '../core/routes.ts';
import { oneOf } from '../core/validators.ts';
import { drawProduct } from './drawings.ts';

/** Prices are in centavos. A product without `giftPrice` can't be paid with gift checks. */
export type Product = {
  name: string;
  description: string;
  price: number;
  dealerPrice: number;
  /**
   * Its absence is the only mark that gift checks are refused: the list then says "0" in
   * `gc_allow`, and `linesOf` refuses the payment.
   */
  giftPrice?: number;
  points: number;
  weight: number;
  /**
   * Lowered by a purchase and raised again by a cancellation.
   */
  stock: number;
  /**
   * A finished reply, drawn once and sent again for later requests.
   */
  picture: RawReply;
  /** The picture's URL. Only products that a seller has submitted have one. */
  image?: string;
};

/** Columns: code, name, pesos, stock, kilograms, shape, colour, word on the label, description. */
// biome-ignore format: one product in a line
const catalogue = [
  ['P100', 'Papaya Soap', 100.75, 5000, 0.14, 'bar', '#f2994a', 'PAPAYA', 'A mild bar for face and body.'],
  ['P200', 'Barako Coffee', 250, 5000, 0.25, 'pouch', '#7a4a2b', 'BARAKO', 'Dark roast from Batangas, ground.'],
  ['P300', 'Virgin Coconut Oil', 349.5, 5000, 0.5, 'bottle', '#2d9cdb', 'COCO', 'Cold pressed, 500 ml.'],
  ['P400', 'Malunggay and Turmeric Herbal Tea with Lemongrass, Family Pack of 60 Bags', 1280, 800, 0.3, 'box', '#27ae60', 'HERBAL', 'Leaves and roots from small farms in Quezon, dried in the shade. One bag makes a pot for four.'],
  ['P500', 'Wild Honey', 420, 3, 0.35, 'jar', '#f2b01e', 'HONEY', 'Gathered in the forests of Palawan.'],
  ['P600', 'Ube Jam', 280, 0, 0.34, 'jar', '#853ccf', 'UBE', 'Cooked slowly, with milk and butter.'],
  ['P700', 'Charcoal Soap', 99.5, 900, 0.14, 'bar', '#575652', 'BAMBOO', ''],
  ['P800', 'Calamansi Juice', 185, 640, 0.8, 'bottle', '#8bc34a', 'CITRUS', 'Concentrate for twenty glasses.'],
  ['P900', 'Herbal Toothpaste', 135, 720, 0.15, 'tube', '#19a992', 'MINT', 'With guava leaf and mint.'],
  ['P910', 'Dried Mangoes', 165, 950, 0.2, 'pouch', '#ffb800', 'MANGO', 'From Cebu, lightly sweetened.'],
  ['P920', 'Tablea Cacao', 210, 410, 0.2, 'box', '#a0522d', 'CACAO', 'Pure cacao from Davao, 20 tablets.'],
  ['P930', 'Sampaguita Lotion', 295, 380, 0.22, 'tube', '#eb7aa0', 'BLOOM', 'Light, for every day.'],
  ['P940', 'Gugo Shampoo', 240, 520, 0.3, 'bottle', '#008388', 'GUGO', 'From the bark of the gugo vine.'],
  ['P950', 'Muscovado Sugar', 120, 860, 0.5, 'pouch', '#c77d3a', 'SUGAR', 'Unrefined, from Negros.'],
] as const;

/**
 * These codes get no `giftPrice` below.
 */
const withoutGiftChecks = ['P300', 'P500'];

/**
 * Dealer and gift prices are 80% and 120% of the price, rounded to whole pesos before conversion.
 * P100 at 100.75 pesos costs 10,075 centavos, 8,100 for dealers and 12,100 in gift checks, and
 * earns 5 points. The ordinary price isn't rounded; the table's fractions, .5 and .75, convert
 * exactly. Codes must be unique, because a later row would replace an earlier one.
 */
export const productsByCode = new Map<string, Product>(
  catalogue.map(([code, name, pesos, stock, weight, shape, colour, word, description]) => [
    code,
    {
      name,
      description,
      price: pesos * 100,
      dealerPrice: Math.round(pesos * 0.8) * 100,
      giftPrice: withoutGiftChecks.includes(code) ? undefined : Math.round(pesos * 1.2) * 100,
      points: Math.round(pesos / 20),
      weight,
      stock,
      picture: pictureReply(drawProduct(shape, colour, word)),
    },
  ]),
);

/** Requests about products and orders send a fixed IP address instead of the phone's. */
export const ip_address = oneOf(settings.placeholderIp);

const empty = oneOf('');

/**
 * The product list is built from the map on each request, so it reflects the current stock. A
 * product without a gift price still gets a `gc_price`, of zero, and it is `gc_allow` that tells
 * the two cases apart.
 */
export default [
  action(
    'kzr_mlm_test/fetch_product_list',
    {
      sign: 'session',
      schema: { ip_address, product_code: empty, product_type: empty, product_category: empty },
    },
    () =>
      rawReply(
        [...productsByCode].map(([product_code, product]) => ({
          product_code,
          product_name: product.name,
          product_desc: product.description,
          price: formatPesos(product.price),
          dealer_price: formatPesos(product.dealerPrice),
          gc_allow: product.giftPrice ? '1' : '0',
          gc_price: formatPesos(product.giftPrice ?? 0),
          pv: product.points,
          weight: product.weight,
          inventory: String(product.stock),
          product_image: product.image ?? null,
        })),
      ),
  ),
  webGet('/assets/images/MLMProducts/:file', { isPublic: true }, ({ params }) => {
    // The file name without ".jpg" is the product code: "P100.jpg" finds P100. Another ending or
    // an unknown code gives 404.
    const [, code = ''] = /^(.+)\.jpg$/.exec(params.file) ?? [];
    return productsByCode.get(code)?.picture ?? refuse('Picture not found.', 404);
  }),
];
