import { RefreshControl as Control } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  refreshing: boolean;
  onRefresh: () => void;
  progressViewOffset?: number;
};

export const RefreshControl = (props: Props) => (
  <Control {...props} colors={[Colors.colorPrimaryDark]} tintColor={Colors.colorPrimaryDark} />
);
