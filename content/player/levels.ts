import type { ActorLevelRow, BigLevelRow } from '@/player/playerRows';
import { EXlsName } from '@/config/xlsName';
import { breakSpendOf, trialsOf } from '../growth/cultivation/trials';
import { range, roughly } from '../numbers';
import { shellLinks } from '../shell/links';
import { t, table } from '../table';

const TOP_LEVEL = 150;

const realms: [chinese: string, english: string][] = [
  ['炼气', 'Breath'],
  ['筑基', 'Foundation'],
  ['金丹', 'Golden Core'],
  ['元婴', 'Nascent Soul'],
  ['化神', 'Spirit'],
  ['炼虚', 'Void'],
  ['合体', 'Union'],
  ['大乘', 'Great Vehicle'],
  ['渡劫', 'Tribulation'],
  ['真仙', 'True Immortal'],
  ['玄仙', 'Dark Immortal'],
  ['金仙', 'Gold Immortal'],
  ['太乙', 'Great Unity'],
  ['大罗', 'Boundless'],
  ['混元', 'Primal Chaos'],
];
const steps = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

const realmOf = (level: number) => realms[Math.ceil(level / 10) - 1];
const stepOf = (level: number) => (level - 1) % 10;

/** Cultivation in each interval of ten seconds. */
const gain = (level: number) => 20 + 6 * level;

/**
 * The minutes that a level takes without bonuses or pills; the levels in between grow by an even factor. A player gets
 * through the first realm at once, to about level 25 on the first day, 60 in a week, 78 in two, 89 in three and 97 in four
 * (`npm run week`). That is a little ahead of the levels at which a new server's weekly modes open. From the eleventh realm
 * on a level takes two days and more, and the last one half a year.
 */
const pace: [level: number, minutes: number][] = [
  [1, 1], [10, 1.92], [14, 15], [20, 120], [25, 240], [30, 300], [40, 360], [55, 430], [75, 1100], [100, 2500], [110, 5000], [TOP_LEVEL, 12_000],
]; // prettier-ignore

function intervals(level: number): number {
  const next = pace.findIndex(([from]) => from > level);
  const [[from, first], [to, last]] = [pace[next - 1], pace[next]];
  return 6 * first * (last / first) ** ((level - from) / (to - from));
}

/** A level counts for more in each realm, so that it can always be felt, and the first one of a realm three times. */
function worthOf(level: number): number {
  const realm = Math.ceil(level / 10) - 1;
  return (1 + 0.15 * realm ** 2) * (realm && level % 10 === 1 ? 3 : 1);
}

const strength = (level: number) => range(1, level).reduce((sum, each) => sum + worthOf(each), 0);
const grown = (first: number, step: number, level: number) => Math.round(first + step * strength(level));

const row = (level: number): ActorLevelRow => ({
  id: level,
  txtLevel: level,
  ...(level < TOP_LEVEL && { levelSpend: [[203, roughly(gain(level) * intervals(level))]] }),
  ...(level < TOP_LEVEL && level % 10 === 0 && { breakSpend: breakSpendOf(level / 10) }),
  xiuWei: gain(level),
  effect: [[1, grown(120, 30, level)], [2, grown(1200, 360, level)], [3, grown(60, 15, level)], [4, grown(60, 15, level)]],
}); // prettier-ignore

export default table(EXlsName.ACTOR_LEVEL, range(1, TOP_LEVEL).map(row), {
  txtLevel: EXlsName.TXT_LEVEL,
  levelSpend: EXlsName.GLOBAL_ITEM,
  breakSpend: EXlsName.GLOBAL_ITEM,
});

export const names = table(
  EXlsName.TXT_LEVEL,
  range(1, TOP_LEVEL).map((level) => {
    const [chinese, english] = realmOf(level);
    return {
      id: level,
      name: t(`${chinese}${steps[stepOf(level)]}重`, `${english} ${stepOf(level) + 1}`),
      state: t(chinese, english),
    };
  }),
);

/** The features that are announced in this realm's ten levels. */
function newIn(realm: number): number[] {
  return shellLinks
    .filter(({ opening, level = 1 }) => opening && Math.ceil(level / 10) * 10 === realm)
    .map(({ id }) => id);
}

const realmRow = (level: number): BigLevelRow => ({
  id: level,
  txtLevel: level,
  cardLimit: level + 20,
  shenQiLimit: level,
  lingBaoLimit: level,
  xiuWeiDanLimit: 5 + level / 10,
  txtLevelPreview: [newIn(level)],
  ...trialsOf(level / 10),
});

export const realmTable = table(
  EXlsName.BIG_LEVEL,
  realms.map((_, index) => realmRow(10 * (index + 1))),
  {
    txtLevel: EXlsName.TXT_LEVEL,
    conditions: EXlsName.GLOBAL_POINT,
    rewards: EXlsName.GLOBAL_ITEM,
    linkId: EXlsName.LINK_TABLE,
  },
);
