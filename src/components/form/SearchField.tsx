import { StyleSheet, View } from 'react-native';
import { IconButton } from '../basics/IconButton';
import { TextField } from './TextField';

type Props = { label?: string; value: string; onChangeText: (text: string) => void };

export function SearchField({ label = 'Search', value, onChangeText }: Props) {
  return (
    <View style={styles.place}>
      <TextField
        variant="hint"
        label={label}
        icon="search"
        value={value}
        onChangeText={onChangeText}
        boxStyle={[styles.box, value !== '' && styles.beforeClear]}
      />
      {value ? (
        <View style={styles.clear}>
          <IconButton icon="close" label="Clear" size={20} onPress={() => onChangeText('')} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  box: { minHeight: 48, borderRadius: 24 },
  beforeClear: { paddingRight: 32 },
  clear: { position: 'absolute', right: 6, top: 0, bottom: 0, justifyContent: 'center' },
});
