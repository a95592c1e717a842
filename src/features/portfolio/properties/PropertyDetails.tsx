import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { SideBySide } from '@/components/basics/SideBySide';
import { Txt } from '@/components/basics/Txt';
import { DetailRows } from '@/components/lists/DetailRows';
import { ListRow } from '@/components/lists/ListRow';
import { Page } from '@/components/page/Page';
import { useReveal } from '@/components/page/ScrollArea';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { formatMoney } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { alert } from '@/platform/alert';
import { NameAndPlace, PropertyPicture } from './PropertyPicture';
import { isClosed, type PropertyBidRecord, type PropertyRecord, type WalletData } from './records';

type Props<Shown> = { property?: Shown; walletData?: WalletData };

export const SelectedProperty = ({ property, walletData }: Props<PropertyRecord>) => (
  <Page>
    <Details property={property} walletData={walletData} />
  </Page>
);

/** `property` is the member's bid, which contains the property. */
export const SelectedCurrentProperty = ({ property, walletData }: Props<PropertyBidRecord>) => (
  <Page>
    <Details property={property?.ravenholtProperty} bid={property} walletData={walletData} />
  </Page>
);

const inPesos = { format: 'money', prefix: 'Php ' } as const;

function Details(props: Props<PropertyRecord> & { bid?: PropertyBidRecord }) {
  const { property = {}, bid, walletData } = props;
  const { navigate, goBack } = useStackNavigation<'PortfolioNavigator'>();
  const reveal = useReveal();
  const description = useRef<View>(null);
  const images = recordsIn(property.propertyImages).filter(({ img }) => img);
  const propertyStories = recordsIn(property.propertyStories);
  const picture = <PropertyPicture image={images[0]} height={280} />;

  return (
    <>
      <View>
        {bid || images.length === 0 ? (
          picture
        ) : (
          <Pressable
            role="button"
            aria-label="View pictures"
            onPress={() => navigate('ViewImages', { images })}
          >
            {picture}
          </Pressable>
        )}
        <View style={styles.back}>
          <IconButton icon="arrow-left" label="Back" onPress={goBack} />
        </View>
      </View>
      <NameAndPlace property={property} />
      <View ref={description} collapsable={false} style={styles.description}>
        <Txt role="heading" weight="semibold" color="text12">
          Description
        </Txt>
        <Txt size={13} color="text9">
          {property.description}
        </Txt>
        <DetailRows
          rows={[
            ['Location', property.complete_address],
            bid && ['Tracking Number', bid.trackno],
            bid && ['Current Bid', bid.amount, inPesos],
            ['Price', property.total_investment, inPesos],
          ]}
        />
        <Txt size={13} color="text13" style={styles.left}>
          Php {formatMoney(property.available_investment)} left
        </Txt>
      </View>
      <ListRow
        icon="booking"
        title="Property Update"
        onPress={() =>
          propertyStories.length > 0
            ? navigate('PropertyStories', { propertyStories })
            : alert('', 'No current update')
        }
      />
      {isClosed(property) ? null : (
        <SideBySide>
          <Button
            {...buttonVariants.light}
            label="Details"
            style={styles.half}
            onPress={() => description.current && reveal(description.current)}
          />
          <Button
            label="Bid"
            style={styles.half}
            onPress={() => navigate('RavenholtPropertySummary', { property, walletData })}
          />
        </SideBySide>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  back: { position: 'absolute', top: 12, left: 12, borderRadius: 12, backgroundColor: Colors.bg16 },
  description: { flexGrow: 1, gap: 4 },
  left: { marginTop: -12, textAlign: 'right' },
  half: { flex: 1 },
});
