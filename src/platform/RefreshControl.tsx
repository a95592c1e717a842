import { RefreshControl as Control } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  refreshing: boolean;
  onRefresh: () => void;
  progressViewOffset?: number;
};

/** Pull to refresh, for a scroll view's `refreshControl`. */
export const RefreshControl = (props: Props) => (
  <Control {...props} colors={[Colors.colorPrimaryDark]} tintColor={Colors.colorPrimaryDark} />
);
