import { StyleSheet, View } from 'react-native';

/** Covers a view while it is dragged: releasing the mouse over a button would press the button. */
export const DragCover = ({ isDragging }: { isDragging: boolean }) =>
  isDragging ? <View style={StyleSheet.absoluteFill} /> : null;
