/*
 * Verifies a new user's mobile number in two phases on one wizard step: the number is entered and
 * an OTP requested, then the OTP is checked. The outer component owns the send request and hands
 * the same function to both phases, so a first send and a resend take one path. The number lives
 * in the wizard's values, while the typed code and the error marks are local state. The wizard
 * moves on only after the check of the code has brought a reply.
 */
import { useState } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { useCountdown } from '@/components/basics/useCountdown';
import { OtpField } from '@/components/form/OtpField';
import { PhoneField } from '@/components/form/PhoneField';
import { StepPage } from '@/components/wizard/StepPage';
import { ApiConfig } from '@/core/api/config';
import { useRequest } from '@/core/requests/useRequest';
import { openLink } from '@/platform/links';
import type { SignupStep } from './form';
import { requests } from './requests';

/** For free accounts, the server accepts only Philippine numbers, without the dialling code. */
export const localNumber = ({ mobiledetails }: SignupStep['values']) => `0${mobiledetails.mobile}`;

export function MobileSignup(step: SignupStep) {
  // Decides which phase is shown. It is local state, so a newly mounted step starts at the number
  // entry again.
  const [isSent, setSent] = useState(false);
  const send = useRequest(requests.newRegMobileSendOTP);

  async function sendCode() {
    const reply = await send.send({ mobile_number: localNumber(step.values) });
    // Follows the outcome of the latest send, so a resend without a reply also brings back the
    // number entry.
    setSent(reply !== undefined);
    // The boolean lets the caller decide whether to go on; the code entry starts its countdown
    // only after true.
    return reply !== undefined;
  }

  return isSent ? (
    <CodeEntry {...step} isSending={send.busy} onResend={sendCode} />
  ) : (
    <NumberEntry {...step} onProceed={sendCode} />
  );
}

const title = ['Mobile\n', 'Verification'] as const;

type NumberProps = SignupStep & { onProceed: () => Promise<boolean> };

/**
 * The number is kept in the wizard's values and not in local state, so it is still there when this
 * phase is replaced by the code entry.
 */
function NumberEntry({ values, set, goToStep, onProceed }: NumberProps) {
  const { mobiledetails } = values;
  const [isWrong, setWrong] = useState(false);

  function proceed() {
    // The stored digits have neither the dialling code nor the leading 0 that localNumber adds:
    // 9171234567 has the 10 digits needed and is sent as 09171234567.
    const isComplete = mobiledetails.mobile.length === 10;
    setWrong(!isComplete);
    // An incomplete number stops at false here, so no OTP is requested for it.
    return isComplete && onProceed();
  }

  return (
    <StepPage
      title={title}
      button="PROCEED"
      onContinue={proceed}
      footer={
        <Button
          {...buttonVariants.plain}
          label="I have an account, sign in"
          onPress={() => goToStep('Login')}
        />
      }
    >
      {(submit, isBusy) => (
        <>
          <PhoneField
            variant="above"
            label="Enter your mobile number"
            value={mobiledetails}
            onChange={(changed) => set({ mobiledetails: changed })}
            disabled={isBusy}
            onSubmit={submit}
            error={isWrong}
          />
          <Txt size={13} color="text9">
            To issue you a One-Time-Password (OTP), we must first gather network information about
            your cell number by proceeding.
          </Txt>
        </>
      )}
    </StepPage>
  );
}

type CodeProps = SignupStep & { isSending: boolean; onResend: () => Promise<boolean> };

function CodeEntry({ values, next, isSending, onResend }: CodeProps) {
  const { prefix, mobile } = values.mobiledetails;
  const [code, setCode] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [isResent, setResent] = useState(false);
  const countdown = useCountdown();
  const validate = useRequest(requests.newRegMobileValidateOTP);

  async function resend() {
    // Without a new code there is nothing to wait for, so neither the countdown nor the sent mark
    // is set.
    if (!(await onResend())) return;
    // The resend button is disabled and shows the remaining count as long as this is above 0.
    countdown.start(60);
    setResent(true);
  }

  async function verify() {
    // An empty code only marks the field. With a code present, the same call removes an earlier
    // mark before the request goes out.
    setWrong(code === '');
    if (code === '') return;
    // The number goes along in the same local form that sendCode used, so both requests name the
    // same number.
    if (await validate.send({ mobile_number: localNumber(values), vcode: code })) next();
  }

  const help = (
    <Txt size={13} center>
      Need help? Contact our{' '}
      <Txt
        role="link"
        size={13}
        weight="medium"
        color="blue1"
        onPress={() => openLink(ApiConfig.helpdesk)}
      >
        Customer support
      </Txt>
    </Txt>
  );

  return (
    <StepPage title={title} button="Verify" onContinue={verify} footer={help}>
      {(submit) => (
        <>
          <Txt center>
            Please enter the
            <Txt weight="medium" color="yellow1">
              {' OTP Code '}
            </Txt>
            that we sent to{'\n'}the mobile number {prefix}
            {mobile}
          </Txt>
          <OtpField
            kind="number"
            variant="above"
            label="Enter authentication code"
            maxLength={6}
            autoFocus
            onSubmit={submit}
            value={code}
            onChangeText={(text) => {
              setCode(text);
              // The sent mark belongs to the moment after a resend and goes away with the first
              // edit. The error mark stays until the next press of Verify.
              setResent(false);
            }}
            error={isWrong}
            sent={isResent}
          />
          <Button
            {...buttonVariants.plain}
            {...buttonVariants.compact}
            label={countdown.left > 0 ? `Resend code (${countdown.left})` : 'Resend code'}
            disabled={countdown.left > 0}
            isLoad={isSending}
            onPress={resend}
          />
        </>
      )}
    </StepPage>
  );
}
