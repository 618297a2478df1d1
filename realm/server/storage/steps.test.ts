import { mkdtempSync, readFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { deleteTemporary } from '../../../tools/lib/files';
import { StartError } from '../startError';
import { Database } from './database';
import { MemorySaves } from './memorySaves';
import { steps } from './steps';
import { Store } from './store';

const rowOf = (name: string, record: object) => ({ name, json: JSON.stringify(record) });

test.each([
  [
    'clock',
    { offset: 5, firstDayTs: new Date(2026, 11, 28).getTime() },
    { offset: 5, firstDay: '2026-12-28', timeZone: '' },
  ],
  ['realm', { tokens: {} }, { tokens: {}, lastPort: '7200' }],
  [
    'player-2010001',
    {
      battles: [{ key: '1_0' }, { key: '2_0', agreed: {} }],
      buZhouShan: { maxFloor: 343 },
      warSide: { round: 1798416000000, isGuessPaid: true },
      tallies: { 'kfcb.card': { period: 0, counts: { 2301: 1 } } },
    },
    {
      battles: [{ key: '2_0', agreed: {} }],
      buZhouShan: { maxFloor: 343, lead: 96 },
      warSide: { round: 1798416000000, isGuessPaid: true },
      raceCard: 2301,
      tallies: { 'wmzb.guess': { period: 1798416000000, counts: { 1: 1 } } },
    },
  ],
  ['player-2010002', { lv: 3 }, { lv: 3 }],
  ['warBand-2010001', { weekTs: 7, outcome: { rank: 2 } }, { weekTs: 7, outcome: { rank: 2, weekTs: 7 } }],
  [
    'mines',
    { 101: { slots: {}, scores: {} }, 201: { slots: {}, scores: { Bo: 4 } } },
    { 201: { slots: {}, scores: { Bo: 4 } } },
  ],
  ['bossHunters', { 201: { id: 201014, round: 14 } }, { 201: { id: 201, round: 14 } }],
])('an old record is brought up to date once: %s', (name, old, expected) => {
  const saves = new MemorySaves([rowOf(name, old)]);
  const store = new Store(saves);
  expect(store.record(name, {}).view).toEqual(expected);
  store.commit();
  expect(new Store(saves).changes()).toEqual([]);
  // Should the note of the version get lost, all steps are taken again.
  const again = new Store(new MemorySaves(saves.readAll().filter((row) => row.name === name)));
  expect(again.record(name, {}).view).toEqual(expected);
});

test('the versions count up, so that no save misses a step', () => {
  expect(steps.map(({ version }) => version)).toEqual(steps.map((_, index) => index + 1));
});

test('records that nothing reads any more are deleted', () => {
  const database = Database.inMemory();
  database.write([rowOf('answers-2010001', []), { name: 'answers-2010001', member: '0', json: '{}' }, rowOf('a', {})]);
  new Store(database).commit();
  expect(database.readAll().map(({ name }) => name)).toEqual(['a', 'version']);
});

test('saves of a newer version are refused, and no byte of them changes', () => {
  const folder = mkdtempSync(join(tmpdir(), 'realm-'));
  onTestFinished(() => deleteTemporary(folder));
  const bytes = () => readFileSync(join(folder, 'realm.db'));
  const written = Database.open(folder);
  written.write([rowOf('version', { number: 999 }), { name: 'a', json: 'damaged, or written in a new way' }]);
  written.close();
  const before = bytes();
  const database = Database.open(folder);
  expect(() => new Store(database)).toThrow(StartError);
  database.close();
  expect(bytes().equals(before)).toBe(true);
});

test('a step that fails stops the start, and nothing is written', () => {
  const rows = [rowOf('a', { herbs: 1 }), rowOf('b', { herbs: 1 })];
  const saves = new MemorySaves(rows);
  const upgrade = (record: { herbs: number }) => {
    if (++record.herbs > 1) throw new Error('too many herbs');
  };
  const failing = { version: 1000, change: 'Herbs grow.', records: 'b', upgrade };
  expect(() => new Store(saves, false, [...steps, failing])).toThrow(
    'Step 1000 failed for the record b: too many herbs',
  );
  expect(saves.readAll()).toEqual(rows);
});
