export type Airline = { code: string; name: string };

export const allAirlines = { code: 'AL', name: 'ALL' };

/** The logo of "AK" is the picture "airline_AK". */
export const airlines: Airline[] = Object.entries({
  AK: 'AirAsia',
  Z2: 'AirAsia Philippines',
  D7: 'AirAsia X',
  NH: 'All Nippon Airways',
  OZ: 'Asiana Airlines',
  CX: 'Cathay Pacific',
  DG: 'Cebgo',
  '5J': 'Cebu Pacific',
  CI: 'China Airlines',
  EK: 'Emirates',
  EY: 'Etihad Airways',
  BR: 'EVA Air',
  GA: 'Garuda Indonesia',
  UO: 'HK Express',
  JL: 'Japan Airlines',
  KE: 'Korean Air',
  MH: 'Malaysia Airlines',
  '2P': 'PAL Express',
  PR: 'Philippine Airlines',
  QF: 'Qantas',
  QR: 'Qatar Airways',
  SV: 'Saudia',
  TR: 'Scoot',
  SQ: 'Singapore Airlines',
  TG: 'Thai Airways',
  TK: 'Turkish Airlines',
  UA: 'United Airlines',
  VN: 'Vietnam Airlines',
}).map(([code, name]) => ({ code, name }));
