import { EStatusCode } from '@/core/constants/statusCode';
import { nextStep, powerRow, ShenTongProto } from '@/growth/spells/shenTong/shenTongRules';
import { give, pay } from '../server/goods';
import { refuse, system } from '../server/system';

declare module '../server/system' {
  interface PlayerRecord {
    /** The level or star of each comprehended divine power, by its id. */
    powerLevels: Record<number, number>;
  }
}

const RICH: Record<number, number> = { 1: 2, 2: 5, 5: 1 };

export default system({
  start: ({ rich }) => ({ powerLevels: rich ? { ...RICH } : {} }),

  routes: {
    [ShenTongProto.GET_INFO]: ({ view }) => ({ levels: view.powerLevels }),

    [ShenTongProto.LV_UP](player, { id }) {
      const row = powerRow(id);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      const lv = player.view.powerLevels[row.id] ?? 0;
      const step = nextStep(row, lv);
      if (!step) return refuse(EStatusCode.CONDITION_NOT_MET);
      const refusal = pay(player, step.costs);
      if (refusal) return refusal;
      player.data.powerLevels[row.id] = lv + 1;
      return { levels: player.view.powerLevels, reward: give(player, [step.reward]).items };
    },
  },
});
