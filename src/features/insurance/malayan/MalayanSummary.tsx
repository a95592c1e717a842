import { type PropsWithChildren, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { DetailRows } from '@/components/lists/DetailRows';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { ScrollArea } from '@/components/page/ScrollArea';
import { FeePanel } from '@/components/payment/FeePanel';
import { passwordField, useHoldPassword } from '@/components/payment/password';
import { Colors } from '@/core/colors';
import { formatDate } from '@/core/dates';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery } from '@/core/requests/useRequest';
import { InsurerHeader } from '../InsurerHeader';
import { requests } from '../requests';
import type { FormDetails } from './fields';
import { orderOf } from './order';
import { heading } from './plans';

/**
 * Asks for the password; the payment is made on the OTP page. If the server sends no
 * price, the policy's own premium is charged.
 */
export function MalayanSummary({ params: details }: { params: FormDetails }) {
  const { navigate, goBack } = useStackNavigation<'InsuranceNavigator'>();
  const { policynumber } = details.malayanSelectedPolicy;
  const rates = useQuery(requests.MalayanFetchSummaryRates, {
    body: policynumber ? { policy: String(policynumber) } : undefined,
  });
  const form = useForm([passwordField]);
  const holdPassword = useHoldPassword(form);
  const order = orderOf(details, rates.reply);

  const review = () =>
    form.submit(({ transpass }) => {
      if (Number.isNaN(order.total)) {
        rates.refetch();
        return showError('We could not load the price of this policy. Please try again.');
      }
      holdPassword(transpass);
      navigate('MalayanTransactionOtp', { receiptContext: { ...order, time: Date.now() } });
    });

  const footer = (
    <>
      <Button label="Review & Pay" isLoad={rates.busy} onPress={review} />
      <Button {...buttonVariants.plain} height={44} label="Back to Information" onPress={goBack} />
    </>
  );

  return (
    <ScreenLayout scroll={false} footer={footer}>
      <HintedScroll>
        <InsurerHeader insurer={heading} product="Personal Accident Insurance" />
        <DetailRows
          title="Policy Option Summary"
          rows={[
            ['Selected Option', order.policyOption],
            ['Coverage', order.coveragePeriod],
          ]}
        />
        <DetailRows
          title="Personal Details Summary"
          rows={[
            ['Full Name', order.insuredName],
            ['Email Address', details.emailaddress],
            ['Contact #', details.mobileno],
            ['Date of Birth', formatDate(details.date, 'MMMM D, YYYY')],
            ['Occupation', details.occupation],
            ['Address', details.address],
          ]}
        />
        <DetailRows
          title="Beneficiary Details Summary"
          rows={[
            ['Full Name', order.beneficiaryName],
            ['Relationship', details.beneLast],
          ]}
        />
        <FeePanel
          fees={[]}
          totalLabel="Premium Cost"
          total={rates.busy ? Number.NaN : order.total}
        />
        <Form form={form} />
      </HintedScroll>
    </ScreenLayout>
  );
}

function HintedScroll({ children }: PropsWithChildren) {
  const [view, setView] = useState(0);
  const [content, setContent] = useState(0);
  const [isNearEnd, setNearEnd] = useState(false);
  const showsHint = view > 0 && content - view > 48 && !isNearEnd;
  return (
    <View style={styles.area}>
      <ScrollArea
        contentContainerStyle={styles.content}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setView(nativeEvent.layout.height)}
        onContentSizeChange={(_, height) => setContent(height)}
        onScroll={({ nativeEvent }) =>
          setNearEnd(nativeEvent.contentOffset.y >= content - view - 48)
        }
      >
        {children}
      </ScrollArea>
      {showsHint ? (
        <View style={styles.hint}>
          <Txt aria-hidden>↓</Txt>
          <Txt size="small" weight="medium">
            Scroll down to see the full summary
          </Txt>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, marginHorizontal: -20 },
  content: { gap: 16, paddingHorizontal: 20, paddingBottom: 12 },
  hint: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 20,
    backgroundColor: Colors.colorPrimary2,
    pointerEvents: 'none',
  },
});
