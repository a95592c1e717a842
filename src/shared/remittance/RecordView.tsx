import { Button } from '@/components/basics/Button';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';

type Props = {
  title: string;
  /** Rows that are not about the person, shown above `heading`. */
  above?: readonly Row[];
  heading?: string;
  rows: readonly Row[];
  /** If set, "Continue" calls this instead of going back. */
  onContinue?: () => void;
};

/** A read-only page with details of a person or a remittance. */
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
