import { isPictureUrl, type PictureName, type PictureNameOrUrl } from '@/core/images';
import { settings } from '@/core/settings.generated';

/** `weight` is the load that the vehicle can carry, in kilograms; prices are in pesos. */
export type VehicleOption = {
  vehicleName: string;
  weight: number;
  objectId: number;
  basePrice: number;
  perStop: number;
  perKm: number;
  cashHandlingPrice: number;
  purchaseServicePrice: number;
  image: PictureNameOrUrl;
};

const pictureOr = (own: PictureName, setting: string) => (isPictureUrl(setting) ? setting : own);

export const motorcycle: VehicleOption = {
  vehicleName: 'Motorcycle',
  weight: 20,
  objectId: 6,
  basePrice: 50,
  perStop: 6,
  perKm: 6,
  cashHandlingPrice: 25,
  purchaseServicePrice: 40,
  image: pictureOr('tolvoride', settings.motorcyclePicture),
};

const truck = {
  basePrice: 50,
  perStop: 90,
  perKm: 40,
  cashHandlingPrice: 100,
  purchaseServicePrice: 200,
  image: pictureOr('truck', settings.truckPicture),
};

export const pabiliVehicles: VehicleOption[] = [
  motorcycle,
  { ...truck, vehicleName: 'L300', weight: 2000, objectId: 8 },
  { ...truck, vehicleName: 'Car', weight: 1000, objectId: 9 },
];
