import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { ApiError } from '@/core/api/http';
import { showError } from '@/core/errors';
import { holdPayment, type Outcome, type Step } from '@/core/requests/run';
import type { CodeOrder } from '../codes/requests';
import type { AcceptedCode } from '../codes/useCodeEntry';
import { useSmsCheck } from '../codes/useSmsCheck';
import { useTransactionOtpFlow } from '../codes/useTransactionOtpFlow';
import { type CheckedOf, type FieldList, type FormState, useForm } from '../form/useForm';
import { type Ending, useEnding } from './endings';
import { heldPassword, passwordField } from './password';

/** The one-time code that nearly every payment asks for. */
export const usualCode = { type: 'bills payment' };

type Typed<Fields extends FieldList> = CheckedOf<Fields> & { transpass: string };

type Steps<Fields extends FieldList, Reply> = {
  /** What is paid for. With what was typed it tells this order from the member's others. */
  order: unknown;
  /** Where more is asked than the password; `passwordField` is one of its fields then. */
  form?: FormState<Fields>;
  /** Where it is not typed here: 'held' by `useHoldPassword` of an earlier screen, or 'none'. */
  password?: 'held' | 'none';
  /** Comes before the money: a one-time code with this in its request, or the SMS check, where the server asks for it or always. */
  check?: Omit<CodeOrder, 'transpass'> | 'sms' | 'smsAlways';
  /** Something must be known before anything can be paid. */
  waits?: boolean;
  /**
   * Runs to its end, with or without the screen. It sends a single request with `run`, and each of
   * several with `step`. An outcome with neither reply nor error ends the press without a word.
   */
  pay: (
    typed: Typed<Fields>,
    given: { code?: AcceptedCode; step: Step },
  ) => Promise<Outcome<Reply>>;
  /** One of `endings.ts`. */
  end: (reply: Reply, typed: Typed<Fields>) => Ending;
  /** In place of `showError`; the screen may have been left. */
  onError?: (error: ApiError) => void;
};

export type Payment = ReturnType<typeof usePayment>;

const noPassword = 'Session expired. Please go back and enter your transaction password again.';

/**
 * A payment's steps: password, check, paying, the end. From the press to the end the order is held,
 * so that no screen can begin it again. `Checkout` is its page; another page draws `dialogs` itself.
 */
export function usePayment<Reply, const Fields extends FieldList = []>(
  steps: Steps<Fields, Reply>,
) {
  const { order, password, check, waits = false, pay, end, onError = showError } = steps;
  const plainForm = useForm<FieldList>(password ? [] : [passwordField]);
  const form = (steps.form as FormState | undefined) ?? plainForm;
  const codes = useTransactionOtpFlow();
  const sms = useSmsCheck();
  const reserve = useEnding();
  const { name } = useRoute();
  // A paid order takes no further press while its screen slides away.
  const isPaid = useRef(false);
  const [isLeaving, setLeaving] = useState(false);

  async function passCheck(transpass: string): Promise<{ code?: AcceptedCode } | undefined> {
    if (!check) return {};
    if (typeof check === 'object') {
      const code = await codes.confirm({ ...check, transpass });
      return code && { code };
    }
    const passes = await (check === 'sms' ? sms.passes() : sms.confirms());
    return passes ? {} : undefined;
  }

  async function takeSteps(typed: Typed<Fields>, step: Step): Promise<boolean> {
    const show = reserve();
    const passed = await passCheck(typed.transpass);
    if (!passed) return false;

    const { reply, error } = await pay(typed, { ...passed, step }).catch(asOutcome<Reply>);
    if (error) onError(error);
    if (error || !reply) return false;

    const ending = end(reply, typed);
    if (ending.route) {
      isPaid.current = true;
      setLeaving(true);
    } else form.reset();
    show(ending);
    return true;
  }

  /** The press. Says whether it was paid. */
  async function start(): Promise<boolean> {
    if (waits || isPaid.current) return false;
    const result = { isPaid: false };
    await form.submit(async (checked) => {
      const held = password === 'held' ? heldPassword() : undefined;
      if (password === 'held' && !held) return showError(noPassword);
      const typed = { transpass: held?.transpass ?? '', ...checked } as Typed<Fields>;
      if (!(await holdPayment([name, order, typed], (step) => takeSteps(typed, step)))) return;
      held?.forget();
      result.isPaid = true;
    });
    return result.isPaid;
  }

  return {
    start,
    form,
    busy: form.busy || isLeaving,
    waits,
    dialogs: (
      <>
        {codes.dialogs}
        {sms.dialog}
      </>
    ),
    /** For a page on which the code is typed without the dialog: it draws `question`, and serves `entry`. */
    code: { question: codes.question, entry: codes.entry },
  };
}

const asOutcome = <Reply,>(failure: Error): Outcome<Reply> => ({
  error: { message: failure.message },
});
