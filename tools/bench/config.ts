import { strFromU8, strToU8, unzipSync, zipSync } from 'fflate';
import { loadArchive } from '@/config/archive';
import { derivedTables } from '@/config/derived';
import { gxls } from '@/config/gxls';
import type { TableName } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

const TABLES = 350;
const ROWS = 200_000;
const ROUNDS = 9;
const LOOKUPS = 2_000_000;

/** Measures table lookups and loading against a minimal baseline. */
export default async function (): Promise<{ name: string; value: number; limit: number; unit: string }[]> {
  const archive = makeArchive();
  // Both variants keep their results, because retained tables cost the garbage collector more.
  let kept: unknown[] = [];
  const load = best({
    ours: () => {
      kept = [];
      loadArchive(archive);
    },
    plain: () => {
      gxls.reset();
      kept = Object.values(unzipSync(archive)).map((bytes) => JSON.parse(strFromU8(bytes)) as unknown);
    },
  });
  if (kept.length) throw new Error('the store must be filled last');

  const names = tableNames().slice(0, 8);
  const { getter } = gxls;
  const tables = getter.xlsConfig as Record<string, Record<number, { id: number }>>;
  let sum = 0;
  const lookup = best({
    ours: () => {
      for (let n = 0; n < LOOKUPS; n++) sum += getter.getByIdAndName(names[n & 7], (n & 511) + 1)!.id as number;
    },
    plain: () => {
      for (let n = 0; n < LOOKUPS; n++) sum += tables[names[n & 7]][(n & 511) + 1].id;
    },
  });
  if (!sum) throw new Error('no row was found');

  return [
    { name: 'A row lookup, against a plain property read', value: lookup, limit: 1.5, unit: 'times' },
    { name: `Loading ${TABLES} tables, against unzipping and parsing alone`, value: load, limit: 1.3, unit: 'times' },
  ];
}

/** The ratio of our time to the baseline's, using each one's best round, since other load only adds time. */
function best({ ours, plain }: { ours: () => void; plain: () => void }): number {
  const time = (run: () => void) => {
    const start = performance.now();
    run();
    return performance.now() - start;
  };
  let [oursBest, plainBest] = [Infinity, Infinity];
  for (let round = 0; round < ROUNDS; round++) {
    plainBest = Math.min(plainBest, time(plain));
    oursBest = Math.min(oursBest, time(ours));
  }
  return oursBest / plainBest;
}

/** The game's own tables first, so that every derived table has its source. */
function tableNames(): TableName[] {
  const own = Object.values(EXlsName).filter((name) => !(name in derivedTables)) as TableName[];
  return [...own, ...Array.from({ length: TABLES - own.length }, (_, n) => `further${n}` as TableName)];
}

/** Rows with the cells that derived tables group and sort by, beside goods and texts as most tables have them. */
function makeArchive(): Uint8Array {
  const row = (id: number) => ({
    id, type: id % 20, subType: id % 3, para: 1000 - id, point: id % 50, level: id % 100, uniqueId: id % 80, star: id % 6, quality: id % 6, floor: id % 9,
    attr: [[1, 10 * id], [2, 100 * id]], reward: [[201, id], [3001, 5]], name: `Row ${id}`, icon: 'potion-ball',
  }); // prettier-ignore
  const rows = Array.from({ length: Math.ceil(ROWS / TABLES) }, (_, n) => row(n + 1));
  const table = strToU8(JSON.stringify(Object.fromEntries(rows.map((each) => [each.id, each]))));
  return zipSync(Object.fromEntries(tableNames().map((name) => [`${name}.json`, table])));
}
