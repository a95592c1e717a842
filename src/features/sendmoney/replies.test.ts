import { expect, test, vi } from 'vitest';
import { errorIn } from '@/core/requests/checkReply';
import type { RequestDefinition } from '@/core/requests/table';
import { remittanceClientRequests } from '@/shared/remittance/clients';
import { requests as cebuana } from './cebuana/requests';
import { requests as bank } from './credittobank/requests';
import { requests as forex } from './forex/requests';
import { requests as maya } from './maya/requests';
import { requests as own } from './requests';

vi.mock('@/platform/device', () => ({ deviceId: () => '', ipAddress: () => '' }));
vi.mock('@/platform/appendPicture', () => ({ appendPicture: () => {} }));

const log = (smartpaymayaLog: object) => ({ code: 200, data: { data: { smartpaymayaLog } } });

type Case = [RequestDefinition<never, unknown>, successes: object[], unknownOutcomes: object[]];

const cases: Case[] = [
  [own.sendmoney, [{ balanceAfterSender: 0 }], [{ balanceAfterSender: '' }]],
  [forex.SgdFundRequest, [{ M: 'Done.', SGD: '0.00' }], [{ M: 'Done.' }, { AED: 5 }]],
  [
    cebuana.SendCebuanaDomesticRemittance,
    [{ S: 1 }, { S: '2', TN: 'CV1' }],
    [{ S: 2 }, { S: 3, TN: 'CV1' }, { TN: 'CV1' }],
  ],
  [cebuana.CebuanaSendVerification, [{ RF: 'R1' }], [{ M: 'Released.' }]],
  [
    maya.corvaneToMayaSubmit,
    [log({ status: 'APPROVED' }), log({ status: 'OTP', trackingNumber: 'MY1' })],
    [{ code: 200, message: 'Success' }, log({ status: 'OTP' }), log({ status: 'QUEUED' })],
  ],
  [
    bank.sendCTB,
    [{ TN: 'C1', C: 25 }],
    [
      { S: 1, C: 25 },
      { S: 1, TN: 'C1', C: 'n/a' },
    ],
  ],
  [remittanceClientRequests.addClient, [{ LC: 77 }], [{ M: 'Hello' }]],
];

test.each(
  cases.map(([definition, ...replies]) => [definition.name, definition, ...replies] as const),
)('%s tells a success from an unknown outcome', (_, { send, kind }, successes, unknownOutcomes) => {
  for (const reply of successes)
    expect([reply, errorIn(reply, send, kind)]).toEqual([reply, undefined]);
  for (const reply of unknownOutcomes)
    expect([reply, errorIn(reply, send, kind)?.mayHaveActed]).toEqual([reply, expect.any(String)]);
});
