/*
 * Lets the user take or choose a picture and shows the current one in a frame. Both buttons run
 * `choose`, which gets a photo from `getPhoto` and hands it to `onChange`; the photo is kept by
 * the caller and comes back as `value`. A failure on the way is held here in `problem`, while the
 * caller's own error and the running upload arrive as props.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { getPhoto, type Photo } from '@/platform/photos';
import { Button, buttons } from './Button';
import { Loading } from './Loading';
import { Picture } from './Picture';
import { Txt } from './Txt';
import { useOnePress } from './useOnePress';

type Props = {
  label: string;
  value?: Photo;
  /** Receives a picture that is small enough for an upload; the upload is the caller's. */
  onChange: (photo: Photo) => void;
  /**
   * A string is also shown as the message below the buttons; true only turns the frame red.
   */
  error?: string | boolean;
  /** The upload is running. */
  busy?: boolean;
  height?: number;
};

/** Asks for a picture, from the camera or the gallery, and shows it. */
export function PhotoField({ label, value, onChange, error, busy = false, height = 180 }: Props) {
  // `choosing` is compared with 'camera' and 'library', which puts the spinner on the button that
  // was pressed. The `busy` prop is separate and disables both buttons.
  const { busy: choosing, press } = useOnePress();
  const [problem, setProblem] = useState('');
  // A failure from the last attempt goes before the caller's error.
  const message = problem || (typeof error === 'string' ? error : '');

  const choose = (from: 'camera' | 'library') =>
    press(from, async () => {
      // Cleared before each attempt, so an old message does not stay beside a new picture.
      setProblem('');
      try {
        const photo = await getPhoto(from);
        // Without a photo nothing is reported and the present one stays.
        if (photo) onChange(photo);
      } catch (failure) {
        // `onChange` is called inside the try, so an error it throws is shown here too.
        setProblem((failure as Error).message);
      }
    });

  return (
    <View role="group" aria-label={label} style={styles.field}>
      <View style={[styles.frame, { height }, error || problem ? styles.wrong : null]}>
        {value ? (
          <Image
            source={value}
            resizeMode="contain"
            aria-label={`${label}: ${value.name}`}
            style={styles.photo}
          />
        ) : (
          <View style={styles.empty}>
            <Picture name="camera" size={32} tint={Colors.text14} />
            <Txt weight="medium" center>
              {label}
            </Txt>
          </View>
        )}
        <Loading isLoading={busy} />
      </View>
      <View style={styles.buttons}>
        {(['camera', 'library'] as const).map((from) => (
          <Button
            key={from}
            {...buttons.light}
            label={from === 'camera' ? 'Take photo' : 'Choose photo'}
            isLoad={choosing === from}
            disabled={busy}
            onPress={() => choose(from)}
            height={44}
            fontSize={14}
            style={styles.button}
          />
        ))}
      </View>
      {message ? (
        <Txt size="small" color="red" role="alert">
          {message}
        </Txt>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  frame: {
    overflow: 'hidden',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.border3,
    borderRadius: 12,
    backgroundColor: Colors.bg12,
  },
  wrong: { borderColor: Colors.red },
  photo: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 16 },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
