import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useCountdown } from '@/components/basics/useCountdown';
import { useOnePress } from '@/components/basics/useOnePress';
import { Checkbox } from '@/components/form/Checkbox';
import { InputField } from '@/components/form/InputField';
import { RefreshFailed } from '@/components/lists/RefreshFailed';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useQuery, useRequestState } from '@/core/requests/useRequest';
import { joinWords } from '@/core/text';
import { alert } from '@/platform/alert';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import { requests } from './requests';
import { invitation, type Position, referralLink } from './rules';

const sides = [
  ['LEFT', 'Left'],
  ['RIGHT', 'Right'],
] as const;

const copy = (text: string, done: () => void) =>
  copyText(text).then(done, () => alert('Error', 'We could not copy the text.'));

export function Referral() {
  const { navigate } = useStackNavigation<'ReferralNavigator'>();
  const referral = useQuery(requests.GetReferralCode);
  // Until the new reply arrives, show the referral code from the last one.
  const member = useRequestState(requests.GetReferralCode).reply?.data;
  const [position, setPosition] = useState<Position>('LEFT');
  const { press } = useOnePress();
  const code = joinWords(member?.referral_code);
  const link = referralLink(code, position);

  const copyLink = () => copy(link, () => alert('Success', 'Text copied to clipboard!'));
  const share = () => shareText(invitation(link), 'CORVANE').catch(() => {});

  return (
    <ScreenLayout busy={referral.busy}>
      <Txt size="lead" weight="medium" color="text12" center>
        Share with your link to your friends and earn rewards!
      </Txt>
      <Code code={code} />
      <InputField label="Registered User" value={joinWords(member?.registered_user)} />
      <InputField label="Referral Link" value={link} />
      <RefreshFailed lists={[referral]} />
      <View>
        <Txt size={13} weight="medium">
          Position
        </Txt>
        <View style={styles.sides}>
          {sides.map(([side, label]) => (
            <Checkbox
              key={side}
              label={label}
              checked={side === position}
              onChange={() => setPosition(side)}
              style={styles.fill}
            />
          ))}
        </View>
      </View>
      <Button label="Copy Link" disabled={!link} onPress={() => press('copy', copyLink)} />
      <Button
        {...buttonVariants.light}
        label="Share External"
        disabled={!link}
        onPress={() => press('share', share)}
      />
      <Button
        {...buttonVariants.light}
        label="Show my QR"
        disabled={!link}
        onPress={() => navigate('ReferralQrCode', { shortedLink: link })}
      />
    </ScreenLayout>
  );
}

function Code({ code }: { code: string }) {
  const { left, start } = useCountdown();
  return (
    <View style={styles.code}>
      <Picture
        name="rectangle_radius"
        width="100%"
        height="100%"
        fit="fill"
        style={StyleSheet.absoluteFill}
      />
      <Txt size="heading" weight="semibold" color="text12" selectable style={styles.codeText}>
        {code}
      </Txt>
      {code ? (
        <View style={styles.icon}>
          <IconButton
            icon={left ? 'refer_copied' : 'refer_copy'}
            label={left ? 'Code copied' : 'Copy code'}
            onPress={() => copy(code, () => start(3))}
          />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  sides: { flexDirection: 'row', marginTop: 4 },
  code: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  codeText: { flex: 1, minWidth: 0, paddingLeft: 20, paddingVertical: 12 },
  icon: { marginHorizontal: 10 },
});
