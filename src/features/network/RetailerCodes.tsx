import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Button } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import { SearchField } from '@/components/form/SearchField';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { selectSessionCredentials } from '@/core/session';
import { alert } from '@/platform/alert';
import { Card } from './Card';
import { requests } from './requests';

/**
 * Nothing opens this screen yet. It shows a sample, because the fields of the server's list are
 * unknown.
 */
const sample = [
  ['Tracking #', 'AA0000000000'],
  ['Regcode', 'AA0000000000'],
  ['Package Code', 'Global'],
  ['Tag', '--'],
] as const;

export function RetailerCode() {
  const [search, setSearch] = useState('');
  const listing = useRequest(requests.FetchRetailCodes);
  return (
    <ScreenLayout title="Dashboard" scroll={false}>
      <View style={styles.row}>
        <SearchField value={search} onChangeText={setSearch} />
      </View>
      <List
        items={[1, 2, 3]}
        renderRow={() => <RetailerCodeItem />}
        query={{ busy: listing.busy, refetch: listing.send }}
      />
    </ScreenLayout>
  );
}

function RetailerCodeItem() {
  const { navigate } = useStackNavigation<'NetworkNavigator'>();
  return (
    <Card
      head={
        <>
          <View style={styles.row}>
            <Txt weight="semibold">A00000</Txt>
            <Txt size={11} style={styles.badge}>
              GLOBAL
            </Txt>
          </View>
          <IconButton icon="share" label="Share" onPress={() => navigate('RetailerCodeDetails')} />
        </>
      }
    >
      <DetailRows rows={sample} />
    </Card>
  );
}

export function CodeDetails() {
  const { regcode } = useSelector(selectSessionCredentials);
  const [isSharing, setSharing] = useState(false);
  return (
    <ScreenLayout
      title="Code Details"
      footer={
        <>
          <Txt center>Share code via</Txt>
          <Button label="Email" icon="email2" onPress={() => setSharing(true)} />
        </>
      }
    >
      <View style={[styles.row, styles.band]}>
        <Picture name="mask" width="100%" height="100%" fit="cover" style={styles.behind} />
        <Picture name="key" size={40} style={styles.key} />
        <View>
          <Txt>Regcode</Txt>
          <Txt size={20} weight="semibold" color="text12">
            {regcode}
          </Txt>
        </View>
      </View>
      <DetailRows rows={sample} />
      {isSharing ? <EmailModal onCancel={() => setSharing(false)} /> : null}
    </ScreenLayout>
  );
}

function EmailModal({ onCancel }: { onCancel: () => void }) {
  const form = useForm([
    { key: 'email', label: 'Email address', kind: 'email', icon: 'email', clearErrors: 'own' },
  ]);
  const share = useRequest(requests.ShareCodeViaEmail);
  const submit = () =>
    form.submit(async (values) => {
      if (!(await share.send(values))) return;
      onCancel();
      alert('Success!', 'You have successfully sent the code!');
    });
  return (
    <Dialog
      title="Please provide email address."
      onClose={onCancel}
      buttons={[
        { label: 'Submit', primary: true, onPress: submit },
        { label: 'Cancel', onPress: onCancel },
      ]}
    >
      {(press) => <Form form={form} onSubmit={() => press('Submit')} />}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { paddingHorizontal: 8, borderWidth: 1, borderStyle: 'dashed', borderRadius: 6 },
  band: { overflow: 'hidden', height: 100, borderRadius: 16, backgroundColor: Colors.colorPrimary },
  behind: { position: 'absolute' },
  key: { marginLeft: 24 },
});
