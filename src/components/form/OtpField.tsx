import { View } from 'react-native';
import { Txt } from '../basics/Txt';
import { FieldError } from './FieldFrame';
import { TextField, type TextFieldProps } from './TextField';

type Props = TextFieldProps & {
  /** A new OTP was sent: shows "Code sent!" instead of an error. */
  sent?: boolean;
};

export function OtpField({ error, sent = false, style, ...field }: Props) {
  const isWrong = Boolean(error) && !sent;
  return (
    <View style={style}>
      <TextField icon="hashtag" {...field} error={isWrong} />
      {isWrong && <FieldError error={error} center />}
      {sent && (
        <Txt
          size="small"
          color="green03"
          center
          role="status"
          aria-live="polite"
          style={{ marginTop: 4 }}
        >
          Code sent!
        </Txt>
      )}
    </View>
  );
}
