import { useRef, useState } from 'react';
import type { ApiError } from '@/core/api/http';
import { describeError, showError } from '@/core/errors';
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

/** The usual `otp` setting, for payments that need an OTP. */
export const paymentOtp = { type: 'bills payment' };

type SubmittedValues<Fields extends FieldList> = ValidatedValues<Fields> & { transpass: string };

/** Set if the page doesn't ask for the transaction password. */
type PasswordSource = 'held' | 'none' | undefined;

type FormWithPassword<Fields extends FieldList> = FormState<Fields> & {
  values: { transpass: string };
};

type PaymentSettings<Fields extends FieldList, Reply, Source extends PasswordSource> = {
  /**
   * Service and amount, for a member who has left the page when the payment ends: "GCash, PHP
   * 100.00".
   */
  description: string;
  /**
   * Identifies an order that can be paid on several pages: a press on one page cancels a payment
   * that another has started, but not sent yet.
   */
  orderId?: string;
  /**
   * The page's form, if it asks for more than the password, or if typing must not clear the
   * password's error. Include `passwordField` unless `password` is set.
   */
  form?: Source extends string ? FormState<Fields> : FormWithPassword<Fields>;
  /**
   * 'held' uses the password that `useHoldPassword` kept on an earlier screen; 'none' needs none.
   */
  password?: Source;
  /**
   * For `password: 'none'`: set this if a second try can't pay twice. Otherwise, the member must
   * confirm a second try if the outcome of the first is unknown.
   */
  isRepeatable?: boolean;
  /**
   * 'sms' asks for an OTP by SMS only if the server requires one, 'smsAlways' every time. With an
   * object, the member chooses between an OTP by SMS and one by e-mail.
   */
  otp?: Omit<OtpRequest, 'transpass'> | 'sms' | 'smsAlways';
  /** Blocks the payment while data that it needs is missing. */
  disabled?: boolean;
  /**
   * Makes the payment. Send each request with the given `send`, which also works after the member
   * has left the screen. To stop without a message, return an outcome with neither reply nor error.
   */
  pay: (
    values: SubmittedValues<Fields>,
    context: { otp?: AcceptedOtp; send: SendInPayment },
  ) => Promise<Outcome<Reply>>;
  /** Returns what happens next, from one of the functions in `afterPayment.ts`. */
  onSuccess: (reply: Reply, values: SubmittedValues<Fields>) => AfterPayment;
  /** Replaces `showError` while the member is still on the page. */
  onError?: (error: ApiError) => void;
  /**
   * Removes further screens or dialogs of this order, once it was paid or may have been. Not needed
   * for the screens that led to this page.
   */
  removeFlow?: (options: RemoveFlowOptions) => void;
};

export type Payment = ReturnType<typeof usePayment>;

const noPassword = 'Please go back and enter your transaction password again.';

/**
 * Pages without a password whose last payment may have gone through: ask there before paying again.
 */
const unknownPayments = perSession(() => new Set<string>());

const confirmSecondPayment = () =>
  askYesNo('Notice', 'Your last payment may have gone through. Do you want to pay again?');

/**
 * Runs a payment: password, OTP, request and outcome. The page is locked until the end, even if the
 * member opens other screens. `Checkout` is the usual page; any other page must render `dialogs`.
 */
export function usePayment<
  Reply,
  const Fields extends FieldList = [],
  Source extends PasswordSource = undefined,
>(settings: PaymentSettings<Fields, Reply, Source>) {
  const {
    description,
    orderId,
    password,
    otp,
    disabled = false,
    pay,
    onSuccess,
    onError = showError,
  } = settings;
  const plainForm = useForm<FieldList>(password ? [] : [{ ...passwordField, clearErrors: 'own' }]);
  const form = (settings.form as FormState | undefined) ?? plainForm;
  const otpFlow = useTransactionOtpFlow();
  const sms = useSmsCheck();
  const prepare = useAfterPayment();
  // After the payment, ignores further presses while the page closes.
  const isPaid = useRef(false);
  const [isLeaving, setLeaving] = useState(false);

  async function verifyOtp(transpass: string): Promise<{ otp?: AcceptedOtp } | undefined> {
    if (!otp) return {};
    if (typeof otp === 'object') {
      const accepted = await otpFlow.confirm({ ...otp, transpass });
      return accepted && { otp: accepted };
    }
    const isVerified = await (otp === 'sms' ? sms.verifyIfNeeded() : sms.verifyAlways());
    return isVerified ? {} : undefined;
  }

  async function start(): Promise<boolean> {
    if (disabled || isPaid.current) return false;
    const result = { isPaid: false };

    await form.submit(async (checked) => {
      const held = password === 'held' ? heldPassword() : undefined;
      if (password === 'held' && !held) return showError(noPassword);
      const values = { transpass: held?.transpass ?? '', ...checked } as SubmittedValues<Fields>;
      const page = prepare();
      const removeFlow = (options: RemoveFlowOptions) => {
        if (options.evenIfOpen) unknownPayments().delete(page.pageId);
        page.removeFlow(options);
        settings.removeFlow?.(options);
      };

      await runPayment({ ...page, orderId, description, removeFlow }, async (send, setOutcome) => {
        if (unknownPayments().has(page.pageId) && !(await confirmSecondPayment())) return;
        const verification = await verifyOtp(values.transpass);
        if (!verification) return;
        const { reply, error } = await pay(values, { ...verification, send });
        if (isOutcomeUnknown(error)) {
          // The payment may have gone through: ask for the password again before a second try.
          if ('transpass' in form.values) form.set({ transpass: '' });
          held?.forget();
          if (password === 'none' && !settings.isRepeatable) unknownPayments().add(page.pageId);
        }
        if (error)
          return page.isSeen() ? onError(error) : showError(describeError(error, description));
        if (!reply) return;

        const next = withNumber(onSuccess(reply, values), reply);
        if (next.route) {
          isPaid.current = true;
          setLeaving(true);
        } else form.reset();
        held?.forget();
        unknownPayments().delete(page.pageId);
        result.isPaid = true;
        const outside = next.route === undefined && page.isSeen() ? next.externalPage : undefined;
        if (outside) setOutcome(outside.message, outside.until);
        else setOutcome([next.title, next.message].filter(Boolean).join(' '));
        page.finish(next, description);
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
    /**
     * For pages with an OTP field of their own: render `channelDialog`, and use `entry` for the
     * field.
     */
    otp: { channelDialog: otpFlow.channelDialog, entry: otpFlow.entry },
  };
}

function withNumber(next: AfterPayment, reply: unknown): AfterPayment {
  const number = receiptNumber(reply);
  if (!number || next.message?.includes(number)) return next;
  return { ...next, message: joinWords(next.message, `Transaction No. ${number}`) };
}
