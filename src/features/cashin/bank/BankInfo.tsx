import { Button, buttonVariants } from '@/components/basics/Button';
import { InfoBox, Strong } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { useSmsCheck } from '@/components/otp/useSmsCheck';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Tag } from '@/components/payment/Receipt';
import { useStackNavigation } from '@/core/navigation/hooks';
import { bankLogo, bankTag, type DepositAccount } from './accounts';

export function BankInfo(props: Partial<DepositAccount> & { title?: string }) {
  const { name = '', accountNumber = '', bankAccountName = '', title } = props;
  const { navigate, goBack } = useStackNavigation<'CashInNavigator'>();
  const sms = useSmsCheck();
  const { press } = useOnePress();

  const verify = () =>
    press('verify', async () => {
      if (await sms.verifyIfNeeded()) navigate('BankVerify', { name, title });
    });

  return (
    <ScreenLayout
      footer={
        <>
          <Button label="Verify" isLoad={sms.busy} onPress={verify} />
          <Button {...buttonVariants.plain} height={44} label="Cancel" onPress={goBack} />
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
    </ScreenLayout>
  );
}
