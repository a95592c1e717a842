import { useSelector } from 'react-redux';
import { Txt } from '@/components/basics/Txt';
import { PickList } from '@/components/lists/PickList';
import { useServicePress } from '@/components/menu/useServicePress';
import { recordsWithPrice } from '@/core/api/recordsIn';
import { formatMoney } from '@/core/money';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import type { CatalogueEntry } from '@/core/serviceCatalogue';
import { selectLoadBalance } from '@/core/wallets';
import { type ProductName, products } from './products';

/** Members without access to "Send Money" can press this link, but only get a notice. */
const conversion: CatalogueEntry = {
  name: 'Convert to Load Fund',
  parentService: 'Send Money',
  icon: 'convert',
  navigator: 'SendMoneyNavigator',
  screen: 'ConvertToLoadWallet',
};

export function Plans({ product: name }: { product: ProductName }) {
  const { navigate } = useStackNavigation<'BuyloadNavigator'>();
  const press = useServicePress('hub');
  const balance = useSelector(selectLoadBalance);
  const { fetch, groups, row, noSelectionMessage, showsAddFunds } = products[name];
  const plans = useQuery(fetch);

  return (
    <PickList
      subtitle={`Available Balance: ${formatMoney(balance)}`}
      groups={groups(recordsWithPrice(plans.reply?.D, ({ amount }) => amount))}
      renderRow={row}
      query={plans}
      noSelectionMessage={noSelectionMessage}
      onNext={(plan) => navigate(`${name}Summary`, { loadType: plan })}
    >
      {showsAddFunds ? (
        <Txt role="link" weight="medium" center underlined onPress={() => press(conversion)}>
          + Add Load Funds
        </Txt>
      ) : null}
    </PickList>
  );
}
