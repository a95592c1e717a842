import { unknownOutcome } from '@/core/api/http';
import { selectSessionCredentials } from '@/core/session';
import { getState } from '@/core/store/store';
import { alert } from '@/platform/alert';
import { readText, writeText } from '@/platform/storage';

const place = 'corvane-payment';
let underWay = 0;

const payer = () => selectSessionCredentials(getState()).regcode;

/** While a payment is on its way the phone knows whose it is, should the app end before the answer. */
export async function noted<Answer>(pay: () => Promise<Answer>): Promise<Answer> {
  underWay += 1;
  writeText(place, payer());
  try {
    return await pay();
  } finally {
    underWay -= 1;
    // A page that is being closed breaks its requests off first, but gets no more time than that.
    setTimeout(() => underWay || writeText(place, ''));
  }
}

/** At the start: tells the member of a payment whose answer the app did not live to see. */
export async function tellOfCutOff() {
  const member = await readText(place);
  if (!member || member !== payer()) return;
  writeText(place, '');
  alert('Your last payment', unknownOutcome.message);
}
