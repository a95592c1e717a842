import type { ComponentType } from 'react';

/** A component that is loaded, with all its imports, when it is first needed. */
export class Loadable<Props = object> {
  component?: ComponentType<Props>;
  private fetching?: Promise<ComponentType<Props>>;

  constructor(private readonly fetch: () => Promise<ComponentType<Props>>) {}

  /** Loads the component. Can be called again after a failure. */
  load(): Promise<ComponentType<Props>> {
    this.fetching ??= this.fetch().then(
      (component) => {
        this.component = component;
        return component;
      },
      (error) => {
        this.fetching = undefined;
        throw error;
      },
    );
    return this.fetching;
  }
}
