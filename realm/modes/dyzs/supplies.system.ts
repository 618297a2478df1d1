import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { shuffled } from '@/core/math/random';
import { canBeFought, cureFor, hpOf, hpRatioOf, isSlain, MONSTERS } from '@/modes/dyzs/dyzsRules';
import { monsterTeamOf, poisonOnSale, usesLeft } from '@/modes/dyzs/dyzsRules';
import { EDyzsUse } from '@/modes/dyzs/dyzsTypes';
import { DaYuZhiShuiProto } from '@/modes/trials/liLianProto';
import { give, isCount, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { notifyRun, type Run, runOf, scaled, slay, startedRunOf } from './run';
import { buyGood } from './stock';

const goodsOf = (name: 'dyzsPoisonItem' | 'dyzsTreatItem' | 'dyzsShopItem' | 'dyzsPoisonSpend') =>
  gxls.getter.getGlobalParamById(name) ?? [];

const shareOf = (hp: number, rate: 'dyzsPoisonRate' | 'dyzsTreatRate') =>
  Math.ceil((hp * (gxls.getter.getGlobalParamById(rate) ?? 0)) / 10_000);

function useMedicine(player: Player, run: Run, use: EDyzsUse): Refusal | undefined {
  if (usesLeft(run, use) < 1) return refuse(EStatusCode.NO_TIMES_LEFT);
  run.useTimes[use]!++;
  return pay(player, goodsOf(use === EDyzsUse.POISON ? 'dyzsPoisonItem' : 'dyzsTreatItem'));
}

export default system({
  routes: {
    [DaYuZhiShuiProto.DYZS_USE_TREATITEM](player, { id }) {
      const run = startedRunOf(player);
      if (run instanceof Refusal) return run;
      const card = run.side.cards.find((each) => each.id === id);
      if (!card || hpRatioOf(card) >= 1) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = useMedicine(player, run, cureFor(card));
      if (refusal) return refusal;
      const full = card.baseAttr.hp ?? 0;
      card.opts.curHp = Math.min(full, hpOf(card) + shareOf(full, 'dyzsTreatRate'));
      notifyRun(player);
    },

    /** Hurts every monster that could be fought. */
    [DaYuZhiShuiProto.DYZS_USE_POISINITEM](player) {
      const run = startedRunOf(player);
      if (run instanceof Refusal) return run;
      const hit = MONSTERS.filter((monster) => canBeFought(run.monsterHps, monster));
      const refusal = hit.length ? useMedicine(player, run, EDyzsUse.POISON) : refuse(EStatusCode.DATA_CHANGE);
      if (refusal) return refusal;
      for (const monster of hit) {
        const full = gxls.getter.getMonsterTeamHp(monsterTeamOf(run.curFloor, monster)!);
        run.monsterHps[monster]! -= shareOf(full, 'dyzsPoisonRate');
      }
      const dead = hit.filter((monster) => isSlain(run.monsterHps, monster));
      const { goods, removed } = slay(player, run, dead);
      notifyRun(player, removed);
      return { reward: give(player, goods).items };
    },

    [DaYuZhiShuiProto.DYZS_BUY_ITEM](player, { num }) {
      const run = startedRunOf(player);
      if (run instanceof Refusal) return run;
      if (!isCount(num)) return refuse(EStatusCode.INVALID_PARAM);
      if (num > poisonOnSale(run)) return refuse(EStatusCode.NO_TIMES_LEFT);
      const refusal = pay(player, scaled(goodsOf('dyzsPoisonSpend'), num));
      if (refusal) return refusal;
      run.poisonBought += num;
      notifyRun(player);
      return { reward: give(player, scaled(goodsOf('dyzsPoisonItem'), num)).items };
    },

    /** A merchant's token adds a random good to the shop. */
    [DaYuZhiShuiProto.DYZS_USE_SHOPITEM](player) {
      const refusal = pay(player, goodsOf('dyzsShopItem'));
      if (refusal) return refusal;
      shuffled(runOf(player).shopItems)[0]!.num++;
      notifyRun(player);
    },

    [DaYuZhiShuiProto.DYZS_BUY_SHOPITEM](player, { _id }) {
      const good = runOf(player).shopItems.find((each) => each._id === _id);
      const goods = buyGood(player, good);
      if (goods instanceof Refusal) return goods;
      notifyRun(player);
      return { reward: give(player, goods).items };
    },
  },
});
