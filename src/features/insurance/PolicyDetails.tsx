import type { ReactElement } from 'react';
import { Nothing } from '@/components/lists/List';
import { Sheet } from '@/components/page/Sheet';
import { PlanHead } from './PlanHead';

type Props = {
  picture?: string;
  label?: string;
  busy?: boolean;
  onRefresh?: () => void;
  /** The blocks of its terms. */
  children?: ReactElement[];
};

/** What a plan holds, for a member who is still choosing. */
export function PolicyDetails({ busy, onRefresh, children, ...plan }: Props) {
  return (
    <Sheet title="Product Details">
      <PlanHead {...plan} />
      {children?.length ? (
        children
      ) : (
        <Nothing loading={busy} empty="There are no details to show." onRefresh={onRefresh} />
      )}
    </Sheet>
  );
}
