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
import { useIsMounted } from '@/core/useIsMounted';
import { alert } from '@/platform/alert';

/** Configures one kind of account change: the page's texts and fields, and its request. */
export type Change<List extends FieldList, Reply> = {
  icon: PictureName;
  title: string;
  text?: string;
  fields: CheckedFields<List>;
  messages?: FormSettings<FormValues<List>>;
  button: string;
  send: (typed: ValidatedValues<List>) => Promise<Outcome<Reply>>;
  done: string | ((reply: Reply) => string);
  /** The OTP page, for a change that must be confirmed with an OTP. */
  code?: CodeStep<ValidatedValues<List>, Reply>;
};

type CodeStep<Typed, Reply> = {
  title?: string;
  /** The number or address that gets the OTP. */
  to: string;
  idIn: (reply: Reply) => string | undefined;
  check: (typed: Typed, id: string, code: string) => Promise<Outcome<unknown>>;
  /** Sends the same OTP again. Without `resend` the change is sent again, and its reply has a new id. */
  resend?: (id: string) => Promise<Outcome<Reply>>;
  /** Returns the OTP field's error after a refusal. Without `refused`, an alert shows the server's message. */
  refused?: (code: string) => string;
  /** "Cancel" on the OTP page leads to the menu, not to the form. */
  cancelLeaves?: boolean;
};

type Props<List extends FieldList, Reply> = { change: Change<List, Reply> };

/** Shows the form of a change, then the OTP page, then the success message. */
export function ChangePage<List extends FieldList, Reply>({ change }: Props<List, Reply>) {
  const { icon, title, text, button, code, done } = change;
  const form = useForm(change.fields, {}, { clearErrors: 'none', ...change.messages });
  const [asked, setAsked] = useState<{ typed: ValidatedValues<List>; reply: Reply }>();
  const [success, setSuccess] = useState<string>();
  const { popTo } = useStackNavigation<'AccountSettingNavigator'>();
  const isMounted = useIsMounted();

  function finish(reply: Reply) {
    const message = typeof done === 'function' ? done(reply) : done;
    setAsked(undefined);
    if (isMounted()) setSuccess(message);
    else alert('Information', message);
  }

  async function send(typed: ValidatedValues<List>) {
    const { reply, error } = await change.send(typed);
    if (error) showError(error);
    if (!reply) return;
    if (code) setAsked({ typed, reply });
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
      {code && asked ? (
        <CodeEntry
          {...asked}
          code={code}
          onAskAgain={() => change.send(asked.typed)}
          onAccepted={() => finish(asked.reply)}
          onClose={code.cancelLeaves ? openMenu : () => setAsked(undefined)}
        />
      ) : null}
      <Dialog visible={success !== undefined} message={success} onClose={openMenu} />
    </ScreenContent>
  );
}

type CodeEntryProps<Typed, Reply> = {
  typed: Typed;
  reply: Reply;
  code: CodeStep<Typed, Reply>;
  onAskAgain: () => Promise<Outcome<Reply>>;
  onAccepted: () => void;
  onClose: () => void;
};

function CodeEntry<Typed, Reply>({ typed, reply, code, ...on }: CodeEntryProps<Typed, Reply>) {
  const [id, setId] = useState(code.idIn(reply) ?? '');
  const wait = useCountdown();

  async function resend() {
    const outcome = await (code.resend?.(id) ?? on.onAskAgain());
    if (outcome.error) showError(outcome.error);
    if (!outcome.reply) return false;
    if (!code.resend) setId(code.idIn(outcome.reply) ?? id);
    wait.start(60);
    return true;
  }

  async function submit(inputCode: string) {
    const { reply: accepted, error } = await code.check(typed, id, inputCode);
    if (accepted) on.onAccepted();
    if (error?.code === 'API_ERROR' && code.refused) return code.refused(inputCode);
    if (error) showError(error);
  }

  return (
    <OtpDialog
      title={code.title ?? 'Information'}
      message={
        <Txt>
          We'll send a verification code to your <Txt weight="bold">{code.to}</Txt> to confirm
          changes.
        </Txt>
      }
      words={{ submit: 'Submit' }}
      resendIn={wait.left}
      onResend={resend}
      onSubmit={submit}
      onClose={on.onClose}
      onCancel={on.onClose}
    />
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  question: { alignItems: 'center', gap: 12 },
});
