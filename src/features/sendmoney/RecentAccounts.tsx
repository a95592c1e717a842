import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';

type Props = {
  title: string;
  accounts: readonly string[];
  onChoose?: (account: string) => void;
  disabled?: boolean;
};

export function RecentAccounts({ title, accounts, onChoose, disabled }: Props) {
  return (
    <View style={styles.strip}>
      <Txt role="heading" weight="semibold" color="text12">
        {title}
      </Txt>
      {accounts.length === 0 ? (
        <View style={[styles.tile, styles.empty]}>
          <Txt size={13} color="text13">
            No record yet
          </Txt>
        </View>
      ) : (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.strip}
        >
          {accounts.map((account) => (
            <Pressable
              key={account}
              role="button"
              disabled={disabled}
              onPress={() => onChoose?.(account)}
              style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
            >
              <Picture name="profile" size={28} />
              <Txt size="small" weight="medium" numberOfLines={1}>
                {account}
              </Txt>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: 8 },
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minWidth: 80,
    minHeight: 70,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: Colors.border4,
    borderRadius: 12,
  },
  empty: { borderStyle: 'dashed' },
  pressed: { backgroundColor: Colors.colorPrimary2 },
});
