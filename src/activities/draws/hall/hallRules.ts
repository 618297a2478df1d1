// The hall's tasks and rounds, which the client and the realm share.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import type { MiniActTaskRow } from '../../tables/activityRows';

declare module '../../tables/parameterAccessor' {
  interface LunHuiDianParams {
    /** Where each turn's tasks are done. */
    sixJump: [turn: number, link: number][];
    /** How often the list of tasks can be completed in a turn. */
    sixRound: number;
  }
}

/** The tasks of a fortune or hall turn. */
export const pointTasksOf = (turnId: number): MiniActTaskRow[] =>
  rowsOf(EXlsName.MINI_ACT_POINT_TASK).filter(({ type }) => type === turnId);

/** The link to where a turn's tasks are done; 0 without one. */
export const jumpOf = (turnId: number): number =>
  gxls.getter.getLunHuiDianParam().sixJump?.find(([turn]) => turn === turnId)?.[1] ?? 0;

/** What a round asks for in all. The next round begins to count there. */
export const roundLength = (turnId: number): number => Math.max(0, ...pointTasksOf(turnId).map(({ para }) => para));
