export type Region = { id: string; name: string };

/** A province's code starts with its region's id, so Negros is still in regions VI and VII. */
export const regions: Region[] = [
  ['13', 'NATIONAL CAPITAL REGION (NCR)'],
  ['14', 'CORDILLERA REGION (CAR)'],
  ['01', 'REGION I (ILOCOS REGION)'],
  ['02', 'REGION II (CAGAYAN VALLEY)'],
  ['03', 'REGION III (CENTRAL LUZON)'],
  ['04', 'REGION IV-A (CALABARZON)'],
  ['17', 'REGION IV-B (MIMAROPA)'],
  ['05', 'REGION V (BICOL REGION)'],
  ['06', 'REGION VI (WESTERN VISAYAS)'],
  ['07', 'REGION VII (CENTRAL VISAYAS)'],
  ['08', 'REGION VIII (EASTERN VISAYAS)'],
  ['09', 'REGION IX (ZAMBOANGA PENINSULA)'],
  ['10', 'REGION X (NORTHERN MINDANAO)'],
  ['11', 'REGION XI (DAVAO REGION)'],
  ['12', 'REGION XII (SOCCSKSARGEN)'],
  ['16', 'REGION XIII (CARAGA)'],
  ['15', 'BANGSAMORO REGION (BARMM)'],
].map(([id, name]) => ({ id, name }));
