import { EXlsName, gxls } from '@/game';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { IFightController } from '../controllers/iFightController';
import { fightDataMgr } from '../fightDataMgr';
import type { CardSummary } from '../flowTypes';
import { FIRST_FIGHT_DATA, type ScriptedCard } from './firstFightData';
import { firstFightSides } from './firstFightSides';

function summaryOf({ id, hp, mp, position }: ScriptedCard): CardSummary {
  const mpUse = gxls.getter.getByIdAndName(EXlsName.FIGHT_PARA, 1)!.mpUse;
  return { id, cardId: id, lv: 1, star: 1, shield: 0, hp, mp: mpUse, curHp: hp, curMp: mp, position };
}

/** Plays the scripted battle of the opening story. Nothing is simulated or sent. */
export class FirstFightController extends IFightController {
  override onPrepare(): boolean {
    const record = fightDataMgr.pushItem(this._mgr.getFightKey(this._fightType));
    record.inStallOptions = firstFightSides(this._mgr.getSelfRole());
    FIRST_FIGHT_DATA.cards.forEach((cards, side) => record.setfightCards(side, cards.map(summaryOf)));
    this.director.clear();
    this.director.installReport(FIRST_FIGHT_DATA.reports, record);
    this.emit(FightEvent.FIGHT_BEGIN);
    return true;
  }

  override finish(): void {
    const record = this._mgr.current;
    if (!record) return;
    const { fightType, subFightType } = record;
    record.fightResult = { fightType, subFightType, result: true, mvp: FIRST_FIGHT_DATA.mvp, isJump: true };
    this.result(record);
  }
}
