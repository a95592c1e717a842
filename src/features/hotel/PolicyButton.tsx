import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { DetailRows, type Row } from '@/components/lists/DetailRows';
import { recordsIn } from '@/core/api/recordsIn';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { joinWords } from '@/core/text';
import { alert } from '@/platform/alert';
import type { BookingPolicy, RoomPackage } from '@/shared/stays/rooms';
import type { RoomSearch } from './records';
import { requests } from './requests';

type Props = { selected: RoomPackage; searchData: RoomSearch };

export function PolicyButton({ selected, searchData }: Props) {
  const { navigate, isFocused } = useStackNavigation<'HotelNavigator'>();
  const policyRequest = useRequest(requests.GetBookingPolicyOne);
  const { busy, press } = useOnePress();
  const [loaded, setLoaded] = useState<{ room: RoomPackage; policy: BookingPolicy }>();
  const close = () => setLoaded(undefined);

  async function fetchPolicy() {
    if (!selected.booking_key) return alert('error', 'Error');
    const policy = await policyRequest.send({ ...searchData, selected });
    if (policy && isFocused()) setLoaded({ room: selected, policy });
  }

  function proceed(policy: BookingPolicy) {
    close();
    navigate('ClientInfo', { policy, searchData });
  }

  return (
    <>
      <Button label="Proceed" isLoad={!!busy} onPress={() => press('policy', fetchPolicy)} />
      {/* Another room may have been selected while the policy was loading. */}
      {loaded?.room === selected ? (
        <Dialog
          title="Booking Policy"
          onClose={close}
          buttons={[
            { label: 'Proceed', onPress: () => proceed(loaded.policy) },
            { label: 'Cancel', onPress: close },
          ]}
        >
          <Policy {...loaded.policy} />
        </Dialog>
      ) : null}
    </>
  );
}

const fees = [
  ['Optional Service Car', 'optional service car'],
  ['Resort Fee Per Head Upon Check-in', 'resort fee per head upon check-in'],
];

function Policy({ cancellation_policy: terms, hotel_fees }: BookingPolicy) {
  const penalties = recordsIn(terms?.cancellation_policies).flatMap((entry): Row[] => [
    ['Penalty Percentage', entry.penalty_percentage],
    ['Date From', entry.date_from],
    ['Date To', entry.date_to],
  ]);
  const feeRows = fees.map(([label, name]): Row => {
    const fee = hotel_fees?.[name];
    return [label, joinWords(fee?.currency, fee?.value), { emptyText: '-' }];
  });
  return (
    <>
      <Remark title="Cancellation Remarks" text={terms?.remarks} />
      <DetailRows title="Cancellation Policies" rows={penalties} />
      {hotel_fees ? (
        <DetailRows title="Hotel Fees" rows={feeRows} />
      ) : (
        <Remark title="Hotel Fees" />
      )}
    </>
  );
}

const Remark = ({ title, text }: { title: string; text?: string }) => (
  <View>
    <DetailRows title={title} rows={[]} />
    <Txt size={13}>{text || '-'}</Txt>
  </View>
);
