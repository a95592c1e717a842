import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackArrow } from '@/components/basics/BackArrow';
import { IconButton } from '@/components/basics/IconButton';
import { Txt } from '@/components/basics/Txt';
import { Colors, Shadows } from '@/core/colors';
import { useScreenBackHandler, useStackNavigation } from '@/core/navigation/hooks';
import { selectSession } from '@/core/session';
import { currentHub, type RentalSelection, type RentalViewProps, type ViewName } from './viewProps';
import { isBooking, views } from './views';

/** The rentals' views are not routes: this screen shows one of them at a time. */
export function RentalHub() {
  const stack = useStackNavigation();
  const { FIRSTNAME = '' } = useSelector(selectSession);
  const { top } = useSafeAreaInsets();
  const [name, setName] = useState<ViewName>('tiles');
  const [chosen, setChosen] = useState({} as RentalSelection);
  const { title, header, back, chat, Content } = views[name];

  const showView: RentalViewProps['showView'] = (view, choice) => {
    setChosen((before) => ({ ...before, ...choice }));
    setName(view);
  };
  const updateRecord: RentalViewProps['updateRecord'] = (key, record) =>
    setChosen((before) =>
      before[key]?.id === record.id ? { ...before, [key]: { ...before[key], ...record } } : before,
    );

  useEffect(() => {
    currentHub.endBooking = () => setName((view) => (isBooking(view) ? 'tiles' : view));
  }, []);

  function goBack() {
    if (back) showView(back);
    else stack.goBack();
  }
  useScreenBackHandler(goBack);

  const arrow = <BackArrow tint={Colors.black} onPress={goBack} />;
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      {header === 'floating' ? (
        <View style={[styles.floating, { top: top + 38 }]}>{arrow}</View>
      ) : (
        <View style={styles.bar}>
          <View style={styles.side}>{arrow}</View>
          <Txt
            role="heading"
            size="heading"
            weight="medium"
            center
            numberOfLines={1}
            style={styles.fill}
          >
            {typeof title === 'function' ? title(chosen) : title}
          </Txt>
          <View style={styles.side}>
            {chat ? <IconButton icon="chat" label="Chat" onPress={() => showView(chat)} /> : null}
          </View>
        </View>
      )}
      {header === 'greeting' ? (
        <Txt role="heading" size={22} weight="bold" color="text12" style={styles.greeting}>
          {`Good day ${FIRSTNAME}!`}
        </Txt>
      ) : null}
      <Content key={name} {...chosen} showView={showView} updateRecord={updateRecord} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.colorPrimary },
  fill: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', height: 64, paddingHorizontal: 8 },
  side: { alignItems: 'center', width: 48 },
  greeting: { marginTop: -8, paddingHorizontal: 20, paddingBottom: 16 },
  floating: {
    position: 'absolute',
    left: 30,
    zIndex: 1,
    borderRadius: 14,
    backgroundColor: Colors.bg16,
    boxShadow: Shadows.floating,
  },
});
