import { useSelector } from 'react-redux';
import { Button, buttonVariants } from '@/components/basics/Button';
import { Txt } from '@/components/basics/Txt';
import { Form } from '@/components/form/Form';
import { useForm } from '@/components/form/useForm';
import { ScreenLayout } from '@/components/page/ScreenLayout';
import { useStackNavigation } from '@/core/navigation/hooks';
import { selectSessionCredentials } from '@/core/session';
import type { AppState } from '@/core/store/store';
import { alert } from '@/platform/alert';
import { isJpegOrPng, wrongFormat } from '@/platform/photos';
import { detailsOf, type Mode, productBody, productFields } from './product';
import type { SellerProduct } from './requests';

export const NewProduct = () => <ProductForm mode="new" />;

/** If `origin` is set, the product was denied, and the form submits it for review again. */
export const EditProduct = ({
  itemData,
  origin,
}: {
  itemData: SellerProduct;
  origin?: 'upload';
}) => <ProductForm mode={origin ? 'resubmission' : 'edit'} original={itemData} />;

function ProductForm({ mode, original }: { mode: Mode; original?: SellerProduct }) {
  const { navigate, goBack } = useStackNavigation<'CorvaneShopNavigator'>();
  const seller = useSelector((state: AppState) => selectSessionCredentials(state).regcode);
  const picture = useForm([
    {
      key: 'photo',
      kind: 'photo',
      label: original ? 'Upload New Image' : 'Product Image',
      required: 'Product image is required.',
      current: original?.product_image,
    },
  ]);
  const form = useForm(productFields(mode), original && detailsOf(original));

  function submit() {
    const { photo } = picture.values;
    const isRefused = photo && !isJpegOrPng(photo);
    if (isRefused) alert('Error', wrongFormat);
    const details = form.validate();
    // Only a new product needs a picture.
    const hasPicture = original ?? picture.validate();
    if (!details || !hasPicture) return;
    navigate('ProductSummary', {
      mode,
      data: productBody(mode, seller, details, original),
      imageURL: isRefused ? undefined : photo?.uri,
    });
  }

  return (
    <ScreenLayout
      footer={
        <>
          <Button label="Submit" onPress={submit} />
          <Button {...buttonVariants.plain} height={44} label="Cancel" onPress={goBack} />
        </>
      }
    >
      <Form form={picture} />
      <Txt role="heading" weight="semibold" color="text12">
        Details
      </Txt>
      <Form form={form} />
    </ScreenLayout>
  );
}
