import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { List } from '@/components/lists/List';
import { Tabs } from '@/components/lists/Tabs';
import { TileMenu } from '@/components/menu/TileMenu';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { recordsIn } from '@/core/api/recordsIn';
import { today } from '@/core/dates';
import { useRequest } from '@/core/requests/useRequest';
import { withNavigator } from '@/core/serviceCatalogue';
import { Card } from '../Card';
import { type Fields, requests } from '../requests';
import { type ReportGroup, reportGroups, reportRows } from './rules';

export function ReportMenu({ group }: { group: ReportGroup }) {
  const entries = withNavigator(
    'NetworkNavigator',
    reportGroups[group].map(([name, icon], type) => ({
      name,
      icon,
      screen: group,
      params: { type },
    })),
  );
  return (
    <ScreenLayout>
      <TileMenu kind="open" title="Category" entries={entries} />
    </ScreenLayout>
  );
}

const day = { kind: 'date', format: 'YYYY-MM-DD', maximumDate: today, required: false } as const;

const fields = [
  [
    { ...day, key: 'datefrom', label: 'Start Date' },
    { ...day, key: 'dateto', label: 'End Date' },
  ],
  {
    key: 'filtertype',
    label: 'Filter Type',
    kind: 'choice',
    options: ['WEEKLY', 'LIFETIME', 'RANGE'],
    required: false,
  },
] as const;

/** `type` is the index of the tab that is open at first. */
export function Report({ group, type = 0 }: { group: ReportGroup; type?: number }) {
  const categories = reportGroups[group];
  const [tabIndex, setTabIndex] = useState(type);
  const [, , tab, action] = categories[tabIndex] ?? categories[0];
  const form = useForm(fields);
  const report = useRequest(requests.FetchReport);
  const [records, setRecords] = useState<Fields[]>();

  const search = () =>
    form.submit(async ({ datefrom, dateto, filtertype }) => {
      const period = { datefrom: datefrom || today(), dateto: dateto || today() };
      const reply = await report.send({ ...period, filtertype, action });
      setRecords(reply && recordsIn(reply));
    });

  return (
    <ScreenLayout scroll={false} busy={form.busy}>
      <Tabs
        tabs={categories.map((category) => category[2])}
        active={tab}
        onChange={(_, index) => setTabIndex(index)}
      />
      <List
        header={
          <View style={styles.search}>
            <Form form={form} />
            <Button label="Search" icon="search" onPress={search} />
            {records?.length ? (
              <Txt size={13} color="text13">{`Showing 1-${records.length} results`}</Txt>
            ) : null}
          </View>
        }
        items={records ?? []}
        renderRow={(record) => (
          <Card>
            <DetailRows rows={reportRows(record)} />
          </Card>
        )}
        empty={records ? 'No record found' : ''}
      />
    </ScreenLayout>
  );
}

const styles = StyleSheet.create({ search: { gap: 16, paddingBottom: 12 } });
