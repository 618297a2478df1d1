import { EMgr, gmgr } from '@/game';
import { FightController } from '@/battle/flow/controllers/fightController';
import type { FightData } from '@/battle/flow/fightData';
import { ECardSimpleType, type FightParams, type FightRole, type FightSide } from '@/battle/flow/flowTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';

/** One run card fights one monster, with the role that the run began with. */
export class DaYuZhiShuiFightController extends FightController {
  /** The card comes with the request, so there is no formation to check. */
  protected override _check(): boolean {
    return true;
  }

  protected override _parseSelf({ selectCard }: FightParams): FightSide | undefined {
    const option = gmgr.get(EMgr.LI_LIAN).getDaYuZhiShuiFightOption(selectCard as CardRecord);
    return option && { role: option.role as FightRole, cards: option.cards, simple: ECardSimpleType.CARD };
  }

  protected override isTipsOnly({ req }: FightData): boolean {
    return !!req.isJump;
  }
}
