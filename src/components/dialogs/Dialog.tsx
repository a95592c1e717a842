import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors, Shadows } from '@/core/colors';
import { Button, buttonVariants } from '../basics/Button';
import { IconButton } from '../basics/IconButton';
import { Txt } from '../basics/Txt';
import { useOnePress } from '../basics/useOnePress';
import { ScrollArea } from '../page/ScrollArea';
import { Overlay } from './Overlay';

export type DialogButton = {
  label: string;
  /**
   * If this returns a promise, the button shows a spinner and further presses are ignored until the
   * promise settles.
   */
  onPress?: () => unknown;
  disabled?: boolean;
  /** Can be pressed while another button's action is running, and never shows a spinner. */
  alwaysEnabled?: boolean;
  /** A form's main button, in a darker gold. All buttons of its dialog then take the full width. */
  primary?: boolean;
  destructive?: boolean;
};

type Props = {
  visible?: boolean;
  title?: string;
  message?: ReactNode;
  /**
   * Called by the close icon, the back key and Escape. Without `onClose`, the member must press one
   * of the buttons.
   */
  onClose?: () => void;
  onBack?: () => void;
  buttons?: DialogButton[];
  /** Keeps the buttons in view while the content scrolls. Only needed with a `primary` button. */
  pinned?: boolean;
  /** A function receives `press(label)`, so that the keyboard's "done" key can press a button. */
  children?: ReactNode | ((press: (label: string) => void) => ReactNode);
};

export function Dialog({ visible = true, ...content }: Props) {
  return visible ? <Card {...content} /> : null;
}

function Card(props: Omit<Props, 'visible'>) {
  const { title = 'Information', message, onClose, onBack, children, ...rest } = props;
  const { buttons = onClose ? [{ label: 'Close', onPress: onClose }] : [] } = rest;
  const { busy, press } = useOnePress();
  const isForm = buttons.some(({ primary }) => primary);
  const pinned = buttons.length > 0 && (props.pinned || !isForm);
  const pressButton = (name: string) =>
    press(name, buttons.find(({ label }) => label === name)?.onPress);
  const buttonRow =
    buttons.length > 0 ? (
      <View style={styles.buttons}>
        {buttons.map(({ alwaysEnabled, ...button }) => (
          <DialogAction
            key={button.label}
            {...button}
            variant={button.primary ? buttonVariants.primary : buttonVariants.light}
            isLoad={busy === button.label}
            disabled={button.disabled || (busy !== undefined && !alwaysEnabled)}
            onPress={() => (alwaysEnabled ? button.onPress?.() : pressButton(button.label))}
            style={[styles.button, isForm && styles.wide]}
          />
        ))}
      </View>
    ) : null;
  return (
    <DialogCard title={title} onClose={onClose}>
      <Txt role="heading" size="lead" weight="bold" color="text12" center style={styles.title}>
        {title}
      </Txt>
      <ScrollArea contentContainerStyle={[styles.content, pinned && styles.overPinned]}>
        {message ? <Txt center>{message}</Txt> : null}
        {typeof children === 'function' ? children(pressButton) : children}
        {pinned ? null : buttonRow}
      </ScrollArea>
      {pinned ? <View style={styles.pinned}>{buttonRow}</View> : null}
      {onBack ? (
        <View style={styles.back}>
          <IconButton icon="keyboard-backspace" label="Back" size={20} onPress={onBack} />
        </View>
      ) : null}
      {onClose ? (
        <View style={styles.close}>
          <IconButton icon="close" label="Dismiss" size={20} onPress={onClose} />
        </View>
      ) : null}
    </DialogCard>
  );
}

type CardProps = { title: string; onClose?: () => void; children: ReactNode };

export const DialogCard = ({ title, onClose, children }: CardProps) => (
  <Overlay label={title} onClose={onClose}>
    <View style={styles.card}>{children}</View>
  </Overlay>
);

type DialogActionProps = DialogButton & {
  variant: { backgroundColor: string; textColor: string };
  isLoad: boolean;
  style: StyleProp<ViewStyle>;
};

export const DialogAction = ({ variant, destructive, ...button }: DialogActionProps) => (
  <Button
    {...button}
    {...variant}
    {...(destructive && { textColor: Colors.red1 })}
    height={46}
    fontSize={14}
  />
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 360,
    flexShrink: 1,
    borderRadius: 20,
    backgroundColor: Colors.white,
    boxShadow: Shadows.dialog,
  },
  content: { gap: 16, padding: 24, paddingTop: 0 },
  overPinned: { paddingBottom: 12 },
  pinned: { padding: 24, paddingTop: 4 },
  title: { padding: 24, paddingHorizontal: 48, paddingBottom: 16 },
  back: { position: 'absolute', top: 14, left: 12 },
  close: { position: 'absolute', top: 14, right: 12 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 12,
    marginTop: 8,
  },
  wide: { flexBasis: '100%', maxWidth: '100%' },
  button: { flexGrow: 1, flexBasis: 112, maxWidth: 180 },
});
