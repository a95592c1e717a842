import { StyleSheet, View } from 'react-native';
import { CountBadge } from '@/components/basics/CountBadge';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useCart } from '../cart';

export function ShopLinks() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  return (
    <View style={styles.links}>
      <IconButton
        icon="quotareport"
        label="Transaction Reports"
        onPress={() => navigate('TransactionReports')}
      />
      <IconButton icon="quotareport" label="My Purchases" onPress={() => navigate('MyPurchases')} />
      <Bag />
    </View>
  );
}

export function DetailLinks() {
  return (
    <View style={styles.links}>
      <Bag />
      <Picture name="share" tint={Colors.text19} style={styles.share} />
    </View>
  );
}

function Bag() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const count = useCart().length;
  return (
    <View>
      <IconButton icon="bag" label="Cart" onPress={() => navigate('ShoppingCart')} />
      <CountBadge count={count} style={styles.badge} />
    </View>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', alignItems: 'center', marginRight: 10 },
  share: { margin: 8 },
  badge: { top: -3, right: -4, pointerEvents: 'none' },
});
