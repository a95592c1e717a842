import { useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { ServiceIcons } from '@/components/menu/serviceIcons';
import { Colors } from '@/core/colors';
import { alert } from '@/platform/alert';
import { isReducedMotion } from '@/platform/reducedMotion';
import { Section } from './Section';
import type { VehicleOption } from './vehicles';

type Props = {
  vehicles: readonly VehicleOption[];
  /** If set, only the vehicle with this name can be chosen. */
  onlyAvailable?: string;
  onChange?: (vehicle: VehicleOption) => void;
};

const gap = 12;

export function ChooseVehicle({ vehicles, onlyAvailable, onChange }: Props) {
  const [chosen, setChosen] = useState(vehicles[0]?.objectId);
  const scrollView = useRef<ScrollView>(null);
  const width = useWindowDimensions().width / 3;

  function choose(vehicle: VehicleOption, index: number) {
    if (onlyAvailable && vehicle.vehicleName !== onlyAvailable)
      return alert('Notice', 'This vehicle type is not available at this moment.');
    scrollView.current?.scrollTo({
      x: Math.max(index * (width + gap) - width + 20, 0),
      animated: !isReducedMotion(),
    });
    setChosen(vehicle.objectId);
    onChange?.(vehicle);
  }

  return (
    <Section title="Choose Vehicle Type">
      {vehicles.length === 0 ? <Txt center>Something went wrong. Please try again.</Txt> : null}
      <ScrollView
        ref={scrollView}
        horizontal
        role="radiogroup"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={{ gap }}
      >
        {vehicles.map((vehicle, index) => {
          const isActive = vehicle.objectId === chosen;
          return (
            <Pressable
              key={vehicle.objectId}
              role="radio"
              aria-checked={isActive}
              onPress={() => choose(vehicle, index)}
              style={[styles.card, { width }, isActive && styles.active]}
            >
              <Picture source={ServiceIcons.AllService(vehicle.image)} width="100%" height={52} />
              <Txt weight="medium" color="text12" style={styles.name}>
                {vehicle.vehicleName}
              </Txt>
              <Txt size="small" color="text13">
                {vehicle.weight} kg
              </Txt>
              <View style={[styles.state, isActive && styles.selected]}>
                <Txt size="small" weight={isActive ? 'bold' : 'medium'} center>
                  {isActive ? 'SELECTED' : 'SELECT'}
                </Txt>
              </View>
            </Pressable>
          );
        })}
      </ScrollView>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: 10,
    borderWidth: 1.5,
    borderRadius: 16,
    borderColor: Colors.border4,
  },
  active: { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.colorPrimary2 },
  name: { marginTop: 6 },
  state: {
    alignSelf: 'stretch',
    marginTop: 8,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: Colors.bg5,
  },
  selected: { backgroundColor: Colors.colorPrimaryDark },
});
