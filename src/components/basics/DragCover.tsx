import { StyleSheet, View } from 'react-native';

/** Lies over what is being dragged: a mouse that is let go over a button there would press it. */
export const DragCover = ({ isDragging }: { isDragging: boolean }) =>
  isDragging ? <View style={StyleSheet.absoluteFill} /> : null;
