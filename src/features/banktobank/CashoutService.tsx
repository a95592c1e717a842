import { useSelector } from 'react-redux';
import { useOnePress } from '@/components/basics/useOnePress';
import { EmptyState } from '@/components/lists/EmptyState';
import { SearchList } from '@/components/lists/SearchList';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { mayHaveActed } from '@/core/api/http';
import { recordsIn } from '@/core/api/recordsIn';
import { errorText, isRefusal, showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import type { BankEntry, TransferService } from './records';
import { requests } from './requests';
import { bankName } from './rules';

export function CashoutService({ service }: { service?: TransferService }) {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const { FIRSTNAME, LASTNAME } = useSelector(selectSession);
  const list = useQuery(requests.getBankList, { body: service });
  const search = useRequest(requests.searchSender);
  const { press } = useOnePress();
  const banks = recordsIn(list.reply?.data);

  if (!service || list.busy || banks.length === 0) {
    return (
      <ScreenLayout scroll={false}>
        <EmptyState
          query={service && list}
          empty={service ? `No banks found for ${service}.` : 'Service type is missing.'}
        />
      </ScreenLayout>
    );
  }

  const choose = async (bankinfo: BankEntry) => {
    const { reply, error } = await search.attempt({ firstname: FIRSTNAME, lastname: LASTNAME });
    // For a member who is not registered yet, the server replies with a refusal or a server error.
    const isUnregistered =
      error &&
      (isRefusal(error) ||
        (mayHaveActed(error) && /not found|\bno (data|match|record)/i.test(errorText(error))));
    if (error) return isUnregistered ? navigate('PersonalForm') : showError(error);
    if (!reply) return;
    if (reply.data?.id) navigate('Sender', { bankinfo, service, senderDetails: reply.data });
    else navigate('PersonalForm');
  };

  return (
    <ScreenLayout
      title={`${service} Banks`}
      subtitle="Search Bank"
      scroll={false}
      busy={search.busy}
    >
      <SearchList
        items={banks}
        renderRow={(bank) => ({ title: bankName(bank) })}
        searchIn={({ bank = '' }) => bank}
        onPress={(bank) => press('bank', () => choose(bank))}
      />
    </ScreenLayout>
  );
}
