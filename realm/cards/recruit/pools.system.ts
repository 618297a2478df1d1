import type { ExtractData, PoolState } from '@/cards/cardData';
import { SMCARD_PROTO } from '@/cards/cardProto';
import type { DrawRow } from '@/cards/formulas/cardRows';
import { drawCounts, drawPrice, freeDrawsOf, isAltar, poolOf, RARE_STAR, recruitType } from '@/cards/recruit/drawRules';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime } from '@/core/time/days';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { isLinkOpen } from '../../server/links';
import { perksOf } from '../../recharge/rechargeData';
import { amountOf, give, pay } from '../../server/goods';
import { type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { type Refusal, refuse, system } from '../../server/system';
import { addCard, checkRoom } from '../ownCards';
import { resolveDrawn } from '../rebirth.system';
import { drawRewards } from './lottery';

declare module '../../server/system' {
  interface PlayerRecord {
    /** The energy, and by pool the draws since its last high reward. */
    recruit: { power: number; misses: Record<number, number> };
  }
}

const NINE_DEPTHS = 3;
/** The points that count the draws from the camps' energy pools, by pool id. */
const CAMP_ENERGY_POINTS: Partial<Record<number, EPointKey>> = {
  9: EPointKey.SOIL_JF_CARD,
  10: EPointKey.WATER_JF_CARD,
  11: EPointKey.FIRE_JF_CARD,
  12: EPointKey.WIND_JF_CARD,
};

const freeTries = (id: number): Tries => ({ key: `recruit.free.${id}`, per: 'day', free: freeDrawsOf(id) });

function extractOf(player: Player): ExtractData {
  const { power, misses } = player.view.recruit;
  const refreshTs = addDays(getDayStartTime(player.realm.now()), 1);
  const state = (id: number): PoolState => ({
    curNum: misses[id] ?? 0,
    freeCount: triesOf(player, freeTries(id)).used,
    refreshTs,
  });
  return { power, normalCard: state(1), friendCard: state(2), seniorCard: state(3) };
}

/** Whoever calls into the Nine Depths for the first time gets a four-star card. */
const isFirstCall = (player: Player, id: number) =>
  id === NINE_DEPTHS && !player.view.point[gxls.getter.getPointType(recruitType(id)!, EPointCycleType.FOREVER)];

const notifyPools = (player: Player) => player.notify({ card: { extract: extractOf(player) } });

function payEnergy(player: Player, { spendPower = 0, vipLv = 0 }: DrawRow): Refusal | undefined {
  const { recruit } = player.data;
  if ((perksOf(player).vip ?? 0) < vipLv) return refuse(EStatusCode.CONDITION_NOT_MET);
  if (recruit.power < spendPower) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
  recruit.power -= spendPower;
  return undefined;
}

function payDraws(player: Player, pool: DrawRow, num: number, isUseCurrency: boolean): Refusal | undefined {
  const daily = gxls.getter.getPointType(recruitType(pool.id)!, EPointCycleType.DAILY);
  if ((player.view.point[daily] ?? 0) + num > (pool.max ?? Infinity)) return refuse(EStatusCode.NO_TIMES_LEFT);
  if (num === 1 && triesOf(player, freeTries(pool.id)).left) return useTries(player, freeTries(pool.id));
  const price = drawPrice(pool, num, (id) => amountOf(player, id));
  // An altar shows its jade price on the button; the other pools ask first.
  const needsConsent = !isAltar(pool.id) && price.some(([id]) => id === EResourceId.XIAN_YU);
  return needsConsent && !isUseCurrency ? refuse(EStatusCode.NOT_ENOUGH_ITEM) : pay(player, price);
}

function grant(player: Player, pool: DrawRow, drawn: Goods[]) {
  if (pool.spendPower) return { newCards: drawn.map(([id]) => addCard(player, id, { star: RARE_STAR })) };
  const { goods, released } = resolveDrawn(player, drawn);
  const { newCards = [], items } = give(player, goods);
  const isCard = (id: number) => gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.type === EBagType.CARD;
  // An altar's pop-up lists its cards among the goods. The other pools show them by themselves.
  return {
    newCards: [...newCards, ...released],
    reward: isAltar(pool.id) ? items : items.filter(({ id }) => !isCard(id)),
  };
}

export default system({
  start: ({ rich }) => ({ recruit: { power: rich ? 960 : 0, misses: {} } }),
  login: (player) => ({ card: { extract: extractOf(player) } }),
  newDay(player) {
    if (player.realm.isOnline(player.uid)) notifyPools(player);
  },

  routes: {
    [SMCARD_PROTO.DFRECRUIT_EXTRACT](player, { id = 0, num = 0, isUseCurrency = false }) {
      const pool = poolOf(id);
      if (!pool || !drawCounts(pool).includes(num)) return refuse(EStatusCode.INVALID_PARAM);
      if (isAltar(id) && !isLinkOpen(player, 'lyDFGuanShenTai')) return refuse(EStatusCode.NOT_OPEN);
      const refusal =
        checkRoom(player, num) ??
        (pool.spendPower ? payEnergy(player, pool) : payDraws(player, pool, num, isUseCurrency));
      if (refusal) return refusal;

      const { recruit } = player.data;
      const { drawn, misses } = drawRewards(pool, num, recruit.misses[id] ?? 0, isFirstCall(player, id));
      recruit.misses[id] = misses;
      recruit.power += num * (pool.power ?? 0);
      for (const point of [recruitType(id) ?? EPointKey.JF_CARD, CAMP_ENERGY_POINTS[id], EPointKey.ANY_CARD])
        if (point) count(player, point, num);
      notifyPools(player);
      return grant(player, pool, drawn);
    },
  },
});
