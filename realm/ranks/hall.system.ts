import type { CardItem } from '@/cards/store/cardItem';
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { campRankingTypes } from '@/ranks/rankTypes';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { growthOf } from '../cards/formation.system';
import type { Player } from '../server/player';
import { system } from '../server/system';
import { rankings } from '../social/rankings';

/** The camps of the elements follow yin and yang. */
const campOf = (type: ERankingType) => type + 2;

/** The player's strongest card of an element, and its power. */
function championOf(player: Player, type: ERankingType): { card?: CardItem; ce: number } {
  const growth = growthOf(player);
  return player.view.cards
    .filter(({ id }) => gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id)?.cardCamp === campOf(type))
    .map((card) => ({ card, ce: gxls.getter.calcCardsCE([card], growth) }))
    .reduce<{ card?: CardItem; ce: number }>((best, next) => (next.ce > best.ce ? next : best), { ce: 0 });
}

/** The last main task that is done. A stand-in has done one for every level and, after the story, for every second one. */
function mainTaskOf({ view, standIn }: Player): number {
  if (!standIn) return view.point[gxls.getter.getPointType(EPointKey.MAIN_TASK, EPointCycleType.FOREVER)] ?? 0;
  const tasks = getConfigByFilter(EXlsName.GLOBAL_TASK, ({ chapter }) => !!chapter);
  return tasks.slice(0, standIn.lv - Math.floor(Math.max(0, standIn.lv - 60) / 2)).at(-1)?.id ?? 0;
}

rankings[ERankingType.MAIN_TASK] = { scoreOf: mainTaskOf };

for (const type of campRankingTypes)
  rankings[type] = {
    scoreOf: (player) => championOf(player, type).ce,
    dataOf(player) {
      const { card } = championOf(player, type);
      return card && { card: { id: card.id, lv: card.lv, star: card.star } };
    },
  };

export default system({});
