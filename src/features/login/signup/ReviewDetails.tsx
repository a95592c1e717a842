/*
 * Shows the entered details once more and creates the account. The account type picks one of two
 * requests, each with its own body. After a reply the form is emptied and the wizard jumps to the
 * success step; without one, the values stay for another try.
 */
import { StepPage } from '@/components/wizard/StepPage';
import { useRequest, useRequestState } from '@/core/requests/useRequest';
import { requests as activation } from '@/shared/activation/requests';
import { dealerBody } from '@/shared/signup/dealerBody';
import { Review } from '@/shared/signup/Review';
import { emptyForm, type SignupStep } from './form';
import { numberForService } from './LoginDetails';
import { localNumber } from './MobileSignup';
import { requests } from './requests';

export function ReviewDetails({ values, set, goToStep }: SignupStep) {
  const { acctype, mobiledetails, mobileCode } = values;
  const isDealer = acctype === 'Dealer';
  const registerFree = useRequest(activation.register);
  const registerDealer = useRequest(requests.DealerRegistrationSubmit);
  const freeState = useRequestState(activation.register);
  const dealerState = useRequestState(requests.DealerRegistrationSubmit);
  const mobileno = numberForService(mobiledetails);

  // Maps the form's names to those of the request. An empty middle name is sent as N/A.
  const makeFree = () =>
    registerFree.send({
      username: values.username,
      password: values.loginpass,
      firstName: values.fname,
      lastName: values.lname,
      middleName: values.mname || 'N/A',
      emailAddress: values.email,
      mobileNumber: localNumber(values),
      transPass: values.transpass,
    });

  // An accepted OTP counts only for the number it was sent to. If the number was changed
  // afterwards, the two no longer match and the code goes out as an empty text.
  const makeDealer = () =>
    registerDealer.send(
      dealerBody({
        ...values,
        mobileno,
        code: mobileCode?.to === mobileno ? mobileCode.accepted : '',
        country: mobiledetails.country,
      }),
    );

  async function proceed() {
    if (!(await (isDealer ? makeDealer() : makeFree()))) return;
    // Drops the passwords and other entries from the wizard, but keeps the account type: resetting
    // it would switch a dealer to the other list of steps.
    set({ ...emptyForm, acctype });
    goToStep('Success');
  }

  return (
    <StepPage
      title={['Review ', 'details']}
      isLoad={freeState.isLoad || dealerState.isLoad}
      onContinue={proceed}
    >
      <Review
        account={{ ...values, mobile: mobiledetails.prefix + mobiledetails.mobile }}
        dealer={isDealer ? values : undefined}
      />
    </StepPage>
  );
}
