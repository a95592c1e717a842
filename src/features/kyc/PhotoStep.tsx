import { useState } from 'react';
import { Button, buttonVariants } from '@/components/basics/Button';
import { FieldError } from '@/components/form/FieldFrame';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { useRequest } from '@/core/requests/useRequest';
import { alert } from '@/platform/alert';
import { isJpegOrPng, wrongFormat } from '@/platform/photos';
import { addToApplication, requests } from './requests';

/** The text on this photo is not read, so the verification level is "BASIC", never "SEMI". */
export function UploadPicture() {
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  return (
    <PhotoStep
      title="Please upload the front of your ID"
      label="Upload Image of Id"
      onUploaded={(idType) => {
        addToApplication({ idType, kycLevel: 'BASIC' });
        navigate('UploadSelfie');
      }}
    />
  );
}

export function UploadSelfie() {
  const { navigate } = useStackNavigation<'KYCNavigator'>();
  return (
    <PhotoStep
      title="Upload selfie with your ID"
      hint={'Make sure that your face and ID\ninformation is clear.'}
      label="Upload Image of Selfie with ID"
      onUploaded={(selfieId) => {
        addToApplication({ selfieId });
        navigate('AboutSelf');
      }}
    />
  );
}

type Props = {
  title: string;
  hint?: string;
  label: string;
  onUploaded: (url: string) => void;
};

function PhotoStep({ title, hint, label, onUploaded }: Props) {
  const form = useForm([{ kind: 'photo', key: 'photo', label }]);
  const upload = useRequest(requests.upload);
  const [isMissing, setMissing] = useState(false);

  function submit() {
    const chosen = form.values.photo;
    const isRefused = chosen !== undefined && !isJpegOrPng(chosen);
    setMissing(!chosen || isRefused);
    if (isRefused) return alert('Error', wrongFormat);
    return form.submit(async ({ photo }) => {
      const reply = await upload.send({ uri: photo.uri });
      if (reply) onUploaded(reply.data.url);
    });
  }

  return (
    <ScreenLayout
      title={title}
      subtitle={hint}
      busy={upload.busy}
      footer={
        <>
          <FieldError error={isMissing && 'This field is required.'} center />
          <Button {...buttonVariants.primary} label="SUBMIT" isLoad={form.busy} onPress={submit} />
        </>
      }
    >
      <Form form={form} />
    </ScreenLayout>
  );
}
