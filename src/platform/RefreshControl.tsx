import { RefreshControl as Control } from 'react-native';
import { Colors } from '@/core/colors';

type Props = {
  refreshing: boolean;
  onRefresh: () => void;
  /** How far below the list's top the spinner rests. */
  progressViewOffset?: number;
};

/** For a scroll view's `refreshControl`: pulling the content down loads it anew. */
export const RefreshControl = (props: Props) => (
  <Control {...props} colors={[Colors.colorPrimaryDark]} tintColor={Colors.colorPrimaryDark} />
);
