import { StyleSheet, View } from 'react-native';
import { InfoBox } from '@/components/basics/InfoBox';
import { PictureGrid } from '@/components/lists/PictureGrid';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { type BuyCodesPackage, requests } from './requests';
import { packagesForSale } from './rules';

const notice = [
  "• All registration/activation codes will be sent to buyer's email address.",
  '• Please verify if the email of the clien is valid and working.',
  '• Charges per country will vary please select appropriate country.',
].join('\n');

const tileOf = ({ image, amount, package_name }: BuyCodesPackage) => ({
  picture: image ?? undefined,
  price: `PHP ${amount ?? '–'}`,
  name: package_name ?? '',
});

export function Packages() {
  const { navigate } = useStackNavigation<'CorvaneShopNavigator'>();
  const packages = useQuery(requests.FetchBuyCodesPackage);
  return (
    <ScreenLayout scroll={false}>
      <PictureGrid
        columns={3}
        header={
          <View style={styles.notice}>
            <InfoBox title="IMPORTANT: Please Read">{notice}</InfoBox>
          </View>
        }
        items={packagesForSale(packages.reply?.M)}
        tile={tileOf}
        onPress={(item) => navigate('PackageDetails', { item, title: item.package_name ?? '' })}
        query={packages}
        contents="the packages"
        empty="No packages are available right now."
      />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ notice: { marginBottom: 16 } });
