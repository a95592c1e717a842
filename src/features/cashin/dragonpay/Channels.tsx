import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EmptyState } from '@/components/lists/EmptyState';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { Tiles } from '@/components/menu/Tiles';
import { showComingSoon } from '@/components/menu/useServicePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { isRecord } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { settings } from '@/core/settings.generated';
import { alert } from '@/platform/alert';
import { Heading } from '../Headings';
import { type DragonpayChannel, requests } from '../requests';
import { channelGroups, logoOf } from './rules';

/** Screens of the app's own cash-in methods, by the `name` that the server gives each of them. */
const routes = {
  'Credit Card': 'CreditCard',
  'Debit Card': 'DebitCard',
  'Debit/Credit Card': 'DebitCard',
  'Credit/Debit Card': 'CashinCards',
  'Online Banking': 'BankTransfer',
  'Cash in': 'DragonpayServices',
  'E-wallet': 'PaynamicsWallet',
} as const;

const isQr = ({ procId }: DragonpayChannel) => procId === 'ABQR';

/** Loads the channels without an error alert, since "Cash In" also works without them. */
export function useChannels() {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const query = useQuery(requests.FetchDragonpayServices, { silent: true });
  const listed = recordsIn(query.reply?.DATA);
  const channels: DragonpayChannel[] = listed.filter(isRecord);
  const qr = channels.find(isQr);

  function openQr() {
    if (qr) return navigate('Dragonpay', { service: qr });
    if (!query.error) return showComingSoon();
    showError(query.error);
    query.refetch();
  }

  return { channels, query, qr, openQr };
}

function tileOf(channel: DragonpayChannel) {
  const { name, shortName = '' } = channel;
  const logo = logoOf(channel);
  const iconName = name || (logo ? shortName === 'PayPal' && shortName : 'Dragonpay');
  const icon = (iconName ? ServiceIcons.CashInIcon.keyOf(iconName) : logo) ?? 'cashin';
  return { name: String(name || shortName), icon, channel };
}

export function Channels(props: Pick<ReturnType<typeof useChannels>, 'channels' | 'openQr'>) {
  const { navigate } = useStackNavigation<'CashInNavigator'>();
  const { regcode } = useSelector(selectSessionCredentials);
  const hasTile = (channel: DragonpayChannel) =>
    !isQr(channel) && (channel.name !== 'Credit Card' || regcode === settings.cardTileAccount);

  function open(channel: DragonpayChannel) {
    const { name, isActive } = channel;
    if (!name) navigate('Dragonpay', { service: channel });
    else if (isActive !== true) alert('Notice', 'This service is not available to your account.');
    else if (name === 'QRPH') props.openQr();
    else if (Object.hasOwn(routes, name)) navigate(routes[name as keyof typeof routes]);
    else showComingSoon();
  }

  return channelGroups(props.channels.filter(hasTile)).map(({ title, items }) => (
    <View key={title} style={styles.section}>
      <Heading text={title} />
      <Tiles framed entries={items.map(tileOf)} onPress={({ channel }) => open(channel)} />
    </View>
  ));
}

export function DragonpayServices() {
  const { channels, query, openQr } = useChannels();
  return (
    <ScreenLayout>
      {channels.length > 0 ? (
        <Channels channels={channels} openQr={openQr} />
      ) : (
        <EmptyState query={query} />
      )}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
