// The rules of the run that the client and the realm share.
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import {
  EQiuXianEventType,
  ERelicDifficulty,
  type QiuXianRecord,
  type RoadBoxRow,
  type RoadEventRow,
  type RoadRow,
  type RoadRowRecord,
} from './qiuXianTypes';

export const roadRowsOf = (floor = 1): readonly RoadRow[] =>
  gxls.getter.getTempByIdAndName(EXlsName.TEMP_RELIC, floor) ?? [];

export const roadEventOf = (id: number | undefined): RoadEventRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.RELIC_EVENT, id);

export const isFight = (id: number | undefined): boolean => roadEventOf(id)?.eventType === EQiuXianEventType.FIGHT;

export const roadBoxes = (): readonly RoadBoxRow[] => rowsOf(EXlsName.RELIC_BOX);

/** The row from which the player chooses. */
export const nextRowOf = ({ rowList = [], curRow = 0 }: QiuXianRecord): RoadRowRecord | undefined =>
  rowList[curRow + 1];

/** Star chests that are earned and not yet claimed. */
export const dueBoxes = ({ starNum = 0, starRewardIds = [] }: QiuXianRecord): RoadBoxRow[] =>
  roadBoxes().filter(({ id, boxStar }) => boxStar <= starNum && !starRewardIds.includes(id));

/** What a difficulty multiplies the rewards and the enemies' strength by. */
export function factorsOf(difficulty: ERelicDifficulty | 0 | undefined): { reward: number; strength: number } {
  if (difficulty !== ERelicDifficulty.HARD) return { reward: 1, strength: 1 };
  const [reward, strength] = gxls.getter.getGlobalParamById('qiuXianCoefficient') ?? [1.5, 0];
  return { reward, strength };
}

/** The rewards of an event on a floor of this difficulty. */
export const eventRewardOf = (id: number | undefined, difficulty: ERelicDifficulty | 0 | undefined): Goods[] =>
  (gxls.getter.getRewardById(roadEventOf(id)?.eventReward ?? 0) ?? []).map(([item, num]) => [
    item,
    Math.floor(num * factorsOf(difficulty).reward),
  ]);

export const percentOf = (factor: number): string => `${Math.round(100 * factor)}%`;
