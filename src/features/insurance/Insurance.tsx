import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { TileMenu } from '@/components/menu/TileMenu';
import { useServicePress } from '@/components/menu/useServicePress';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Tag } from '@/components/payment/Receipt';
import { AccessLevel } from '@/core/accessLevel';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import {
  type CatalogueEntry,
  InsuranceDataServices,
  InsuranceServices,
} from '@/core/serviceCatalogue';
import { selectAccessFlags, selectSessionCredentials } from '@/core/session';
import { settings } from '@/core/settings.generated';

const first = 'Personal Accident';

const providersOf = (service: string) =>
  InsuranceDataServices.find(({ name }) => name === service)?.data;

const canUseMalayanV2 = (regcode: string) =>
  settings.malayanV2Accounts.split(',').some((code) => code.trim() === regcode);

export function Insurance() {
  const flags = useSelector(selectAccessFlags);
  const [selected, setSelected] = useState(first);
  const { regcode } = useSelector(selectSessionCredentials);
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const open = useServicePress('hub', {
    'CTPL Insurance': () => navigate('CtplInsurance'),
    Malayan: () =>
      regcode === settings.malayanFlowAccount ? navigate('Malayan') : navigate('Malayanv2'),
  });
  const service = AccessLevel(selected, flags) ? selected : '';
  const providers = providersOf(service)?.filter(
    ({ name }) => name !== 'Malayan V2' || canUseMalayanV2(regcode),
  );

  function choose(entry: CatalogueEntry) {
    setSelected(entry.name);
    // A service without providers opens at once.
    if (!providersOf(entry.name)) open(entry);
  }

  return (
    <ScreenLayout>
      <TileMenu
        entries={InsuranceServices}
        selectedName={service}
        actions={Object.fromEntries(InsuranceServices.map(({ name }) => [name, choose]))}
      />
      {providers ? <Providers entries={providers} onPress={open} /> : null}
    </ScreenLayout>
  );
}

type Props = { entries: CatalogueEntry[]; onPress: (entry: CatalogueEntry) => void };

function Providers({ entries, onPress }: Props) {
  return (
    <View style={styles.card}>
      <View style={styles.badge}>
        <Tag text="Choose Category" />
      </View>
      {entries.map((entry) => (
        <Pressable
          key={entry.name}
          role="button"
          onPress={() => onPress(entry)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <Picture source={ServiceIcons.AllService(entry.icon)} size={44} />
          <Txt weight="medium" color="text12" numberOfLines={1} style={styles.name}>
            {entry.name}
          </Txt>
          <Picture name="arrow_right" size={18} />
        </Pressable>
      ))}
      <Txt size="small" color="text13" center style={styles.note}>
        More options here very soon!
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 24,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.border1,
    borderRadius: 16,
  },
  badge: { marginTop: -15 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.border1,
  },
  pressed: { opacity: 0.6 },
  name: { flex: 1 },
  note: { paddingVertical: 16 },
});
