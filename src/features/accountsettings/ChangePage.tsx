import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { useCountdown } from '@/components/basics/useCountdown';
import { Dialog } from '@/components/dialogs/Dialog';
import { Form } from '@/components/form/Form';
import {
  type CheckedFields,
  type FieldList,
  type FormSettings,
  type FormValues,
  useForm,
  type ValidatedValues,
} from '@/components/form/useForm';
import { OtpDialog } from '@/components/otp/OtpDialog';
import { ScreenContent } from '@/components/page/ScreenLayout';
import { showError } from '@/core/errors';
import type { PictureName } from '@/core/images';
import { useStackNavigation } from '@/core/navigation/hooks';
import type { Outcome } from '@/core/requests/run';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';

/** A change to the account, such as a new password. */
export type Change<List extends FieldList, Reply> = {
  icon: PictureName;
  title: string;
  text?: string;
  fields: CheckedFields<List>;
  messages?: FormSettings<FormValues<List>>;
  button: string;
  send: (values: ValidatedValues<List>) => Promise<Outcome<Reply>>;
  successMessage: string | ((reply: Reply) => string);
  otp?: OtpStep<ValidatedValues<List>, Reply>;
};

type OtpStep<Values, Reply> = {
  title?: string;
  /** Where the OTP is sent, such as "email address". */
  to: string;
  getId: (reply: Reply) => string | undefined;
  check: (values: Values, id: string, code: string) => Promise<Outcome<unknown>>;
  /**
   * Sends the OTP again under the same id. Without `resend`, the change is sent again, and its
   * reply has a new id.
   */
  resend?: (id: string) => Promise<Outcome<Reply>>;
  /**
   * The OTP field's error after the server refused the typed `code`. By default, an alert shows the
   * server's message.
   */
  refusalMessage?: (code: string) => string;
  cancelOpensMenu?: boolean;
};

type Props<List extends FieldList, Reply> = { change: Change<List, Reply> };

export function ChangePage<List extends FieldList, Reply>({ change }: Props<List, Reply>) {
  const { icon, title, text, button, otp, successMessage } = change;
  const form = useForm(change.fields, {}, change.messages);
  const [pendingChange, setPendingChange] = useState<{
    values: ValidatedValues<List>;
    reply: Reply;
  }>();
  const [success, setSuccess] = useState<string>();
  const { popTo } = useStackNavigation<'AccountSettingNavigator'>();
  const isMounted = useIsMounted();

  function finish(reply: Reply) {
    const message = typeof successMessage === 'function' ? successMessage(reply) : successMessage;
    setPendingChange(undefined);
    if (isMounted()) setSuccess(message);
    else alert('Information', message);
  }

  async function send(values: ValidatedValues<List>) {
    const { reply, error } = await change.send(values);
    // With an OTP, nothing changes yet, so a refusal no longer matters once the page is closed.
    if (error && (isMounted() || !otp)) showError(error);
    if (!reply) return;
    if (otp) setPendingChange({ values, reply });
    else finish(reply);
  }

  const submit = () => form.submit(send);
  const openMenu = () => popTo('AccountSetting');

  return (
    <ScreenContent
      footer={
        <View>
          <Button label={button} isLoad={form.busy} onPress={submit} />
          <Button
            {...buttonVariants.plain}
            {...buttonVariants.compact}
            label="Cancel"
            onPress={openMenu}
          />
        </View>
      }
    >
      <View style={text ? styles.question : styles.head}>
        <Picture name={icon} size={text ? 120 : 24} />
        <Txt role="heading" size="lead" weight="bold" color="text12" center>
          {title}
        </Txt>
        {text ? <Txt center>{text}</Txt> : null}
      </View>
      <Form form={form} onSubmit={submit} />
      {otp && pendingChange ? (
        <OtpEntry
          {...pendingChange}
          otp={otp}
          onSendAgain={() => change.send(pendingChange.values)}
          onAccepted={() => finish(pendingChange.reply)}
          onClose={otp.cancelOpensMenu ? openMenu : () => setPendingChange(undefined)}
        />
      ) : null}
      <Dialog visible={success !== undefined} message={success} onClose={openMenu} />
    </ScreenContent>
  );
}

type OtpEntryProps<Values, Reply> = {
  values: Values;
  reply: Reply;
  otp: OtpStep<Values, Reply>;
  onSendAgain: () => Promise<Outcome<Reply>>;
  onAccepted: () => void;
  onClose: () => void;
};

function OtpEntry<Values, Reply>({
  values,
  reply,
  otp,
  ...handlers
}: OtpEntryProps<Values, Reply>) {
  const [id, setId] = useState(otp.getId(reply) ?? '');
  const countdown = useCountdown();
  const isMounted = useIsMounted();

  async function resend() {
    const outcome = await (otp.resend?.(id) ?? handlers.onSendAgain());
    if (!isMounted()) return false;
    if (outcome.error) showError(outcome.error);
    if (!outcome.reply) return false;
    if (!otp.resend) setId(otp.getId(outcome.reply) ?? id);
    countdown.start(60);
    return true;
  }

  async function submit(inputCode: string) {
    const { reply: accepted, error } = await otp.check(values, id, inputCode);
    if (accepted) handlers.onAccepted();
    if (error?.code === 'API_ERROR' && otp.refusalMessage) return otp.refusalMessage(inputCode);
    // A refusal no longer matters once the dialog is closed, but the change may be in effect.
    if (error && (isMounted() || isOutcomeUnknown(error))) showError(error);
  }

  return (
    <OtpDialog
      title={otp.title ?? 'Information'}
      message={
        <Txt>
          We'll send a verification code to your <Txt weight="bold">{otp.to}</Txt> to confirm
          changes.
        </Txt>
      }
      texts={{ submit: 'Submit' }}
      resendIn={countdown.left}
      onResend={resend}
      onSubmit={submit}
      onClose={handlers.onClose}
      onCancel={handlers.onClose}
    />
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  question: { alignItems: 'center', gap: 12 },
});
