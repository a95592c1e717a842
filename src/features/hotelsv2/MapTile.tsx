import { Pressable, StyleSheet } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { useOnePress } from '@/components/basics/useOnePress';
import { Loading } from '@/components/dialogs/Loading';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import { parsePoint } from '@/platform/maps/map';
import { getPosition, requestLocationPermission } from '@/platform/maps/position';
import type { HotelsV2Property } from './records';

const reason = {
  title: 'Location Permission',
  message: 'This app needs access to your location to show directions.',
};

export function MapTile({ property }: { property: HotelsV2Property }) {
  const { navigate, isFocused } = useStackNavigation<'Hotelsv2Navigator'>();
  const isMounted = useIsMounted();
  const { busy, press } = useOnePress();

  async function openMap() {
    if (!(await requestLocationPermission(reason))) return alert('Location permission denied');
    const location = await getPosition({ timeout: 15_000, maximumAge: 10_000 });
    if (!isMounted() || !isFocused()) return;
    if (!location.point) return alert('Error getting location', location.error);
    navigate('CustomMap', {
      currentLocation: location.point,
      destinationLocation: parsePoint(property),
      name: property.name,
    });
  }

  return (
    <Pressable
      role="button"
      aria-label="Get directions"
      onPress={() => press('map', openMap)}
      style={styles.tile}
    >
      <Picture name="maplocation" width="100%" height={90} fit="cover" />
      <Loading isLoading={!!busy} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ tile: { overflow: 'hidden', borderRadius: 12 } });
