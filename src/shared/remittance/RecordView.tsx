import { Button } from '@/components/basics/Button';
import { type Row, Rows } from '@/components/lists/Rows';
import { Sheet } from '@/components/page/Sheet';
import { useStack } from '@/core/navigation/hooks';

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
  const { goBack } = useStack();
  return (
    <Sheet
      title={title}
      footer={<Button label="Continue" onPress={() => (onContinue ?? goBack)()} />}
    >
      {above ? <Rows rows={above} /> : null}
      <Rows title={heading} rows={rows} />
    </Sheet>
  );
}
