import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useId, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import countries from '@/assets/countries.json';
import { Colors } from '@/core/colors';
import { type Country, flagUrl } from '@/core/countries';
import { joinWords } from '@/core/text';
import { browserProps } from '@/platform/browserProps';
import { DragCover } from '../basics/DragCover';
import { IconButton } from '../basics/IconButton';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { Overlay } from '../dialogs/Overlay';
import { useSheetDrag } from '../dialogs/useSheetDrag';
import { findOption, type Option, optionDetail, optionText } from './option';
import { TextField } from './TextField';

export type OptionSheetProps<T extends Option> = {
  label?: string;
  value?: Option;
  options?: readonly T[];
  onSelected: (option: T) => void;
  onClose: () => void;
  hasFlag?: boolean;
  search?: string;
  /** The text of the last search, with which the list opens again. */
  searchedText?: string;
  onSearch?: (text: string) => void;
};

const titleOf = (label = '') => (label.startsWith('Select ') ? label : `Select ${label}`);

export function OptionSheet<T extends Option>(props: OptionSheetProps<T>) {
  return (
    <Overlay label={titleOf(props.label)} onClose={props.onClose} position="full">
      <Sheet {...props} />
    </Overlay>
  );
}

type CountryProps = Pick<OptionSheetProps<Country>, 'onSelected' | 'onClose'> & { country: string };

export function CountrySheet({ country, ...props }: CountryProps) {
  const value = countries.find(({ code }) => code === country);
  return <OptionSheet {...props} label="Country" options={countries} value={value} hasFlag />;
}

type Focusable = { focus?: (how: { preventScroll: boolean }) => void };

const collapsedHeight = 225;
const rowHeight = 51;
const rowWithDetailHeight = 54;
const maxOptionsWithoutSearch = 10;

function useActiveRow<T>(first: number) {
  const list = useRef<FlashListRef<T>>(null);
  const [active, setActive] = useState(first);
  function move(index: number) {
    setActive(index);
    list.current?.scrollToIndex({ index, animated: false, viewPosition: 0.3 });
  }
  return { list, active, setActive, move };
}

function Sheet<T extends Option>({
  label = '',
  value,
  options = [],
  onSelected,
  onClose,
  hasFlag,
  search: searchLabel,
  searchedText = '',
  onSearch,
}: OptionSheetProps<T>) {
  const hasSearch = searchLabel !== undefined || options.length > maxOptionsWithoutSearch;
  const { bottom } = useSafeAreaInsets();
  const aroundRows = (hasSearch ? 52 : 0) + bottom;
  const low = collapsedHeight + aroundRows;
  const rowsHeight =
    options.length * (options.some(optionDetail) ? rowWithDetailHeight : rowHeight);
  const content = 83 + rowsHeight + aroundRows;
  const highest = useWindowDimensions().height - 100;
  const height = Math.min(highest, Math.max(content, low));
  // The options may be others than before, such as the cities of another country.
  const [search, setSearch] = useState(() =>
    hasSearch && options.some((option) => matches(option, searchedText)) ? searchedText : '',
  );
  const { isHigh, raise, isDragging, transform, handlers, headerHandlers } = useSheetDrag(
    height - low,
    search !== '',
  );
  const chosen = findOption(options, value);
  const shown = search ? options.filter((option) => matches(option, search)) : options;
  const { list, active, setActive, move } = useActiveRow<T>(shown.indexOf(chosen as T));
  const box = useRef<View>(null);
  const id = useId();

  useEffect(() => {
    // Focuses the list for the arrow keys, one frame later: the dialog must first remember which
    // element to return the focus to.
    const frame = requestAnimationFrame(() =>
      (box.current as Focusable | null)?.focus?.({ preventScroll: true }),
    );
    return () => cancelAnimationFrame(frame);
  }, []);

  const choose = (option: T) => {
    onSelected(option);
    onClose();
  };
  const onKey = (key: string): boolean => {
    const last = shown.length - 1;
    const to = { ArrowDown: active + 1, ArrowUp: active - 1, Home: 0, End: last }[key];
    if (to !== undefined) {
      raise();
      move(Math.min(Math.max(to, 0), last));
    } else if (key === 'Enter' && shown[active]) choose(shown[active]);
    else return false;
    return true;
  };

  return (
    <View style={styles.place}>
      <Animated.View {...handlers} style={[styles.sheet, { height, transform }]}>
        <View {...headerHandlers}>
          <View style={styles.grab} />
          <View style={styles.header}>
            <IconButton icon="back_arrow" label="Back" tint={Colors.black} onPress={onClose} />
            <Txt
              role="heading"
              size="lead"
              weight="medium"
              center
              numberOfLines={2}
              style={styles.title}
            >
              {titleOf(label)}
            </Txt>
          </View>
        </View>
        {hasSearch && (
          <TextField
            variant="hint"
            label={searchLabel ?? `Search ${label}`.trim()}
            icon="search"
            value={search}
            onChangeText={(text) => {
              setSearch(text);
              onSearch?.(text);
              setActive(text ? 0 : -1);
            }}
            onFocus={raise}
            onKey={onKey}
            style={styles.search}
            boxStyle={styles.searchBox}
          />
        )}
        <View
          ref={box}
          aria-label={label}
          tabIndex={0}
          style={styles.list}
          {...browserProps({
            role: 'listbox',
            'aria-activedescendant': active < 0 ? undefined : `${id}${active}`,
            onWheel: raise,
            onKeyDown: (event) => onKey(event.key) && event.preventDefault(),
          })}
        >
          <FlashList
            // Mount a new list for each search: `FlashList` fails if removed rows report their
            // size.
            key={search}
            ref={list}
            data={shown}
            extraData={[active, chosen]}
            initialScrollIndex={active > 2 ? active : undefined}
            scrollEnabled={isHigh}
            contentContainerStyle={{ paddingBottom: bottom }}
            keyboardShouldPersistTaps="handled"
            keyExtractor={(option, index) => `${index} ${optionText(option)}`}
            renderItem={({ item, index }) => (
              <Pressable
                id={`${id}${index}`}
                role="option"
                aria-label={textAndDetail(item)}
                aria-selected={item === chosen}
                tabIndex={-1}
                onPress={() => choose(item)}
                style={({ pressed }) => [
                  styles.row,
                  (pressed || index === active) && styles.active,
                ]}
              >
                {hasFlag && isCountry(item) && <FlagAndPrefix country={item} />}
                <View style={styles.text}>
                  <Txt color="text7" numberOfLines={2}>
                    {optionText(item)}
                  </Txt>
                  {optionDetail(item) ? (
                    <Txt size="small" color="text13" numberOfLines={1}>
                      {optionDetail(item)}
                    </Txt>
                  ) : null}
                </View>
                {item === chosen && (
                  <View style={styles.badge}>
                    <Picture name="check" size={13} tint={Colors.white} />
                  </View>
                )}
              </Pressable>
            )}
            ListEmptyComponent={
              <Txt center color="text13" style={styles.none}>
                {search ? `No results for "${search}"` : 'No options available.'}
              </Txt>
            }
          />
        </View>
        <DragCover isDragging={isDragging} />
      </Animated.View>
    </View>
  );
}

const isCountry = (option: Option): option is Country =>
  typeof option === 'object' && 'prefix' in option;

function FlagAndPrefix({ country }: { country: Country }) {
  return (
    <>
      <Picture source={flagUrl(country.code)} width={24} height={16} />
      <Txt color="text13" style={styles.dialling}>
        {country.prefix}
      </Txt>
    </>
  );
}

const textAndDetail = (option: Option) => joinWords(optionText(option), optionDetail(option));

const toSearchable = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

const matches = (option: Option, search: string) =>
  toSearchable(textAndDetail(option) + (isCountry(option) ? option.prefix : '')).includes(
    toSearchable(search.trim()),
  );

const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  sheet: {
    flexShrink: 1,
    userSelect: 'none',
    backgroundColor: Colors.white,
    borderTopLeftRadius: 32,
    borderTopRightRadius: 32,
  },
  grab: {
    alignSelf: 'center',
    marginTop: 10,
    width: 35,
    height: 5,
    borderRadius: 5,
    backgroundColor: Colors.bg13,
  },
  header: { flexDirection: 'row', alignItems: 'center', height: 56, paddingHorizontal: 12 },
  title: { flex: 1, marginRight: 40 },
  search: { marginHorizontal: 20, marginBottom: 8 },
  searchBox: { minHeight: 44, height: 44 },
  list: { flex: 1, outlineWidth: 0, outlineStyle: 'solid' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: rowHeight,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.bg13,
  },
  active: { backgroundColor: Colors.bg14 },
  text: { flex: 1, paddingVertical: 8 },
  dialling: { minWidth: 44 },
  badge: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.colorPrimary,
  },
  none: { padding: 24 },
});
