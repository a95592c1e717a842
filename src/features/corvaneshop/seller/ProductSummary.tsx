import { Button } from '@/components/basics/Button';
import { useOnePress } from '@/components/basics/useOnePress';
import { InputField } from '@/components/form/InputField';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { SuccessCard } from '@/components/page/SuccessCard';
import { toScreen, useAfterPayment } from '@/components/payment/afterPayment';
import { LeaveButton } from '@/components/payment/Checkout';
import { goHome } from '@/components/payment/Receipt';
import { showError } from '@/core/errors';
import { useStackNavigation } from '@/core/navigation/hooks';
import { run } from '@/core/requests/run';
import { isOutcomeUnknown } from '@/core/requests/sendRequest';
import { LargePicture } from '../ProductLine';
import type { Mode } from './product';
import { type ProductBody, requests } from './requests';

const submissions = {
  new: requests.NewProducts,
  edit: requests.UpdateProducts,
  resubmission: requests.ResubmitProduct,
};

const title = 'Product under Review!';
const message =
  'Your product is pending for approval. Please wait patiently while we review the product details.';

type Props = {
  mode: Mode;
  data: ProductBody;
  /** Path of a new photo on the phone. */
  imageURL?: string;
};

export function ProductSummary({ mode, data, imageURL }: Props) {
  const { goBack, isFocused } = useStackNavigation();
  const { busy, press } = useOnePress();
  const prepare = useAfterPayment();

  async function submit() {
    // A press during the closing animation must not submit the product again.
    if (!isFocused()) return;
    const exit = prepare();
    const { reply, error } = await run(submissions[mode], { record: data, photo: imageURL });
    if (error) showError(error);
    // If the member has left this page, discard the form, so that they can't submit it twice.
    if (reply || isOutcomeUnknown(error)) exit.removeFlow();
    if (reply) exit.finish(toScreen('UploadSuccess', undefined, { title, message }));
  }

  const footer = (
    <>
      <Button label="Submit" isLoad={busy !== undefined} onPress={() => press('submit', submit)} />
      <LeaveButton disabled={busy !== undefined} onPress={goBack} />
    </>
  );
  return (
    <ScreenLayout footer={footer}>
      <LargePicture source={imageURL ?? data.product_image} />
      <InputField label="Product Name" value={data.product_name} />
      <InputField label="Product Code" value={data.product_code} />
      <InputField label="Category" value={data.category} />
      <InputField label="Product Description" value={data.product_desc} />
      <InputField label="Weight" value={data.weight} />
      <InputField label="Stocks" value={data.inventory} />
      <InputField label="Price" value={data.price} />
    </ScreenLayout>
  );
}

export function UploadSuccess() {
  const { popTo } = useStackNavigation<'CorvaneShopNavigator'>();
  return (
    <SuccessCard
      title={[title]}
      message={message}
      picture="pendingImage"
      button={{
        label: 'View All Products',
        onPress: () => popTo('AllProducts', { type: 0, navigator: 'NewProduct' }),
      }}
      actionLabel="Tap here to return home"
      onPress={goHome}
    />
  );
}
