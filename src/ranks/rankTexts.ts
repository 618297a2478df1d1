import { convertNum, EXlsName, getTxt, gutil_char, gxls, sprintf, sprintf_g } from '@/game';
import { ERankingType as Type } from '@/core/constants/rankings';
import { mountainFloors, type RunFloors, xinMoFloors } from '@/modes/trials/runs/runFloors';
import { levelNameOf } from '@/player/levelName';
import type { RankRow } from '@/social/ranking/rankData';
import { campRankingTypes } from './rankTypes';

const entryOf = (key: string, index: number): string => gutil_char<string[]>(key)[index] ?? '';
const elementOf = (type: Type) => entryOf('LYSMCARDDETAIL_5', type + 1);

/** In the order of their titles; the title after them is that of any other ranking. */
const TITLED = [
  Type.MAIN_TASK,
  Type.LV,
  Type.CE,
  Type.LL,
  Type.XIN_MO,
  Type.CAMP_TOWER,
  Type.JM_DC,
  Type.BU_ZHOU_SHAN,
  Type.DYZS,
];

export function getRankingTypeTxt(type: Type): string {
  if (campRankingTypes.includes(type)) return sprintf_g('LYSJRANKINGMAIN_0', elementOf(type));
  return entryOf('LYSJRANKINGMAIN_1', TITLED.includes(type) ? TITLED.indexOf(type) : TITLED.length);
}

const HEADERS: Partial<Record<Type, number>> = {
  [Type.MAIN_TASK]: 4,
  [Type.LV]: 5,
  [Type.CE]: 6,
  [Type.XIN_MO]: 8,
  [Type.BU_ZHOU_SHAN]: 8,
  [Type.DYZS]: 8,
  [Type.CAMP_TOWER]: 9,
  [Type.JM_DC]: 10,
};
const BY_POINTS = [
  Type.LL,
  Type.LL_KUA_FU,
  Type.XSHD_SHEN_YOU,
  Type.XSHD_LXYS,
  Type.XSHD_DISPATCH,
  Type.XSHD_HUAN_JING,
];

/** The title of the score column; empty for a ranking without one. */
export function rankingHeader2Txts(type: Type): string {
  if (campRankingTypes.includes(type)) return sprintf(entryOf('LYSJRANKING_0', 2), elementOf(type));
  return BY_POINTS.includes(type) ? gutil_char('sameless_70') : entryOf('LYSJRANKING_0', HEADERS[type] ?? -1);
}

/** The titles of the rank and player columns, followed by these. */
export const columnTitles = (...more: string[]): string[] => [
  entryOf('LYXFCBRANK_3', 0),
  entryOf('LYXFCBRANK_3', 1),
  ...more,
];

const PODIUM_WORDS: Partial<Record<Type, number>> = {
  [Type.CE]: 1,
  [Type.LV]: 2,
  [Type.LL]: 3,
  [Type.LL_KUA_FU]: 3,
  [Type.XIN_MO]: 4,
  [Type.CAMP_TOWER]: 5,
  [Type.DYZS]: 5,
  [Type.BU_ZHOU_SHAN]: 6,
  [Type.MAIN_TASK]: 8,
  [Type.WIND]: 9,
  [Type.FIRE]: 10,
  [Type.WATER]: 11,
  [Type.SOIL]: 12,
};

/** Returns the podium's word for the category that its players lead in. */
export const podiumWordOf = (type: Type): string =>
  PODIUM_WORDS[type] ? gutil_char(`PFPAIHANGBANG_${PODIUM_WORDS[type]}`) : '';

export const serverNameOf = (sid: number | undefined): string =>
  gxls.getter.getByIdAndName(EXlsName.SERVER_NAME, sid)?.serverName ?? '';

type ScoreText = (row: Partial<RankRow>) => string;

const floorText: ScoreText = ({ score = 0 }) => sprintf_g('sameless_36', score);
const stageText =
  (floors: RunFloors, key: string): ScoreText =>
  ({ score }) => {
    const { round, bout } = floors.nearest(score || 1);
    return sprintf_g(key, round, bout);
  };

/** How rankings word a score that is no plain number. A mode may add its own. */
const scoreTexts: Partial<Record<Type, ScoreText>> = {
  [Type.MAIN_TASK]: ({ score }) =>
    getTxt(EXlsName.TXT_DESC, gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, score)?.txtDesc),
  [Type.LV]: ({ score }) => levelNameOf(score),
  [Type.XIN_MO]: stageText(xinMoFloors, 'LYLLZYCHALLENGE_25'),
  [Type.BU_ZHOU_SHAN]: stageText(mountainFloors, 'LYBZSRANKING_0'),
  [Type.CAMP_TOWER]: floorText,
  [Type.DYZS]: floorText,
  [Type.JZJX]: ({ userInfo }) => serverNameOf(userInfo?.sid),
  [Type.XDZD]: ({ data }) => convertNum(data?.score ?? 0),
};

export const scoreTextOf = (type: Type, row: Partial<RankRow>): string =>
  scoreTexts[type]?.(row) ?? convertNum(row.score ?? 0);
