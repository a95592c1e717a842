import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { StepDots } from '@/components/basics/StepDots';
import { Txt } from '@/components/basics/Txt';
import { useOnePress } from '@/components/basics/useOnePress';
import { Loading } from '@/components/dialogs/Loading';
import { Form } from '@/components/form/Form';
import { validateAll } from '@/components/form/formGroup';
import { useForm } from '@/components/form/useForm';
import { Page } from '@/components/page/Page';
import { useStackNavigation } from '@/core/navigation/hooks';
import { NavigationService } from '@/core/navigation/NavigationService';
import { useRequest } from '@/core/requests/useRequest';
import { selectSession } from '@/core/session';
import { alert } from '@/platform/alert';
import { addressFields, birthFields, idFields, savedPlace, workFields } from './fields';
import {
  processing,
  requests,
  type Submission,
  selectApplication,
  selectKycRecord,
} from './requests';
import { birthDate, birthDay } from './rules';

export default function AboutSelf() {
  const { FIRSTNAME, MIDDLENAME, LASTNAME, MOBILE = '', EMAIL = '' } = useSelector(selectSession);
  const application = useSelector(selectApplication);
  const saved = useSelector(selectKycRecord);
  const submission = useRequest(requests.submit);
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const { press } = useOnePress();

  const person = useForm(
    idFields,
    { ...saved, bdate: birthDay(saved.bdate) },
    {
      clearErrors: 'all',
      fixedValues: {
        idName: application.idName,
        fname: FIRSTNAME,
        mname: MIDDLENAME,
        lname: LASTNAME,
      },
    },
  );
  const birth = useForm(birthFields, savedPlace(saved.bprovince, saved.bcity), {
    clearErrors: 'all',
  });
  const home = useForm(addressFields, {
    ...saved,
    ...savedPlace(saved.addressProvince, saved.addressCity),
    barangay: saved.addressBrgy ? { name: saved.addressBrgy, city_code: '' } : undefined,
  });
  const work = useForm(workFields, saved);

  /** Returns the whole submission, or nothing after showing the errors of all forms. */
  function buildSubmission(idType: string, selfieId: string): Submission | undefined {
    const checked = validateAll([person, birth, home, work]);
    if (!checked) return undefined;
    const [answers, origin, address, job] = checked;
    const isOldBirthPlace =
      origin.province.name === saved.bprovince && origin.city.name === saved.bcity;
    return {
      ...application,
      id_attachment: idType,
      selfie_attachment: selfieId,
      mobile: MOBILE,
      emailAdd: EMAIL,
      ...answers,
      bdate: birthDate(answers.bdate, saved.bdate),
      bprovince: origin.province.name,
      bcity: origin.city.name,
      bbrgy: (isOldBirthPlace && saved.bbrgy) || '',
      birthProvinceCode: origin.province.id || undefined,
      birthCityCode: origin.city.id || undefined,
      addressProvince: address.province.name,
      addressCity: address.city.name,
      addressBrgy: address.barangay.name,
      addressZip: address.addressZip,
      address: address.address,
      addressProvinceCode: address.province.id || undefined,
      addressCityCode: address.city.id || undefined,
      ...job,
    };
  }

  async function submit() {
    const { idType, selfieId } = application;
    if (!idType || !selfieId) {
      return alert('Error', 'Please complete your ID and selfie uploads before continuing.');
    }
    const values = buildSubmission(idType, selfieId);
    if (!values) return alert('Error', 'Please check your information.');
    if (!(await submission.send(values))) return;
    processing({ ...values, status: 'PENDING' });
    // Not this screen's `navigation`, because the member may have left the screen.
    NavigationService.navigate('KYCNavigator', { screen: 'Processing' });
  }

  return (
    <>
      <Page onBack={() => navigate('UploadSelfie')} top={<StepDots step={2} of={3} />}>
        <View>
          <Txt role="heading" size={26} weight="bold" color="text12" center>
            Tell us more about{'\n'}yourself
          </Txt>
          <Txt center color="text13">
            We need to know you more, please{'\n'}complete your personal information.
          </Txt>
        </View>
        <Section title="ID INFORMATION">
          <Form form={person} variant="above" />
        </Section>
        <Section title="PLACE OF BIRTH">
          <Form form={birth} variant="above" />
        </Section>
        <Section title="ADDRESS IN THE PHILIPPINES">
          <Form form={home} variant="above" />
        </Section>
        <Section title="WORK DETAILS">
          <Form form={work} variant="above" />
        </Section>
        <Button
          {...buttonVariants.primary}
          label="Submit"
          onPress={() => press('submit', submit)}
        />
      </Page>
      <Loading isLoading={submission.busy} />
    </>
  );
}

function Section({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <View role="group" aria-label={title} style={styles.section}>
      <Txt role="heading" weight="bold" color="text12">
        {title}
      </Txt>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 12, marginTop: 8 } });
