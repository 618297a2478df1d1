import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';

/** The reward of the ranks from `preRank` to `rank`. */
export interface RankBand {
  preRank: number;
  rank: number;
  /** A GLOBAL_REWARD id. */
  reward: number;
}

const pairsOf = (logId: number | undefined) => gxls.getter.getByIdAndName(EXlsName.TXT_LOG, logId)?.rankingReward;

/** The bands of a mail's `rankingReward`. A first band of several ranks has the `preRank` 0. */
export const parserRankData = (logId: number): RankBand[] =>
  (pairsOf(logId) ?? [])
    .map(([reward, rank], index, pairs) => {
      const first = index ? pairs[index - 1]![1] + 1 : 0;
      return { reward, rank, preRank: rank >= index + 2 ? first : rank };
    })
    .filter(({ rank, reward }) => rank && reward);

/** The same for the rows of a table such as XKRQ_REWARD. */
export const bandsOfRows = (rows: readonly { rankMin: number; rankMax: number; reward: number }[]): RankBand[] =>
  rows.map(({ rankMin, rankMax, reward }) => ({ preRank: rankMin, rank: rankMax, reward }));

/** The `ext` of a list with reward rows: 1 or 2 for the ladder's season or day, or bands in place of the type's mail. */
export type RewardExt = number | { bands?: readonly RankBand[] } | undefined;

const DAY_TAB = 2;
const TOURNAMENT_MAIL = 40004;

const mailOfType: Partial<Record<ERankingType, number>> = {
  [ERankingType.BU_ZHOU_SHAN]: TOURNAMENT_MAIL,
  [ERankingType.JZJX]: ELogId.MAIL_JZJX,
  [ERankingType.DXJRHD_GSYJ]: ELogId.G_FXYX,
  [ERankingType.DXJRHD_QXCS_BF]: ELogId.G_FSINGLE,
  [ERankingType.DXJRHD_QXCS_KF]: ELogId.G_FMULTIPLE,
};

/** Returns the rewards for a rank. An unranked player gets none. */
export function rewardsOfRank(type: ERankingType, rank: number, ext: RewardExt) {
  const mail = type === ERankingType.JZJX && ext === DAY_TAB ? ELogId.MAIL_JZJX_DAY : mailOfType[type];
  const bands = (typeof ext === 'object' && ext.bands) || parserRankData(mail ?? 0);
  const band = rank > 0 ? bands.find((each) => each.preRank <= rank && rank <= each.rank) : undefined;
  return goodsOf(band?.reward);
}

/** The arena's reward row that a count of fights works towards, or the last one. */
export function areGetCurRwsXls(count: number) {
  const rows = rowsOf(EXlsName.ARENA_REWARD);
  return rows.find(({ num }) => Number(num) > count) ?? rows.at(-1);
}
