import { wait } from '#play';
import type { TableSource } from '#content/table';
import { gxls } from '@/config/gxls';
import type { Table } from '@/config/tables';
import { renWuMgr } from './renWuMgr';

const ADDED_TO = ['globalReward', 'txtDesc'];

/** Replaces task tables for the client and the realm of a running play test, and fetches the tasks again. */
export async function useTaskTables(...sources: TableSource[]): Promise<void> {
  const tables: Record<string, Table<unknown>> = {};
  for (const { name, rows } of sources) {
    const table = (tables[name] ??= ADDED_TO.includes(name) ? { ...gxls.getter.getConfigByName(name) } : {});
    for (const row of rows) table[row.id] = JSON.parse(JSON.stringify(row).replaceAll(/"[^"]*\\u001f/g, '"'));
  }
  for (const [name, table] of Object.entries(tables)) gxls.set(name, table);
  // The real rows are translated already, and a fixture's text must not get the translation of the row that it replaces.
  gxls.set('txtDesc@en', {});
  gxls.init();
  renWuMgr.open(true);
  renWuMgr.refreshTasks();
  await wait(0.5);
}
