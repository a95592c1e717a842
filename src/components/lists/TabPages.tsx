import { Children, type ReactElement, type ReactNode, useState } from 'react';
import {
  Keyboard,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { hiddenProps } from '@/platform/browserProps';
import { usePager } from '@/platform/pager';
import { Tabs } from './Tabs';

type Props = {
  tabs: readonly string[];
  stripStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Each child is the page of one tab. All pages stay mounted. */
export function TabPages({ tabs, stripStyle, children }: Props) {
  const { width } = useWindowDimensions();
  const [active, setActive] = useState(0);
  const { ref, props, pageStyle, goToPage } = usePager(width, setActive);
  const pages = Children.toArray(children) as ReactElement[];

  function open(page: number) {
    Keyboard.dismiss();
    goToPage(page);
    setActive(page);
  }

  return (
    <>
      <View style={[styles.strip, stripStyle]}>
        <Tabs tabs={tabs} active={tabs[active]} onChange={(_, index) => open(index)} />
      </View>
      <ScrollView
        ref={ref}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        {...props}
      >
        {pages.map((page, index) => (
          <View
            key={page.key}
            {...hiddenProps(index !== active)}
            style={[styles.page, pageStyle(index), { width }]}
          >
            {page}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { marginHorizontal: 20 },
  page: { height: '100%' },
});
