import { type Ref, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/core/colors';
import { getPhoto, type Photo } from '@/platform/photos';
import { Button, buttonVariants } from '../basics/Button';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { useOnePress } from '../basics/useOnePress';
import { ImageViewer } from '../dialogs/ImageViewer';
import { Loading } from '../dialogs/Loading';

type Props = {
  label: string;
  value?: Photo;
  /** URL of the current picture, which a new one would replace. */
  current?: string;
  /** Receives `undefined` when the member removes the picture. */
  onChange: (photo?: Photo) => void;
  error?: string | boolean;
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<View>;
};

const sources = { camera: 'Take photo', library: 'Choose photo' } as const;

export function PhotoField({
  label,
  value,
  current,
  onChange,
  error,
  busy = false,
  style,
  ref,
}: Props) {
  const { busy: choosing, press } = useOnePress<keyof typeof sources>();
  const [failure, setFailure] = useState('');
  const [isOpen, setOpen] = useState(false);
  const message = failure || (typeof error === 'string' ? error : '');

  const choose = (source: keyof typeof sources) =>
    press(source, async () => {
      setFailure('');
      try {
        const photo = await getPhoto(source);
        if (photo) onChange(photo);
      } catch (failure) {
        setFailure((failure as Error).message);
      }
    });

  return (
    <View ref={ref} tabIndex={-1} role="group" aria-label={label} style={[styles.field, style]}>
      <Pressable
        role="button"
        aria-label={value ? `${label}: ${value.name}` : label}
        disabled={busy}
        onPress={() => choose('library')}
        style={[
          styles.frame,
          (value || current) && styles.filled,
          (error || failure) && styles.wrong,
        ]}
      >
        {value ? (
          <Picture source={value.uri} width="100%" height="100%" />
        ) : current ? (
          <>
            <Picture source={current} width="100%" height="100%" />
            <Txt size="small" weight="medium" style={styles.tag}>
              {label}
            </Txt>
          </>
        ) : (
          <>
            <Picture name="uploadicon" size={32} tint={Colors.text14} />
            <Txt weight="medium" center>
              {label}
            </Txt>
          </>
        )}
        <Loading isLoading={busy} />
      </Pressable>
      {value ? (
        <View style={styles.row}>
          <Txt size="small" color="text13" numberOfLines={1} style={styles.name}>
            {value.name}
          </Txt>
          <Link label="View Image" onPress={() => setOpen(true)} />
          <Link label="Remove Image" disabled={busy} onPress={() => onChange(undefined)} />
        </View>
      ) : (
        <View style={styles.row}>
          {(Object.keys(sources) as (keyof typeof sources)[]).map((source) => (
            <Button
              key={source}
              {...buttonVariants.light}
              label={sources[source]}
              isLoad={choosing === source}
              disabled={busy}
              onPress={() => choose(source)}
              height={44}
              fontSize={14}
              style={styles.button}
            />
          ))}
        </View>
      )}
      {message ? (
        <Txt size="small" color="red" role="alert">
          {message}
        </Txt>
      ) : null}
      <ImageViewer visible={isOpen} images={[value?.uri]} onClose={() => setOpen(false)} />
    </View>
  );
}

type LinkProps = { label: string; disabled?: boolean; onPress: () => void };

function Link({ label, disabled, onPress }: LinkProps) {
  return (
    <Pressable role="button" disabled={disabled} onPress={onPress} hitSlop={8} style={styles.link}>
      <Txt size={13} weight="medium" underlined>
        {label}
      </Txt>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tag: {
    position: 'absolute',
    left: 10,
    bottom: 10,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
  field: { gap: 8 },
  frame: {
    height: 180,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.border3,
    borderRadius: 12,
    backgroundColor: Colors.bg12,
  },
  filled: { borderColor: Colors.colorPrimaryDark, backgroundColor: Colors.colorPrimary2 },
  wrong: { borderColor: Colors.red },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  button: { flex: 1 },
  name: { flex: 1, minWidth: 0 },
  link: { paddingVertical: 8 },
});
