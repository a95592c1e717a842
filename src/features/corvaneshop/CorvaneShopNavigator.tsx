import { defineStack } from '@/components/page/stack';
import { ReceiptScreen } from '@/components/payment/Receipt';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { AddtoCart } from './catalogue/AddtoCart';
import { DetailLinks, ShopLinks } from './catalogue/HeaderLinks';
import { Shop } from './catalogue/Shop';
import { CheckOut } from './checkout/CheckOut';
import { RemoveSelected } from './checkout/RemoveSelected';
import { ShoppingCart } from './checkout/ShoppingCart';
import { codeRoutes } from './codes/routes';
import { CorvaneShop, MLMShop } from './Menus';
import { MyPurchases } from './records/MyPurchases';
import { TransactionReports } from './records/TransactionReports';
import { sellerRoutes } from './seller/routes';

const white = { header: 'white', overlay: ChatFloat } as const;

/** In its usual place, the chat button would cover the quantity buttons. */
const ChatOnPicture = () => <ChatFloat bottom="70%" />;

export default defineStack([
  {
    name: 'CorvaneShop',
    hub: true,
    title: 'Corvane Shop',
    screen: CorvaneShop,
    overlay: ChatFloat,
  },
  { name: 'MLMShop', hub: true, title: 'Corvane Shop', screen: MLMShop, overlay: ChatFloat },
  { name: 'Shop', title: 'MLM Shop', screen: Shop, headerRight: ShopLinks, ...white },
  {
    name: 'AddtoCart',
    title: 'Corvane Shop',
    screen: AddtoCart,
    headerRight: DetailLinks,
    ...white,
    overlay: ChatOnPicture,
  },
  {
    name: 'ShoppingCart',
    title: 'Shopping Cart',
    header: 'white',
    screen: ShoppingCart,
    headerRight: RemoveSelected,
  },
  { name: 'CheckOut', title: 'Check-Out', screen: CheckOut },
  { name: 'MLMSuccess', header: 'none', screen: ReceiptScreen },
  { name: 'MyPurchases', title: 'My Purchases', screen: MyPurchases, ...white },
  {
    name: 'TransactionReports',
    title: 'Transaction Reports',
    screen: TransactionReports,
    ...white,
  },
  ...codeRoutes,
  ...sellerRoutes,
]);
