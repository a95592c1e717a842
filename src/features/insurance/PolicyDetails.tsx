import { Children, type ReactNode } from 'react';
import { EmptyState } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import type { ApiError } from '@/core/api/http';
import type { PictureName } from '@/core/images';
import { PlanHeader } from './PlanHeader';

type Props = {
  picture?: PictureName;
  label?: string;
  detail?: string;
  busy?: boolean;
  error?: ApiError;
  onRefresh?: () => void;
  /** The policy's terms. */
  children?: ReactNode;
};

/** What a plan covers, for a member who is still choosing. */
export function PolicyDetails({ busy, error, onRefresh, children, ...plan }: Props) {
  return (
    <ScreenLayout title="Product Details">
      <PlanHeader {...plan} />
      {Children.count(children) > 0 ? (
        children
      ) : (
        <EmptyState
          loading={busy}
          empty={error ? 'We could not load the details.' : 'No details available.'}
          onRefresh={onRefresh}
        />
      )}
    </ScreenLayout>
  );
}
