import { useState } from 'react';
import { Button } from '@/components/basics/Button';
import { DashedLine } from '@/components/basics/DashedLine';
import { PhotoField } from '@/components/form/PhotoField';
import { DetailRows } from '@/components/lists/DetailRows';
import { Tabs } from '@/components/lists/Tabs';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { FeePanel } from '@/components/payment/FeePanel';
import { Colors } from '@/core/colors';
import type { Photo } from '@/platform/photos';

const tabs = ['Top-Up', 'Data', 'Bundle'] as const;

export function Panels() {
  const [busy, setBusy] = useState(false);
  const [tab, setTab] = useState<(typeof tabs)[number]>('Data');
  const [photo, setPhoto] = useState<Photo>();

  function load() {
    setBusy(true);
    setTimeout(() => setBusy(false), 2000);
  }

  return (
    <ScreenLayout
      title="Transaction Summary"
      subtitle="Available Balance: 1,000.00"
      busy={busy}
      footer={<Button label="Load for two seconds" onPress={load} />}
    >
      <Tabs counts={{ Data: 12, Bundle: 0 }} tabs={tabs} active={tab} onChange={setTab} />
      <DetailRows
        title="Order"
        link={{ label: 'View details', onPress: load }}
        rows={[
          ['Telco', 'SMART'],
          ['Amount', 1234.5, 'money'],
          ['Charge', 15, { format: 'money', prefix: 'Php ' }],
          ['Rate', '0.0235', { prefix: 'SGD ' }],
          ['Status', 'SUCCESS', { color: 'green04' }],
          ['Drop-off', 'Pasig'],
          ['Drop-off', 'Makati'],
          ['Date', '2026-02-14', 'date'],
          ['Reference number of the partner', 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789'],
          ['Note', undefined],
        ]}
      />
      <FeePanel amount={100} charge={15} />
      <DashedLine dashLength={12} dashThickness={2} dashColor={Colors.black} />
      <FeePanel
        amount="0.10"
        fees={[
          ['Convenience Fee', '0.20'],
          ['Partner Fee', 1234567],
        ]}
        currency="AED"
      />
      <PhotoField label="Front of your ID" value={photo} onChange={setPhoto} />
      <PhotoField label="Selfie" onChange={setPhoto} error="This field is required." busy />
    </ScreenLayout>
  );
}
