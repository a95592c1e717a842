import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Txt } from '@/components/basics/Txt';
import { ScreenPanel } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { Colors } from '@/core/colors';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { PlanHeader } from '../PlanHeader';
import { type Columns, PlanPicker } from '../PlanPicker';
import { type HealthCard, requests } from '../requests';
import { FormPage } from '../WizardPage';
import { type Assured, assuredFields, pictureOf, productOf } from './rules';

export function MaxiCare() {
  const { top } = useSafeAreaInsets();
  const [card, setCard] = useState<HealthCard>();
  const [columns, setColumns] = useState<Columns>(2);
  return (
    <View style={[styles.screen, { paddingTop: top + 24 }]}>
      <ScreenPanel>
        {card ? (
          <AssuredDetails card={card} onCancel={() => setCard(undefined)} />
        ) : (
          <PolicyOption columns={columns} onColumnsChange={setColumns} onNext={setCard} />
        )}
      </ScreenPanel>
    </View>
  );
}

const cardOf = ({ value, label }: HealthCard) => ({ picture: pictureOf(value), label });

type OptionProps = {
  columns: Columns;
  onColumnsChange: (columns: Columns) => void;
  onNext: (card: HealthCard) => void;
};

function PolicyOption(picker: OptionProps) {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const cards = useQuery(requests.FetchMaxiCareProducts);
  const [chosen, setChosen] = useState<HealthCard>();
  return (
    <PlanPicker
      {...picker}
      title="Maxicare Insurance Product"
      plans={recordsIn(cards.reply?.D)}
      card={cardOf}
      isChosen={({ value }) => chosen !== undefined && value === chosen.value}
      onChoose={setChosen}
      details={{
        label: 'View details',
        open: ({ value }) =>
          navigate('MaxiCareDetails', { details: value, valueNum: pictureOf(value) }),
      }}
      query={cards}
      noSelectionMessage="Please select Maxicare Insurance Product."
      onCancel={() => navigate('Insurance')}
    />
  );
}

/**
 * When the member goes back to choose another card, this page forgets the price and the entered
 * values.
 */
function AssuredDetails({ card, onCancel }: { card: HealthCard; onCancel: () => void }) {
  const { navigate } = useStackNavigation<'InsuranceNavigator'>();
  const { reply, busy, refetch } = useQuery(requests.FetchMaxiCareDetails, {
    body: { id: card.value },
  });
  const product = productOf(recordsIn(reply?.D)[0]);

  function proceed(assured: Assured) {
    if (product) return navigate('MaxiCareSummary', { params: { ...assured, ...product } });
    // Show an error if a reply has no price. A failed request has already shown its own.
    if (reply) showError('We could not load the price of this card. Please try again.');
    refetch();
  }

  return (
    <FormPage
      title="MaxiCare"
      label="Proceed"
      fields={assuredFields}
      clearErrors="own"
      isLoad={busy}
      onValid={proceed}
      onCancel={onCancel}
    >
      <PlanHeader {...cardOf(card)} detail={`Php ${product?.amount ?? '–'}`} />
      <Txt role="heading" weight="semibold" color="text12">
        Input Information
      </Txt>
    </FormPage>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.colorPrimary } });
