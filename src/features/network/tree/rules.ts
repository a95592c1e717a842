import { joinWords } from '@/core/text';

export type Downline = {
  reg_code: string;
  upline_reg_code?: string;
  /** "L" or "R": the side under the upline. */
  pos?: string;
  fname?: string;
  mname?: string;
  lname?: string;
  l_points?: string;
  r_points?: string;
};

export type Vacancy = { placement: string; position: 'L' | 'R' };

/** A member with the positions below, left first. The last level has none. */
export type Branch = { member: Downline; children: (Branch | Vacancy)[] };

const levels = 4;

export const nameOf = ({ fname, mname, lname }: Partial<Downline>) =>
  joinWords(fname, mname, lname);

/** Builds the tree below one member from a flat list. Undefined if the list lacks that member. */
export function treeOf(members: readonly Downline[], top: string): Branch | undefined {
  function branch(member: Downline, level: number): Branch {
    if (level === levels) return { member, children: [] };
    const placement = member.reg_code;
    const below = members
      .filter((each) => each.upline_reg_code === placement && each.reg_code !== placement)
      .map((each) => branch(each, level + 1));
    const vacant = (position: 'L' | 'R') => ({ placement, position });
    const [first, second, ...more] = below;
    if (!first) return { member, children: [vacant('L'), vacant('R')] };
    const { pos } = first.member;
    if (!second)
      return { member, children: pos === 'R' ? [vacant('L'), first] : [first, vacant('R')] };
    return { member, children: pos === 'L' ? below : [second, first, ...more] };
  }
  const root = members.find(({ reg_code }) => reg_code === top);
  return root && branch(root, 1);
}
