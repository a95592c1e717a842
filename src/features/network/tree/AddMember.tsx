/*
 * Registers a new account for a vacant position of the network tree, through a chain of dialogs: a
 * first question, one form for each entry of `steps`, then a review. One `account` object collects
 * the answers of all the forms, and `index` tells how far the user has come. The forms report
 * their changes upwards, so going back finds earlier answers still filled in. Nothing is
 * registered before "Next" is pressed on the review.
 */
import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { useOnePress } from '@/components/basics/useOnePress';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { SuccessCard } from '@/components/page/SuccessCard';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';
import type { NewDealer } from '@/shared/signup/dealerBody';
import {
  type NewAccountStep,
  newAccountSteps,
  readOnly,
  useBlankAccount,
  useRegistration,
  useStepCheck,
  withFields,
} from '@/shared/signup/newAccount';
import { passwordFields } from '@/shared/signup/passwordFields';
import { Section } from '@/shared/signup/Review';
import { positionLabel } from '@/shared/signup/sharedSteps';
import { nameOf, type Vacancy } from './rules';

const { user, code, place, question } = newAccountSteps;

/**
 * The place in this array is the step number, so reordering the entries reorders the dialogs.
 * Placement and position are read-only because the chosen vacancy has already fixed them. The
 * position field is built on `side`, the readable label, while `position` keeps the "L" or "R".
 */
const steps: (NewAccountStep & { title: string })[] = [
  { ...user, title: 'User Information' },
  { ...withFields(code, { regpin: { label: 'PIN' } }), title: 'Registration Code' },
  { fields: passwordFields({ ending: '.' }), title: 'Passwords' },
  {
    ...withFields(place, {
      placement: readOnly('placement', 'Placement'),
      position: { ...readOnly('side', 'Position'), kind: 'text' },
    }),
    title: 'Network Details',
  },
  { ...withFields(question, { answer: { kind: 'text' } }), title: 'Additional Information' },
];

/**
 * Kept as two lines for the success page; the alert joins them with a space.
 */
const success = ['Wow! You have added', 'a new network member!'] as const;

type Props = {
  vacancy: Vacancy;
  /** Closes the dialogs: the parent must stop rendering this component. */
  onEnd: () => void;
  /**
   * Called as soon as the registration has succeeded, before `onEnd`, and even if this component
   * is no longer mounted.
   */
  onAdded: () => void;
};

export function AddMember({ vacancy, onEnd, onAdded }: Props) {
  const { navigate, isFocused } = useStackNavigation<'NetworkNavigator'>();
  // The later spread wins, so the `placement` and `position` of the vacancy replace those of the
  // blank account.
  const blank = { ...useBlankAccount(), ...vacancy, side: positionLabel(vacancy.position) };
  const [account, setAccount] = useState(blank);
  // Undefined means the first question. With five steps, 0 to 4 are the forms and 5 is the review.
  const [index, setIndex] = useState<number>();
  const [isCancelling, setCancelling] = useState(false);
  const registration = useRegistration();
  const { press } = useOnePress();
  const isMounted = useIsMounted();

  async function register() {
    // After a failure the review stays open with the account unchanged, so the user can go back,
    // correct it and try again.
    if (!(await registration.register(account))) return;
    onAdded();
    // The user may have left while the request was running. An alert then tells the result without
    // pulling them away from the page they are on.
    if (!isMounted() || !isFocused()) return alert('Success', success.join(' '));
    onEnd();
    navigate('SuccessAddMember');
  }

  // This question can close at once, because nothing has been entered yet.
  if (index === undefined)
    return (
      <Dialog
        title="Add new member to your network"
        onClose={onEnd}
        buttons={[
          { label: 'Yes', primary: true, onPress: () => setIndex(0) },
          { label: 'Cancel', onPress: onEnd },
        ]}
      >
        <Picture name="addnet" size={120} style={styles.picture} />
      </Dialog>
    );

  // Replaces the current dialog while `index` and `account` stay as they are, so "No" returns to
  // the same step.
  if (isCancelling)
    return (
      <Dialog
        key="question"
        title="Warning"
        message="Cancel adding of member to your network?"
        onClose={() => setCancelling(false)}
        buttons={[
          { label: 'No', onPress: () => setCancelling(false) },
          { label: 'Yes', destructive: true, onPress: onEnd },
        ]}
      />
    );

  // Undefined once `index` equals `steps.length`, which selects the review below. The index cannot
  // become -1, for which `at` would return the last step, because "Back" on step 0 cancels
  // instead.
  const step = steps.at(index);
  // Merges into the latest state instead of the rendered `account`, so that two changes in a row
  // do not overwrite each other.
  const change = (changes: object) => setAccount((before) => ({ ...before, ...changes }));

  // Puts the fields of the current step back to their first values before asking, while the
  // answers of other steps stay. On the review there is no step, so nothing is reset.
  function cancel() {
    const first: Record<string, string | undefined> = blank;
    change(Object.fromEntries(step?.fields.map(({ key }) => [key, first[key]]) ?? []));
    setCancelling(true);
  }

  const handlers = {
    // Closing asks the same question but, unlike "Cancel", keeps what was typed in this step.
    onClose: () => setCancelling(true),
    onCancel: cancel,
    onBack: index === 0 ? cancel : () => setIndex(index - 1),
  };

  // The key gives each step its own `FormStep`, so that the form state of one step is not carried
  // into the next.
  return step ? (
    <FormStep
      key={index}
      {...handlers}
      step={step}
      account={account}
      onChange={change}
      onNext={() => setIndex(index + 1)}
    />
  ) : (
    <StepDialog
      {...handlers}
      title="Review all details"
      isLoad={registration.isLoad}
      onNext={() => press('register', register)}
    >
      <ReviewDetails account={account} />
    </StepDialog>
  );
}

type StepHandlers = Record<'onNext' | 'onBack' | 'onCancel' | 'onClose', () => void>;

type StepDialogProps = PropsWithChildren<StepHandlers & { title: string; isLoad: boolean }>;

/** Draws its own buttons, so that "Cancel" stays usable while "Next" is loading. */
function StepDialog({ isLoad, onNext, onCancel, children, ...dialog }: StepDialogProps) {
  // `title`, `onClose` and `onBack` reach the dialog through the spread.
  return (
    <Dialog {...dialog} buttons={[]}>
      {children}
      <View style={styles.buttons}>
        <Button label="Next" height={46} fontSize={14} isLoad={isLoad} onPress={onNext} />
        <Button
          {...buttonVariants.plain}
          label="Cancel"
          height={46}
          fontSize={14}
          onPress={onCancel}
        />
      </View>
    </Dialog>
  );
}

type FormStepProps = StepHandlers & {
  step: (typeof steps)[number];
  account: NewDealer;
  /**
   * The parent spreads the given object over the account, so fields that it lacks keep their
   * values.
   */
  onChange: (changes: object) => void;
};

function FormStep({ step, account, onChange, onNext, ...handlers }: FormStepProps) {
  const form = useForm(step.fields, account, { onChange });
  const isAccepted = useStepCheck(step);
  // The step's own check runs inside the form's submit, and only a truthy result moves on. The
  // button and the form share this function, so neither way can skip the check.
  const next = () => form.submit(async () => (await isAccepted(account)) && onNext());
  return (
    <StepDialog {...handlers} title={step.title} isLoad={form.busy} onNext={next}>
      <Form form={form} onSubmit={next} />
    </StepDialog>
  );
}

/**
 * Reads from the account itself, so the position needs `positionLabel` again here. The passwords
 * and the registration code are not repeated.
 */
const ReviewDetails = ({ account }: { account: NewDealer }) => (
  <>
    <Section title="User Information" rows={{ Fullname: nameOf(account), Email: account.email }} />
    <Section
      title="Network Information"
      rows={{
        'Direct Referral Regcode': account.directreferral,
        'Sponsor for Unilevel': account.sponsor,
        Placement: account.placement,
        Position: positionLabel(account.position),
      }}
    />
    <Section
      title="Other Information"
      rows={{ 'Security Question': account.question, Answer: account.answer }}
    />
  </>
);

/**
 * Takes no parameters: the text is the same whoever was added.
 */
export function SuccessAddMember() {
  const { navigate } = useStackNavigation();
  return (
    <SuccessCard
      title={success}
      message="Thanks for that, you're all set."
      actionLabel="Click here to continue"
      onPress={() => navigate('TabsWithDrawer')}
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center' },
  buttons: { gap: 4, marginTop: 8 },
});
