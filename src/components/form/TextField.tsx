import { type ReactNode, type Ref, useId, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/core/colors';
import { Validators } from '@/core/validators';
import { browserProps } from '@/platform/browserProps';
import { Picture } from '../basics/Picture';
import {
  distinctPlaceholder,
  FieldFrame,
  type FieldProps,
  fieldText,
  maxFieldFontScale,
} from './FieldFrame';

const kinds = {
  text: {},
  email: { keyboardType: 'email-address', autoCapitalize: 'none' },
  number: { keyboardType: 'number-pad', filter: Validators.numberOnly },
  amount: { keyboardType: 'decimal-pad', filter: Validators.formatAmountInput },
  secret: { autoCapitalize: 'none' },
} satisfies Record<string, Pick<TextFieldProps, 'keyboardType' | 'autoCapitalize' | 'filter'>>;

export type TextKind = keyof typeof kinds;

export type TextFieldProps = FieldProps & {
  value?: string;
  onChangeText?: (text: string) => void;
  kind?: TextKind;
  /** Cleans the text before `onChangeText`; usually one of `Validators`. */
  filter?: (text: string) => string;
  maxLength?: number;
  placeholder?: string;
  /** With more than one line, the text can contain line breaks. */
  lines?: number;
  /** Starts with one line and grows with the text, up to five lines. */
  grows?: boolean;
  keyboardType?: TextInputProps['keyboardType'];
  autoCapitalize?: TextInputProps['autoCapitalize'];
  autoComplete?: TextInputProps['autoComplete'];
  autoFocus?: boolean;
  onFocus?: () => void;
  /** Called by the keyboard's "done" key, which also closes the keyboard. */
  onSubmit?: () => void;
  /** Replaces `onSubmit`: the keyboard's "next" key focuses the next field. */
  onNext?: () => void;
  onKey?: (key: string) => void;
  boxStyle?: StyleProp<ViewStyle>;
  /** Content left of the box, such as a dialling code. */
  before?: ReactNode;
  ref?: Ref<TextInput>;
};

/**
 * For two fields drawn as halves of one box, such as first and last name: `boxStyle={halves.left}`.
 */
export const halves = {
  left: {
    borderTopRightRadius: 0,
    borderBottomRightRadius: 0,
    borderRightWidth: 0.75,
    borderColor: Colors.border3,
  },
  right: {
    borderTopLeftRadius: 0,
    borderBottomLeftRadius: 0,
    borderLeftWidth: 0.75,
    borderColor: Colors.border3,
  },
} as const;

export function TextField({ kind = 'text', ref, ...field }: TextFieldProps) {
  const {
    label,
    variant = 'floating',
    value = '',
    error,
    disabled,
    maxLength,
    grows = false,
    lines = grows ? 5 : 1,
    onNext,
  } = field;
  const preset: TextFieldProps = kinds[kind];
  const filter = field.filter ?? preset.filter;
  const [focused, setFocused] = useState(false);
  const [open, setOpen] = useState(false);
  const errorId = useId();
  const labelId = useId();
  const labelSpace = variant === 'floating' ? 24 : 12;
  const change = (typed: string) =>
    field.onChangeText?.(filter ? limitLength(filter(typed), value, maxLength) : typed);
  return (
    <FieldFrame
      {...field}
      variant={variant}
      active={focused}
      filled={value !== ''}
      errorId={errorId}
      labelId={labelId}
      endWidth={kind === 'secret' ? 48 : undefined}
    >
      <TextInput
        ref={ref}
        // Android reads a field's `aria-label` only while the field is empty. If it has no visible
        // label, Android reads its placeholder.
        aria-labelledby={label && variant !== 'hint' ? labelId : undefined}
        {...browserProps({
          'aria-label': label,
          'aria-invalid': Boolean(error),
          'aria-describedby': error ? errorId : undefined,
          rows: grows ? 1 : undefined,
        })}
        value={value}
        onChangeText={change}
        editable={!disabled}
        secureTextEntry={kind === 'secret' && !open}
        maxLength={filter ? undefined : maxLength}
        placeholder={
          variant === 'hint'
            ? label
            : variant === 'floating' && !focused
              ? undefined
              : distinctPlaceholder(field.placeholder, label)
        }
        maxFontSizeMultiplier={maxFieldFontScale}
        placeholderTextColor={Colors.text10}
        keyboardType={field.keyboardType ?? preset.keyboardType}
        autoCapitalize={field.autoCapitalize ?? preset.autoCapitalize}
        autoCorrect={false}
        autoFocus={field.autoFocus}
        autoComplete={field.autoComplete ?? 'off'}
        multiline={lines > 1}
        returnKeyType={onNext ? 'next' : 'done'}
        submitBehavior={lines > 1 ? 'newline' : onNext ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={onNext ?? field.onSubmit}
        onKeyPress={(event) => field.onKey?.(event.nativeEvent.key)}
        onFocus={() => {
          setFocused(true);
          field.onFocus?.();
        }}
        onBlur={() => setFocused(false)}
        style={[
          fieldText(field),
          styles.entry,
          variant === 'hint' && value === '' && (label ?? '').length > 30 && styles.longHint,
          lines > 1 && styles.tall,
          grows
            ? styles.growing
            : lines > 1 && {
                // Use a margin instead of padding, or a long text would scroll through the label.
                marginTop: labelSpace,
                paddingTop: 0,
                minHeight: 32 - labelSpace + lines * 21,
              },
        ]}
      />
      {kind === 'secret' && (
        <ShowCharactersButton
          open={open}
          onOpen={setOpen}
          mode={variant === 'floating' ? 'held' : 'tapped'}
        />
      )}
    </FieldFrame>
  );
}

/** Ignores a character typed into a full field, and cuts pasted text that is too long. */
function limitLength(next: string, value: string, maxLength = Number.POSITIVE_INFINITY) {
  if (next.length <= maxLength) return next;
  return value.length === maxLength && next.length === maxLength + 1
    ? value
    : next.slice(0, maxLength);
}

function ShowCharactersButton({
  open,
  onOpen,
  mode,
}: {
  open: boolean;
  onOpen: (open: boolean) => void;
  mode: 'held' | 'tapped';
}) {
  const presses =
    mode === 'held'
      ? { onPressIn: () => onOpen(true), onPressOut: () => onOpen(false) }
      : { onPress: () => onOpen(!open) };
  return (
    <Pressable
      role="button"
      aria-label={open ? 'Hide characters' : 'Show characters'}
      hitSlop={8}
      {...presses}
      style={styles.eye}
    >
      <Picture name={mode === 'held' || open ? 'eye' : 'eyeslash'} size={24} tint={Colors.text9} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  entry: { alignSelf: 'stretch', outlineWidth: 0, outlineStyle: 'solid' },
  longHint: { fontSize: 12 },
  tall: { textAlignVertical: 'top', paddingBottom: 8 },
  growing: {
    minHeight: 29,
    maxHeight: 8 + 5 * 21,
    marginVertical: 12,
    paddingTop: 4,
    paddingBottom: 4,
    lineHeight: 21,
    // Lets a text area grow with its text in browsers.
    fieldSizing: 'content',
  } as TextStyle,
  eye: { padding: 12 },
});
