import { useRef, useState } from 'react';
import { useCountdown } from '@/components/basics/useCountdown';
import { OtpDialog } from '@/components/otp/OtpDialog';
import { errorText } from '@/core/errors';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { LOGIN_COMPLETE } from '@/core/store/reducers';
import { dispatch, getState } from '@/core/store/store';
import { alert } from '@/platform/alert';
import { showRefusal } from './failures';
import { type CodeTarget, requests } from './requests';
import { secondsToResend } from './rules';

/**
 * The second half of a login. On a known phone, `finishLogin` opens home. Any other phone is
 * verified with an OTP by SMS, and then the member logs in again. `finishLogin` returns false if it
 * could do neither. The screen must render `dialog`; `onClose` is called when the dialog closes.
 */
export function useDeviceCheck(onClose?: () => void) {
  const check = useRequest(requests.LoginValidation);
  const send = useRequest(requests.LoginSendOTP);
  const verify = useRequest(requests.LoginValidateOTP);
  const activate = useRequest(requests.curlPubsub);
  const countdown = useCountdown();
  const [sent, setSent] = useState<{ id: string; username: string }>();
  const isOpen = useRef(false);

  async function sendCode(username: string, to: CodeTarget = { username }): Promise<boolean> {
    const isResend = isOpen.current;
    const { reply, error } = await send.attempt(to);
    // If the member has closed the dialog in the meantime, it stays closed.
    if (isResend && !isOpen.current) return false;
    if (error) showRefusal(error);
    if (!reply) return false;
    countdown.start(secondsToResend(reply.data.date, Date.now()));
    setSent({ id: reply.data.id, username });
    isOpen.current = true;
    return true;
  }

  async function finishLogin(username: string): Promise<boolean> {
    const { regcode, session, mobile } = selectSessionCredentials(getState());
    const { reply, error } = await check.attempt({ regcode });
    if (reply) {
      dispatch({ type: LOGIN_COMPLETE, data: { regcode, session, mobile } });
      return true;
    }
    if (error?.code === 401) return sendCode(username, { mobileNumber: mobile, regcode });
    if (error) showRefusal(error);
    return false;
  }

  function close() {
    setSent(undefined);
    isOpen.current = false;
    onClose?.();
  }

  async function submit(inputCode: string): Promise<undefined> {
    if (!sent) return;
    if (inputCode === '') {
      alert('Error!', 'Please enter OTP code.');
      return;
    }
    const { username, id } = sent;
    const { reply, error } = await verify.attempt({ inputCode, id, username });
    if (!isOpen.current) return;
    if (error) alert('Error', errorText(error));
    if (!reply) return;
    close();
    await activateDevice(username, inputCode);
  }

  async function activateDevice(username: string, otp: string) {
    const { reply, error } = await activate.attempt({ username, otp });
    if (reply) alert('Successfully activated!', 'Please login again.');
    if (error) showRefusal(error);
  }

  const dialog = sent && (
    <OtpDialog
      title="Sms Verification"
      message="Please enter the OTP Code that we sent to your mobile number."
      texts={{
        field: 'Enter authentication code',
        submit: 'Verify',
        resend: 'Resend',
        wait: (seconds) => `(${seconds})`,
      }}
      maxLength={6}
      resendIn={countdown.left}
      onResend={() => sendCode(sent.username)}
      onSubmit={submit}
      onClose={close}
    />
  );
  return { finishLogin, sendCode, activating: activate.busy, dialog };
}
