import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Dialog } from '@/components/dialogs/Dialog';
import { WebPage } from '@/components/page/WebPage';
import { goHome } from '@/components/payment/Receipt';
import { Colors } from '@/core/colors';
import { warnIfInterrupted } from '@/core/requests/pendingPayments';
import { alert } from '@/platform/alert';
import { isWebUrl, openFirstAvailable } from '@/platform/links';
import { paidOutsideMessage } from './payment';
import { walletLink } from './walletLink';

type Props = {
  /** Service and amount, shown if the app was closed during the payment. */
  description: string;
  /** The address of the payment page. Only a failed payment has none. */
  url?: string;
  /** The gateway's error message, or '' if it refused the payment without one. */
  failure?: string;
  noHeader?: boolean;
  /**
   * Set this for GCash: the page expires after two minutes, and its app links open the GCash app.
   */
  isWallet?: boolean;
};

const timeLimit = 120_000;

const expire = () =>
  alert(
    'Transaction Expired',
    'Your session has expired due to inactivity. If you have already paid, your wallet will be credited.',
    [{ text: 'OK', onPress: goHome }],
  );

async function openWallet(link: string) {
  if (await openFirstAvailable([link, 'gcash://', 'gcash://app', link])) return;
  alert(
    'GCash App Required',
    'Please install the GCash app to complete your payment, or use a different payment method.',
  );
}

const openOther = (address: string) => void openFirstAvailable([address]);

function openWalletOrOther(address: string) {
  const link = walletLink(address);
  if (link) openWallet(link);
  else openOther(address);
}

/** Shows a gateway's payment page inside the app, which never learns the outcome. */
export function PaymentPage({ description, url, failure, noHeader, isWallet }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const [isRead, setRead] = useState(false);

  const isPayable = isWebUrl(url) && failure === undefined;

  useEffect(() => {
    if (isPayable) return warnIfInterrupted(`${description}: ${paidOutsideMessage()}`);
  }, [isPayable, description]);

  useEffect(() => {
    if (!isWallet) return;
    const timer = setTimeout(expire, timeLimit);
    return () => clearTimeout(timer);
  }, [isWallet]);

  function leave() {
    setRead(true);
    goHome();
  }

  return (
    <View style={[styles.page, { paddingTop: noHeader ? top : 0, paddingBottom: bottom }]}>
      {/* `WebPage` already leaves room for the phone's navigation bar. */}
      <View style={[styles.page, { marginBottom: -bottom }]}>
        {isWebUrl(url) ? (
          <WebPage url={url} onAppLink={isWallet ? openWalletOrOther : openOther} />
        ) : null}
      </View>
      <Button {...buttonVariants.plain} label="Back to Home" onPress={goHome} style={styles.home} />
      <Dialog visible={failure !== undefined && !isRead} message={failure} onClose={leave} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  home: { borderRadius: 0, borderTopWidth: 1, borderColor: Colors.border1 },
});
