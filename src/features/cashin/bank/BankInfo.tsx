import { Button, buttons } from '@/components/basics/Button';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { Sheet } from '@/components/page/Sheet';
import { Tag } from '@/components/payment/Receipt';
import { useStack } from '@/core/navigation/hooks';
import { bankLogo, bankTag, type DepositAccount } from './accounts';

/** Where to deposit, and the way on to the report. */
export function BankInfo(props: Partial<DepositAccount> & { title?: string }) {
  const { name = '', accountNumber = '', bankAccountName = '', title } = props;
  const { navigate, goBack } = useStack<'CashInNavigator'>();
  const sms = useSmsCheck();
  const { press } = useOnePress();

  const verify = () =>
    press('verify', async () => {
      if (await sms.passes()) navigate('BankVerify', { name, title });
    });

  return (
    <Sheet
      footer={
        <>
          <Button label="Verify" isLoad={sms.busy} onPress={verify} />
          <Button {...buttons.plain} height={44} label="Cancel" onPress={goBack} />
        </>
      }
    >
      <Tag text={bankTag} />
      <InfoBox title="Please complete your payment within 24 hours" logo={bankLogo(name)} />
      <Txt>1. Complete payment via {name} with the following details:</Txt>
      <Txt size={13} selectable>
        • Bank Account Number: <Strong>{accountNumber}</Strong>
      </Txt>
      <Txt size={13} selectable>
        • Bank Account Name: <Strong>{bankAccountName}</Strong>
      </Txt>
      <Txt>2. Secure a copy of the official receipt/deposit slip.</Txt>
      {sms.dialog}
    </Sheet>
  );
}
