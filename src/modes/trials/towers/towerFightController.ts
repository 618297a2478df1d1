import { gd } from '@/game';
import { FightController } from '@/battle/flow/controllers/fightController';
import type { FightData } from '@/battle/flow/fightData';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';

const { LY_LL_CLIMBINGTOWER_TOGGLE, LY_LL_SLMJMAIN_TOGGLE } = LOCALSTORAGE_KEYS;

/** Goes straight on to the next floor after a victory, while the tower's "keep fighting" box is ticked. */
export class TowerFightController extends FightController {
  protected override goOn({ fightType, subFightType, isWin }: FightData): boolean {
    const key = fightType === EFightType.CAMP_TOWER ? LY_LL_CLIMBINGTOWER_TOGGLE : LY_LL_SLMJMAIN_TOGGLE;
    return isWin && gd.user.get(key, false) && this._mgr.keepFight(fightType, subFightType);
  }
}
