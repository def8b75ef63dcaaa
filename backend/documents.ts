/** What is kept: anything that survives a trip through JSON, under an id of its own. */
export interface Document {
  readonly id: string;
}

export interface Change {
  readonly collection: string;
  readonly id: string;
  /** Absent when the document is gone. */
  readonly document: Document | undefined;
}

/** Where documents outlive the process. */
export interface Storage {
  load(): Iterable<Change>;
  /** Writes all of these or none. */
  write(changes: readonly Change[]): void;
}

/** Documents are read as they were put and never change in place: put a changed copy. */
export interface Collection<Doc extends Document> {
  get(id: string): Doc | undefined;
  find(matches: (document: Doc) => boolean): Doc | undefined;
  /** In the order in which they were first put. */
  list(matches?: (document: Doc) => boolean): Doc[];
  put(document: Doc): Doc;
  remove(id: string): void;
}

export interface Documents {
  collection<Doc extends Document>(name: string): Collection<Doc>;
  all(): Change[];
  /** Forgets all that is there and takes these. Not within a transaction. */
  replaceAll(documents: readonly Change[]): void;
  /** What `work` has put and removed stays only when it doesn't throw. It has no await in it. One inside another may fail alone. */
  transaction<Result>(work: () => Result): Result;
  /** What `work` does stays even when the transaction around it fails: a count of wrong tries. */
  apart<Result>(work: () => Result): Result;
}

const freeze = <Value>(value: Value): Value => {
  if (typeof value === 'object' && value !== null && !Object.isFrozen(value)) {
    Object.freeze(value);
    Object.values(value).forEach(freeze);
  }
  return value;
};

interface Entry {
  readonly change: Change;
  readonly undo: () => void;
}

export function createDocuments(storage?: Storage): Documents {
  const collections = new Map<string, Map<string, Document>>();
  let journal: Entry[] | undefined;

  const documentsOf = (name: string) => {
    const known = collections.get(name);
    if (known) return known;
    const created = new Map<string, Document>();
    collections.set(name, created);
    return created;
  };

  const written = (change: Change, undo: () => void) => {
    if (journal) journal.push({ undo, change });
    else storage?.write([change]);
  };

  const take = (changes: Iterable<Change>) => {
    for (const { collection, id, document } of changes) if (document) documentsOf(collection).set(id, freeze(document));
  };

  const all = () =>
    [...collections].flatMap(([collection, documents]) =>
      [...documents].map(([id, document]) => ({ collection, id, document })),
    );

  take(storage?.load() ?? []);

  return {
    all,
    replaceAll: (documents) => {
      storage?.write([...all().map((gone) => ({ ...gone, document: undefined })), ...documents]);
      collections.forEach((collection) => collection.clear());
      take(documents);
    },
    collection: <Doc extends Document>(name: string): Collection<Doc> => {
      const documents = documentsOf(name) as Map<string, Doc>;
      return {
        get: (id) => documents.get(id),
        find: (matches) => {
          for (const document of documents.values()) if (matches(document)) return document;
          return undefined;
        },
        list: (matches) => (matches ? [...documents.values()].filter(matches) : [...documents.values()]),
        put: (document) => {
          const before = documents.get(document.id);
          documents.set(document.id, freeze(document));
          written({ collection: name, id: document.id, document }, () => {
            if (before) documents.set(before.id, before);
            else documents.delete(document.id);
          });
          return document;
        },
        remove: (id) => {
          const before = journal ? [...documents] : [];
          if (!documents.delete(id)) return;
          written({ collection: name, id, document: undefined }, () => {
            documents.clear();
            before.forEach(([key, document]) => documents.set(key, document));
          });
        },
      };
    },
    transaction: (work) => {
      const around = journal;
      const changes: Entry[] = [];
      journal = changes;
      try {
        const result = work();
        if (around) around.push(...changes);
        else if (changes.length > 0) storage?.write(changes.map(({ change }) => change));
        return result;
      } catch (error) {
        changes.reverse().forEach(({ undo }) => undo());
        throw error;
      } finally {
        journal = around;
      }
    },
    apart: (work) => {
      const around = journal;
      journal = undefined;
      try {
        return work();
      } finally {
        journal = around;
      }
    },
  };
}
