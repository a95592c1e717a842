import { type Ref, useId } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import type { PictureName } from '@/core/images';
import { browserProps } from '@/platform/browserProps';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import {
  distinctPlaceholder,
  FieldFrame,
  type FieldProps,
  fieldText,
  maxFieldFontScale,
} from './FieldFrame';

type Props = FieldProps & {
  text: string;
  placeholder?: string;
  /** Maximum number of lines: the box grows with a long text. */
  lines?: number;
  open: boolean;
  onOpen: () => void;
  /** Picture at the end of the box. Omit it if `icon` already says the same. */
  sideIcon?: PictureName;
  ref?: Ref<View>;
};

/** A field whose value is not typed: a press opens a list, a date picker or a map. */
export function PickerField(props: Props) {
  const { text, lines = 1, open, onOpen, sideIcon, ref, ...field } = props;
  const errorId = useId();
  const { label, variant = 'floating', error, disabled } = field;
  const isChip = variant === 'chip';
  const hasSideIcon = sideIcon && !disabled && !isChip;
  const placeholder = distinctPlaceholder(field.placeholder, label);
  const hint = variant === 'hint' ? placeholder || label : placeholder;
  return (
    <FieldFrame
      {...field}
      {...(isChip && { icon: undefined, boxStyle: styles.chip })}
      active={open}
      filled={Boolean(text || placeholder)}
      errorId={errorId}
      endWidth={hasSideIcon ? 38 : undefined}
    >
      <Pressable
        ref={ref}
        role="combobox"
        aria-label={label ?? placeholder}
        aria-expanded={open}
        accessibilityValue={{ text }}
        disabled={disabled}
        onPress={onOpen}
        {...browserProps({
          'aria-haspopup': 'dialog',
          'aria-invalid': Boolean(error),
          'aria-describedby': error ? errorId : undefined,
          onKeyDown: (event) => {
            if (event.key !== ' ' && event.key !== 'ArrowDown') return;
            event.preventDefault();
            onOpen();
          },
        })}
        style={[
          styles.press,
          { paddingLeft: fieldText(field).paddingLeft, paddingTop: fieldText(field).paddingTop },
          isChip && styles.chipPress,
        ]}
      >
        {isChip ? (
          <Chip label={label} icon={field.icon} text={text} />
        ) : (
          <Txt
            weight="medium"
            color={text ? 'text7' : 'text10'}
            numberOfLines={lines}
            maxFontSizeMultiplier={maxFieldFontScale}
            style={[styles.text, lines > 1 && styles.tall]}
          >
            {text || hint}
          </Txt>
        )}
      </Pressable>
      {hasSideIcon && (
        <View style={styles.side}>
          <Picture name={sideIcon} size={20} tint={Colors.text14} />
        </View>
      )}
    </FieldFrame>
  );
}

function Chip({ label, icon, text }: Pick<Props, 'label' | 'icon' | 'text'>) {
  // A whole date must fit into a third of a narrow phone.
  const line = { numberOfLines: 1, adjustsFontSizeToFit: true, maxFontSizeMultiplier: 1.15 };
  return (
    <View style={text ? undefined : styles.emptyChip}>
      {icon && !text ? <Picture name={icon} size={18} tint={Colors.text9} /> : null}
      <Txt {...line} size={text ? 10 : 13} color="text9">
        {label}
      </Txt>
      {text ? (
        <Txt {...line} size="small" weight="medium" color="text7">
          {text}
        </Txt>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 46 },
  chipPress: { paddingLeft: 8, paddingRight: 0 },
  emptyChip: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  press: {
    flex: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingRight: 40,
    borderRadius: 10,
  },
  text: { minWidth: 0 },
  tall: { marginVertical: 10 },
  side: {
    pointerEvents: 'none',
    position: 'absolute',
    right: 14,
    top: 0,
    bottom: 0,
    justifyContent: 'center',
  },
});
