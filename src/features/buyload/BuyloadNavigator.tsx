import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { abroadRoutes } from './abroad/routes';
import { Buyloads } from './Buyloads';
import { Plans } from './Plans';
import type { ProductName } from './products';
import { Summary } from './Summary';

const screensOf = <Name extends ProductName>(product: Name) =>
  [
    { name: product, title: product, params: { product }, screen: Plans, overlay: ChatFloat },
    { name: `${product}Summary`, title: product, params: { product }, screen: Summary },
    { name: `${product}Complete`, header: 'none', screen: ReceiptScreen },
  ] as const;

export default defineStack([
  { name: 'BuyLoad', hub: true, title: 'Buy Load', screen: Buyloads, overlay: ChatFloat },
  ...screensOf('Regular'),
  ...screensOf('Special'),
  ...screensOf('Prepaid'),
  ...abroadRoutes,
]);
