// Finds the phone's native views by the same rules as the browser's elements.
import { pressables, type TextMatch } from './app';

export type View = {
  tag: number;
  kind: string;
  children: View[];
  owner: {
    stateNode?: { canonical?: { currentProps: { accessibilityElementsHidden?: boolean } } };
  };
  props: {
    text?: string;
    placeholder?: string;
    editable?: boolean;
    display?: string;
    role?: string;
    accessibilityRole?: string;
    accessibilityLabel?: string;
    accessibilityState?: { disabled?: boolean; selected?: boolean; checked?: boolean };
    activityState?: number;
    title?: string;
    description?: string;
    draggable?: boolean;
    coordinate?: { latitude: number; longitude: number };
  };
};

function isHidden({ kind, props, owner }: View) {
  const given = owner.stateNode?.canonical?.currentProps ?? {};
  // Read `aria-hidden` from React, because native props lack it. A text with `aria-hidden` is still
  // visible.
  if (given.accessibilityElementsHidden && kind !== 'RCTText') return true;
  // Ignore `display` on animated views, because Reanimated doesn't update it.
  const isMoved = 'forwardedRef' in given;
  return (props.display === 'none' && !isMoved) || props.activityState === 0;
}

const isWriting = ({ kind }: View) => kind === 'RCTRawText';
const inside = ({ children }: View) => children.filter((child) => !isHidden(child));

/** The map shows a pin's title and description by itself. */
function captions(view: View): View[] {
  if (view.kind !== 'RNMapsMarker') return [];
  return [view.props.title, view.props.description].map((text) => {
    const writing = { ...view, kind: 'RCTRawText', props: { text }, children: [] };
    return { ...view, kind: 'RCTText', props: {}, children: [writing] };
  });
}

export const visibleViews = (views: View[]): View[] =>
  views.flatMap((view) =>
    isHidden(view) || isWriting(view)
      ? []
      : [view, ...captions(view), ...visibleViews(view.children)],
  );

export const textOf = (view: View): string =>
  isWriting(view) ? (view.props.text ?? '') : inside(view).map(textOf).join('');

/** The name that a screen reader announces. */
const nameOf = (view: View): string =>
  view.props.accessibilityLabel ||
  (view.kind.endsWith('Text') ? textOf(view) : inside(view).map(nameOf).join(' '));

const tidy = (text: string) => text.replace(/\s+/g, ' ').trim();

/** A string must match the whole text, a pattern any part of it. */
export const matchesText = (wanted: TextMatch, text = '') =>
  typeof wanted === 'string' ? tidy(text) === tidy(wanted) : wanted.test(text);

/** The innermost views with this text. */
export function findByText(views: View[], text: TextMatch) {
  const reads = (view: View) => !isWriting(view) && matchesText(text, textOf(view));
  return views.filter((view) => reads(view) && !inside(view).some(reads));
}

export function findPressable(views: View[], name: TextMatch) {
  const roles: readonly unknown[] = pressables;
  const byRole = views.filter(
    (view) =>
      roles.includes(view.props.role ?? view.props.accessibilityRole) &&
      matchesText(name, tidy(nameOf(view))),
  );
  return byRole.length ? byRole : findByText(views, name);
}

export const findInput = (views: View[], name: TextMatch, which = 1): View | undefined =>
  views.filter(
    ({ kind, props }) =>
      kind === 'AndroidTextInput' &&
      (matchesText(name, props.accessibilityLabel) || matchesText(name, props.placeholder)),
  )[which - 1];
