import { Pressable, StyleSheet } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors, Shadows } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { gradient } from '@/platform/gradient';
import { HideOnScroll } from './HideOnScroll';

/** Space at the top of the list for the floating search button. */
export const SEARCH_HEIGHT = 65;

export function SearchButton() {
  const { navigate } = useStackNavigation();
  return (
    <HideOnScroll distance={-100} style={styles.place}>
      <Pressable
        role="button"
        onPress={() => navigate('HomeNavigator', { screen: 'AllService' })}
        style={styles.pill}
      >
        <Txt color="text13">Search services</Txt>
        <Picture name="search" size={20} tint={Colors.text13} />
      </Pressable>
    </HideOnScroll>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    paddingTop: 20,
    paddingBottom: 12,
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
    ...gradient(`linear-gradient(to bottom, ${Colors.white} 80%, ${Colors.transparent})`),
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 45,
    paddingHorizontal: 20,
    borderRadius: 23,
    backgroundColor: Colors.white,
    boxShadow: Shadows.floating,
  },
});
