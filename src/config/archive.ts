import { strFromU8, unzipSync } from 'fflate';
import { gxls } from './gxls';
import type { Table } from './tables';

/** Loads the whole archive synchronously, for programs without a loading screen. */
export function loadArchive(archive: Uint8Array): void {
  gxls.reset();
  for (const [entry, bytes] of Object.entries(unzipSync(archive))) {
    gxls.set(entry.slice(0, -'.json'.length), JSON.parse(strFromU8(bytes)) as Table);
  }
  gxls.init();
}
