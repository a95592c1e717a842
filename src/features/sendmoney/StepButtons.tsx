import { Button } from '@/components/basics/Button';
import { LeaveButton } from '@/components/payment/Checkout';
import { useStackNavigation } from '@/core/navigation/hooks';

type Props = {
  label?: string;
  busy: boolean;
  onPress: () => void;
  /** What "Cancel" does instead of returning to the Send Money menu. */
  onCancel?: () => void;
};

export function StepButtons({ label = 'Next', busy, onPress, onCancel }: Props) {
  const { popTo } = useStackNavigation<'SendMoneyNavigator'>();
  return (
    <>
      <Button label={label} isLoad={busy} onPress={onPress} />
      <LeaveButton disabled={busy} onPress={onCancel ?? (() => popTo('SendMoney'))} />
    </>
  );
}
