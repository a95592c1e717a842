/** A camera whose picture is on the screen. */
export type LiveCamera = {
  /** Gives the address of the picture; fails when there is none to take. */
  takePhoto: () => Promise<string>;
};

/** Reads the text in front of the camera. The app has no reader yet: it finds none. */
export const scanOCR = (_camera: LiveCamera): { result: { text: string; blocks: unknown[] } } => ({
  result: { text: '', blocks: [] },
});

/** The middle of a face, in points of the window. */
export type FaceBox = { boundingCenterX: number; boundingCenterY: number };

/** Finds the faces in front of the camera. The app has no detector yet: it finds none. */
export const scanFaces = (_camera: LiveCamera): { bounds: FaceBox }[] => [];

export const BarcodeFormat = { ALL_FORMATS: 0, QR_CODE: 256 } as const;

/** Finds the codes in front of the camera. The app has no scanner yet: it finds none. */
export const scanBarcodes = (
  _camera: LiveCamera,
  _formats: number[],
  _options: { checkInverted?: boolean },
): { rawValue?: string }[] => [];
