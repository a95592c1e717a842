/*
 * Draws one voucher as a card, with the buttons that its status allows: an outstanding voucher can
 * be converted or claimed, a cancelled one has no buttons below its details, and other statuses
 * offer a receipt. It keeps no state of its own. The parent decides whether the dates show and
 * whether a refresh is running, and each press goes back to it through a callback.
 */
import { StyleSheet, View } from 'react-native';
import { Button, buttonVariants } from '@/components/basics/Button';
import { IconButton } from '@/components/basics/IconButton';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { MotionView } from '@/platform/MotionView';
import { Card } from '../Card';
import { productName, statusColors, type Voucher } from './rules';

type Props = {
  voucher: Voucher;
  isExpanded: boolean;
  /** While the list refreshes, it may still offer a voucher that has already been used. */
  isRefreshing: boolean;
  onToggle: () => void;
  onConvert: () => void;
  /** Opens the products of an outstanding voucher, or the receipt of a used one. */
  onOpen: () => void;
};

/**
 * The default replaces only `undefined`; an empty text stays blank.
 */
const Line = ({ label, value = 'N/A' }: { label: string; value?: string }) => (
  <Txt size={13} color="text13">
    {label}: <Txt size={13}>{value}</Txt>
  </Txt>
);

/**
 * Shared by the buttons below, so that they have the same size whatever the status.
 */
const small = { height: 44, fontSize: 13 };

export function VoucherItem(props: Props) {
  const { voucher, isExpanded, isRefreshing, onToggle, onConvert, onOpen } = props;
  // The default lets `replaceAll` below work on a voucher without a status.
  const { status = '' } = voucher;
  const isOutstanding = status === 'OUTSTANDING';
  // A status without an entry gets `text11`. The result is the name of a colour: it goes to `Txt`
  // as it is, but the background of the tag needs the value looked up in `Colors`.
  const color = statusColors[status] ?? 'text11';
  // Only the two buttons of an outstanding voucher are disabled during a refresh, since they act
  // on a status that may be out of date. Underscores in a status become spaces, so `A_B` reads "A
  // B". The amount uses `||`, so an empty one also shows "N/A", unlike the lines above it.
  return (
    <Card
      head={
        <>
          <Txt weight="semibold" color="text12" style={styles.id}>
            Voucher ID: {voucher.voucher_id ?? 'N/A'}
          </Txt>
          <MotionView animate={{ rotate: isExpanded ? '180deg' : '0deg' }} duration={300}>
            <IconButton
              icon="expand-more"
              label={isExpanded ? 'Hide dates' : 'Show dates'}
              size={20}
              onPress={onToggle}
            />
          </MotionView>
        </>
      }
    >
      <View style={styles.lines}>
        <Line label="Tracking No" value={voucher.tracking_no} />
        <Line label="Product Name" value={productName(voucher)} />
        {isExpanded ? (
          <>
            <Line label="Date Generated" value={voucher.date_generated} />
            <Line label="Date Released" value={voucher.released_at} />
            <Line label="Date Claimed" value={voucher.claimed_at} />
          </>
        ) : null}
      </View>
      <View style={styles.row}>
        {/* Gold letters on white are unreadable, so this status has dark letters on gold. */}
        <Txt
          size="small"
          weight="semibold"
          color={isOutstanding ? 'text12' : color}
          style={isOutstanding && [styles.tag, { backgroundColor: Colors[color] }]}
        >
          {status.replaceAll('_', ' ')}
        </Txt>
        <Txt size="lead" weight="semibold" color="text12">
          ₱ {voucher.voucher_amount || 'N/A'}
        </Txt>
      </View>
      {isOutstanding ? (
        <View style={styles.row}>
          <Button
            {...small}
            {...buttonVariants.light}
            label="Convert to Points"
            disabled={isRefreshing}
            onPress={onConvert}
            style={styles.button}
          />
          <Button
            {...small}
            label="Claim"
            disabled={isRefreshing}
            onPress={onOpen}
            style={styles.button}
          />
        </View>
      ) : null}
      {isOutstanding || status === 'CANCELLED' ? null : (
        <View style={styles.row}>
          <Button
            {...small}
            label="Generate Receipt"
            backgroundColor={Colors.statusColor1}
            textColor={Colors.white}
            onPress={onOpen}
            style={styles.button}
          />
        </View>
      )}
    </Card>
  );
}

/**
 * `flex` on the id pushes the arrow to the right edge. Two buttons share the spare width of their
 * row, and a single one fills it. The tag needs `overflow`, because iOS does not otherwise cut the
 * background of a text to its rounded corners.
 */
const styles = StyleSheet.create({
  id: { flex: 1 },
  lines: { gap: 2, paddingVertical: 10 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingBottom: 12,
  },
  tag: { overflow: 'hidden', paddingHorizontal: 10, paddingVertical: 2, borderRadius: 12 },
  button: { flexGrow: 1 },
});
