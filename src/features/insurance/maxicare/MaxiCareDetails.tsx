import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { recordsIn } from '@/core/api/recordsIn';
import type { PictureName } from '@/core/images';
import { useQuery } from '@/core/requests/useRequest';
import { PolicyDetails } from '../PolicyDetails';
import { requests, type StringOrNumber } from '../requests';
import { sectionsOf } from './rules';

export function MaxiCareDetails({
  details,
  valueNum,
}: {
  details: StringOrNumber;
  valueNum?: PictureName;
}) {
  const terms = useQuery(requests.FetchMaxiCareDetails, { body: { id: details } });
  const cards = recordsIn(terms.reply?.D);
  return (
    <PolicyDetails picture={valueNum} label={cards[0]?.name ?? ''} query={terms}>
      {cards.flatMap(sectionsOf).map(({ heading, text }) => (
        <View key={heading + text}>
          <Txt role="heading" weight="semibold" color="text12">
            {heading}
          </Txt>
          <Txt size={13} color="text9" style={styles.text}>
            {text}
          </Txt>
        </View>
      ))}
    </PolicyDetails>
  );
}

const styles = StyleSheet.create({ text: { paddingTop: 4, paddingLeft: 12 } });
