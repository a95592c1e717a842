import { View } from 'react-native';
import { Txt } from '@/components/basics/Txt';
import { Tag } from '@/components/payment/Receipt';

export const InsurerHeader = ({ insurer, product }: { insurer: string; product: string }) => (
  <>
    <Tag text="INSURANCE" />
    <View>
      <Txt role="heading" size={22} weight="semibold" color="text12" center>
        {insurer}
      </Txt>
      <Txt color="text13" center>
        {product}
      </Txt>
    </View>
  </>
);
