import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { DashedLine } from '@/components/basics/DashedLine';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { InputField } from '@/components/form/InputField';
import { TextField } from '@/components/form/TextField';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { Receipt } from '@/components/payment/Receipt';
import { Colors } from '@/core/colors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { driver } from './samples';

const time = 'Mon, 11 Jan  2021, 11:25 PM';

export function DeliveryDetails() {
  const { navigate } = useStackNavigation<'RiderServicesNavigator'>();
  return (
    <ScreenLayout
      title="E-Signed DR"
      footer={<Button label="Proceed" onPress={() => navigate('CorvanePabiliSuccess')} />}
    >
      <View style={styles.signature}>
        <Picture name="samplesign" label="Signature" width="100%" height={110} />
      </View>
      <InputField label="Receiver Name" value="Tess Robles" />
      <DetailRows
        title="Responsible for payment"
        rows={[
          ['Pick Up Type', 'Quick'],
          ['Vehicle Type', 'Motorcycle 20KG'],
          ['Schedule Date & Time', time],
          ['Date/Time Requested', time],
          ['Transaction ID', 'PB21A11K7Q4092'],
          ['Ratings', 'O'],
          ['Payment Method', 'Cash'],
          ['Promo', '-70 Php'],
          ['Standard Fare 0.2Km', 120, 'money'],
          ['Purchase Service', 120, 'money'],
        ]}
      />
      <DashedLine dashThickness={2} />
    </ScreenLayout>
  );
}

export function CorvanePabiliSuccess({ response }: { response?: { M?: string } }) {
  const [comment, setComment] = useState('verygoodride');
  return (
    <Receipt
      tag="CORVANE COURIER"
      headline="Delivery completed!"
      subtitle={response?.M}
      newTransaction="Pabili"
      buttons={['Save', 'Share']}
    >
      <View style={styles.driver}>
        <Picture name="test_profile" size={56} />
        <Txt color="text12">{driver.name}</Txt>
        <Txt size="lead" weight="bold" color="text12">
          Php 400.00
        </Txt>
      </View>
      <View style={styles.driver}>
        <Txt weight="medium">Rate your experience</Txt>
        <Txt size={13} color="text13">
          Php 400.00
        </Txt>
      </View>
      <TextField
        variant="hint"
        label="Leave a comment"
        grows
        value={comment}
        onChangeText={setComment}
      />
    </Receipt>
  );
}

const styles = StyleSheet.create({
  signature: { padding: 8, borderWidth: 1, borderRadius: 16, borderColor: Colors.border2 },
  driver: { alignItems: 'center', gap: 2 },
});
