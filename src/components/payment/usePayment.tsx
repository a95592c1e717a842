import { useRef, useState } from 'react';
import type { ApiError } from '@/core/api/http';
import { errorText, showError } from '@/core/errors';
import type { RemoveFlowOptions } from '@/core/navigation/screenFlow';
import { perSession } from '@/core/perSession';
import { receiptNumber } from '@/core/requests/checkReply';
import { type Outcome, runPayment, type SendInPayment } from '@/core/requests/run';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import { joinWords } from '@/core/text';
import { askYesNo } from '@/platform/alert';
import { type FieldList, type FormState, useForm, type ValidatedValues } from '../form/useForm';
import type { OtpRequest } from '../otp/requests';
import type { AcceptedOtp } from '../otp/useOtpEntry';
import { useSmsCheck } from '../otp/useSmsCheck';
import { useTransactionOtpFlow } from '../otp/useTransactionOtpFlow';
import { type AfterPayment, useAfterPayment } from './afterPayment';
import { heldPassword, passwordField } from './password';

/** The one-time code that nearly every payment asks for. */
export const paymentOtp = { type: 'bills payment' };

type SubmittedValues<Fields extends FieldList> = ValidatedValues<Fields> & { transpass: string };

/** Where the transaction password is not typed on this page. */
type PasswordSource = 'held' | 'none' | undefined;

type FormWithPassword<Fields extends FieldList> = FormState<Fields> & {
  values: { transpass: string };
};

type PaymentSettings<Fields extends FieldList, Reply, Source extends PasswordSource> = {
  /** Service and amount, for a member who is elsewhere when it ends: "GCash, PHP 100.00". */
  description: string;
  /** Where more is asked than the password; `passwordField` is one of its fields then. */
  form?: Source extends string ? FormState<Fields> : FormWithPassword<Fields>;
  /** Where it is not typed here: 'held' by `useHoldPassword` of an earlier screen, or 'none'. */
  password?: Source;
  /** A second try cannot pay twice, so a payment without a password asks nothing before it. */
  isRepeatable?: boolean;
  /** Comes before the money: a one-time code with this in its request, or the SMS check, where the server asks for it or always. */
  otp?: Omit<OtpRequest, 'transpass'> | 'sms' | 'smsAlways';
  /** Something must be known before anything can be paid. */
  disabled?: boolean;
  /**
   * Runs to its end, with or without the screen, and sends each of its requests with `send`. An
   * outcome with neither reply nor error ends the press without a word.
   */
  pay: (
    typed: SubmittedValues<Fields>,
    given: { otp?: AcceptedOtp; send: SendInPayment },
  ) => Promise<Outcome<Reply>>;
  /** One of `endings.ts`. */
  onSuccess: (reply: Reply, typed: SubmittedValues<Fields>) => AfterPayment;
  /** In place of `showError`; the screen may have been left. */
  onError?: (error: ApiError) => void;
  /**
   * Once it was paid, or may have been: takes back what else leads to this order than the routes
   * before the page.
   */
  removeFlow?: (options: RemoveFlowOptions) => void;
};

export type Payment = ReturnType<typeof usePayment>;

const noPassword = 'Please go back and enter your transaction password again.';

/** The pages without a password whose last payment may have gone through: one press too many would pay again. */
const unknownPayments = perSession(() => new Set<string>());

const paysAgain = () =>
  askYesNo('Notice', 'Your last order here may have gone through. Do you want to send it again?');

/**
 * A payment's steps: password, check, paying, the end. From the press to the end its page is locked,
 * whatever was opened meanwhile. `Checkout` is that page; another one draws `dialogs` itself.
 */
export function usePayment<
  Reply,
  const Fields extends FieldList = [],
  Source extends PasswordSource = undefined,
>(steps: PaymentSettings<Fields, Reply, Source>) {
  const {
    description,
    password,
    otp: check,
    disabled = false,
    pay,
    onSuccess,
    onError = showError,
  } = steps;
  const plainForm = useForm<FieldList>(password ? [] : [passwordField]);
  const form = (steps.form as FormState | undefined) ?? plainForm;
  const otpFlow = useTransactionOtpFlow();
  const sms = useSmsCheck();
  const prepare = useAfterPayment();
  // A paid order takes no further press while its screen slides away.
  const isPaid = useRef(false);
  const [isLeaving, setLeaving] = useState(false);

  async function passCheck(transpass: string): Promise<{ otp?: AcceptedOtp } | undefined> {
    if (!check) return {};
    if (typeof check === 'object') {
      const otp = await otpFlow.confirm({ ...check, transpass });
      return otp && { otp };
    }
    const passes = await (check === 'sms' ? sms.verifyIfNeeded() : sms.verifyAlways());
    return passes ? {} : undefined;
  }

  /** The press. Says whether it was paid. */
  async function start(): Promise<boolean> {
    if (disabled || isPaid.current) return false;
    const result = { isPaid: false };

    await form.submit(async (checked) => {
      const held = password === 'held' ? heldPassword() : undefined;
      if (password === 'held' && !held) return showError(noPassword);
      const typed = { transpass: held?.transpass ?? '', ...checked } as SubmittedValues<Fields>;
      const exit = prepare();
      const removeFlow = (options: RemoveFlowOptions) => {
        if (options.evenIfOpen) unknownPayments().delete(exit.pageId);
        exit.removeFlow(options);
        steps.removeFlow?.(options);
      };

      await runPayment({ ...exit, description, removeFlow }, async (send, tell) => {
        if (unknownPayments().has(exit.pageId) && !(await paysAgain())) return;
        const passed = await passCheck(typed.transpass);
        if (!passed) return;
        const { reply, error } = await pay(typed, { ...passed, send });
        if (isOutcomeUnknown(error)) {
          // The page stays, but pays no second time with what was typed for the first.
          if ('transpass' in form.values) form.set({ transpass: '' });
          held?.forget();
          if (password === 'none' && !steps.isRepeatable) unknownPayments().add(exit.pageId);
        }
        if (error) return exit.isSeen() ? onError(error) : showError(named(description, error));
        if (!reply) return;

        const ending = withNumber(onSuccess(reply, typed), reply);
        if (ending.route) {
          isPaid.current = true;
          setLeaving(true);
        } else form.reset();
        held?.forget();
        unknownPayments().delete(exit.pageId);
        result.isPaid = true;
        const outside = ending.route === undefined && exit.isSeen() ? ending.outside : undefined;
        if (outside) tell(outside.message, outside.until);
        else tell([ending.title, ending.message].filter(Boolean).join(' '));
        exit.finish(ending, description);
      }).catch(showError);
    });
    return result.isPaid;
  }

  const busy = form.busy || isLeaving;
  return {
    start,
    form: { ...form, busy },
    busy,
    disabled,
    dialogs: (
      <>
        {otpFlow.dialogs}
        {sms.dialog}
      </>
    ),
    /** For a page on which the OTP is typed without the dialog: it draws `question`, and serves `entry`. */
    otp: { question: otpFlow.question, entry: otpFlow.entry },
  };
}

/** Whoever reads it elsewhere needs the number, too, which only a receipt names by itself. */
function withNumber(ending: AfterPayment, reply: unknown): AfterPayment {
  const number = receiptNumber(reply);
  if (!number || ending.message?.includes(number)) return ending;
  return { ...ending, message: joinWords(ending.message, `Transaction No. ${number}`) };
}

/** An ended session is told as ever. */
const named = (what: string, error: ApiError): ApiError =>
  error.code === 'E_UNAUTHORIZED' ? error : { ...error, message: `${what}: ${errorText(error)}` };
