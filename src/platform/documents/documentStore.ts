export type Fields = Record<string, unknown>;

/** A message about a rental. These are stored apart from the documents, each under its `time`. */
export type Message = { id: string; time: number };

export type Query = {
  collection: string;
  /** Selects only documents whose list `field` has the value `contains`. */
  where?: { field: string; contains: string };
  /** The field to sort by. Documents with equal values are sorted by id, in the same direction. */
  order: string;
  newestFirst?: boolean;
};

/** `isCurrent`: the data comes from the server, not only from the phone's cache. */
export type DocumentListener<T> = (found: T, isCurrent: boolean) => void;

export const documentTimeout = 15_000;

/**
 * A database of documents, each under a path such as "Users/F000001". Without a connection a call
 * fails or gets no reply, and its data is not written later either.
 */
export type DocumentStore = {
  read(path: string): Promise<Fields | undefined>;
  /** Creates the document, or replaces all of it. */
  put(path: string, fields: Fields): Promise<void>;
  /** Changes only these fields; fails if there is no such document. */
  update(path: string, fields: Fields): Promise<void>;
  /** Adds the missing values to a list. If there is no such document, creates it from `first`. */
  addToList(path: string, list: string, values: string[], first: Fields): Promise<void>;
  /**
   * Reports the current data, and again after each change. Recovers by itself from a lost
   * connection or a refusal.
   */
  watch(path: string, onChange: DocumentListener<Fields | undefined>): () => void;
  watchQuery(query: Query, onChange: DocumentListener<Fields[]>): () => void;
  /** The messages about rentals that a member has sent or received. */
  readMessages(regcode: string): Promise<Message[]>;
  /** Stores a message once, under its `time` or the next free one. */
  storeMessage(message: Message): Promise<void>;
};
