export const peso = { CUR_ID: '6', CUR_CODE: 'PHP', CUR_DESC: 'Philippine Peso' };

export type Person = { fname: string; mname?: string; lname: string; birthdate: string };
export type RegisteredPerson = Person & { id: string };

export const senderRecord = ({ id, fname, mname, lname, birthdate }: RegisteredPerson) => ({
  C_ID: id,
  C_NO: `CL${id}`,
  C_FN: fname,
  C_MN: mname ?? null,
  C_LN: lname,
  C_BD: `${birthdate}T00:00:00`,
});

export const beneficiaryRecord = ({ id, fname, mname, lname, birthdate }: RegisteredPerson) => ({
  B_ID: id,
  B_FN: fname,
  B_MN: mname ?? null,
  B_LN: lname,
  B_BD: `${birthdate}T00:00:00`,
});
