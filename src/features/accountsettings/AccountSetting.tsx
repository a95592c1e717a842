import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { RouteIn } from '@/core/navigation/routeTypes';
import { gradient } from '@/platform/gradient';

const entries = {
  'Email Address': 'ChangeEmail',
  'Mobile Number': 'ChangeMobile',
  'Transaction Password': 'ChangeTranspass',
  'Login Password': 'ChangeLoginpass',
} as const;

export function AccountSetting() {
  return (
    <ScreenLayout
      above={
        <View style={styles.above}>
          <Txt weight="medium" color="text12" center>
            {' Configure or update your account.'}
          </Txt>
          <Picture name="accset1" width="100%" height={140} style={styles.picture} />
        </View>
      }
    >
      {Object.entries(entries).map(([name, route]) => (
        <AccountSettingServiceItem key={name} name={name} route={route} />
      ))}
    </ScreenLayout>
  );
}

type ItemProps = { name: string; route: RouteIn<'AccountSettingNavigator'> };

function AccountSettingServiceItem({ name, route }: ItemProps) {
  const { navigate } = useStackNavigation<'AccountSettingNavigator'>();
  return (
    <Pressable
      role="button"
      aria-label={name}
      android_ripple={{ color: Colors.colorPrimary }}
      onPress={() => navigate(route)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <Picture source={ServiceIcons.accSetIcon(name)} size={30} />
      <Txt weight="bold" color="text12" style={styles.name}>
        {name}
      </Txt>
      <Picture source={ServiceIcons.accSetBotIcon(name)} size={40} style={styles.corner} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  above: { flexShrink: 1, gap: 4 },
  picture: { flexShrink: 1 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    height: 80,
    overflow: 'hidden',
    paddingHorizontal: 20,
    borderRadius: 16,
    ...gradient(`linear-gradient(135deg, ${Colors.bg14}, ${Colors.colorPrimary2})`),
  },
  pressed: { opacity: 0.7 },
  name: { flex: 1, marginRight: 36 },
  corner: { position: 'absolute', right: 12, bottom: 8 },
});
