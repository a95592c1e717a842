/*
 * Runs the seller side of the sandbox shop from two maps in memory. A new or changed product
 * passes through `submit` into `submitted`, and the `shop/review` control then moves it to
 * `approved` or puts it back as denied with a comment. Being approved and being on sale are
 * separate: a product is on sale while its code is in `productsByCode`, which is shared with the
 * rest of the shop. The sample products go through the same `approve` when the module loads, so
 * they need no review.
 */
import { formatPesos } from '../core/formats.ts';
import { type Member, memberByUsername } from '../core/members.ts';
import { pictureReply, rawReply } from '../core/rawReply.ts';
import { refuse } from '../core/refusal.ts';
import { jsonPost, testControl } from '../core/routes.ts';
import {
  matching,
  money,
  number,
  oneOf,
  optional,
  type SchemaValues,
  text,
  type Validator,
} from '../core/validators.ts';
import { uploadedPicture } from '../shared/files.ts';
import { drawProduct } from './drawings.ts';
import { type Product, productsByCode } from './products.ts';

/**
 * `seller` holds a member's regcode, which `offersOf` compares to find the owner. `code` is also
 * the key of the offer in both maps, so the two must stay equal.
 */
type Offer = { seller: string; code: string; category: string; product: Product };

/** An approved product stays on sale while its changes are under review. */
const approved = new Map<string, Offer>();
/**
 * Pending and denied offers share this map, so a code has at most one submission at a time. A
 * denied one stays, and keeps its code taken, until a later submission replaces it.
 */
const submitted = new Map<string, Offer & { remarks: 'PENDING' | 'DENIED'; comment?: string }>();

/**
 * Overwrites the fields of the earlier product, including its stock, instead of replacing the
 * object. If `productsByCode` holds that object, the shop sees the change at once.
 */
function approve(offer: Offer) {
  const previous = approved.get(offer.code);
  // Keep the same object, because a cancelled order adds its items back to the stock in it.
  const product = Object.assign(previous?.product ?? {}, offer.product);
  // `product` must come after the spread, or the map would hold the submitted object instead of
  // the kept one.
  approved.set(offer.code, { ...offer, product });
  // Just the first approval puts a product on sale. A changed product is either listed already,
  // with the same object, or was switched off by its seller, and then it stays off.
  if (!previous) productsByCode.set(offer.code, product);
}

const priceFields = (price: number) => ({ price, dealerPrice: price, points: 0 });

// biome-ignore format: one product in a line
const productsOfMaria = [
  ['SP-PILI', 'Honey Pili Nuts', 189.5, 40, 'pouch', '#b5651d', 'PILI', 'Food and Consumables', 'Roasted in Sorsogon.'],
  ['SP-SUKA', 'Spiced Cane Vinegar', 95, 25, 'bottle', '#d64545', 'SUKA', 'Food and Consumables', 'With garlic and chili.'],
  ['SP-CANDLE', 'Ylang-Ylang Candle', 1250, 0, 'jar', '#19a992', 'YLANG', 'Home and Living', 'Poured by hand.'],
] as const;

// None of these codes has an earlier offer, so `approve` also puts them on sale. The candle starts
// with a stock of 0, which gives the shop a sold-out product.
for (const [
  code,
  name,
  pesos,
  stock,
  shape,
  colour,
  word,
  category,
  description,
] of productsOfMaria) {
  // Prices are kept in centavos: 189.5 pesos become 18950.
  const product = {
    name,
    description,
    ...priceFields(pesos * 100),
    weight: 0.3,
    stock,
    picture: pictureReply(drawProduct(shape, colour, word)),
  };
  approve({ seller: memberByUsername('maria')?.regcode ?? '', code, category, product });
}

/**
 * The samples have no `image`, so their address is built from the code. `submit` compares against
 * this same result to notice an unchanged picture.
 */
const imageOf = ({ code, product }: Offer, origin: string) =>
  product.image ?? `${origin}/assets/images/MLMProducts/${code}.jpg`;

/**
 * An approved offer carries no `remarks`, hence the fallback. `status` goes by the code alone, so
 * a pending change of a product on sale also shows 1.
 */
const recordOf = (offer: Offer & { remarks?: string; comment?: string }, origin: string) => ({
  product_code: offer.code,
  product_name: offer.product.name,
  product_desc: offer.product.description,
  product_image: imageOf(offer, origin),
  price: formatPesos(offer.product.price),
  weight: offer.product.weight,
  inventory: offer.product.stock,
  category: offer.category,
  status: productsByCode.has(offer.code) ? 1 : 0,
  remarks: offer.remarks ?? 'APPROVED',
  comment: offer.comment ?? null,
});

/**
 * Keeps the order of the map, oldest first, and returns a new array that callers may reorder.
 */
const offersOf = <Listed extends Offer>(offers: Map<string, Listed>, member: Member) =>
  [...offers.values()].filter(({ seller }) => seller === member.regcode);

/**
 * A product of another seller gets the same refusal as one that does not exist.
 */
const approvedOffer = (member: Member, productCode: string) =>
  offersOf(approved, member).find(({ code }) => code === productCode) ??
  refuse('Product not found.');

/**
 * The regcode in the body must be the signed-in member's own, so the handlers can work from
 * `member` and ignore this field.
 */
const ownCode: Validator<string> = (value, member) =>
  value === member?.regcode ? text(value) : refuse('This is not your account.');

const productFields = {
  seller_regcode: ownCode,
  product_code: matching(/^SP-./, 'must begin with "SP-"'),
  product_name: text,
  product_desc: text,
  price: money,
  weight: number,
  inventory: number,
  category: text,
  product_image: text,
};

type Submission = { member: Member; body: SchemaValues<typeof productFields>; origin: string };

/** A changed product may keep the code and the picture of the `previous` one. */
function submit({ member, body, origin }: Submission, previous?: Offer) {
  const { product_code: code, product_image: image, inventory: stock, category } = body;
  if (!member.flags.seller_portal) refuse('This service is not available to your account.');
  // Codes are unique across sellers, whether on sale, approved or submitted. The one exception is
  // the code of `previous`: a denied SP-A may come back as SP-A, or as SP-B if nobody uses SP-B.
  const isTaken = [productsByCode, approved, submitted].some((codes) => codes.has(code));
  if (isTaken && code !== previous?.code) refuse('Product code already exists.');
  // Refuses 2.5 and -1, and accepts 0.
  if (!Number.isInteger(stock) || stock < 0) refuse('inventory must be a whole number.');
  // A seller who keeps the picture sends back the address from `recordOf`. For a sample that
  // address was built, not uploaded, so the picture is taken from the previous product.
  const photo =
    previous && image === imageOf(previous, origin)
      ? previous.product.picture
      : uploadedPicture(image);
  const product = {
    name: body.product_name,
    description: body.product_desc,
    ...priceFields(body.price),
    weight: body.weight,
    stock,
    image,
    picture: photo ?? refuse('Please upload the product image first.'),
  };
  // The refusals come before this line, so a failed attempt leaves the old submission in place.
  // The deletion removes a denied offer whose code has changed. With an unchanged code it moves
  // the entry to the end of the map, where `shop/review` looks for the newest.
  if (previous) submitted.delete(previous.code);
  submitted.set(code, { seller: member.regcode, code, category, product, remarks: 'PENDING' });
}

const schema = { regcode: ownCode };

/**
 * The buyers' list leaves out approved products that are switched off, while the sellers' lists
 * keep them with status 0.
 */
export default [
  jsonPost('/v2-buyer-portal/fetch_products', { schema }, ({ origin }) =>
    [...approved.values()]
      .filter(({ code }) => productsByCode.has(code))
      .map((offer) => recordOf(offer, origin)),
  ),
  jsonPost('/v2-seller-portal/fetch_products', { schema }, ({ member, origin }) =>
    offersOf(approved, member).map((offer) => recordOf(offer, origin)),
  ),
  jsonPost('/v2-seller-portal/fetch_uploads', { schema }, ({ member, origin }) => {
    // A product whose change is pending or denied appears twice here, once from each map.
    const records = [...offersOf(submitted, member), ...offersOf(approved, member)].map((offer) =>
      recordOf(offer, origin),
    );
    const withRemarks = (review: string) => {
      const data = records.filter(({ remarks }) => remarks === review);
      return { count: data.length, data };
    };
    return {
      PENDING: withRemarks('PENDING'),
      APPROVED: withRemarks('APPROVED'),
      DENIED: withRemarks('DENIED'),
    };
  }),

  jsonPost('/v2-seller-portal/add_products', { schema: productFields }, (request) =>
    submit(request),
  ),
  jsonPost('/v2-seller-portal/update_product', { schema: productFields }, (request) =>
    submit(request, approvedOffer(request.member, request.body.product_code)),
  ),
  jsonPost(
    '/v2-seller-portal/resubmit_product',
    { schema: { old_product: text, ...productFields } },
    (request) => {
      // A pending submission cannot be resubmitted. The denied one is passed on as the previous
      // offer, so its own code does not count as taken.
      const denied = offersOf(submitted, request.member).find(
        ({ code, remarks }) => code === request.body.old_product && remarks === 'DENIED',
      );
      submit(request, denied ?? refuse('Denied product not found.'));
    },
  ),
  jsonPost(
    '/v2-seller-portal/edit_status',
    { schema: { ...schema, product_status: oneOf(0, 1), productCode: text } },
    ({ member, body }) => {
      const { code, product } = approvedOffer(member, body.productCode);
      // Switching off leaves the offer in `approved`, so switching on can put back the same object
      // with its current stock.
      if (body.product_status) productsByCode.set(code, product);
      else productsByCode.delete(code);
      return rawReply({ code: 200, message: 'Product status has been updated.' });
    },
  ),

  // Does the back office's work. Without `product_code`, it decides about the newest submission.
  testControl(
    'shop/review',
    {
      schema: {
        product_code: optional(text),
        remarks: oneOf('APPROVED', 'DENIED'),
        comment: optional(text),
      },
    },
    ({ member, body }) => {
      const pending = offersOf(submitted, member).filter(({ remarks }) => remarks === 'PENDING');
      // Without a `product_code`, each code is compared with itself, so the first of the reversed
      // list matches: after SP-A and SP-B, that is SP-B. `remarks` is dropped because `recordOf`
      // reads its absence as approved.
      const { remarks: _, ...offer } =
        pending.reverse().find(({ code }) => code === (body.product_code ?? code)) ??
        refuse('Submission not found.');
      submitted.delete(offer.code);
      if (body.remarks === 'APPROVED') return approve(offer);
      submitted.set(offer.code, {
        ...offer,
        remarks: 'DENIED',
        comment: body.comment ?? 'The photo does not show the product.',
      });
    },
  ),
];
