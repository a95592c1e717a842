// Finds the phone's native views by text or label, much as the browser finds its elements.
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
    accessibilityLabelledBy?: string;
    nativeID?: string;
    accessibilityState?: { disabled?: boolean; selected?: boolean; checked?: boolean };
    activityState?: number;
    title?: string;
    description?: string;
    draggable?: boolean;
    scrollEnabled?: boolean;
    coordinate?: { latitude: number; longitude: number };
  };
};

function isHidden({ kind, props, owner }: View) {
  const given = owner.stateNode?.canonical?.currentProps ?? {};
  // A view with `aria-hidden` counts as hidden, but a text doesn't: the visible label of a field
  // has it, too. Read it from React, because native props lack it.
  if (given.accessibilityElementsHidden && kind !== 'RCTText') return true;
  // Ignore `display` on animated views, because Reanimated doesn't update it.
  const isAnimated = 'forwardedRef' in given;
  return (props.display === 'none' && !isAnimated) || props.activityState === 0;
}

const isRawText = ({ kind }: View) => kind === 'RCTRawText';
const visibleChildren = ({ children }: View) => children.filter((child) => !isHidden(child));

/** The map itself draws a pin's title and description, so this adds views with those texts. */
function captions(view: View): View[] {
  if (view.kind !== 'RNMapsMarker') return [];
  return [view.props.title, view.props.description].map((text) => {
    const rawText = { ...view, kind: 'RCTRawText', props: { text }, children: [] };
    return { ...view, kind: 'RCTText', props: {}, children: [rawText] };
  });
}

export const visibleViews = (views: View[]): View[] =>
  views.flatMap((view) =>
    isHidden(view) || isRawText(view)
      ? []
      : [view, ...captions(view), ...visibleViews(view.children)],
  );

export const textOf = (view: View): string =>
  isRawText(view) ? (view.props.text ?? '') : visibleChildren(view).map(textOf).join('');

/** The name that a screen reader announces. */
const nameOf = (view: View): string =>
  view.props.accessibilityLabel ||
  (view.kind.endsWith('Text') ? textOf(view) : visibleChildren(view).map(nameOf).join(' '));

const collapseSpaces = (text: string) => text.replace(/\s+/g, ' ').trim();

/** A string must match the whole text, a pattern any part of it. */
export const matchesText = (wanted: TextMatch, text = '') =>
  typeof wanted === 'string' ? collapseSpaces(text) === collapseSpaces(wanted) : wanted.test(text);

/** The innermost views with this text. */
export function findByText(views: View[], text: TextMatch) {
  const matches = (view: View) => !isRawText(view) && matchesText(text, textOf(view));
  return views.filter((view) => matches(view) && !visibleChildren(view).some(matches));
}

export function findPressable(views: View[], name: TextMatch) {
  const roles: readonly unknown[] = pressables;
  const byRole = views.filter(
    (view) =>
      roles.includes(view.props.role ?? view.props.accessibilityRole) &&
      matchesText(name, collapseSpaces(nameOf(view))),
  );
  return byRole.length ? byRole : findByText(views, name);
}

export function findInput(views: View[], name: TextMatch, which = 1): View | undefined {
  const textOfLabel = ({ props }: View) => {
    const id = props.accessibilityLabelledBy;
    const label = id && views.find(({ props: { nativeID } }) => nativeID === id);
    return label ? textOf(label) : undefined;
  };
  return views.filter(
    (view) =>
      view.kind === 'AndroidTextInput' &&
      [view.props.accessibilityLabel, textOfLabel(view), view.props.placeholder].some((text) =>
        matchesText(name, text),
      ),
  )[which - 1];
}
