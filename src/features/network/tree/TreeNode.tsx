/*
 * Draws one position of the tree and, by rendering itself for each child, everything below it. A
 * vacancy is a dashed box that ends its line; a member is a box with its children in a row of
 * columns underneath. Presses hand the member or vacancy itself to the handlers, which pass
 * unchanged through all levels.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '@/components/basics/Picture';
import { Txt } from '@/components/basics/Txt';
import { Colors } from '@/core/colors';
import { positionLabel } from '@/shared/signup/sharedSteps';
import { type Branch, type Downline, nameOf, type Vacancy } from './rules';

type Props = {
  /**
   * Told apart by the `member` key, which a vacancy does not have.
   */
  node: Branch | Vacancy;
  onMember: (member: Downline) => void;
  onVacancy: (vacancy: Vacancy) => void;
};

export function TreeNode({ node, ...handlers }: Props) {
  if (!('member' in node))
    return (
      <Pressable
        role="button"
        aria-label={`Vacant, ${positionLabel(node.position)} of ${node.placement}`}
        onPress={() => handlers.onVacancy(node)}
        style={[styles.box, styles.vacant]}
      >
        <Picture name="genealogy_add" size={32} />
        <Txt size={13} weight="semibold" color="text13">
          Vacant
        </Txt>
      </Pressable>
    );

  const { member, children } = node;
  // Each column draws its own piece of the connecting line: a left half, a stem and a right half.
  // The first column leaves its left half blank and the last its right half, so the bar runs from
  // the middle of the first child to the middle of the last. With two children, column 0 draws
  // only its right half and column 1 only its left.
  return (
    <>
      <Pressable role="button" onPress={() => handlers.onMember(member)} style={styles.box}>
        <Picture name="genealogy_profile" size={32} />
        <Txt size={11} weight="medium" color="text12" center style={styles.wide}>
          {nameOf(member)}
        </Txt>
        <Txt size={13} weight="semibold" color="blue1" center style={styles.wide}>
          {member.reg_code}
        </Txt>
      </Pressable>
      {children.length > 0 ? <View style={styles.stem} /> : null}
      <View style={styles.row}>
        {children.map((child, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: left and right are fixed positions
          <View key={index} style={styles.column}>
            <View style={[styles.row, styles.wide]}>
              <View style={[styles.half, index > 0 && styles.bar]} />
              <View style={styles.stem} />
              <View style={[styles.half, index < children.length - 1 && styles.bar]} />
            </View>
            <TreeNode node={child} {...handlers} />
          </View>
        ))}
      </View>
    </>
  );
}

/**
 * The space between boxes is a margin inside the columns. A gap between the columns would break
 * the bar.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { alignItems: 'center' },
  wide: { alignSelf: 'stretch' },
  stem: { width: 2, height: 16, backgroundColor: Colors.border3 },
  half: { flex: 1 },
  bar: { height: 2, backgroundColor: Colors.border3 },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    width: 96,
    minHeight: 104,
    marginHorizontal: 3,
    padding: 4,
    borderWidth: 1,
    borderColor: Colors.colorPrimaryDark,
    borderRadius: 14,
    backgroundColor: Colors.bg14,
  },
  vacant: { borderStyle: 'dashed', borderColor: Colors.border, backgroundColor: Colors.white },
});
