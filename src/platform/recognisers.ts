export type LiveCamera = {
  /** Returns the picture's URI; fails if the camera is not ready. */
  takePhoto: () => Promise<string>;
};

/** Reads text in the camera's picture. Not implemented yet: always finds none. */
export const scanOCR = (_camera: LiveCamera): { result: { text: string; blocks: unknown[] } } => ({
  result: { text: '', blocks: [] },
});

/** The centre of a face, in the window's coordinates. */
export type FaceCentre = { boundingCenterX: number; boundingCenterY: number };

/** Finds faces in the camera's picture. Not implemented yet: always finds none. */
export const scanFaces = (_camera: LiveCamera): { bounds: FaceCentre }[] => [];

export const BarcodeFormat = { ALL_FORMATS: 0, QR_CODE: 256 } as const;

/** Finds barcodes in the camera's picture. Not implemented yet: always finds none. */
export const scanBarcodes = (
  _camera: LiveCamera,
  _formats: number[],
  _options: { checkInverted?: boolean },
): { rawValue?: string }[] => [];
