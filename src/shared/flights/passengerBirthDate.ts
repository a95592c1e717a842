import { type DateLike, shiftDay, today, toIsoDay } from '@/core/dates';

/**
 * Returns an error message for a passenger's birth date, or '' if the date is valid. A limit of 0
 * years means no limit. `passengerType` is S(enior), P(WD), A(dult), C(hild) or I(nfant).
 */
export function validatePassengerBirthDate(
  birthDate: DateLike,
  minYears: number,
  maxYears: number,
  passengerType: string,
): string {
  const born = toIsoDay(birthDate);
  if (!born) return 'This field is required.';
  if (born > today()) return 'Birth date cannot be in the future';
  const tooYoung = minYears > 0 && born > shiftDay(today(), { years: -minYears });
  const tooOld = maxYears > 0 && born < shiftDay(today(), { years: -maxYears });
  return tooYoung || tooOld ? getAgeErrorMessage(passengerType, tooYoung, tooOld) : '';
}

function getAgeErrorMessage(passengerType: string, tooYoung: boolean, tooOld: boolean): string {
  switch (passengerType) {
    case 'S':
    case 'P':
      return 'Age must be 60 years old and above';
    case 'A':
      return tooOld ? 'Age must be 59 years old and below' : 'Age must be 12 years old and above';
    case 'C':
      return 'Age must be between 2 and 11 years old';
    case 'I':
      return 'Age must be under 2 years';
  }
  if (tooYoung && tooOld) return 'Invalid birth date for this passenger type';
  return tooOld
    ? 'Birth date is too far in the past for this passenger type'
    : 'Birth date is too recent for this passenger type';
}
