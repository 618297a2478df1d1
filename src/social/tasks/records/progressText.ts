import { colorStr } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ETaskType } from '../taskTypes';
import type { TaskRecord } from './taskRecord';

const BROWN = '644e3d';

/** "(3/10)" as rich text. The coloured form is for paper; the wish tasks have their own for a dark background. */
export function progressText(
  { type, status, cur, total }: Pick<TaskRecord, 'type' | 'status' | 'cur' | 'total'>,
  coloured: boolean,
): string {
  const value = Math.min(cur, total);
  const inColors = (frame: string, number: string) =>
    colorStr('(', frame) + colorStr(value, number) + colorStr(`/${total})`, frame);

  if (type === ETaskType.XIN_YUAN_DAILY || type === ETaskType.XIN_YUAN) return inColors('ffffff', '63e172');
  if (!coloured && type !== ETaskType.ACHIEVE && type !== ETaskType.DAILY) return `(${value}/${total})`;
  if (status === EReceiveStatus.RECEIVED) return inColors(BROWN, BROWN);
  return inColors(BROWN, cur >= total ? '0f7b34' : 'cd4f4f');
}
