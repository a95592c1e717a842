import { View } from 'react-native';
import { Button } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { Colors } from '@/core/colors';
import { useRequest } from '@/core/requests/useRequest';
import { messageOr } from '@/core/text';
import { alert } from '@/platform/alert';
import { requests } from './requests';

type Props = {
  /** The server's message. Without one the dialog is hidden. */
  note: string;
  username: string;
  password: string;
  onSms: () => void;
  onDismiss: () => void;
};

export function DeviceActivationDialog({ note, username, password, onSms, onDismiss }: Props) {
  const resend = useRequest(requests.resend);

  async function resendEmail() {
    const reply = await resend.send({ username, password });
    if (reply)
      alert('Notice', messageOr(reply.data?.M, 'We have sent you a new activation email.'));
  }

  const linkStyle = {
    backgroundColor: Colors.transparent,
    textColor: Colors.torquoise,
    height: 44,
    fontSize: 14,
  };
  return (
    <Dialog
      visible={note !== ''}
      title="Device Activation"
      onClose={onDismiss}
      buttons={[{ label: 'DISMISS', onPress: onDismiss }]}
    >
      <Txt color="red" center style={{ fontStyle: 'italic' }}>
        *NOTE: {note}
      </Txt>
      <View>
        <Button
          {...linkStyle}
          label="RESEND EMAIL ACTIVATION CODE"
          isLoad={resend.busy}
          onPress={resendEmail}
        />
        <Txt center color="text13">
          or
        </Txt>
        <Button {...linkStyle} label="SEND VIA SMS" disabled={resend.busy} onPress={onSms} />
      </View>
    </Dialog>
  );
}
