// Replaces the package "type-fest" when the phone app's types are checked. The real package would
// add the types of newer JavaScript functions, which the phone lacks.
export type Merge<First, Second> = Omit<First, keyof Second> & Second;

// The phone's engine has these functions, but TypeScript's types for ES2022 lack them.
declare global {
  interface ReadonlyArray<T> {
    findLast(test: (item: T) => unknown): T | undefined;
  }
  interface Array<T> {
    findLast(test: (item: T) => unknown): T | undefined;
  }
  function queueMicrotask(work: () => void): void;
}

// Fails the type check if a library adds `toSorted` or `document`, which the phone lacks.
// @ts-expect-error
export type Sorting = string[]['toSorted'];
// @ts-expect-error
export type Page = typeof document;
