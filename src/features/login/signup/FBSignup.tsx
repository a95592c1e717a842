import { FormStep } from '@/components/wizard/FormStep';
import { StepPage } from '@/components/wizard/StepPage';
import { type Step, type StepProps, Wizard } from '@/components/wizard/Wizard';
import { emptyMobile } from '@/core/mobile';
import { useStackNavigation } from '@/core/navigation/hooks';
import { NavigationService } from '@/core/navigation/NavigationService';
import { useRequest } from '@/core/requests/useRequest';
import { dispatch } from '@/core/store/store';
import { Review } from '@/shared/signup/Review';
import { useDeviceCheck } from '../useDeviceCheck';
import { facebookLoginFields, facebookUserFields } from './fields';
import { requests } from './requests';

const empty = {
  userid: '',
  username: '',
  loginpass: '',
  confloginpass: '',
  transpass: '',
  conftranspass: '',
  fname: '',
  mname: '',
  lname: '',
  email: '',
  mobiledetails: emptyMobile,
};

type Props = StepProps<typeof empty>;

const LoginInformation = ({ values, set, next }: Props) => (
  <FormStep
    title={['Login ', 'information']}
    fields={facebookLoginFields}
    values={values}
    set={set}
    onValid={next}
  />
);

const UserDetails = ({ values, set, next }: Props) => (
  <FormStep
    title={['User ', 'information']}
    fields={facebookUserFields}
    values={values}
    set={set}
    onValid={next}
  />
);

/** Opens a screen from anywhere, because the member may have left before the reply arrived. */
const openScreen = (screen: 'Login' | 'SuccessScreen') =>
  NavigationService.navigate('LoginScreen', { screen });

function ReviewDetails({ values }: Props) {
  const { prefix, mobile } = values.mobiledetails;
  const register = useRequest(requests.FBRegister);
  const device = useDeviceCheck(() => openScreen('Login'));
  const { isFocused, replace } = useStackNavigation<'LoginScreen'>();

  async function proceed() {
    const reply = await register.send({
      userid: values.userid,
      username: values.username,
      password: values.loginpass,
      transPass: values.transpass,
      firstName: values.fname,
      lastName: values.lname,
      emailAddress: values.email,
      mobileNumber: mobile || undefined,
    });
    if (!reply) return;
    if (reply.data?.DEVICE?.status !== 'Device is ACTIVE') {
      // Replaces the wizard, so that nobody can go back to the passwords.
      return isFocused() ? replace('SuccessScreen') : openScreen('SuccessScreen');
    }
    dispatch({ type: 'login/types/LOGIN_SUCCESS', data: reply });
    if (!(await device.finishLogin(values.username))) openScreen('Login');
  }

  return (
    <StepPage title={['Review ', 'details']} onContinue={proceed}>
      <Review account={{ ...values, acctype: 'Free Account', mobile: prefix + mobile }} />
      {device.dialog}
    </StepPage>
  );
}

const steps: Step<typeof empty>[] = [
  { name: 'LoginInformation', screen: LoginInformation },
  { name: 'UserDetails', screen: UserDetails },
  { name: 'ReviewDetails', screen: ReviewDetails },
];

/** The route's parameter `data` is the Facebook id. */
export const FBSignup = ({ data: userid }: { data: string }) => (
  <Wizard
    initialValues={{ ...empty, userid }}
    steps={() => steps}
    number={1}
    totalSteps={3}
    stepsThatExit={1}
  />
);
