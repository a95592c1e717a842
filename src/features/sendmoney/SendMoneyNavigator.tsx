import { defineStack } from '@/components/page/stack';
import { lazyScreen } from '@/core/navigation/lazyScreen';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { cebuanaRoutes } from './cebuana/routes';
import { creditToBankRoutes } from './credittobank/routes';
import { eWalletRoutes } from './ewallets/routes';
import { forexRoutes } from './forex/routes';
import { loadFundRoutes } from './loadfund/routes';
import { mayaRoutes } from './maya/routes';
import { padalaRoutes } from './padala/routes';
import { SendMoney } from './SendMoney';
import { tolvoRoutes } from './tolvo/routes';
import { transferRoutes } from './transfer/routes';
import { westernRoutes } from './western/routes';

const QRCamera = lazyScreen(() => import('./QRCamera'));

export default defineStack([
  { name: 'SendMoney', hub: true, title: 'Send Money', screen: SendMoney, overlay: ChatFloat },
  { name: 'QRCamera', title: 'Scan QR', screen: QRCamera },
  ...cebuanaRoutes,
  ...creditToBankRoutes,
  ...eWalletRoutes,
  ...forexRoutes,
  ...loadFundRoutes,
  ...mayaRoutes,
  ...padalaRoutes,
  ...tolvoRoutes,
  ...transferRoutes,
  ...westernRoutes,
]);
