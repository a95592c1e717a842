import { Button } from '@/components/basics/Button';
import { InfoBox } from '@/components/basics/InfoBox';
import { useOnePress } from '@/components/basics/useOnePress';
import { Form } from '@/components/form/Form';
import { validateAll } from '@/components/form/formGroup';
import { useForm, type ValidatedValues, type Values } from '@/components/form/useForm';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequest } from '@/core/requests/useRequest';
import {
  type IdTypeOption,
  idFields,
  idTypeOptions,
  isSecondary,
} from '@/shared/remittance/idFields';
import { kycLink } from '@/shared/remittance/ids';
import { useRegistrationNotice } from '@/shared/remittance/useRegistrationNotice';
import { requests } from '../requests';
import type { SenderSoFar } from './fields';

const hasType = ({ idType }: Values) => idType !== undefined;

function fieldsOf(types: IdTypeOption[], label: string, placeholder: string) {
  const { type, number, expiry, photo } = idFields(types);
  return [
    { ...type, label, placeholder, alsoSet: () => ({ idNumber: '', photo: undefined }) },
    { ...number, when: hasType },
    expiry,
    { ...photo, when: hasType },
  ] as const;
}

type Id = ValidatedValues<ReturnType<typeof fieldsOf>>;

/** The fields of a missing second ID are sent empty. */
const bodyOf = (position: 1 | 2, id?: Id, link = '') => ({
  [`imageUrl${position}`]: id?.photo?.uri ?? '',
  [`idtype${position}`]: id?.idType.id ?? '',
  [`idno${position}`]: id?.idNumber ?? '',
  [`idexpiration${position}`]: id?.expiry ?? '',
  [`idlink${position}`]: link,
});

/** The last step of the sender's registration: one primary ID, or two secondary ones. */
export function IdForm({ personalContactInfo }: { personalContactInfo: SenderSoFar }) {
  const { navigate } = useStackNavigation<'BankToBankNavigator'>();
  const list = useQuery(requests.FetchIdType);
  const upload = useRequest(requests.uploadId);
  const add = useRequest(requests.addNewSender);
  const { busy, press } = useOnePress();
  const { showNotice, noticeDialog } = useRegistrationNotice(() => navigate('CashOut'));

  const types = idTypeOptions(list.reply?.T_DATA);
  const first = useForm(
    fieldsOf(types, 'ID #1', 'Please select ID #1'),
    {},
    { clearErrors: 'own' },
  );
  const { idType } = first.values;
  const others = types.filter((type) => isSecondary(type) && type.name !== idType?.name);
  const second = useForm(
    fieldsOf(others, 'ID #2', 'Please select SECONDARY ID #2'),
    {},
    { clearErrors: 'own' },
  );
  const needsTwo = isSecondary(idType);

  const setFirst: typeof first.set = (changes) => {
    first.set(changes);
    if (changes.idType) second.reset();
  };

  async function register() {
    const ids = validateAll<Id[]>(needsTwo ? [first, second] : [first]);
    if (!ids) return;
    const links: string[] = [];
    for (const { photo } of ids) {
      const stored = photo && (await upload.send({ uri: photo.uri }));
      if (!stored) return;
      links.push(kycLink(stored.data.filename));
    }
    const idDetails = { ...bodyOf(1, ids[0], links[0]), ...bodyOf(2, ids[1], links[1]) };
    if (await add.send({ ...personalContactInfo, ...idDetails }))
      showNotice('Sender registration success!');
  }

  return (
    <ScreenLayout
      title="Identification Form"
      busy={list.busy}
      footer={
        <Button
          label="Proceed to Register"
          isLoad={!!busy}
          onPress={() => press('add', register)}
        />
      }
    >
      <Form form={{ ...first, set: setFirst }} disabled={!!busy} />
      <RefreshFailed lists={[list]} />
      {needsTwo ? (
        <>
          <InfoBox title="You have selected SECONDARY ID, you need to upload 2 SECONDARY ID" />
          <Form form={second} disabled={!!busy} />
        </>
      ) : null}
      {noticeDialog}
    </ScreenLayout>
  );
}
