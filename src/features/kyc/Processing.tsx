import { SuccessCard } from '@/components/SuccessCard';
import { useParams, useScreenBackKey, useStack } from '@/core/navigation/hooks';

const underReview =
  'Thank you for submitting your KYC documents. We are currently reviewing your information and will complete the verification process within 2–3 business days. Please check your email for our update.';

const outcomes: Record<string, { word: string; message?: string }> = {
  APPROVED: { word: 'approved', message: 'We thank you!' },
  REJECTED: { word: 'rejected' },
};

/** Where an application stands: handed in, approved, or rejected with the reviewer's remarks. */
export function Processing() {
  const { status = '', remarks } = useParams<{ status: string; remarks: string }>();
  const { navigate } = useStack();
  const { word, message = remarks } = outcomes[status] ?? {
    word: 'submitted',
    message: underReview,
  };

  const goHome = () => navigate('TabsWithDrawer');
  useScreenBackKey(goHome);

  return (
    <SuccessCard
      title={['Your application has', `been ${word}.`]}
      message={message}
      picture="processing"
      action="Tap the screen to continue"
      onPress={status === 'REJECTED' ? () => navigate('Activation') : goHome}
    />
  );
}
