import type { ComponentType } from 'react';

/** A component with all that it needs, fetched when it is first wanted. */
export class Loadable<Props = object> {
  component?: ComponentType<Props>;
  private fetching?: Promise<ComponentType<Props>>;

  constructor(private readonly fetch: () => Promise<ComponentType<Props>>) {}

  /** After a failure it can be tried again. */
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
