import { Children, type ReactNode } from 'react';
import { EmptyState } from '@/components/lists/EmptyState';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import type { PictureName } from '@/core/images';
import type { QueryState } from '@/core/requests/useRequest';
import { PlanHeader } from './PlanHeader';

type Props = {
  picture?: PictureName;
  label?: string;
  detail?: string;
  query?: QueryState;
  /** The policy's details, such as what it covers. */
  children?: ReactNode;
};

export function PolicyDetails({ query, children, ...plan }: Props) {
  return (
    <ScreenLayout title="Product Details">
      <PlanHeader {...plan} />
      {Children.count(children) > 0 ? (
        children
      ) : (
        <EmptyState query={query} contents="the details" empty="No details available." />
      )}
    </ScreenLayout>
  );
}
