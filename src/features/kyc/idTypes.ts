export const DefaultIdTypes = [
  'PRC ID',
  'Driver’s License',
  'Passport',
  'National ID',
  'UMID',
  'Postal ID',
  'TIN ID',
  'NBI Clearance',
  'Police Clearance',
  'Senior Citizen ID',
  'PSA Birth Certificate',
  'PhilHealth ID',
  'Cedula',
  'IBP ID',
  "Seafarer's Record Book",
  'PWD ID',
  'Company Id',
  'School Id',
  "Voter's ID",
].map((name, index) => ({ id: index + 1, name }));

export type IdType = (typeof DefaultIdTypes)[number];
