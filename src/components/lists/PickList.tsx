import { type ReactNode, useState } from 'react';
import { alert } from '@/platform/alert';
import { Button } from '../basics/Button';
import { ScreenLayout } from '../page/ScreenLayout';
import { List, type ListProps } from './List';
import { Tabs } from './Tabs';

type Props<Item> = Pick<ListProps<Item>, 'renderRow' | 'query'> & {
  title?: string;
  subtitle?: string;
  /** One tab for each group. For a list without tabs, pass one group with an empty title. */
  groups: readonly { title: string; items: readonly Item[] }[];
  /** For entries that are fetched tab by tab. */
  onTab?: (title: string) => void;
  onNext: (item: Item, group: string) => void;
  noSelectionMessage: string;
  /** Content above the tabs. */
  children?: ReactNode;
};

export function PickList<Item>({
  title,
  subtitle,
  groups,
  renderRow,
  query,
  onTab,
  onNext,
  noSelectionMessage,
  children,
}: Props<Item>) {
  const [tab, setTab] = useState<string>();
  const [picked, setPicked] = useState<Item | null>(null);
  const group = groups.find((each) => each.title === tab) ?? groups[0];
  // A refresh creates new objects, so compare their contents. This also clears the choice if
  // anything in it has changed, such as its price.
  const pickedJson = JSON.stringify(picked);
  const chosen =
    group?.items.find((item) => item === picked) ??
    group?.items.find((item) => JSON.stringify(item) === pickedJson);

  return (
    <ScreenLayout
      title={title}
      subtitle={subtitle}
      scroll={false}
      footer={
        <Button
          label="Next"
          onPress={() =>
            chosen ? onNext(chosen, group.title) : alert('Notice', noSelectionMessage)
          }
        />
      }
    >
      {children}
      {group?.title ? (
        <Tabs
          tabs={groups.map((each) => each.title)}
          active={group.title}
          onChange={(next) => {
            setTab(next);
            setPicked(null);
            onTab?.(next);
          }}
        />
      ) : null}
      <List
        key={group?.title}
        items={group?.items ?? []}
        renderRow={renderRow}
        isSelected={(item) => item === chosen}
        onPress={setPicked}
        query={query}
        empty="Nothing is available right now."
      />
    </ScreenLayout>
  );
}
