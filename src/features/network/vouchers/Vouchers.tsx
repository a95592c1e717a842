/*
 * Lists the user's vouchers with a search field, and leads from each to its products, its receipt
 * or its conversion to points. The field changes `text` at once, but the query uses `search`,
 * which follows after a pause. The list is fetched again on focus and when a claim or conversion
 * ends.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useOnePress } from '@/components/basics/useOnePress';
import { SearchField } from '@/components/form/SearchField';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest, useRequestState } from '@/core/requests/useRequest';
import { requests } from '../requests';
import type { Voucher } from './rules';
import { useVoucher } from './useVoucher';
import { VoucherItem } from './VoucherItem';

export function Vouchers() {
  const { navigate } = useStackNavigation<'NetworkNavigator'>();
  const [text, setText] = useState('');
  const [search, setSearch] = useState('');
  // The keys of the expanded rows, as made in `row`.
  const [expanded, setExpanded] = useState<unknown[]>([]);
  const list = useQuery(requests.FetchVouchersList, { body: { search }, refetchOnFocus: true });
  const products = useRequest(requests.FetchVoucherProducts);
  const receipt = useRequest(requests.GenerateReceipt);
  const opening = useOnePress();
  const vouchers = recordsIn(list.reply?.data);

  // A claim or conversion may still be running when this page opens. Fetch the list again when it
  // ends.
  const claim = useRequestState(requests.ClaimVoucher);
  const toPoints = useRequestState(requests.ConvertVoucherToPoints);
  const isBusy = claim.isLoad || toPoints.isLoad;
  const [wasBusy, setWasBusy] = useState(isBusy);
  // Compares with the previous render to catch the moment when the work ends. Setting the state
  // during the render makes React render again at once, and the condition is then false, so this
  // does not loop.
  if (wasBusy !== isBusy) {
    setWasBusy(isBusy);
    if (!isBusy) list.refetch();
  }

  // Each change cancels the timer of the one before. Typing "a" and, 200 ms later, "ab" starts one
  // search for "ab", 700 ms after the first key.
  useEffect(() => {
    const timer = setTimeout(() => setSearch(text), 500);
    return () => clearTimeout(timer);
  }, [text]);

  const conversion = useVoucher(requests.ConvertVoucherToPoints, {
    question: [
      'Confirm Convert to Points',
      'Are you sure you want to convert this voucher to points?',
    ],
    success: ['Convert to Points', 'Your voucher has been converted to points.'],
    // The refetch is needed as well, because clearing a search that is already empty changes
    // nothing.
    onDone() {
      setSearch('');
      list.refetch();
    },
  });

  // Sends one request, for products or for a receipt, depending on the status. The other constant
  // becomes false without a request. If the request yields nothing, the user stays on the list.
  async function open({ status, voucher_id, tracking_no: trackingno, voucher_amount }: Voucher) {
    const isClaim = status === 'OUTSTANDING';
    const offer = isClaim && (await products.send({ voucher_id }));
    const used = !isClaim && (await receipt.send({ trackingno }));
    if (offer) navigate('Products', { voucher_id, products: recordsIn(offer.data) });
    // The reply is spread last, so an amount in it replaces the one from the list.
    if (used) navigate('SuccessVoucher', { response: { voucher_amount, ...used.data } });
    // After a conversion, the list shows all vouchers, whatever the search field contains. It
    // follows the field again once a voucher is opened.
    if (offer || used) setSearch(text);
  }

  function row(voucher: Voucher) {
    // A voucher without an id is known by its place in the current list.
    const key = voucher.voucher_id ?? vouchers.indexOf(voucher);
    const isExpanded = expanded.includes(key);
    return (
      <VoucherItem
        voucher={voucher}
        isExpanded={isExpanded}
        isRefreshing={list.busy}
        onToggle={() =>
          setExpanded(isExpanded ? expanded.filter((each) => each !== key) : [...expanded, key])
        }
        onConvert={() => conversion.start({ voucher_id: voucher.voucher_id })}
        onOpen={() => opening.press('open', () => open(voucher))}
      />
    );
  }

  // The overlay covers the conversion and the opening of a voucher; the loading of the list itself
  // is left to `List`, through `query`.
  return (
    <ScreenLayout scroll={false} busy={conversion.busy || opening.busy !== undefined}>
      <View style={styles.search}>
        <SearchField
          label="Search ID, Tracking No., Product Name"
          value={text}
          onChangeText={setText}
        />
      </View>
      <List
        items={vouchers}
        renderRow={row}
        query={list}
        contents="your vouchers"
        empty="No record found"
      />
      {conversion.dialog}
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ search: { flexDirection: 'row' } });
