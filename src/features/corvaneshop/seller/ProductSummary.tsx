import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { InputField } from '@/components/form/InputField';
import { SuccessCard } from '@/components/page/SuccessCard';
import { Checkout } from '@/components/payment/Checkout';
import { toScreen } from '@/components/payment/endings';
import { goHome } from '@/components/payment/Receipt';
import { usePayment } from '@/components/payment/usePayment';
import { ApiConfig } from '@/core/api/config';
import { useStack } from '@/core/navigation/hooks';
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

type Props = { mode: Mode; data: ProductBody /** A new photo, on the phone. */; imageURL?: string };

/** No money moves, but the steps are a payment's: sent once, and told even when the screen was left. */
export function ProductSummary({ mode, data, imageURL }: Props) {
  const { goBack } = useStack();
  const submission = usePayment({
    what: 'Your product',
    password: 'none',
    async pay(_, { step }) {
      if (!imageURL) return step(submissions[mode], data);
      const { reply, error } = await step(requests.uploadImage, { uri: imageURL });
      if (!reply) return { error };
      const product_image = `${ApiConfig.urlv2}/src/files/product_images/${reply.data.filename}`;
      return step(submissions[mode], { ...data, product_image });
    },
    end: () => toScreen('UploadSuccess', undefined, { title, message }),
  });
  return (
    <Checkout payment={submission} title="" label="Submit" leave={{ onPress: goBack }}>
      <LargePicture source={imageURL ?? data.product_image} />
      <InputField label="Product Name" value={data.product_name} />
      <InputField label="Product Code" value={data.product_code} />
      <InputField label="Category" value={data.category} />
      <InputField label="Product Description" value={data.product_desc} />
      <InputField label="Weight" value={data.weight} />
      <InputField label="Stocks" value={data.inventory} />
      <InputField label="Price" value={data.price} />
    </Checkout>
  );
}

const roadHere = ['ViewProduct', 'NewProduct', 'EditProduct', 'ProductSummary'];

export function UploadSuccess() {
  const { popTo, dispatch } = useStack<'CorvaneShopNavigator'>();
  // Nothing leads back to where the product could be sent a second time.
  useEffect(() => {
    dispatch((state) => {
      const routes = state.routes.filter(({ name }) => !roadHere.includes(name));
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }, [dispatch]);
  return (
    <SuccessCard
      title={[title]}
      message={message}
      picture="pendingImage"
      button={{
        label: 'View All Products',
        onPress: () => popTo('AllProducts', { type: 0, navigator: 'NewProduct' }),
      }}
      action="Tap here to return home"
      onPress={goHome}
    />
  );
}
