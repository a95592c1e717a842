import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { Button, buttons } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { Keypad } from '@/components/form/Keypad';
import { useForm } from '@/components/form/useForm';
import { Sheet } from '@/components/page/Sheet';
import { useStack } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { enterNum } from './enterNum';
import { flightRequests, markupTypes, type Reach, selectMarkup } from './requests';

/** Shown only: the server is the one who refuses more. */
const limits = {
  domestic: 'Domestic Flight is P500.00',
  international: 'International Flight is P1,000.00',
};

export const MarkupNote = ({ reach, end = '' }: { reach: Reach; end?: string }) => (
  <Txt size="small" color="text13">
    <Txt size="small" weight="medium">
      Note:
    </Txt>
    {` The maximum markup price for ${limits[reach]}${end}`}
  </Txt>
);

type Props = {
  reach: Reach;
  /** Stands after the note's last word. */
  noteEnd?: string;
  /** The amount is typed on keys of the screen, not on the phone's keyboard. */
  keypad?: boolean;
};

/** Changes the member's markup in three steps, each named by its button. */
export function MarkupEditor({ reach, noteEnd, keypad = false }: Props) {
  const { goBack } = useStack();
  const markup_type = markupTypes[reach];
  const known = useSelector(selectMarkup(reach));
  const fetching = useRequest(flightRequests.FetchMarkup);
  const update = useRequest(flightRequests.UpdateDomesticMarkup);
  const [step, setStep] = useState<'Edit' | 'Proceed' | 'Save'>('Edit');
  const form = useForm(
    [
      {
        key: 'markup',
        label: 'Markup Price',
        kind: 'amount',
        icon: 'amount',
        disabled: keypad || step !== 'Proceed',
      },
      {
        key: 'transpass',
        label: 'Enter Transaction Password',
        kind: 'secret',
        icon: 'lock',
        when: () => step === 'Save',
      },
    ],
    {},
    { given: step === 'Edit' ? { markup: String(known ?? '') } : undefined },
  );

  const open = useEffectEvent(() => fetching.send({ markup_type }));
  useEffect(() => void open(), []);

  function editAgain() {
    form.set({ markup: '' });
    setStep('Proceed');
  }

  function stopTyping() {
    form.setErrors({});
    setStep('Edit');
  }

  const save = () =>
    form.submit(async ({ markup, transpass }) => {
      if (!(await update.send({ markup, markup_type, transpass }))) return;
      alert('Information', 'Markup successfully updated!', [{ text: 'Close' }]);
      setStep('Edit');
    });

  const enter = (key: string) => form.set({ markup: enterNum(form.values.markup, key) });

  const { next, cancel } = {
    Edit: { next: editAgain, cancel: goBack },
    Proceed: { next: () => form.validate() && setStep('Save'), cancel: stopTyping },
    Save: { next: save, cancel: editAgain },
  }[step];

  return (
    <Sheet
      title="Markup"
      busy={fetching.busy}
      footer={
        <>
          <Button label={step} isLoad={form.busy} onPress={next} />
          <Button
            {...buttons.plain}
            label="Cancel"
            height={44}
            disabled={form.busy}
            onPress={cancel}
          />
        </>
      }
    >
      <Form
        form={form}
        onSubmit={next}
        below={{ markup: <MarkupNote key="note" reach={reach} end={noteEnd} /> }}
      />
      {keypad && step === 'Proceed' ? (
        <Keypad
          onDigit={enter}
          left={{ label: '.', name: 'Point', onPress: () => enter('.') }}
          right={{ label: '<-', name: 'Erase', onPress: () => enter('back') }}
        />
      ) : null}
    </Sheet>
  );
}
