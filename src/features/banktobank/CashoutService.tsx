import { useSelector } from 'react-redux';
import { useOnePress } from '@/components/basics/useOnePress';
import { List } from '@/components/lists/List';
import { SearchList } from '@/components/lists/SearchList';
import { Sheet } from '@/components/page/Sheet';
import { recordsIn } from '@/core/api/recordsIn';
import { isRefusal, showError } from '@/core/errors';
import { useStack } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import type { BankEntry, Rail } from './records';
import { requests } from './requests';
import { bankName } from './rules';

const row = (bank: BankEntry) => ({ title: bankName(bank) });

/** The banks of a rail. Choosing one looks for the member's sender record. */
export function CashoutService({ service }: { service?: Rail }) {
  const { navigate } = useStack<'BankToBankNavigator'>();
  const { FIRSTNAME, LASTNAME } = useSelector(selectSession);
  const list = useQuery(requests.getBankList, { body: service });
  const search = useRequest(requests.searchSender);
  const { press } = useOnePress();
  const banks = recordsIn(list.reply?.data);

  if (!service || list.busy || banks.length === 0) {
    const empty = service ? `No banks found for ${service}.` : 'Service type is missing.';
    return (
      <Sheet scroll={false}>
        <List
          items={[]}
          row={row}
          loading={list.busy}
          empty={empty}
          onRefresh={service && list.refetch}
        />
      </Sheet>
    );
  }

  const choose = async (bankinfo: BankEntry) => {
    const { reply, error } = await search.attempt({ firstname: FIRSTNAME, lastname: LASTNAME });
    if (error) return isRefusal(error) ? navigate('PersonalForm') : showError(error);
    if (!reply) return;
    if (reply.data?.id) navigate('Sender', { bankinfo, service, senderDetails: reply.data });
    else navigate('PersonalForm');
  };

  return (
    <Sheet title={`${service} Banks`} subtitle="Search Bank" scroll={false} busy={search.busy}>
      <SearchList
        items={banks}
        row={row}
        searchIn={({ bank = '' }) => bank}
        onPress={(bank) => press('bank', () => choose(bank))}
      />
    </Sheet>
  );
}
