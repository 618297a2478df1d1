import {
  closeSync,
  existsSync,
  mkdirSync,
  openSync,
  readFileSync,
  readSync,
  renameSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import Sqlite from 'libsql';
import { StartError } from '../startError';

const IN_MEMORY = ':memory:';
/** Where SQLite keeps the number in which the file notes its latest write. */
const USER_VERSION = 60;

/** A saved record or one of its members. */
export interface Row {
  /** The name of the record. */
  name: string;
  /** A member that has changed since the whole record was written. Without it, the row replaces all that was saved. */
  member?: string;
  json: string;
}

type SavedRow = Omit<Row, 'json'> & { json: Uint8Array };

/** Where a realm keeps its records. */
export type Saves = Pick<Database, 'readAll' | 'write' | 'rename' | 'delete' | 'isLost' | 'close'>;

/** The package has no name for the code of a read-only folder. */
const codeOf = (error: unknown) =>
  String((error as { code?: string }).code).replace('UNKNOWN_SQLITE_ERROR_1544', 'SQLITE_READONLY_DIRECTORY');

/** Whether the database itself has failed, for instance because the disk is full. */
export const isDatabaseError = (error: unknown): boolean => codeOf(error).startsWith('SQLITE_');

/** Tells a file from another one at the same path. Nothing for a file that is missing or can't be reached. */
function inodeOf(file: string): number | undefined {
  try {
    return statSync(file).ino;
  } catch {
    return undefined;
  }
}

/** The text of a record; empty, and thus damaged, if it isn't UTF-8. The SQLite package would end the process on such. */
function textOf(bytes: Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return '';
  }
}

/**
 * The SQLite database of a realm. One table holds the records as they were first written, and one the members that have
 * changed since, because a record is large and a change small.
 */
export class Database {
  /** Opens "realm.db" in the folder and locks it. A damaged file is set aside, and a new one takes its place. */
  static open(folder: string): Database {
    const file = join(folder, 'realm.db');
    const user = join(folder, 'realm.pid');
    try {
      mkdirSync(folder, { recursive: true });
      const database = new Database(file);
      writeFileSync(user, String(process.pid));
      return database;
    } catch (error) {
      if (codeOf(error).startsWith('SQLITE_BUSY')) {
        const id = existsSync(user) ? `, process ${readFileSync(user, 'utf8')},` : '';
        throw new StartError(`Another realm${id} is using ${file}. Stop that one first.`);
      }
      // The system's errors have codes such as "EACCES". A file that can't be opened has an empty one.
      if (/^(SQLITE_(READONLY|CANTOPEN|FULL)|E[A-Z]+$|$)/.test(codeOf(error)))
        throw new StartError(`Nothing can be saved in ${folder}: ${(error as Error).message}.`);
      if (!/^SQLITE_(CORRUPT|NOTADB)/.test(codeOf(error))) throw error;
      const aside = `${file}.damaged-${Date.now()}`;
      for (const end of ['-journal', '']) if (existsSync(file + end)) renameSync(file + end, aside + end);
      console.error(`${file} is damaged: ${(error as Error).message}. It was set aside as ${aside}.`);
      return Database.open(folder);
    }
  }

  /** A database for tests, which lasts until the process ends. */
  static inMemory(): Database {
    return new Database(IN_MEMORY);
  }

  private readonly sqlite: Sqlite.Database;
  private readonly inode: number | undefined;
  /**
   * A descriptor for reading the file past SQLite's cache. It stays open with the database, because closing any descriptor
   * of a file gives up this process's locks on it.
   */
  private readonly descriptor: number | undefined;
  /** The random number that the latest write has left in the file. */
  private mark = 0;
  private readonly putRecord: Sqlite.Statement;
  private readonly putMember: Sqlite.Statement;
  private readonly dropMembers: Sqlite.Statement;

  private constructor(private readonly file: string) {
    this.sqlite = new Sqlite(file);
    try {
      // In exclusive mode SQLite keeps the lock of the first transaction, which shuts out a second realm.
      this.sqlite.exec(`
        pragma locking_mode = exclusive;
        pragma synchronous = full;
        begin exclusive;
        create table if not exists records (name text primary key, json text not null);
        create table if not exists members (name text, member text, json text not null, primary key (name, member));
        commit;
      `);
      this.check();
      // Any write will do: it fails at once if the folder is read-only. It is undone, since the saves may be those of a
      // newer version.
      this.sqlite.exec('begin; pragma user_version = 1; rollback');
      this.putRecord = this.sqlite.prepare('insert or replace into records values (?, ?)');
      // An update keeps the place of a member, since the order of a list of players, for instance, may count.
      this.putMember = this.sqlite.prepare(
        'insert into members values (?, ?, ?) on conflict do update set json = excluded.json',
      );
      this.dropMembers = this.sqlite.prepare('delete from members where name = ?');
      this.inode = inodeOf(file);
      if (file !== IN_MEMORY) this.descriptor = openSync(file, 'r');
      this.mark = this.readMark();
    } catch (error) {
      this.sqlite.close();
      throw error;
    }
  }

  /**
   * Throws if the file is damaged. A prepared statement would keep it open until it is garbage-collected, and Windows
   * renames no open file, so it couldn't be set aside.
   */
  private check(): void {
    try {
      // Every verdict but "ok" is malformed JSON.
      this.sqlite.exec(`select iif(quick_check = 'ok', 0, json(quick_check)) from pragma_quick_check(1)`);
    } catch (error) {
      if ((error as Error).message !== 'malformed JSON') throw error;
      throw Object.assign(new Error('database disk image is malformed'), { code: 'SQLITE_CORRUPT' });
    }
  }

  /** Each record comes before its members. */
  readAll(): Row[] {
    const read = (columns: string, from: string) =>
      this.sqlite.prepare(`select ${columns}, cast(json as blob) as json from ${from}`).all() as SavedRow[];
    const rows = [...read('name', 'records order by name'), ...read('name, member', 'members order by rowid')];
    return rows.map((row) => ({ ...row, json: textOf(row.json) }));
  }

  /** Writes all of the rows or none. They are on disk when this returns. */
  write(rows: readonly Row[]): void {
    if (!rows.length) return;
    if (!this.sqlite.open) throw new Error('The database is closed');
    if (this.isLost)
      throw Object.assign(new Error(`${this.file} was deleted or replaced`), { code: 'SQLITE_READONLY_DBMOVED' });
    this.transact(() => {
      for (const { name, member, json } of rows)
        if (member !== undefined) this.putMember.run(name, member, json);
        else {
          this.dropMembers.run(name);
          this.putRecord.run(name, json);
        }
    });
  }

  private transact(action: () => void): void {
    const mark = Math.floor(Math.random() * 2 ** 31);
    this.sqlite.exec('begin');
    try {
      action();
      this.sqlite.exec(`pragma user_version = ${mark}; commit`);
      this.mark = mark;
    } finally {
      if (this.sqlite.inTransaction) this.sqlite.exec('rollback');
    }
  }

  /**
   * Whether somebody has deleted the file, put another one in its place, or copied an older one over it. The system would
   * still accept what is written, but the next start couldn't find it, or would find a mixture of both.
   */
  get isLost(): boolean {
    return inodeOf(this.file) !== this.inode || this.readMark() !== this.mark;
  }

  private readMark(): number {
    if (this.descriptor === undefined) return this.mark;
    const bytes = Buffer.alloc(4);
    readSync(this.descriptor, bytes, 0, bytes.length, USER_VERSION);
    return bytes.readInt32BE();
  }

  rename(name: string, newName: string): void {
    this.transact(() => {
      for (const table of ['records', 'members'])
        this.sqlite.prepare(`update ${table} set name = ? where name = ?`).run(newName, name);
    });
  }

  delete(names: readonly string[]): void {
    this.transact(() => {
      for (const name of names)
        for (const table of ['records', 'members'])
          this.sqlite.prepare(`delete from ${table} where name = ?`).run(name);
    });
  }

  close(): void {
    if (!this.sqlite.open) return;
    // Prepared statements keep the connection alive until they are garbage-collected, so release the lock first.
    this.sqlite.exec('pragma locking_mode = normal; select count(*) from records');
    this.sqlite.close();
    if (this.descriptor !== undefined) closeSync(this.descriptor);
  }
}
