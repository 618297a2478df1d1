import { EventContract } from '@/core/events/eventContract';
import { game } from '@/engine/game';
import type { PlayedRecord } from '../../flow/reportWalk';
import { fightSpeed } from '../services/fightSpeed';
import { FightActionEvent } from '../stageTypes';
import { fightAnim } from '../views/fightAnim';
import { fightFloat } from '../views/fightFloat';
import { resetCues } from '../tracks/uiTrack';
import { actionBuilder } from './actionBuilder';
import type { SkillAction } from './skillAction';

const CLOSING_SECONDS = 0.5;
/** Seconds of battle time after which an action counts as stuck. The longest sound one takes about five. */
const PATIENCE = 9;
/** After that, the seconds between the attempts to release it, and how many are made. */
const RETRY_SECONDS = 1;
const RETRIES = 3;

/** Plays the action of one record and then asks for the next. */
export class ActionController extends EventContract {
  finish = false;
  private readonly _action: SkillAction | undefined;
  private _closingWait: number | undefined;
  private _age = 0;
  private _retries = 0;

  constructor(
    private readonly _record: PlayedRecord,
    private readonly _islast: boolean,
  ) {
    super();
    this._action = actionBuilder.build(_record);
    if (this._action) this._action.islast = _islast;
    this.on(FightActionEvent.ACTION_OVER, this.onActionOver);
  }

  active(): void {
    fightFloat.dismiss();
    if (this._action) this._action.play();
    else this.over();
  }

  update(dt: number): void {
    if (this.finish) return;
    if (this._closingWait !== undefined) {
      this._closingWait -= dt;
      if (this._closingWait <= 0) this.over();
      return;
    }
    this._action?.update(dt);
    this._age += dt / fightSpeed.value;
    if (this._age > PATIENCE + this._retries * RETRY_SECONDS) this.release();
  }

  /** Ends the action at once, without its remaining steps. */
  overCurAction(): void {
    resetCues();
    this._action?.over();
  }

  /** Ends the controller without asking for the next record. */
  destroy(): void {
    if (this.finish) return;
    this.finish = true;
    this.off(FightActionEvent.ACTION_OVER);
    this._action?.destroy();
  }

  /** Sends the signals that a stuck action waits for, and gives the action up if that doesn't help. */
  private release(): void {
    if (!this._retries) console.warn(`[FIGHT] the ${this._record.type} record of ${this._record.id} is stuck`);
    if (this._retries++ < RETRIES) fightAnim.flush();
    else this.overCurAction();
  }

  private onActionOver({ uid }: { uid: number }): void {
    if (uid !== this._action?.uid) return;
    if (!this._islast) return this.over();
    this._closingWait = CLOSING_SECONDS;
    game.timeScale = 1;
  }

  private over(): void {
    this.destroy();
    this.emit(FightActionEvent.ACTION_NEXT);
  }
}
