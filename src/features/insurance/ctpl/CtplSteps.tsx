import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Loading } from '@/components/dialogs/Loading';
import { FormStep } from '@/components/wizard/FormStep';
import type { StepProps } from '@/components/wizard/Wizard';
import { recordsIn } from '@/core/api/recordsIn';
import { toFixedAmount } from '@/core/money';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import { requests } from '../requests';
import { type CtplSignup, idFields, ownerFields, vehicleFields, yearsOfCover } from './fields';
import { totalOf } from './rules';

export type CtplStep = StepProps<Partial<CtplSignup>>;

const common = { button: 'Next', clearErrors: 'own' } as const;

export function UploadID({ values, set, next }: CtplStep) {
  const { reply, error, busy, refetch } = useQuery(requests.FetchIdType);
  const options = recordsIn(reply?.T_DATA)
    .filter(({ idtype }) => idtype === 'PRIMARY')
    .map(({ description }) => description);
  return (
    <Waiting busy={busy}>
      <FormStep
        {...common}
        title={['Choose your\n', 'identification']}
        fields={idFields({ options, onOpen: error && refetch })}
        below={{
          idno: (
            <Txt key="picture" weight="medium">
              OR/CR/Sales invoice
            </Txt>
          ),
        }}
        values={values}
        set={set}
        onValid={next}
      />
    </Waiting>
  );
}

export function CarInformation({ values, set, next }: CtplStep) {
  const types = useQuery(requests.CtplFetchVehicleType);
  // The reply is not used: make and model are free text.
  const brands = useQuery(requests.CtplFetchVehicleBrandModel);
  const getPremium = useRequest(requests.CtplGetTotalPremium);
  const options = recordsIn(types.reply?.data).map((type) => ({
    id: type.vehicle_type,
    name: type.descriptions,
  }));

  async function quote({ vehicleType, regtype }: Pick<CtplSignup, 'vehicleType' | 'regtype'>) {
    const reply = await getPremium.send({
      vehicle_type: vehicleType.id,
      coverage: yearsOfCover[regtype],
    });
    if (!reply) return;
    set({ premium: reply.data });
    next();
  }

  return (
    <Waiting busy={types.busy || brands.busy}>
      <FormStep
        {...common}
        title={['Car\n', 'information']}
        fields={vehicleFields({ options, onOpen: types.error && types.refetch })}
        values={values}
        set={set}
        onValid={quote}
      />
    </Waiting>
  );
}

export const CtplPersonalInformation = ({ values, set, next }: CtplStep) => (
  <FormStep
    {...common}
    title={['Personal\n', 'information']}
    fields={ownerFields}
    values={values}
    set={set}
    onValid={(owner) => {
      set(owner);
      next();
    }}
  >
    <TotalLine values={values} />
    <Txt size="small" color="text13">
      Note: All fields with an asterisk (*) are required.
    </Txt>
  </FormStep>
);

export const TotalLine = ({ values }: Pick<CtplStep, 'values'>) => (
  <Txt size="lead" weight="semibold" color="text12" center>
    Total Premium PHP {toFixedAmount(totalOf(values))}
  </Txt>
);

/** Covers the step while its lists load, but leaves the wizard's back arrow usable. */
const Waiting = ({ busy, children }: PropsWithChildren<{ busy: boolean }>) => (
  <View collapsable={false} style={styles.step}>
    {children}
    <Loading isLoading={busy} />
  </View>
);

const styles = StyleSheet.create({ step: { flex: 1 } });
