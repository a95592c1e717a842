import { Button } from '@/components/basics/Button';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';

type Props = {
  title: string;
  /** Rows that are not about the person, and under them the `heading` of those that are. */
  above?: readonly Row[];
  heading?: string;
  rows: readonly Row[];
  /** Where the button does not lead back, as after a registration. */
  onContinue?: () => void;
};

/** The whole record of a person, to be read. */
export function RecordView({ above, heading, rows, onContinue, title }: Props) {
  const { goBack } = useStackNavigation();
  return (
    <ScreenLayout
      title={title}
      footer={<Button label="Continue" onPress={() => (onContinue ?? goBack)()} />}
    >
      {above ? <DetailRows rows={above} /> : null}
      <DetailRows title={heading} rows={rows} />
    </ScreenLayout>
  );
}
