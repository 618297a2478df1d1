/*
 * Fills the boss panel from the battle record and keeps it current as hit points change. `init`
 * subscribes and then calls `reset`, which rereads the record, so a reused panel needs only
 * `reset`.
 */
import { convertNum, EXlsName, getTxt, gxls } from '@/game';
import { fill, UIBase } from '@/ui';
import { Atlas } from '@/core/constants/assetNames';
import { fightActor } from '../../stage/actors/fightActor';
import { fightDirector } from '../../stage/fightDirector';
import { CampType, FightActorEvent } from '../../stage/stageTypes';

/** The title of a battle against a boss: its name, what it has left and the damage dealt to it. */
export class PfFightTitleBoss extends UIBase {
  private _startHp = 0;

  override init(): void {
    this.on(FightActorEvent.HP_CHANGE, () => this.showHp(fightActor.getCurHp(CampType.RIGHT)));
    this.reset();
  }

  override reset(): void {
    const record = fightDirector.fightData;
    const cards = record?.getCardsInfo(1) ?? [];
    const card = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, cards[0]?.cardId);
    // Damage is measured from this sum, so it must be set before `showHp` runs: 1000 at the start
    // and 400 left show 600.
    this._startHp = cards.reduce((sum, { curHp }) => sum + curHp, 0);
    fill(this, {
      name: record?.getRoleInfo(1)?.name || getTxt(EXlsName.TXT_CARD, card?.txtCard),
      icon: { frame: card ? `${Atlas.USERICON}:${card.cardHeadCircle}` : null },
    });
    // While the stage has no cards on the right, the recorded sum is shown instead, with a damage
    // of 0.
    this.showHp(fightActor.cards(CampType.RIGHT).length ? fightActor.getCurHp(CampType.RIGHT) : this._startHp);
  }

  private showHp(hp: number): void {
    fill(this, { hp: convertNum(hp), damage: convertNum(Math.max(0, this._startHp - hp)) });
  }
}
