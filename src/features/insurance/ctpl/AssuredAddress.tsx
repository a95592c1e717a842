import { useState } from 'react';
import { InfoBox } from '@/components/basics/InfoBox';
import { Txt } from '@/components/basics/Txt';
import { Checkbox } from '@/components/form/Checkbox';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { StepPage } from '@/components/wizard/StepPage';
import { formatMoney } from '@/core/money';
import { alert } from '@/platform/alert';
import { type CtplStep, TotalLine } from './CtplSteps';
import { addressFields } from './fields';
import { regionalFee, regionsWithFee } from './rules';

const consent =
  'I HAVE READ AND UNDERSTOOD AND VOLUNTARILY AGREED TO THE COLLECTION, USE, AND DISCLOSURE OF MY PERSONAL DATA IN ACCORDANCE WITH THE CORVANE PRIVACY POLICY';

const regionList = [...regionsWithFee.values()].map((label, index) => `\n${index + 1}. ${label}`);

/** The wizard doesn't keep the consent: a member who returns to this page must give it again. */
export function AssuredAddress({ values, set, next }: CtplStep) {
  const form = useForm(addressFields, values, { onChange: set });
  const [hasConsented, setConsented] = useState(false);

  function proceed() {
    if (!hasConsented) alert('Notice', "Don't forget to click the checkbox below");
    else if (form.validate()) next();
  }

  return (
    <StepPage title={['Assured\n', 'address']} button="Next" onContinue={proceed}>
      <TotalLine values={values} />
      <InfoBox title="Note:">
        <Txt size={13} color="red">
          {'* '}
        </Txt>
        {`The regions listed below are subject to an additional ₱${formatMoney(regionalFee)} fee.`}
        {regionList.join('')}
      </InfoBox>
      <Form form={form} variant="above" />
      <Checkbox label={consent} checked={hasConsented} onChange={setConsented} />
    </StepPage>
  );
}
