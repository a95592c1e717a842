import { defineStack } from '@/components/page/stack';
import { ChatFloat } from '@/shared/chat/ChatFloat';
import { cebuanaRoutes } from './cebuana/routes';
import { creditRoutes } from './credit/routes';
import { internationalRoutes } from './international/routes';
import { padalaRoutes } from './padala/routes';
import { Remittance } from './Remittance';
import { tolvoRoutes } from './tolvo/routes';
import { westernRoutes } from './western/routes';

export default defineStack([
  { name: 'Remittance', hub: true, title: 'Remittance', screen: Remittance, overlay: ChatFloat },
  ...cebuanaRoutes,
  ...creditRoutes,
  ...internationalRoutes,
  ...padalaRoutes,
  ...tolvoRoutes,
  ...westernRoutes,
]);
