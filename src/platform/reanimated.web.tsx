import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Image, ScrollView, Text, View, type ViewStyle } from 'react-native';
import { reducedMotion } from './motion';

/**
 * In the browser this stands for "react-native-reanimated", which weighs more than everything else
 * before the first screen. The browser moves things by itself: a movement sets the last value at
 * once, and the style that follows from it gets a transition. What is missing here, add.
 */
type Timing = { duration?: number; easing?: string };
type Movement = Required<Timing> & { to: number };

export const withTiming = (to: number, { duration = 300, easing }: Timing = {}): Movement => ({
  to,
  duration,
  easing: easing ?? 'ease-in-out',
});

export const withSpring = (to: number) =>
  withTiming(to, { duration: 600, easing: 'cubic-bezier(0.3, 1.3, 0.6, 1)' });

export const Easing = {
  linear: 'linear',
  ease: 'ease',
  bezier: (...points: number[]) => `cubic-bezier(${points.join()})`,
};

const isMovement = (value: unknown): value is Movement =>
  typeof value === 'object' && value !== null && 'to' in value && 'easing' in value;

let moment = 0;

class SharedValue<T> {
  /** How the last change went; absent where it was a jump. */
  movement?: Movement;
  changed = 0;
  private readonly listeners = new Map<unknown, () => void>();

  constructor(private current: T) {}

  get = () => this.current;
  set = (next: T | Movement) => {
    this.movement = isMovement(next) ? next : undefined;
    moment += 1;
    this.changed = moment;
    // The place to move from must have been drawn, or there is no movement to it.
    if (this.movement) document.body.getBoundingClientRect();
    this.current = isMovement(next) ? (next.to as T) : next;
    for (const tell of this.listeners.values()) tell();
  };
  get value() {
    return this.current;
  }
  set value(next: T | Movement) {
    this.set(next);
  }
  addListener = (id: unknown, tell: () => void) => void this.listeners.set(id, tell);
  removeListener = (id: unknown) => void this.listeners.delete(id);
}

type Source = Pick<SharedValue<unknown>, 'get' | 'addListener' | 'removeListener'> &
  Partial<SharedValue<unknown>>;

/** The build notes with each such function what it reads from outside. */
type Worklet<T> = (() => T) & { __closure?: Record<string, unknown> };

function useSources(make: Worklet<unknown>): Source[] {
  const sources = Object.values(make.__closure ?? {}).filter(
    (value): value is Source => typeof (value as Source | null)?.addListener === 'function',
  );
  useSyncExternalStore(
    (tell) => {
      for (const source of sources) source.addListener(tell, tell);
      return () => {
        for (const source of sources) source.removeListener(tell);
      };
    },
    () => sources.map((source) => String(source.get())).join(),
  );
  return sources;
}

export function useSharedValue<T>(first: T) {
  return useState(() => new SharedValue(first))[0];
}

export function useDerivedValue<T>(make: Worklet<T | Movement>) {
  'use no memo';
  const [derived] = useState(() => {
    const first = make();
    return new SharedValue(isMovement(first) ? (first.to as T) : first);
  });
  useSources(make);
  useLayoutEffect(() => {
    const next = make();
    if ((isMovement(next) ? next.to : next) !== derived.get()) derived.set(next);
  });
  return derived;
}

export function useAnimatedStyle(make: Worklet<ViewStyle>): ViewStyle {
  'use no memo';
  const sources = useSources(make);
  const last = sources.reduce<Source | undefined>(
    (latest, source) => ((source.changed ?? 0) > (latest?.changed ?? 0) ? source : latest),
    undefined,
  );
  if (!last?.movement || reducedMotion()) return make();
  const { duration, easing } = last.movement;
  const transition = {
    transitionProperty: 'all',
    transitionDuration: `${duration}ms`,
    transitionTimingFunction: easing,
  };
  return { ...make(), ...transition } as ViewStyle;
}

/** The value that lies as far between the outputs as `value` lies between the inputs. */
export function interpolate(value: number, inputs: number[], outputs: number[], beyond?: 'clamp') {
  const after = inputs.findIndex((input, at) => at > 0 && value <= input);
  const at = after < 0 ? inputs.length - 1 : after;
  const [from = 0, to = 0, low = 0, high = 0] = [
    inputs[at - 1],
    inputs[at],
    outputs[at - 1],
    outputs[at],
  ];
  const way = (value - from) / (to - from);
  return low + (high - low) * (beyond === 'clamp' ? Math.min(Math.max(way, 0), 1) : way);
}

export default { View, Text, Image, ScrollView };
