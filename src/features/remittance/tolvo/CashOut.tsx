/*
 * Holds the first and the last screen of a Tolvo cash-out. The first looks up a reference, accepts
 * it only if `isCashOut` does, and hands the transaction to the customer search after an SMS
 * check. The last sends the order as a payment, together with the name and contact details of the
 * customer chosen in between.
 */
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { useStackNavigation } from '@/core/navigation/hooks';
import { TolvoCheckout } from '@/shared/tolvo/TolvoCheckout';
import { TolvoReference } from '@/shared/tolvo/TolvoReference';
import type { WithAccount } from './Customer';
import { requests } from './requests';
import { isCashOut } from './rules';

export function Reference() {
  const { navigate } = useStackNavigation<'RemittanceNavigator'>();
  const sms = useSmsCheck();
  return (
    <TolvoReference
      definition={requests.TolvoCheckReference}
      isFound={isCashOut}
      refusalMessage="This reference number can't be used to cash out."
      onFound={async (transactionDetails) => {
        // The page moves on only if the check succeeds; otherwise the user stays here with the
        // reference.
        if (await sms.verifyAlways()) navigate('TolvoId', { transactionDetails });
      }}
    >
      {sms.dialog}
    </TolvoReference>
  );
}

export function Summary({ transactionDetails, accountDetails }: WithAccount) {
  const { popTo } = useStackNavigation<'RemittanceNavigator'>();
  // Account fields are optional, so each falls back to an empty string. Without that, a missing
  // mobile number would be sent as the text `0undefined`; a stored `912` goes out as `0912`.
  const { email = '', mobileno = '', fname = '', mname = '', lname = '' } = accountDetails;
  return (
    <TolvoCheckout
      direction="out"
      transfer={transactionDetails}
      pay={(order, send) =>
        send(requests.TolvoSubmitTransaction, {
          ...order,
          client_email: email,
          client_mobile: `0${mobileno}`,
          client_fname: fname,
          client_mname: mname,
          client_lname: lname,
        })
      }
      onCancel={() => popTo('SendMoneyNavigator', { screen: 'SendMoney' })}
    />
  );
}
