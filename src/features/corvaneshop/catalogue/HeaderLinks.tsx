import { StyleSheet, View } from 'react-native';
import { CountBadge } from '@/components/basics/CountBadge';
import { IconPress } from '@/components/basics/IconPress';
import { Picture } from '@/components/basics/Picture';
import { Colors } from '@/core/colors';
import { useStack } from '@/core/navigation/hooks';
import { useCart } from '../cart';

export function ShopLinks() {
  const { navigate } = useStack<'CorvaneShopNavigator'>();
  return (
    <View style={styles.links}>
      <IconPress
        icon="quotareport"
        label="Transaction Reports"
        onPress={() => navigate('TransactionReports')}
      />
      <IconPress icon="quotareport" label="My Purchases" onPress={() => navigate('MyPurchases')} />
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
  const { navigate } = useStack<'CorvaneShopNavigator'>();
  const count = useCart().length;
  return (
    <View>
      <IconPress icon="bag" label="Cart" onPress={() => navigate('ShoppingCart')} />
      <CountBadge count={count} style={styles.badge} />
    </View>
  );
}

const styles = StyleSheet.create({
  links: { flexDirection: 'row', alignItems: 'center', marginRight: 10 },
  share: { margin: 8 },
  badge: { top: -3, right: -4, pointerEvents: 'none' },
});
