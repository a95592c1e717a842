import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { MotionView } from '@/platform/MotionView';
import { Button, buttonVariants } from '../basics/Button';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';

type Props = {
  /** One text for each line. */
  title: readonly string[];
  message?: string;
  picture?: PictureName;
  /**
   * Says what `onPress` does. With a `button` or `children`, only a press on this text calls
   * `onPress`; otherwise, a press anywhere on the page does.
   */
  actionLabel: string;
  onPress: () => void;
  button?: { label: string; onPress: () => void };
  /** Content below the card. */
  children?: ReactNode;
  /** For saving or sharing a picture of the card. */
  cardRef?: Ref<View>;
};

/** The success page after a long form. */
export function SuccessCard(props: Props) {
  const {
    title,
    message,
    picture = 'allset',
    actionLabel,
    onPress,
    button,
    children,
    cardRef,
  } = props;
  const hasLink = Boolean(button || children);
  const Page = hasLink ? View : Pressable;
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Page
      {...(!hasLink && { role: 'button', onPress })}
      style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}
    >
      <Picture name="bgsuccess" fit="cover" style={styles.background} />
      <View style={styles.logo}>
        <Picture name="kzr" width={70} height={80} label="Corvane" />
      </View>
      <View style={[styles.cards, children ? styles.lower : null]}>
        <MotionView
          from={{ translateX: -60, rotate: '2.3deg' }}
          animate={{ translateX: 0, rotate: '2.3deg' }}
          duration={500}
          style={[styles.behind, styles.right]}
        />
        <MotionView
          from={{ translateX: 60, rotate: '-2.3deg' }}
          animate={{ translateX: 0, rotate: '-2.3deg' }}
          duration={500}
          style={[styles.behind, styles.left]}
        />
        <MotionView
          from={{ scale: 1.11 }}
          animate={{ scale: 1 }}
          duration={500}
          style={styles.front}
        >
          <View ref={cardRef} collapsable={false} style={styles.face}>
            <View>
              <Txt role="heading" size={21} weight="bold" center style={styles.title}>
                {title.join('\n')}
              </Txt>
              {message ? <Txt center>{message}</Txt> : null}
            </View>
            <Picture name={picture} size={200} style={styles.picture} />
            {button ? (
              <Button {...buttonVariants.compact} {...button} style={styles.button} />
            ) : null}
            {hasLink ? null : (
              <Txt size={15} weight="medium" center>
                {actionLabel}
              </Txt>
            )}
          </View>
        </MotionView>
      </View>
      {children}
      {hasLink ? (
        <Txt role="link" weight="medium" onPress={onPress} underlined style={styles.link}>
          {actionLabel}
        </Txt>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: Colors.colorPrimary },
  background: { position: 'absolute', width: '100%', height: '100%' },
  logo: { height: '20%', justifyContent: 'center' },
  cards: { width: '76%', height: '66%' },
  behind: {
    position: 'absolute',
    width: '80%',
    borderRadius: 25,
    backgroundColor: Colors.white,
    opacity: 0.7,
  },
  right: { right: -18, height: '83%', top: '8.5%' },
  left: { left: -18, height: '86%', top: '7%' },
  lower: { height: '58%' },
  front: { flex: 1, padding: 12, borderRadius: 40, backgroundColor: Colors.white },
  face: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 8,
    paddingVertical: 20,
    backgroundColor: Colors.white,
  },
  title: { lineHeight: 32, marginBottom: 8 },
  picture: { flexShrink: 1 },
  button: { alignSelf: 'stretch' },
  link: { marginVertical: 'auto', padding: 12 },
});
