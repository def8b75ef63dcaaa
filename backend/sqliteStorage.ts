/*
 * Keeps documents as JSON text in one table, loading them all at once and writing changes in
 * batches.
 */
import { DatabaseSync } from 'node:sqlite';

import type { Change, Storage } from './documents';

/** Documents in one SQLite file. */
export function openSqlite(path: string): Storage {
  const database = new DatabaseSync(path);
  database.exec(`
    PRAGMA journal_mode = WAL;
    CREATE TABLE IF NOT EXISTS documents (
      collection TEXT NOT NULL, id TEXT NOT NULL, document TEXT NOT NULL, PRIMARY KEY (collection, id)
    )`);
  const put = database.prepare(
    'INSERT INTO documents VALUES (?, ?, ?) ON CONFLICT DO UPDATE SET document = excluded.document',
  );
  const remove = database.prepare('DELETE FROM documents WHERE collection = ? AND id = ?');

  // Loading goes by rowid, and an upsert leaves the rowid as it was, so a changed document keeps
  // its place in the order.
  return {
    load: () =>
      database
        .prepare('SELECT collection, id, document FROM documents ORDER BY rowid')
        .all()
        .map(({ collection, id, document }) => ({
          collection: String(collection),
          id: String(id),
          document: JSON.parse(String(document)) as Change['document'],
        })),
    write: (changes) => {
      database.exec('BEGIN');
      try {
        for (const { collection, id, document } of changes) {
          // A change without a document means removal.
          if (document) put.run(collection, id, JSON.stringify(document));
          else remove.run(collection, id);
        }
        database.exec('COMMIT');
      } catch (error) {
        // Undoes the changes already made in the batch, then passes the error on, so a batch is
        // stored whole or not at all.
        database.exec('ROLLBACK');
        throw error;
      }
    },
  };
}
