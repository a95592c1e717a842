// Requests that the server accepts, but that no screen sends yet. The body's `actionId` names the
// server's method.
import type { ActionBody, ActionReply, ActionReplyBody } from '@/core/api/actionApi';
import { sendAndCheck } from '@/core/requests/checkReply';
import { action } from '@/core/requests/senders';
import { defineRequests, payment, query, request, type Sender } from '@/core/requests/table';
import { ipAddress } from '@/platform/device';
import { kycLink, kycUpload } from '@/shared/remittance/ids';

type Fields = Record<string, unknown>;

const createSender = (
  complete: (body: ActionBody) => Promise<Fields> = async (body) => body,
): Sender<ActionBody, ActionReplyBody> => ({
  send: async (body) =>
    action(body.actionId, { omitDefaultFields: true }).send(await complete(body)),
  read: (stored) => (stored as ActionReply).data,
});

const plainSender = createSender();
const withIp = createSender(async (body) => ({ ...body, ip: await ipAddress() }));
const withIpAddress = createSender(async (body) => ({ ...body, ip_address: await ipAddress() }));

async function uploadPhoto(photo: unknown) {
  const { data } = await sendAndCheck(kycUpload, { uri: photo as string });
  return kycLink(data.filename);
}

/** Uploads the customer's photo if the risk is high, and sends its link instead of the photo. */
const withRiskPhoto = createSender(async ({ photo, ...body }) => ({
  ...body,
  photolink: body.risk === 'HIGH' ? await uploadPhoto(photo) : '',
}));

const withIds = createSender(async (body) => ({
  ...body,
  ip_address: await ipAddress(),
  idlink1: await uploadPhoto(body.imageUrl1),
  idlink2: body.imageUrl2 ? await uploadPhoto(body.imageUrl2) : '',
}));

const definition = (
  key: string,
  type: string,
  send: typeof plainSender,
  startSuffix?: 'INPROGRESS',
) => ({
  key,
  type,
  send,
  startSuffix,
});

// biome-ignore format: a table
export const { reducer: unusedReducer, requests: unusedRequests } = defineRequests('sendmoney', {
  WalletTopUpFetchServices: query(definition('WalletTopUpFetchServicesResponse', 'WALLET_FETCH_SERVICES', plainSender)),
  WalletTopUpBspConfirm: request(definition('WalletTopUpBspConfirmResponse', 'WALLET_BSP_CONFIRM', withRiskPhoto)),
  WalletTopUpBspTransac: payment(definition('WalletTopUpBspTransacResponse', 'WALLET_BSP_TRANSAC', withIp)),
  NewPaymayaSend: payment(definition('NewPaymayaSendReponse', 'PAYMAYA_SEND', withIp)),

  WenzoPadalaSearchSender: query(definition('WenzoPadalaSearchSenderResponse', 'WP_SEARCH_SENDER', withIp)),
  WenzoPadalaAddSender: request(definition('WenzoPadalaAddSenderResponse', 'WP_ADD_SENDER', withIp)),
  WPAddNewSenderHub: request(definition('WPAddNewSenderHubResponse', 'WP_ADD_SENDER_HUB', withIds, 'INPROGRESS')),
  WenzoPadalaSearchBeneficiary: query(definition('WPSearchBeneficiaryResponse', 'WP_SEARCH_BENEFICIARY', withIpAddress)),
  WenzoPadalaAddBeneficiary: request(definition('WPAddBeneficiaryResponse', 'WP_ADD_BENEFICIARY', withIpAddress)),
  WenzoPadalaRates: query(definition('WenzoPadalaRatesResponse', 'WENZO_PADALA_RATES', withIpAddress)),
  WenzoPadalaProceedTransaction: payment(definition('WenzoPadalaProceedResponse', 'WENZO_PADALA_PROCEED', withIpAddress)),
  WenzoPadalaFetchTraceNo: query(definition('WenzoPadalaFetchTraceNoResponse', 'WENZO_PADALA_TRACE', withIp)),
  WenzoPadalaFetchTraceNoDetails: query(definition('WenzoPadalaFetchTraceNoDetailsResponse', 'WP_FETCH_TRACENO', withIp)),
  WenzoPadalaRiskProfiling: request(definition('WenzoPadalaRiskProfilingResponse', 'WP_RISK_PROFILING', withIp)),
  WenzoPadalaCheckRiskProfile: query(definition('WenzoPadalaCheckRiskProfileResponse', 'WP_CHECK_RISK', withIp)),
  WenzoPadalaOtpValidate: request(definition('WenzoPadalaOtpValidateResponse', 'WP_OTP_VALIDATE', withIp)),
  WenzoPadalaSendBspConfirm: request(definition('WenzoPadalaSendBspConfirmResponse', 'WP_SENDBSP_CONFIRM', withRiskPhoto)),
  WenzoPadalaSendBspTransac: payment(definition('WenzoPadalaSendBspTransacResponse', 'WP_SENDBSP_TRANSAC', withIp)),
  WenzoPadalaNotifySenderReceiver: request(definition('WenzoPadalaNotifySenderReceiverResponse', 'WP_NOTIFY_SENDERRECEIVER', withIp)),
  WenzoPadalaFetchTransaction: query(definition('WenzoPadalaFetchTransactionResponse', 'WP_FETCH_TRANSACTION', plainSender)),

  sendcorvaneToMaya: request(definition('CorvaneToMayaResponse', 'CORVANE_TO_MAYA', plainSender, 'INPROGRESS')),
});

/** The slice does not store the reply to this request. */
export const { corvaneToMayaConfirm } = defineRequests('sendmoney', {
  corvaneToMayaConfirm: payment(
    definition('unkept', 'CORVANE_TO_MAYA_CONFIRM', plainSender, 'INPROGRESS'),
  ),
}).requests;
