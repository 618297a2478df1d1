import { EXlsName, getTxt, gxls } from '@/game';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { IFightController } from '../controllers/iFightController';
import { fightDataMgr } from '../fightDataMgr';
import { type CardSummary, ECardSimpleType, type FightSides } from '../flowTypes';
import { FIRST_FIGHT_DATA, type ScriptedCard } from './firstFightData';
import { localRole } from './localSides';

function cardOf({ id, hp, mp, position }: ScriptedCard): CardRecord {
  const card = gxls.getter.getCard(id, { lv: 1, star: 1, position });
  return { ...card, baseAttr: { ...card.baseAttr, hp }, opts: { position, curHp: hp, curMp: mp } };
}

function summaryOf({ id, hp, mp, position }: ScriptedCard): CardSummary {
  const mpUse = gxls.getter.getByIdAndName(EXlsName.FIGHT_PARA, 1)!.mpUse;
  return { id, cardId: id, lv: 1, star: 1, shield: 0, hp, mp: mpUse, curHp: hp, curMp: mp, position };
}

/** Plays the scripted battle of the opening story. Nothing is simulated or sent. */
export class FirstFightController extends IFightController {
  override onPrepare(): boolean {
    const record = fightDataMgr.pushItem(this._mgr.getFightKey(this._fightType));
    record.inStallOptions = this.sides();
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

  private sides(): FightSides {
    const { role, cards } = FIRST_FIGHT_DATA;
    const { name, icon, model, gender, clothes, plat } = this._mgr.getSelfRole();
    const boss = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, role[1].model.actor);
    const bossLook = {
      name: getTxt(EXlsName.TXT_CARD, boss?.txtCard),
      icon: boss?.cardHeadCircle,
      model: role[1].model,
    };
    return [
      {
        role: { ...localRole(1), lv: role[0].lv, name, icon, gender, clothes, plat, model: model ?? role[0].model },
        cards: cards[0].map(cardOf),
        simple: ECardSimpleType.CARD,
      },
      {
        role: { ...localRole(role[1].lv || 1), ...bossLook },
        cards: cards[1].map(cardOf),
        simple: ECardSimpleType.BOSS,
      },
    ];
  }
}
