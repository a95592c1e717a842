// Stands in for "type-fest" in the phone's type check: a library's types ask for that package, and
// it would bring every new built-in back.
export type Merge<First, Second> = Omit<First, keyof Second> & Second;

// Newer than ES2022, and the engine has it all the same.
declare global {
  interface ReadonlyArray<T> {
    findLast(test: (item: T) => unknown): T | undefined;
  }
  interface Array<T> {
    findLast(test: (item: T) => unknown): T | undefined;
  }
  function queueMicrotask(work: () => void): void;
}

// Should another library bring them back, the check says so here.
// @ts-expect-error
export type Sorting = string[]['toSorted'];
// @ts-expect-error
export type Page = typeof document;
