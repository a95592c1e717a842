import { StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { ApiConfig } from '@/core/api/config';
import { Colors } from '@/core/colors';
import type { PropertyImage, PropertyRecord } from './records';

export const addressOf = ({ img }: PropertyImage) =>
  `${ApiConfig.urlv2}/src/files/ravenholt_properties/${encodeURIComponent(img)}`;

export function PropertyPicture({ image, height }: { image?: PropertyImage; height: number }) {
  return (
    <View style={[styles.frame, { height }]}>
      {image?.img ? (
        <Picture source={addressOf(image)} width="100%" height={height} fit="cover" />
      ) : (
        <Picture name="booking" size={56} tint={Colors.text19} />
      )}
    </View>
  );
}

export function NameAndPlace({ property }: { property: PropertyRecord }) {
  return (
    <View style={styles.lines}>
      <Txt size="heading" weight="semibold" color="text12">
        {property.property_name}
      </Txt>
      <SideBySide gap={6}>
        <Picture name="pp_location" size={16} tint={Colors.text13} />
        <Txt size={13} color="text13" style={styles.place}>
          {property.property_address}
        </Txt>
      </SideBySide>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: Colors.bg4,
  },
  lines: { gap: 2 },
  place: { flex: 1 },
});
