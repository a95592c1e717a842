import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { useStack } from '@/core/navigation/hooks';
import { TolvoCheckout } from '@/shared/tolvo/TolvoCheckout';
import { TolvoReference } from '@/shared/tolvo/TolvoReference';
import type { WithAccount } from './Customer';
import { requests } from './requests';
import { isCashOut } from './rules';

/** Every reference that is found costs the agent a code by SMS. */
export function Reference() {
  const { navigate } = useStack<'RemittanceNavigator'>();
  const sms = useSmsCheck();
  return (
    <TolvoReference
      row={requests.TolvoCheckReference}
      isFound={isCashOut}
      refused="This reference cannot be cashed out."
      onFound={async (transactionDetails) => {
        if (await sms.confirms()) navigate('TolvoId', { transactionDetails });
      }}
    >
      {sms.dialog}
    </TolvoReference>
  );
}

export function Summary({ transactionDetails, accountDetails }: WithAccount) {
  const { popTo } = useStack<'RemittanceNavigator'>();
  const { email = '', mobileno = '', fname = '', mname = '', lname = '' } = accountDetails;
  return (
    <TolvoCheckout
      way="out"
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
