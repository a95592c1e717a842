import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { LiveCamera } from './recognisers';

type Props = { facing: 'front' | 'back'; ref: Ref<LiveCamera> };

const open = (facing?: 'front' | 'back') =>
  navigator.mediaDevices.getUserMedia({
    video: { facingMode: facing === 'front' ? 'user' : 'environment', height: { ideal: 1080 } },
  });

const close = (stream: MediaStream) => {
  for (const track of stream.getTracks()) track.stop();
};

export function watchCameraPermission(onChange: (isAllowed: boolean) => void): () => void {
  open()
    .then(close)
    .then(
      () => onChange(true),
      () => onChange(false),
    );
  return () => {};
}

async function photograph(video: HTMLVideoElement | null) {
  if (!video?.videoWidth) throw new Error('The camera is not ready.');
  const canvas = document.createElement('canvas');
  canvas.width = video.videoWidth;
  canvas.height = video.videoHeight;
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  const photo = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg'));
  if (!photo) throw new Error('The camera could not take a picture.');
  return URL.createObjectURL(photo);
}

export function Camera({ facing, ref }: Props) {
  const video = useRef<HTMLVideoElement>(null);
  useImperativeHandle(ref, () => ({ takePhoto: () => photograph(video.current) }));

  useEffect(() => {
    const opened = open(facing);
    opened.then(
      (stream) => {
        if (video.current) video.current.srcObject = stream;
      },
      () => {},
    );
    return () => {
      opened.then(close, () => {});
    };
  }, [facing]);

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      style={{
        position: 'absolute',
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        // Mirror the front camera, because people are used to seeing themselves in a mirror.
        transform: facing === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
