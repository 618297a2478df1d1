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
import type { Ranking } from '../social/rankings';

declare module '../server/system' {
  interface PlayerRecord {
    /** The strongest card of each element, by ranking. Missing until somebody asks for it. */
    champions?: Partial<Record<ERankingType, Champion>>;
  }
}

interface Champion {
  card: Pick<CardItem, 'id' | 'lv' | 'star'>;
  ce: number;
}

/** The camps of the elements follow yin and yang. */
const campOf = (type: ERankingType) => type + 2;

function findChampions(player: Player): Partial<Record<ERankingType, Champion>> {
  const growth = growthOf(player);
  const champions: Partial<Record<ERankingType, Champion>> = {};
  for (const card of player.view.cards) {
    const { id, lv, star } = card;
    const camp = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id)?.cardCamp;
    const type = campRankingTypes.find((each) => campOf(each) === camp);
    if (!type) continue;
    const ce = gxls.getter.calcCardsCE([card], growth);
    if (ce > (champions[type]?.ce ?? 0)) champions[type] = { card: { id, lv, star }, ce };
  }
  return champions;
}

/** A ranking asks this of everybody on the server, so the answer is kept until the player's cards change. */
const championsOf = (player: Player): Partial<Record<ERankingType, Champion>> =>
  player.view.champions ?? player.realm.transact(() => (player.data.champions = findChampions(player)));

function forgetChampions(player: Player): void {
  if (player.view.champions) delete player.data.champions;
}

const foreverPoint = (key: EPointKey) => gxls.getter.getPointType(key, EPointCycleType.FOREVER);

/** The last main task that is done. A stand-in has come as far as its level allows. */
function mainTaskOf({ view, standIn }: Player): number {
  if (!standIn) return view.point[foreverPoint(EPointKey.MAIN_TASK)] ?? 0;
  const tasks = getConfigByFilter(EXlsName.GLOBAL_TASK, ({ chapter }) => !!chapter);
  const level = foreverPoint(EPointKey.ACTOR_LEVEL);
  const next = tasks.findIndex(({ point, para }) => point === level && Number(para) > standIn.lv);
  return tasks.slice(0, next < 0 ? undefined : next).at(-1)?.id ?? 0;
}

/** Lists players by their strongest card of an element. */
const championRanking = (type: ERankingType): Ranking => ({
  scoreOf: (player) => championsOf(player)[type]?.ce ?? 0,
  dataOf(player) {
    const champion = championsOf(player)[type];
    return champion && { card: champion.card };
  },
});

export default system({
  // Every login asks for them.
  created: (player) => void (player.standIn || championsOf(player)),
  onCardsChanged: forgetChampions,
  onPower: forgetChampions,

  rankings: {
    ...Object.fromEntries(campRankingTypes.map((type) => [type, championRanking(type)])),
    [ERankingType.MAIN_TASK]: { scoreOf: mainTaskOf },
  },
});
