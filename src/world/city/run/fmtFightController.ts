import { FightController } from '@/battle/flow/controllers/fightController';

/** A battle of a city's run. The run's screen asks for the formation, and the realm refuses a team that has fallen. */
export class FMTFightController extends FightController {
  protected override _check(): boolean {
    return true;
  }
}
