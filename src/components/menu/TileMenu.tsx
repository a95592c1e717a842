import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { serviceAccess } from '@/core/accessLevel';
import { type CatalogueEntry, sectionsOf } from '@/core/serviceCatalogue';
import { selectAccessFlags } from '@/core/session';
import { Txt } from '../basics/Txt';
import { Tiles } from './Tiles';
import { type MenuKind, menuRules, type TileActions, useServicePress } from './useServicePress';

type Props = {
  /** Entries with a category are shown under its title. */
  entries: readonly CatalogueEntry[];
  title?: string;
  kind?: MenuKind;
  actions?: TileActions;
  columns?: number;
  /** Numbers for the tiles' badges, by the tile's name. */
  counts?: Record<string, number | undefined>;
  /** Shows one row instead of the grid, with the tile of this name selected; '' selects none. */
  selectedName?: string;
  /** Reports where a section is, for lists that scroll to it. */
  onLayout?: (event: LayoutChangeEvent) => void;
};

/** The tiles of a menu. By default, services that the account may not use are left out. */
export function TileMenu({
  entries,
  title = 'Services Offered',
  kind = 'hub',
  actions,
  columns,
  counts,
  selectedName,
  onLayout,
}: Props) {
  const flags = useSelector(selectAccessFlags);
  const press = useServicePress(kind, actions);
  const { isVisible, framed } = menuRules[kind];

  const sections = sectionsOf(entries, title).map((section) => ({
    ...section,
    data: section.data.filter((entry) => isVisible(serviceAccess(entry, flags))),
  }));

  return sections.map((section) =>
    kind === 'home' && section.data.length === 0 ? null : (
      <View key={section.title} onLayout={onLayout} style={styles.section}>
        <Txt role="heading" size="lead" weight="semibold" color="text12">
          {section.title}
        </Txt>
        <Tiles
          entries={section.data}
          onPress={press}
          columns={columns}
          framed={framed}
          counts={counts}
          selectedName={selectedName}
        />
      </View>
    ),
  );
}

const styles = StyleSheet.create({ section: { gap: 8 } });
