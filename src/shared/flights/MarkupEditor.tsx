/*
 * Lets a member view and change the markup for one flight scope. The stored amount is requested on
 * opening and read from the Redux store. `step` drives the whole screen: it decides which fields
 * are shown or locked, what the two buttons do and whether the keypad appears. The path leads from
 * the stored amount to a new one and then to the transaction password, and a successful update
 * returns to the start.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { Keypad } from '@/components/form/Keypad';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { enterNum } from './enterNum';
import { type FlightScope, flightRequests, markupTypes, selectMarkup } from './requests';

/**
 * The highest markups that members may add to a fare. They are only shown in a note; the server
 * enforces them.
 */
const limits = {
  domestic: 'Domestic Flight is P500.00',
  international: 'International Flight is P1,000.00',
};

/**
 * `end` is appended directly to the sentence, so it must bring its own space or punctuation.
 */
export const MarkupNote = ({ scope, end = '' }: { scope: FlightScope; end?: string }) => (
  <Txt size="small" color="text13">
    <Txt size="small" weight="medium">
      Note:
    </Txt>
    {` The maximum markup price for ${limits[scope]}${end}`}
  </Txt>
);

type Props = {
  scope: FlightScope;
  noteEnd?: string;
  /** If set, the amount is entered on the screen's own keypad, not on the phone's keyboard. */
  keypad?: boolean;
};

/** Changes the member's markup in three steps, each named after its button. */
export function MarkupEditor({ scope, noteEnd, keypad = false }: Props) {
  const { goBack } = useStackNavigation();
  const markup_type = markupTypes[scope];
  const currentMarkup = useSelector(selectMarkup(scope));
  const fetching = useRequest(flightRequests.FetchMarkup);
  // Despite its name, this request serves both scopes; `markup_type` tells them apart.
  const update = useRequest(flightRequests.UpdateDomesticMarkup);
  // The value is also the label of the main button, so renaming a step changes what the member
  // reads.
  const [step, setStep] = useState<'Edit' | 'Proceed' | 'Save'>('Edit');
  // The amount can be typed only in the "Proceed" step, and not even there with the screen's own
  // keypad, which sets the value through `enter`. In the "Edit" step the field is fixed to the
  // stored markup, or is empty while none is known.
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
    { fixedValues: step === 'Edit' ? { markup: String(currentMarkup ?? '') } : undefined },
  );

  // An effect event sees the current `markup_type` without being a dependency, so the effect below
  // runs just once, when the screen opens.
  const open = useEffectEvent(() => fetching.send({ markup_type }));
  useEffect(() => void open(), []);

  // Also serves as the way back from the password, so cancelling there means entering the amount
  // afresh.
  function editAgain() {
    form.set({ markup: '' });
    setStep('Proceed');
  }

  const save = () =>
    form.submit(async ({ markup, transpass }) => {
      // Without a successful answer the step stays at "Save", so the member can try again without
      // entering the amount once more.
      if (!(await update.send({ markup, markup_type, transpass }))) return;
      alert('Information', 'Markup successfully updated!', [{ text: 'Close' }]);
      setStep('Edit');
    });

  // Each key is applied to the amount entered so far; "back" is the key name for erasing.
  const enter = (key: string) => form.set({ markup: enterNum(form.values.markup, key) });

  // "Proceed" moves on only if the form is valid. Cancelling goes one step back: from "Save" to an
  // empty amount, from "Proceed" to the stored markup, and from "Edit" out of the screen. The
  // form's own submit uses the same `next` as the button.
  const { next, cancel } = {
    Edit: { next: editAgain, cancel: goBack },
    Proceed: { next: () => form.validate() && setStep('Save'), cancel: () => setStep('Edit') },
    Save: { next: save, cancel: editAgain },
  }[step];

  return (
    <ScreenLayout
      title="Markup"
      busy={fetching.busy}
      footer={
        <>
          <Button label={step} isLoad={form.busy} onPress={next} />
          <Button
            {...buttonVariants.plain}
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
        below={{ markup: <MarkupNote key="note" scope={scope} end={noteEnd} /> }}
      />
      {keypad && step === 'Proceed' ? (
        <Keypad
          onDigit={enter}
          left={{ label: '.', name: 'Point', onPress: () => enter('.') }}
          right={{ label: '<-', name: 'Erase', onPress: () => enter('back') }}
        />
      ) : null}
    </ScreenLayout>
  );
}
