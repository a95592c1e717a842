// Requests that no screen sends. Their callers pass the whole body, including the server's method.
import type { ActionBody, ActionReply, ActionReplyBody } from '@/core/api/actionApi';
import { sendAndCheck } from '@/core/requests/checkReply';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query, request, type Sender } from '@/core/requests/table';
import { ipAddress } from '@/platform/device';
import { kycLink, kycUpload } from '@/shared/remittance/ids';

type Fields = Record<string, unknown>;

const posts = (
  complete: (body: ActionBody) => Promise<Fields> = async (body) => body,
): Sender<ActionBody, ActionReplyBody> => ({
  send: async (body) =>
    action(body.actionId, { omitDefaultFields: true }).send(await complete(body)),
  read: (kept) => (kept as ActionReply).data,
});

const asGiven = posts();
const withIp = posts(async (body) => ({ ...body, ip: await ipAddress() }));
const withIpAddress = posts(async (body) => ({ ...body, ip_address: await ipAddress() }));

async function linkTo(photo: unknown) {
  const { data } = await sendAndCheck(kycUpload, { uri: photo as string });
  return kycLink(data.filename);
}

/** Uploads `photo` if the risk is high; the request itself has no such field. */
const withRiskPhoto = posts(async ({ photo, ...body }) => ({
  ...body,
  photolink: body.risk === 'HIGH' ? await linkTo(photo) : '',
}));

const withIds = posts(async (body) => ({
  ...body,
  ip_address: await ipAddress(),
  idlink1: await linkTo(body.imageUrl1),
  idlink2: body.imageUrl2 ? await linkTo(body.imageUrl2) : '',
}));

const row = (key: string, type: string, send: typeof asGiven, startSuffix?: 'INPROGRESS') => ({
  key,
  type,
  send,
  startSuffix,
});

// biome-ignore format: a table
export const { reducer: unusedReducer, requests: unusedRequests } = defineRequests('sendmoney', {
  WalletTopUpFetchServices: query(row('WalletTopUpFetchServicesResponse', 'WALLET_FETCH_SERVICES', asGiven)),
  WalletTopUpBspConfirm: request(row('WalletTopUpBspConfirmResponse', 'WALLET_BSP_CONFIRM', withRiskPhoto)),
  WalletTopUpBspTransac: payment(row('WalletTopUpBspTransacResponse', 'WALLET_BSP_TRANSAC', withIp)),
  NewPaymayaSend: payment(row('NewPaymayaSendReponse', 'PAYMAYA_SEND', withIp)),

  WenzoPadalaSearchSender: query(row('WenzoPadalaSearchSenderResponse', 'WP_SEARCH_SENDER', withIp)),
  WenzoPadalaAddSender: request(row('WenzoPadalaAddSenderResponse', 'WP_ADD_SENDER', withIp)),
  WPAddNewSenderHub: request(row('WPAddNewSenderHubResponse', 'WP_ADD_SENDER_HUB', withIds, 'INPROGRESS')),
  WenzoPadalaSearchBeneficiary: query(row('WPSearchBeneficiaryResponse', 'WP_SEARCH_BENEFICIARY', withIpAddress)),
  WenzoPadalaAddBeneficiary: request(row('WPAddBeneficiaryResponse', 'WP_ADD_BENEFICIARY', withIpAddress)),
  WenzoPadalaRates: query(row('WenzoPadalaRatesResponse', 'WENZO_PADALA_RATES', withIpAddress)),
  WenzoPadalaProceedTransaction: payment(row('WenzoPadalaProceedResponse', 'WENZO_PADALA_PROCEED', withIpAddress)),
  WenzoPadalaFetchTraceNo: query(row('WenzoPadalaFetchTraceNoResponse', 'WENZO_PADALA_TRACE', withIp)),
  WenzoPadalaFetchTraceNoDetails: query(row('WenzoPadalaFetchTraceNoDetailsResponse', 'WP_FETCH_TRACENO', withIp)),
  WenzoPadalaRiskProfiling: request(row('WenzoPadalaRiskProfilingResponse', 'WP_RISK_PROFILING', withIp)),
  WenzoPadalaCheckRiskProfile: query(row('WenzoPadalaCheckRiskProfileResponse', 'WP_CHECK_RISK', withIp)),
  WenzoPadalaOtpValidate: request(row('WenzoPadalaOtpValidateResponse', 'WP_OTP_VALIDATE', withIp)),
  WenzoPadalaSendBspConfirm: request(row('WenzoPadalaSendBspConfirmResponse', 'WP_SENDBSP_CONFIRM', withRiskPhoto)),
  WenzoPadalaSendBspTransac: payment(row('WenzoPadalaSendBspTransacResponse', 'WP_SENDBSP_TRANSAC', withIp)),
  WenzoPadalaNotifySenderReceiver: request(row('WenzoPadalaNotifySenderReceiverResponse', 'WP_NOTIFY_SENDERRECEIVER', withIp)),
  WenzoPadalaFetchTransaction: query(row('WenzoPadalaFetchTransactionResponse', 'WP_FETCH_TRANSACTION', asGiven)),

  sendcorvaneToMaya: request(row('CorvaneToMayaResponse', 'CORVANE_TO_MAYA', asGiven, 'INPROGRESS')),
});

/** The slice does not store the reply to this request. */
export const { corvaneToMayaConfirm } = defineRequests('sendmoney', {
  corvaneToMayaConfirm: payment(row('unkept', 'CORVANE_TO_MAYA_CONFIRM', asGiven, 'INPROGRESS')),
}).requests;
