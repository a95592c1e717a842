import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/basics/IconButton';
import { Dialog } from '@/components/dialogs/Dialog';
import { alert } from '@/platform/alert';
import { changeCart, useCart } from '../cart';
import { isSelected, removeSelected } from '../cartEntries';

export function RemoveSelected() {
  const hasSelected = useCart().some(isSelected);
  const [isDialogOpen, setDialogOpen] = useState(false);
  const close = () => setDialogOpen(false);
  const openDialog = () =>
    hasSelected
      ? setDialogOpen(true)
      : alert('No Product Selected', 'Please select a product to remove');
  return (
    <View style={styles.place}>
      <IconButton icon="trash" label="Remove selected" onPress={openDialog} />
      <Dialog
        visible={isDialogOpen}
        message="Remove item(s) from the list?"
        onClose={close}
        buttons={[
          { label: 'Cancel', onPress: close },
          {
            label: 'Remove',
            destructive: true,
            onPress: () => changeCart(removeSelected).then(close),
          },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({ place: { marginRight: 10 } });
