import { SuccessCard } from '@/components/page/SuccessCard';
import type { PictureName } from '@/core/images';
import { useScreenBackHandler, useStackNavigation } from '@/core/navigation/hooks';

const underReview =
  'Thank you for submitting your KYC documents. We are currently reviewing your information and will complete the verification process within 2–3 business days. Please check your email for our update.';

export function Processing({ status = '', remarks }: { status?: string; remarks?: string }) {
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  const goHome = () => navigate('TabsWithDrawer');
  useScreenBackHandler(goHome);

  const outcomes: Record<string, Outcome> = {
    APPROVED: { word: 'approved', message: 'We thank you!', picture: 'id_approved' },
    REJECTED: { word: 'rejected', message: remarks, picture: 'id_rejected' },
  };
  const submitted = { word: 'submitted', message: underReview, picture: 'processing' };
  const { word, message, picture } = outcomes[status] ?? submitted;

  return (
    <SuccessCard
      title={['Your application has', `been ${word}.`]}
      message={message}
      picture={picture}
      actionLabel="Tap the screen to continue"
      onPress={status === 'REJECTED' ? () => navigate('Activation') : goHome}
    />
  );
}

type Outcome = { word: string; message?: string; picture: PictureName };
