export type TransferService = 'INSTAPAY' | 'PESONET';

export type BankEntry = { bank?: string; code: string; swift_bic: string };

/** Keep `null` in these records: a transfer sends it back to the server. */
type Text = string | null;

type Person = { id?: string | number | null } & Partial<
  Record<'fname' | 'mname' | 'lname' | 'address' | 'addressBrgy' | 'addressCity' | 'province', Text>
>;

export type BankSenderRecord = Person &
  Partial<Record<'birthDate' | 'emailAdd' | 'mobile' | 'customer_id', Text>>;

export type BankReceiverRecord = Person &
  Partial<
    Record<'suffix' | 'birthdate' | 'postalCode' | 'zipCode' | 'emailadd' | 'mobileno', Text>
  >;

export type Parties = {
  service: TransferService;
  bankinfo: BankEntry;
  senderDetails: BankSenderRecord;
  receiverDetails: BankReceiverRecord;
};

export type Settlement = {
  status?: string;
  status_details?: { status?: string; message?: string }[];
  reference_number?: string;
};

export type HistoryEntry = {
  trackingNo?: string;
  i2i_reference?: string;
  amount?: string | number;
  status?: string;
  createdAt?: string;
};
