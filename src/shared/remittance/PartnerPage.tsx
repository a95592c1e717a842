import type { ComponentProps } from 'react';
import { Button } from '@/components/basics/Button';
import { PartnerLogo } from '@/components/basics/PartnerLogo';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { LeaveButton } from '@/components/payment/Checkout';
import type { PictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';

type Props = Pick<ComponentProps<typeof ScreenLayout>, 'title' | 'busy' | 'children'> & {
  logo: PictureName;
  /** The main button; "Cancel" is shown below. */
  button?: { label: string; isLoad?: boolean; onPress: () => void };
};

export function PartnerPage({ title, logo, busy, button, children }: Props) {
  const { goBack } = useStackNavigation();
  const footer = button && (
    <>
      <Button {...button} />
      <LeaveButton disabled={button.isLoad} onPress={goBack} />
    </>
  );
  return (
    <ScreenLayout title={title} busy={busy} footer={footer}>
      <PartnerLogo name={logo} />
      {children}
    </ScreenLayout>
  );
}
