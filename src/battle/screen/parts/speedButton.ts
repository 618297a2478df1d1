import { EXlsName, gaudio, gd, getTxt, gui, gxls } from '@/game';
import { Component, fill } from '@/ui';
import { input } from '@/engine/input/input';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { fightSpeed } from '../../stage/services/fightSpeed';
import { fightAnim } from '../../stage/views/fightAnim';

declare module '@/config/tables' {
  interface GlobalParams {
    /** The point conditions for double and for triple speed, and the texts that explain them. */
    velocityUnlock: [[point: number, value: number]];
    velocityUnlock1: [[point: number, value: number]];
    txtVelocityUnlock: number;
    txtVelocityUnlock1: number;
  }
}

const ALL_PIPES = -1;

/** Whether the player meets the point condition of a global parameter. A missing condition counts as met. */
export function meets(parameter: 'velocityUnlock' | 'velocityUnlock1' | 'skipUnlock'): boolean {
  const condition = gxls.getter.getGlobalParamById(parameter)?.[0];
  return !condition || pointMgr.check(condition);
}

const explain = (parameter: 'txtVelocityUnlock' | 'txtVelocityUnlock1') =>
  gui.showTips(getTxt(EXlsName.TXT_DESC, gxls.getter.getGlobalParamById(parameter), 'desc'));

/** Steps through the playback speeds that the battle allows and the player has unlocked. */
export class SpeedButton extends Component {
  private _maxSpeed = 1;
  private _unlockSpeed = 1;
  private _level = 1;

  private get usable(): number {
    return Math.min(this._maxSpeed, this._unlockSpeed);
  }

  /** Takes up the stored speed. */
  prepare(maxSpeed: number): void {
    this._maxSpeed = maxSpeed;
    this._unlockSpeed = meets('velocityUnlock1') ? 3 : meets('velocityUnlock') ? 2 : 1;
    this.apply(Math.min(gd.user.get(LOCALSTORAGE_KEYS.SPEED_IDX, 0) + 1, this.usable));
    fill(this, { '.': { grey: this._unlockSpeed === 1, click: () => this.onSpeedClick() } });
  }

  private onSpeedClick(): void {
    if (this._unlockSpeed === 1) return explain('txtVelocityUnlock');
    if (this._level === 2 && this._maxSpeed === 3 && this._unlockSpeed === 2) explain('txtVelocityUnlock1');
    // With two speeds it is a switch, and a double click must not switch it back.
    if (this.usable === 2) input.cover();
    this.apply((this._level % this.usable) + 1);
    gd.user.set(LOCALSTORAGE_KEYS.SPEED_IDX, this._level - 1);
  }

  private apply(level: number): void {
    const used = gd.user.get(LOCALSTORAGE_KEYS.USED_SPEED_IDX, 1);
    if (used < level) {
      gd.user.set(LOCALSTORAGE_KEYS.USED_SPEED_IDX, level);
      gaudio.stopEffect(ALL_PIPES);
    }
    this._level = fightSpeed.speedRate = level;
    fightAnim.speed(level);
    // The glow points out a speed that has never been tried.
    fill(this, { tag: `×${level}`, ske: this._unlockSpeed > Math.max(used, level) });
  }
}
