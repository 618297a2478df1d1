import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { deleteTemporary } from '../../../tools/lib/files';
import { Database } from './database';

let folder: string;
beforeEach(() => void (folder = mkdtempSync(join(tmpdir(), 'realm-'))));
afterEach(() => {
  vi.restoreAllMocks();
  deleteTemporary(folder);
});

function readAll(from = folder) {
  const database = Database.open(from);
  const rows = database.readAll();
  database.close();
  return rows;
}

/** Moves a coin from one large record to another for ever. It prints a line when the first move is saved. */
const HAND_OVER = `
  const { Database } = await import(${JSON.stringify(new URL('database.ts', import.meta.url).href)});
  const database = Database.open(process.argv[1]);
  const row = (name, coins) => ({ name, json: JSON.stringify({ coins, rest: String(coins).repeat(30_000) }) });
  for (let moved = 1; ; moved++) {
    database.write([row('giver', -moved), row('taker', moved)]);
    if (moved === 1) console.log('saved');
  }
`;

test('a running realm locks out a second one, and killing it never tears a change of two records', async () => {
  const killAfter = async (delay: number) => {
    const own = join(folder, String(delay));
    const child = spawn(process.execPath, ['--import=tsx', '--input-type=module', '-e', HAND_OVER, own]);
    try {
      await once(child.stdout, 'data');
      expect(() => Database.open(own)).toThrow(`Another realm, process ${child.pid}, is using`);
      await setTimeout(delay);
    } finally {
      child.kill('SIGKILL');
      await once(child, 'exit');
    }
    const [given, taken] = readAll(own).map(({ json }) => JSON.parse(json).coins);
    expect(taken).toBeGreaterThan(0);
    expect(given).toBe(-taken);
  };
  // All at once, since most of the time goes into starting the processes.
  await Promise.all([3, 11, 17, 29].map(killAfter));
});

test('a write that fails halfway saves nothing', () => {
  const database = Database.inMemory();
  const [sound, broken] = [
    { name: 'a', json: '{}' },
    { name: 'b', json: null as never },
  ];
  expect(() => database.write([sound, broken])).toThrow('NOT NULL');
  expect(database.readAll()).toEqual([]);
  database.write([sound]);
  expect(database.readAll()).toEqual([sound]);
});

test('nothing is written to a file over which an older copy was put', () => {
  const file = join(folder, 'realm.db');
  const database = Database.open(folder);
  const row = { name: 'a', json: '{}' };
  database.write([row]);
  const older = readFileSync(file);
  database.write([{ ...row, member: 'b' }]);
  writeFileSync(file, older);
  expect(() => database.write([row])).toThrow('was deleted or replaced');
  database.close();
  expect(readAll()).toEqual([row]);
});

// Windows keeps an open file from being deleted.
test.skipIf(process.platform === 'win32')('nothing is written to a file that was deleted or replaced', () => {
  const file = join(folder, 'realm.db');
  const database = Database.open(folder);
  const row = { name: 'a', json: '{}' };
  database.write([row]);
  renameSync(file, `${file}.moved`);
  expect(() => database.write([row])).toThrow('was deleted or replaced');
  writeFileSync(file, '');
  expect(() => database.write([row])).toThrow('was deleted or replaced');
  renameSync(`${file}.moved`, file);
  database.write([{ ...row, name: 'b' }]);
  database.close();
  expect(readAll().map(({ name }) => name)).toEqual(['a', 'b']);
});

test.each([
  ['header', (bytes: Buffer) => bytes.fill(1, 0, 100)],
  ['pages', (bytes: Buffer) => bytes.fill(1, 20_000, 40_000)],
  ['end', (bytes: Buffer) => bytes.subarray(0, 30_000)],
])('a database with a damaged %s is set aside unchanged', (_where, damage) => {
  const database = Database.open(folder);
  database.write([{ name: 'a', json: JSON.stringify(['x'.repeat(80_000)]) }]);
  database.close();
  const damaged = damage(readFileSync(join(folder, 'realm.db')));
  // A copy, since this process still has the first file open, and Windows wouldn't rename that.
  const copy = join(folder, 'copy');
  mkdirSync(copy);
  writeFileSync(join(copy, 'realm.db'), damaged);

  const error = vi.spyOn(console, 'error').mockReturnValue();
  expect(readAll(copy)).toEqual([]);
  expect(error).toHaveBeenCalledOnce();
  const aside = readdirSync(copy).find((name) => /damaged-\d+$/.test(name))!;
  expect(readFileSync(join(copy, aside)).equals(damaged)).toBe(true);
});

test('a record that is no text any more is read as an empty one', () => {
  const database = Database.open(folder);
  database.write([{ name: 'a', json: '{"name":"Bo"}' }]);
  database.close();
  const file = join(folder, 'realm.db');
  const bytes = readFileSync(file);
  bytes[bytes.indexOf('"Bo"') + 1]! |= 128;
  writeFileSync(file, bytes);
  expect(readAll()).toEqual([{ name: 'a', json: '' }]);
});
