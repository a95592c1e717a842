import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { List } from '@/components/lists/List';
import { Colors } from '@/core/colors';
import { showError } from '@/core/errors';
import type { QueryState } from '@/core/requests/useRequest';
import { type Card, PlanCard } from './PlanCard';
import { type PageProps, WizardPage } from './WizardPage';

export type Columns = 1 | 2;

type Props<Plan> = Omit<PageProps, 'isLoad'> & {
  query: QueryState;
  plans: readonly Plan[];
  card: (plan: Plan) => Card;
  /** The wizard keeps the chosen plan and the layout, so that they outlast this page. */
  isChosen: (plan: Plan) => boolean;
  onChoose: (plan: Plan) => void;
  columns: Columns;
  /** Without this, the member can't change the layout. */
  onColumnsChange?: (columns: Columns) => void;
  /**
   * The link on each card; `label` is its text in the one-column layout. Without `opensAtOnce`,
   * the first press only chooses the card.
   */
  details?: { label?: string; opensAtOnce?: boolean; open: (plan: Plan) => void };
  noSelectionMessage: string;
  /** Shows `noSelectionMessage` above the buttons instead of in an alert. */
  showMessageInline?: boolean;
  onNext: (plan: Plan) => void;
};

export function PlanPicker<Plan>(props: Props<Plan>) {
  const {
    query,
    plans,
    card,
    isChosen,
    onChoose,
    columns,
    onColumnsChange,
    details,
    noSelectionMessage,
    showMessageInline,
    onNext,
    children,
    ...page
  } = props;
  const [wasMissing, setMissing] = useState(false);
  const chosen = plans.find(isChosen);
  const showNoSelection = () =>
    showMessageInline ? setMissing(true) : showError(noSelectionMessage);
  const linkOf = (plan: Plan) =>
    details && {
      label: (columns === 1 && details.label) || 'Details',
      onPress: () => (details.opensAtOnce || isChosen(plan) ? details.open(plan) : onChoose(plan)),
    };

  return (
    <WizardPage
      {...page}
      isLoad={query.busy}
      scroll={false}
      onNext={() => (chosen ? onNext(chosen) : showNoSelection())}
      problem={wasMissing && !chosen ? noSelectionMessage : undefined}
    >
      {children}
      {onColumnsChange ? <LayoutToggle columns={columns} onChange={onColumnsChange} /> : null}
      <List
        key={columns}
        items={plans}
        columns={columns}
        isSelected={isChosen}
        renderRow={(plan) => (
          <PlanCard
            {...card(plan)}
            large={columns === 1}
            chosen={isChosen(plan)}
            onPress={() => onChoose(plan)}
            link={linkOf(plan)}
          />
        )}
        query={query}
        empty="Nothing is available right now."
      />
    </WizardPage>
  );
}

const layouts = [
  { count: 2, picture: 'row_column', label: 'Two columns' },
  { count: 1, picture: 'row_vertical', label: 'One column' },
] as const;

function LayoutToggle({
  columns,
  onChange,
}: {
  columns: Columns;
  onChange: (to: Columns) => void;
}) {
  return (
    <View role="radiogroup" style={styles.toggle}>
      {layouts.map(({ count, picture, label }) => (
        <Pressable
          key={count}
          role="radio"
          aria-label={label}
          aria-checked={count === columns}
          onPress={() => onChange(count)}
          style={[styles.layout, count === columns && styles.chosen]}
        >
          <Picture name={picture} size={20} tint={Colors.text11} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: {
    flexDirection: 'row',
    alignSelf: 'flex-end',
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: Colors.bg5,
    borderRadius: 11,
  },
  layout: { paddingVertical: 8, paddingHorizontal: 14 },
  chosen: { backgroundColor: Colors.bg5 },
});
