import { expect, test } from 'vitest';
import { type AdditionalInformation, type ChosenId, sendBody } from './rules';

const send = (id: ChosenId, about?: Partial<AdditionalInformation>) =>
  sendBody({
    sender: { ids: '1', loyaltycardno: '7001' },
    beneficiary: { ids: '2', loyaltycardno: '7002' },
    idTypeSelected: { ids: 55, ...id },
    additionalInformation: about as AdditionalInformation,
    transactionDetails: { amount: '1250.40', countrycode: 'PH', transactionReason: 'Gift' },
    charge: { C: '99.75' },
  });

test.each([
  [{ expire: '2031-03-01', country: 'Qatar' }, '01032031', 'Qatar'],
  [{ expire: '2031-12-31 00:00:00', country: '' }, '31122031', 'Philippines'],
  [{ expire: '2031-12-31T00:00:00.000Z' }, '31122031', 'Philippines'],
  [{}, '', 'Philippines'],
])('a send with the ID %j', (id, issue_date, id_country_issued) => {
  expect(send(id, {})).toMatchObject({
    ...{ sender_id: '7001', beneficiary_id: '7002', amount: '1250.40' },
    ...{ primaryId: 55, secondaryId: 55, tertiaryId: 55, issue_date, id_country_issued },
  });
});

test.each([
  ['Trade/Business Partner', 'Trade/BusinessPartner', 'Borrowed Funds/Loan', 'Borrowed Funds'],
  ['Donor/Receiver of Charitable Funds', 'Donor/Receiver of Ch', 'Salary', 'Salary'],
  ['Family', 'Family', 'Pension/Governemnt/Welfare', 'Pension/Governemnt/Welfare'],
])('"%s" is sent as "%s", "%s" as "%s"', (relationship, relationbene, sourceOfFund, fundsrc) => {
  const about = { relationshipToBeneficiary: relationship, sourceOfFund };
  expect(send({}, about)).toMatchObject({ relationbene, fundsrc });
});
