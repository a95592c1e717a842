import { useState } from 'react';
import { View } from 'react-native';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { SearchField } from '@/components/form/SearchField';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useDebounced } from '@/core/useDebounced';
import { PictureBlock } from '@/shared/stays/PictureBlock';
import { Caption, StayCard } from '@/shared/stays/StayCard';
import type { Availability, HotelsV2Property, SearchParams } from './records';
import { coverOf, picturesOf, shownProperties } from './rules';

type Props = {
  hotelProperties: HotelsV2Property[];
  searchResponse: Availability;
  searchParams: SearchParams;
};

export function PropertyList({ hotelProperties, searchResponse, searchParams }: Props) {
  const { navigate } = useStackNavigation<'Hotelsv2Navigator'>();
  const [text, setText] = useState('');
  const debouncedText = useDebounced(text);
  const shown = shownProperties(hotelProperties, recordsIn(searchResponse.hotels), debouncedText);
  return (
    <ScreenLayout scroll={false}>
      <SideBySide>
        <SearchField value={text} onChangeText={setText} />
      </SideBySide>
      <View>
        <Txt role="heading" weight="semibold" color="text12">
          Search Results
        </Txt>
        <Txt size="small" color="text13">{`Showing ${shown.length} result(s)`}</Txt>
      </View>
      <List
        key={debouncedText}
        items={shown}
        empty="No hotels found"
        renderRow={(item) => (
          <StayCard>
            <PictureBlock pictures={picturesOf(item)} first={coverOf(item)} rating={item.rating} />
            <Caption
              name={item.name}
              detail={[item.address, item.code].filter(Boolean).join('\n')}
              onPress={() => navigate('SelectedProperty', { item, searchParams })}
            />
          </StayCard>
        )}
      />
    </ScreenLayout>
  );
}
