import { useState } from 'react';
import { useSelector } from 'react-redux';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { DetailRows } from '@/components/lists/DetailRows';
import { stayOnPage, toScreen } from '@/components/payment/afterPayment';
import { Checkout } from '@/components/payment/Checkout';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { describePayment } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { type BuyCodesOrder, requests } from './requests';

const messageStart =
  'You have successfully purchased this package. An email containing the details of your purchase has been sent to ';
const messageEnd = ' respectively. Thank you very much.';

/** The server has already validated the order. */
export function BuyCodesSummary({ item, total }: { item: BuyCodesOrder; total: number }) {
  const { isFocused } = useStackNavigation();
  const { EMAIL = '' } = useSelector(selectSession);
  const [isBought, setBought] = useState(false);
  const payment = usePayment({
    description: describePayment('Buy Codes', total),
    pay: ({ transpass }, { send }) => send(requests.submitTransaction, { ...item, transpass }),
    onSuccess() {
      const message = `${messageStart}${EMAIL} and ${item.client_email}${messageEnd}`;
      const notice = { title: 'Information', message };
      // If the member has left this page, "Packages" replaces it: they must not come back to a paid
      // order.
      return isFocused()
        ? stayOnPage(notice, () => setBought(true))
        : toScreen('Packages', undefined, notice);
    },
  });
  return (
    <Checkout payment={payment}>
      <DetailRows
        rows={[
          ['Name', item.client_name],
          ['Email Address', item.client_email],
          ['Mobile Number', item.client_mobile],
          ['Payment Type', item.payment_type],
          ['Package Code', item.package_code],
          ['Variant Code', item.variant],
          ['Quantity', item.quantity],
          ['Upline', item.upline],
        ]}
      />
      <Dialog
        visible={isBought}
        message={
          <>
            {messageStart}
            <Txt weight="bold">{EMAIL}</Txt>
            <Txt>{' and '}</Txt>
            <Txt weight="bold">{item.client_email}</Txt>
            {messageEnd}
          </>
        }
        onClose={() => {
          setBought(false);
          goHome();
        }}
      />
    </Checkout>
  );
}
