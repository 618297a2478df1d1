import type { GlobalParams } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { table, type TableSource } from './table';

/** Constants that `getGlobalParamById` finds by name. */
export const parameters = (values: Partial<GlobalParams> & Record<string, unknown>): TableSource =>
  table(
    EXlsName.GLOBAL_PARA,
    Object.entries(values).map(([id, content]) => ({ id, content })),
  );
