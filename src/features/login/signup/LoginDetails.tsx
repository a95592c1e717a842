import { Form } from '@/components/form/Form';
import { useForm, validEmail } from '@/components/form/useForm';
import { StepPage } from '@/components/wizard/StepPage';
import type { MobileDetails } from '@/core/mobile';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { showUsernameError } from '@/shared/signup/showUsernameError';
import { dealerFields, validMobile } from './fields';
import type { SentCode, SignupStep } from './form';
import { OtpCheck } from './OtpCheck';
import { requests } from './requests';

/** The mobile number of a new dealer account: "09171234567" or, if foreign, "+6581234567". */
export const numberForService = ({ prefix, mobile }: MobileDetails) =>
  prefix === '+63' ? `0${mobile}` : prefix + mobile;

const newSentCode = (to: string, id: string): SentCode => ({
  to,
  id,
  resendAt: Date.now() + 120_000,
});

export function LoginDetails({ values, set, next }: SignupStep) {
  const form = useForm(dealerFields(), values, { clearErrors: 'own', onChange: set });
  const sendByEmail = useRequest(requests.requestEmailOTP);
  const validateEmail = useRequest(requests.validateEmail);
  const sendBySms = useRequest(requests.registerSendOTP);
  const validateMobile = useRequest(requests.registerValidateOTP);
  const checkUsername = useRequest(requests.newRegUsernameValidation);

  const { email, mobiledetails } = form.values;
  const regcode = values.registrationcode;
  const mobileno = numberForService(mobiledetails);
  const emailCode = values.emailCode?.to === email ? values.emailCode : undefined;
  const mobileCode = values.mobileCode?.to === mobileno ? values.mobileCode : undefined;

  async function sendEmailCode() {
    const problem = validEmail(email, {});
    form.setErrors({ email: problem });
    if (problem) return;
    const reply = await sendByEmail.send({ email, regcode });
    if (reply) set({ emailCode: newSentCode(email, reply.data.id) });
  }

  async function verifyEmailCode(inputCode: string) {
    if (!emailCode) return;
    const { id } = emailCode;
    if (await validateEmail.send({ email, inputCode, id, regcode }))
      set({ emailCode: { ...emailCode, accepted: inputCode } });
  }

  async function sendMobileCode() {
    const problem = validMobile(mobiledetails, {});
    if (problem) alert('Error!', String(problem));
    const isEmpty = mobiledetails.mobile === '';
    form.setErrors({ mobiledetails: isEmpty ? 'This field is required.' : problem });
    if (problem || isEmpty) return;
    const reply = await sendBySms.send({ mobileno });
    if (reply) set({ mobileCode: newSentCode(mobileno, reply.data.id) });
  }

  async function verifyMobileCode(inputCode: string) {
    if (!mobileCode) return;
    if (await validateMobile.send({ inputCode, id: mobileCode.id }))
      set({ mobileCode: { ...mobileCode, accepted: inputCode } });
  }

  async function proceed() {
    const checked = form.validate();
    if (!checked) return;
    const { reply, error } = await checkUsername.attempt({ username: checked.username });
    if (error) showUsernameError(error);
    if (reply) next();
  }

  return (
    <StepPage title={['Login ', 'details']} onContinue={proceed}>
      {(submit, isBusy) => (
        <Form
          form={form}
          variant="above"
          disabled={isBusy}
          onSubmit={submit}
          below={{
            email: (
              <OtpCheck
                key="email"
                subject="Email address"
                sent={emailCode}
                onSend={sendEmailCode}
                onVerify={verifyEmailCode}
              />
            ),
            mobiledetails: (
              <OtpCheck
                key="mobile"
                subject="Mobile number"
                sent={mobileCode}
                onSend={sendMobileCode}
                onVerify={verifyMobileCode}
              />
            ),
          }}
        />
      )}
    </StepPage>
  );
}
