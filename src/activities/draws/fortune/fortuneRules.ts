// The fortune's prizes, stages and limits, which the client and the realm share.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { TemplateLotteryRow } from '../lotteryRows';

/** The fortunes take turns; each has its own prizes, tasks and packs. */
export enum EMiniActivityType {
  YUN_SHI_SI_LING = 11,
  YUN_SHI_FA_QI = 12,
  YUN_SHI_GOU_YU = 13,
  YUN_SHI_SHEN_QI = 14,
  YUN_SHI_XI_RANG = 15,
}

/** What each number of draws in a turn earns, in rising order. */
export type Stages = [reward: number, draws: number][];

declare module '../../tables/parameterAccessor' {
  interface YunShiParams {
    qiYunRewardLevelOne: Stages;
    qiYunRewardLevelTwo: Stages;
    qiYunRewardLevelThree: Stages;
    qiYunRewardLevelFour: Stages;
    qiYunRewardLevelFive: Stages;
  }
}

const STAGES = {
  [EMiniActivityType.YUN_SHI_SI_LING]: 'qiYunRewardLevelOne',
  [EMiniActivityType.YUN_SHI_FA_QI]: 'qiYunRewardLevelTwo',
  [EMiniActivityType.YUN_SHI_GOU_YU]: 'qiYunRewardLevelThree',
  [EMiniActivityType.YUN_SHI_SHEN_QI]: 'qiYunRewardLevelFour',
  [EMiniActivityType.YUN_SHI_XI_RANG]: 'qiYunRewardLevelFive',
} as const;

export const stagesOf = (turnId: number): Stages =>
  gxls.getter.getYunShiParam()[STAGES[turnId as EMiniActivityType] ?? 'qiYunRewardLevelOne'] ?? [];

/** A pool of prizes with its prices, two rare prizes and a guarantee. */
export type Fortune = TemplateLotteryRow & Required<Pick<TemplateLotteryRow, 'rewards' | 'guarantees' | 'limit'>>;

export const lotteryOf = (turnId: number): Fortune | undefined =>
  gxls.getter.getByIdAndName(EXlsName.TEMPLATE_LOTTERY, turnId) as Fortune | undefined;

/** Names a prize in the record of rare prizes. */
export const luckKey = ([id, num]: readonly number[]): string => `${id}_${num}`;

/** How often the player has drawn each rare prize in this turn. */
export type Luck = Readonly<Record<string, number>>;

/** The prizes that the player can still draw. A rare one leaves the pool when its limit is reached. */
export const openPrizes = ({ rewards, limit }: Pick<Fortune, 'rewards' | 'limit'>, luck: Luck = {}): Goods[] =>
  rewards.filter(
    (prize) => !limit.some((rare) => luckKey(rare) === luckKey(prize) && (luck[luckKey(rare)] ?? 0) >= rare[2]),
  );
