import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '@/core/colors';
import { flagUrl } from '@/core/countries';
import { type MobileDetails, mobileFilter, withCountry } from '@/core/mobile';
import { Validators } from '@/core/validators';
import { browserProps } from '@/platform/browserProps';
import { Picture } from '../basics/Picture';
import { Txt } from '../basics/Txt';
import { lazyDialog } from '../dialogs/lazyDialog';
import type { FieldProps } from './FieldFrame';
import { TextField, type TextFieldProps } from './TextField';

type TypingProps = Pick<TextFieldProps, 'onNext' | 'onSubmit' | 'ref'>;

type PhoneFieldProps = FieldProps &
  TypingProps & { value: MobileDetails; onChange?: (value: MobileDetails) => void };

const CountrySheet = lazyDialog(async () => (await import('./OptionSheet')).CountrySheet);

/** A mobile number from any country. */
export function PhoneField({ value, onChange, ...field }: PhoneFieldProps) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <TextField
        {...field}
        kind="text"
        value={value.mobile}
        onChangeText={(mobile) => onChange?.({ ...value, mobile })}
        filter={mobileFilter(value.prefix)}
        maxLength={value.prefix === '+63' ? 10 : 20}
        keyboardType="phone-pad"
        before={
          <DiallingCode
            {...value}
            open={open}
            disabled={field.disabled}
            onPress={() => setOpen(true)}
          />
        }
      />
      <CountrySheet
        visible={open}
        country={value.country}
        onSelected={(chosen) => onChange?.(withCountry({ ...chosen, country: chosen.code }, value))}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

type DiallingCodeProps = Pick<MobileDetails, 'country' | 'prefix'> & {
  open: boolean;
  disabled?: boolean;
  onPress: () => void;
};

export function DiallingCode({ country, prefix, open, disabled, onPress }: DiallingCodeProps) {
  return (
    <Pressable
      role="combobox"
      aria-label="Country code"
      aria-expanded={open}
      accessibilityValue={{ text: prefix }}
      disabled={disabled}
      onPress={onPress}
      {...browserProps({ 'aria-haspopup': 'dialog' })}
      style={[styles.prefix, styles.choice]}
    >
      <Picture source={flagUrl(country)} width={24} height={16} />
      <Txt weight="medium" color="text7">
        {prefix}
      </Txt>
      <Picture name="expand-more" size={14} tint={Colors.text11} />
    </Pressable>
  );
}

type MobileFieldProps = FieldProps &
  TypingProps & { value?: string; onChangeText?: (digits: string) => void };

/** A Philippine mobile number. Its value is the ten digits after the fixed "+63". */
export function MobileField(props: MobileFieldProps) {
  return (
    <TextField
      {...props}
      kind="text"
      filter={Validators.mobileAfterPrefix}
      maxLength={10}
      keyboardType="phone-pad"
      before={
        <View style={styles.prefix}>
          <Picture name="philippines" width={24} height={16} />
          <Txt weight="medium" color="text7">
            +63
          </Txt>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  prefix: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 56,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: Colors.bg9,
  },
  choice: { borderWidth: 1.5, borderColor: Colors.border3, backgroundColor: Colors.white },
});
