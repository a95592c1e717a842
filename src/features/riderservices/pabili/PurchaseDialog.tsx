/*
 * Lets the member list items to buy with an estimated total, and hands them to the caller once the
 * checks raise no message. The outer component owns the draft and the messages. The inner one only
 * draws them and reports edits upwards: changes to items as actions for the reducer, the total as
 * text. The checks run on confirming, over the whole draft at once.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DashedLine } from '@/components/basics/DashedLine';
import { Txt } from '@/components/basics/Txt';
import { Dialog } from '@/components/dialogs/Dialog';
import { TextField } from '@/components/form/TextField';
import { RemoveButton } from './Layout';
import {
  type PabiliPurchase,
  type PurchaseAction,
  type PurchaseMessages,
  purchaseMessages,
  reducer,
} from './rules';

type Props = {
  visible: boolean;
  /**
   * Called only from "Confirm" with a purchase that passed the checks, just before `onClose`.
   * Closing in another way does not call it.
   */
  onSetPurchase: (purchase: PabiliPurchase) => void;
  onClose: () => void;
};

/** Keeps the typed values while the dialog is hidden. */
export function PurchaseDialog({ visible, onSetPurchase, onClose }: Props) {
  // Starts with one empty item, so there is a row to fill in at once. An item may lack its name
  // and quantity, and the total is kept as typed text.
  const [purchase, setPurchase] = useState<PabiliPurchase>({
    TotalEstimated: '',
    PurchaseItem: [{}],
  });
  // Undefined means that there is nothing to complain about, which is also the state before the
  // first confirm.
  const [messages, setMessages] = useState<PurchaseMessages>();

  function confirm() {
    // Kept in a local variable because `messages` does not change until the next render. Storing
    // the result before the test also removes old messages when the checks now pass.
    const newMessages = purchaseMessages(purchase);
    setMessages(newMessages);
    if (newMessages) return;
    onSetPurchase(purchase);
    onClose();
  }

  return (
    <Dialog
      visible={visible}
      title="Pabili Service"
      onClose={onClose}
      buttons={[
        { label: 'Close', onPress: onClose },
        { label: 'Confirm', onPress: confirm },
      ]}
    >
      <InlinePurchaseDialog
        purchase={purchase}
        messages={messages}
        onTotal={(TotalEstimated) => setPurchase({ ...purchase, TotalEstimated })}
        onItems={(action) => {
          // The reducer is called as a plain function, since the items are only one part of the
          // draft and the total has to be carried over beside them.
          setPurchase({ ...purchase, PurchaseItem: reducer(purchase.PurchaseItem, action) });
          // Editing an item clears all the messages, including the one for the total, until the
          // next confirm.
          if (action.type === 'update') setMessages(undefined);
        }}
      />
    </Dialog>
  );
}

type InlineProps = {
  purchase: PabiliPurchase;
  messages?: PurchaseMessages;
  /**
   * Actions on a single item carry its index, as items have no id.
   */
  onItems: (action: PurchaseAction) => void;
  onTotal: (text: string) => void;
};

function InlinePurchaseDialog({ purchase, messages, onItems, onTotal }: InlineProps) {
  return (
    <>
      <Caption
        title="Items to Purchase"
        note="Input desired item and quantity, example: Apple; 1pcs."
      />
      {purchase.PurchaseItem.map((item, index) => {
        // Builds the props for one input of a row. Typing '3' as the quantity of the second item
        // sends { type: 'update', index: 1, data: { quantity: '3' } }. The empty string stands in
        // for a missing value, so the input stays controlled from the start.
        const field = (key: 'name' | 'quantity') => ({
          value: item[key] ?? '',
          error: messages?.items[index]?.[key],
          onChangeText: (text: string) => onItems({ type: 'update', index, data: { [key]: text } }),
        });
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels and messages go by position
          <View key={index} style={styles.row}>
            <TextField {...field('name')} label={`Item ${index + 1}`} style={styles.name} />
            <TextField {...field('quantity')} label="Qty" style={styles.quantity} />
            <View style={styles.remover}>
              <RemoveButton
                label={`Remove item ${index + 1}`}
                onPress={() => onItems({ type: 'remove', index })}
              />
            </View>
          </View>
        );
      })}
      <Txt role="button" weight="medium" color="blue1" onPress={() => onItems({ type: 'add' })}>
        + Add more item
      </Txt>
      <DashedLine dashThickness={2} />
      <Caption
        title="Estimated Total Price"
        note="It can help your driver to provide enough money."
      />
      <TextField
        kind="amount"
        label="Max: PHP 1,500.00"
        value={purchase.TotalEstimated}
        error={messages?.total}
        onChangeText={onTotal}
      />
    </>
  );
}

const Caption = ({ title, note }: { title: string; note: string }) => (
  <View>
    <Txt weight="semibold" color="text12">
      {title}
    </Txt>
    <Txt size="small" color="text13">
      {note}
    </Txt>
  </View>
);

/**
 * `minWidth: 0` lets the name field become narrower than its content on the web, so the row does
 * not overflow. The row aligns its children to the top, so a message under one field does not
 * shift the others, and the remove button's top padding moves it down beside the inputs.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  name: { flex: 1, minWidth: 0 },
  quantity: { width: '30%' },
  remover: { paddingTop: 16 },
});
