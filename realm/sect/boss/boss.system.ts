import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { risingPrices } from '@/items/prices';
import { extendedInspire, inspiredCards, isInspireFull } from '@/sect/boss/bossRules';
import { ZongMenProto } from '@/sect/sectEvents';
import { EJmZhiWeiId } from '@/sect/sectTypes';
import type { Battle } from '../../battle/fight.system';
import { goodsOf } from '../../modes/trials/trials';
import { give, pay } from '../../server/goods';
import { buyTries, type Tries, triesOf, useTries } from '../../server/limits';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { pageOf } from '../../social/rankings';
import type { Sect } from '../sectRecords';
import { seatOf, sectOf } from '../sects';
import { bossDeeds } from './bossDeeds';
import { boardOf, bossOf, bossRowOf, fullHpOf, lastWeekOf, muster, stateOf, strike } from './sectBoss';

declare module '../../server/system' {
  interface PlayerRecord {
    sectInspire: { add: number; endTs: number };
  }
}

const tries = (): Tries => {
  const { dcFree, dcBuy, dcSpend, dcSpendInc } = gxls.getter.getJmConfig();
  return {
    key: 'sectBoss',
    per: 'day',
    free: dcFree,
    purchase: { limit: dcBuy, prices: risingPrices(dcSpend, dcSpendInc) },
  };
};

const inspireOf = ({ view: { sectInspire } }: Player) => ({
  inspireAdd: sectInspire.add,
  inspireEndTs: sectInspire.endTs,
});

function ownPart(player: Player) {
  const { used, bought } = triesOf(player, tries());
  return { use: used, buy: bought, ...inspireOf(player) };
}

const sendOwnPart = (player: Player) => player.notify({ jm: { selfDetail: { daoChang: ownPart(player) } } });

/** Hits the present beast, and returns the spoils. */
function hit(player: Player, sect: Readonly<Sect>, harm: number) {
  const { reward, killReward } = bossRowOf(bossOf(player.realm, sect).id)!;
  const isFelled = strike(sect, player, harm);
  sendOwnPart(player);
  return isFelled ? goodsOf(reward, killReward) : goodsOf(reward);
}

/** The sect whose present beast is the given one and still stands. Another member may have felled it just now. */
function huntOf(player: Player, id: number | undefined): Readonly<Sect> | Refusal {
  const sect = sectOf(player);
  if (!sect) return refuse(EStatusCode.NO_SECT);
  const boss = bossOf(player.realm, sect);
  return boss.id === id && boss.hp > 0 ? sect : refuse(EStatusCode.SECT_BOSS_GONE);
}

/** The share of its hit points that the beast has lost in the battle, as damage. Talents raise both figures alike. */
function harmIn({ result }: Battle, { id, hp }: { id: number; hp: number }): number {
  const { hp: left = 0, maxHp = 1 } = result.target[0] ?? {};
  return Math.max(0, Math.round(hp - (Math.max(0, left) / maxHp) * fullHpOf(id)));
}

export default system({
  sectDeeds: bossDeeds,
  start: () => ({ sectInspire: { add: 0, endTs: 0 } }),
  rankings: { [ERankingType.JM_DC]: {} },

  battles: {
    [EFightType.JM_DC]: {
      isOneStep: true,
      meet(player, { id }) {
        const sect = huntOf(player, id);
        if (sect instanceof Refusal) return sect;
        const { monsterTeam } = bossRowOf(id!)!;
        const { hp } = bossOf(player.realm, sect);
        const extra = inspiredCards(inspireOf(player), player.realm.now());
        return {
          enemy: monsterTeam,
          monsters: hp < fullHpOf(id!) ? [{ id: gxls.getter.getBossId(monsterTeam), curHp: hp }] : undefined,
          own: { optionsOf: () => extra },
          price: { tries: tries() },
        };
      },
      settle(player, battle) {
        const sect = sectOf(player)!;
        const harm = harmIn(battle, bossOf(player.realm, sect));
        return { reward: hit(player, sect, harm), ext: JSON.stringify({ harm }) };
      },
    },
  },

  selfReaders: {
    daoChang: (player, sect) => sect && { ...stateOf(bossOf(player.realm, sect)), ...ownPart(player) },
  },

  routes: {
    [ZongMenProto.GET_DC_INFO](player) {
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      player.notify({ jm: { selfDetail: { daoChang: player.realm.lists.selfReaders.daoChang!(player, sect) } } });
    },

    [ZongMenProto.GET_DC_RANKING](player, { id = 0, start = 0, stop = 0, isLast }) {
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      const isRange = Number.isSafeInteger(start) && Number.isSafeInteger(stop) && start >= 0 && stop >= start;
      if (!bossRowOf(id) || !isRange) return refuse(EStatusCode.INVALID_PARAM);
      const boss = bossOf(player.realm, sect);
      const board = boardOf(sect, id, isLast ? lastWeekOf(boss) : boss.weekTs);
      return { data: [pageOf(player, board, start, stop)], harm: boss.id === id ? (boss.best[player.uid] ?? 0) : 0 };
    },

    [ZongMenProto.BUY_DC_TIMES](player, { num = 1 }) {
      if (!sectOf(player)) return refuse(EStatusCode.NO_SECT);
      return buyTries(player, tries(), num) ?? sendOwnPart(player);
    },

    [ZongMenProto.SAO_DANG_DC](player, { id }) {
      const sect = huntOf(player, id);
      if (sect instanceof Refusal) return sect;
      const harm = bossOf(player.realm, sect).best[player.uid];
      if (!harm) return refuse(EStatusCode.CONDITION_NOT_MET);
      return useTries(player, tries()) ?? { reward: give(player, hit(player, sect, harm)).items };
    },

    [ZongMenProto.BUY_INSPIRE_TIMES](player, { num = 1 }) {
      if (!sectOf(player)) return refuse(EStatusCode.NO_SECT);
      if (num !== 1) return refuse(EStatusCode.INVALID_PARAM);
      const now = player.realm.now();
      if (isInspireFull(inspireOf(player), now)) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, gxls.getter.getJmConfig().inspireSpend);
      if (refusal) return refusal;
      player.data.sectInspire = extendedInspire(inspireOf(player), now);
      sendOwnPart(player);
    },

    [ZongMenProto.GATHER_MEMBERS](player) {
      const sect = sectOf(player);
      if (!sect) return refuse(EStatusCode.NO_SECT);
      if (seatOf(player, sect)!.zhiWeiId > EJmZhiWeiId.FU_MENG_ZHU) return refuse(EStatusCode.SECT_NO_RIGHT);
      if (player.realm.now() < bossOf(player.realm, sect).gatherEndTs) return refuse(EStatusCode.SECT_MUSTER_COOLING);
      muster(sect, player);
    },
  },
});
