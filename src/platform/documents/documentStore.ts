export type Fields = Record<string, unknown>;

/** Kept apart from the documents, under its `time`. */
export type Message = { id: string; time: number };

/** Documents of one collection. */
export type Query = {
  collection: string;
  /** Only those whose list `field` has the value `holds`. */
  where?: { field: string; holds: string };
  /** The field that orders them; equals stand in the same direction by their ids. */
  order: string;
  newestFirst?: boolean;
};

/** `isCurrent`: the server has said so, and the phone does not only remember it. */
export type DocumentListener<T> = (found: T, isCurrent: boolean) => void;

/** Milliseconds after which a call without an answer has failed. */
export const documentTimeout = 15_000;

/**
 * A database of documents, each under a path such as "Users/F000001". A call that cannot reach it
 * fails within seconds, and then nothing is written later either.
 */
export type DocumentStore = {
  /** Nothing where there is no such document. */
  read(path: string): Promise<Fields | undefined>;
  /** Creates the document, or replaces it whole. */
  put(path: string, fields: Fields): Promise<void>;
  /** Changes these fields alone; fails where there is no such document. */
  update(path: string, fields: Fields): Promise<void>;
  /** Adds to a list what it lacks; a missing document is made from `first`. */
  addToList(path: string, list: string, values: string[], first: Fields): Promise<void>;
  /**
   * Tells what is there now, and anew after each change, until the function that it gives is
   * called. After a lost connection or a refusal it catches up by itself.
   */
  watch(path: string, tell: DocumentListener<Fields | undefined>): () => void;
  watchQuery(query: Query, tell: DocumentListener<Fields[]>): () => void;
  /** The rentals' messages that a member sent or received. */
  readMessages(regcode: string): Promise<Message[]>;
  /** Stores it at its `time`, or at the next that is free; one that is there already stays single. */
  storeMessage(message: Message): Promise<void>;
};
