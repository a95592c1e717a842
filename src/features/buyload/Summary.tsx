import { useSelector } from 'react-redux';
import { Checkout } from '@/components/payment/Checkout';
import { useReply } from '@/core/requests/useRequest';
import { selectLoadBalance } from '@/core/wallets';
import { type ProductName, products } from './products';
import { requests, type Typed } from './requests';
import { needsCode } from './rules';

type Props = { product: ProductName; loadType: { amount?: string | number } };

/** The chosen plan, and the number that it is for. */
export function Summary({ product: name, loadType: plan }: Props) {
  const { summary, mobileRules, oneByOne, pay, tag, receipt } = products[name];
  const balance = useSelector(selectLoadBalance);
  const today = useReply(requests.FetchTotalLocalLoading, { silent: true });

  async function buy(typed: Typed) {
    const outcome = await pay(plan, typed);
    // The member may try again, and by then the total can be another.
    if (outcome.error) today.ask();
    return outcome;
  }

  return (
    <Checkout
      balance={balance}
      rows={summary(plan)}
      fees={{ amount: plan.amount, charge: 0 }}
      fields={[
        {
          key: 'mobile',
          label: 'Mobile Number',
          icon: 'hashtag',
          keyboardType: 'number-pad',
          rules: mobileRules,
        },
      ]}
      oneByOne={oneByOne}
      waits={today.busy}
      code={needsCode(today.reply?.data) ? { type: 'bills payment' } : undefined}
      pay={buy}
      opens={`${name}Complete`}
      receipt={({ TI }, { mobile }) => ({
        tag,
        headline: 'Buy load completed!',
        rows: receipt(plan, mobile),
        number: TI,
        again: name,
      })}
    />
  );
}
