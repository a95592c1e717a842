/*
 * Holds a value outside React and re-renders the components that use it. `set` stores the value
 * first and then calls the listeners, so they read the new one through `get`.
 */
import { useSyncExternalStore } from 'react';

export class ObservableValue<T> {
  private readonly listeners = new Set<() => void>();
  private disconnect?: () => void;

  constructor(
    private value: T,
    /** Runs for the first subscriber; the function it returns runs when the last one has left. */
    private readonly connect?: (set: (value: T) => void) => () => void,
  ) {}

  /**
   * Arrow fields keep their `this` when `useSyncExternalStore` calls them unbound.
   */
  readonly get = () => this.value;

  readonly set = (value: T) => {
    this.value = value;
    for (const listener of this.listeners) listener();
  };

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    // The listener is added first, so it also hears a value that `connect` sets immediately.
    if (this.listeners.size === 1) this.disconnect = this.connect?.(this.set);
    return () => {
      this.listeners.delete(listener);
      if (this.listeners.size === 0) this.disconnect?.();
    };
  };
}

export const useObservableValue = <T>(value: ObservableValue<T>): T =>
  useSyncExternalStore(value.subscribe, value.get);
