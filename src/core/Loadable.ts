/*
 * Loads a component once: calls during or after a successful load share one promise, and
 * `component` is set by then for synchronous reads.
 */
import type { ComponentType } from 'react';

/** Unlike `React.lazy`, this can load the component again after a failure. */
export class Loadable<Props = object> {
  component?: ComponentType<Props>;
  private fetching?: Promise<ComponentType<Props>>;

  constructor(private readonly fetch: () => Promise<ComponentType<Props>>) {}

  load(): Promise<ComponentType<Props>> {
    this.fetching ??= this.fetch().then(
      (component) => {
        this.component = component;
        return component;
      },
      (error) => {
        // Without this, later calls would get the same rejection again.
        this.fetching = undefined;
        throw error;
      },
    );
    return this.fetching;
  }
}
