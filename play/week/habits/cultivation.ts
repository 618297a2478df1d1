import { EBagType } from '@/core/constants/bagTypes';
import { EXlsName, gxls } from '@/game';
import { pillGain } from '@/growth/cultivation/cultivationRules';
import { canBreak } from '@/growth/cultivation/ownCultivation';
import { bagMgr } from '@/items/bag/bagMgr';
import { EBagUseType } from '@/items/itemTypes';
import { pillsToday } from '@/items/playerStanding';
import { userMgr } from '@/player/userMgr';
import { hasDot } from '../../dots';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { visit } from '../ways';

const canTakePill = () =>
  bagMgr.getBagList(EBagType.PROP, false).some(({ id }) => {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)!;
    const { taken, limit } = pillsToday();
    return pillGain(row, userMgr.lv) && (taken < limit || row.effect === EBagUseType.PAY_XIU_WEI_DAN);
  });

const hasTrialReward = () => hasDot('lyWJMain_lyDZXLMain_reward');

/** Takes the day's pills, claims the realm's trials and breaks through as often as it can. */
export const cultivation: Habit = {
  isDue: () => canTakePill() || canBreak() || hasDot('lyWJMain_lyDZXLMain'),
  async play() {
    const meditation = await visit('lyXLMain', 'lyDZXLMain', 'btnDaZuo');
    await tap(meditation, 'btnDY');
    await repeat(canTakePill, () => use(meditation.part('pills pfItem')));
    await tap(meditation, 'btnDYClose');
    await repeat(
      () => canBreak() || hasTrialReward(),
      async () => {
        for (const slot of [0, 1, 2, 3])
          if (hasTrialReward() && meditation.has(`slot${slot} finished`)) await use(meditation.part(`slot${slot}`));
        if (canBreak()) await use(meditation.part('btnBreak'));
      },
    );
  },
};
