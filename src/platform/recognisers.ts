export type LiveCamera = {
  /** Returns the picture's URI; fails if the camera is not ready. */
  takePhoto: () => Promise<string>;
};

/** Not implemented yet: always finds no text. */
export const scanOCR = (_camera: LiveCamera): { result: { text: string; blocks: unknown[] } } => ({
  result: { text: '', blocks: [] },
});

/** The centre of a face, in the window's coordinates. */
export type FaceCentre = { boundingCenterX: number; boundingCenterY: number };

/** Not implemented yet: always finds no faces. */
export const scanFaces = (_camera: LiveCamera): { bounds: FaceCentre }[] => [];

export const BarcodeFormat = { ALL_FORMATS: 0, QR_CODE: 256 } as const;

/** Not implemented yet: always finds no barcodes. */
export const scanBarcodes = (
  _camera: LiveCamera,
  _formats: number[],
  _options: { checkInverted?: boolean },
): { rawValue?: string }[] => [];
