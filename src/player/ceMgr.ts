import { EMgr, gxls, IManager } from '@/game';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import type { EventsOf } from '@/core/events/gameEvents';
import { getUserFinalAttr } from './finalAttributes';
import type { UserInfo } from './userRecord';

export const CeEvent = { FIGHT_CHANGE: 'fight-change' } as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof CeEvent> {
    /** The difference between the new and the old power. */
    [CeEvent.FIGHT_CHANGE]: number;
  }
}

declare module '@/core/registry' {
  interface Managers {
    ce: CeManager;
  }
}

type Powers = Partial<Pick<UserInfo, 'ce' | 'roleCe'>>;

/** The player's combat power, as the server counts it. */
export class CeManager extends IManager {
  private _ceNum = 0;
  /** The power of the player's figure alone; 0 until it is computed. */
  private _roleNum = 0;
  private _oldCeNum = 0;

  constructor() {
    super(EMgr.CE);
    this.onLoginData((isNew, { userInfo }) => this.setCeData(userInfo, isNew));
    this.onPush('userInfo', (route, change) => change.ce && this.notify(route, change));
  }

  /**
   * Runs at login and on each push. What a reconnection brings counts as a push, but if that is nothing new, a result that
   * is still to be shown keeps the old power.
   */
  setCeData({ ce, roleCe }: Powers, isNew: boolean): void {
    const before = this._ceNum;
    if (ce) this._ceNum = Math.ceil(ce);
    if (roleCe) this._roleNum = Math.ceil(roleCe);
    if (isNew) {
      this._oldCeNum = this._ceNum;
      this._roleNum = 0;
      return;
    }
    if (this._ceNum !== before) this._oldCeNum = before;
    this.announce(this._ceNum - before);
  }

  notify(_route: string, change: Powers): void {
    this._oldCeNum = this._ceNum;
    this.setCeData(change, false);
  }

  private announce(gain: number): void {
    if (this._oldCeNum) this.emit(CeEvent.FIGHT_CHANGE, gain);
    if (gain) pointMgr.notify_ext([gxls.getter.getPointType(EPointKey.CE, EPointCycleType.FOREVER)]);
  }

  get fightNum(): number {
    return this._ceNum;
  }

  /** The power before the last change, for screens that show both. */
  get oldCeNum(): number {
    return this._oldCeNum;
  }
  set oldCeNum(power: number) {
    this._oldCeNum = power;
  }

  get user(): number {
    return (this._roleNum ||= gxls.getter.calcCE(getUserFinalAttr()));
  }
  setRoleData(power: number): void {
    this._roleNum = power;
  }
}

export const ceMgr = new CeManager();

addPointSources({ [EPointKey.CE]: () => ceMgr.fightNum });
