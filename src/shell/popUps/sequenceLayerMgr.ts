import { EMgr, gmgr, gd, gui, IManager, UIEvent } from '@/game';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import { HeadLayers } from '@/core/constants/layers';
import { getEndTime } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import type { LayerName, ParametersOf } from '@/ui/frame/base/layers';
import type { AlertInfo } from '@/ui/frame/stacks/alertStack';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { EditBox } from '@/engine/widgets/editBox';
import { commonMgr } from '../common/commonMgr';
import { type DailyPopUp, dailyPopUps, type PopUp, SequenceLayerPriority, SequenceLayerType } from './popUp';

export { SequenceLayerPriority, SequenceLayerType } from './popUp';

declare module '@/core/registry' {
  interface Managers {
    SequenceLayer: SequenceLayerManager;
  }
}

/** The device storage key of a developer switch that disables pop-ups at login. */
export const CLOSED = '_$SequenceLayerClose';
/** The number of consecutive checks that a pop-up must pass, so that it doesn't slip between two layers. */
const EXAMINATIONS = 2;
/** Seconds without a touch before news open. The next tap of a player who taps on would close them unread. */
const HAND_REST = 0.4;

/** Whether the player is on the home tab, with nothing open over it. */
const isHomeFree = () =>
  commonMgr.scMainLayerName === HeadLayers[0] && !gui.getLayerCount() && !gui.getLoadingCount() && !gui.getAlertCount();

/** The parameters may be left out when none of them is required. */
type Announcement<Name> =
  undefined extends ParametersOf<Name>
    ? [parameters?: ParametersOf<Name>, isValid?: () => boolean]
    : [parameters: ParametersOf<Name>, isValid?: () => boolean];

/** Whether the player is in a battle, listens to somebody or writes. */
const isOccupied = () =>
  !!gd.val('isGuiding') || gui.checkLayer('lyDilog') || !!gmgr.get(EMgr.FIGHT)?.isEngaged || !!EditBox.active;

/**
 * Opens whatever appears without a tap: news, results, offers, a new level. One at a time, and only while the player is
 * not busy with a guide, a battle or a text. A login shows one of them; each return to the home tab shows the next.
 *
 *     sequenceLayerMgr.announce('lyWMZBSettlement', settlement);
 *     sequenceLayerMgr.add({ layerName: 'lyNewSystem', priority: SequenceLayerPriority.AFTERUPLV, parm: id });
 */
export class SequenceLayerManager extends IManager {
  private _msgStack: PopUp[] = [];
  /** Layers of the queue that are open. */
  private _holdLayer: string[] = [];
  /** The pop-up that is being loaded. */
  private _isOpening: (PopUp & { layerName: string }) | undefined;
  /** Pop-ups whose files failed to load. They are tried again when a layer closes or the connection is back. */
  private failed: PopUp[] = [];
  private _initDone = false;
  private isArmed = false;
  private frameNum = 0;
  /** Whether a pop-up of the login has opened since the player came to the home tab. */
  private hasGreeted = false;
  /** Whether the player has left the home tab or opened a layer since the login. */
  private hasPlayed = false;
  private _timer: Timer | null = null;

  constructor() {
    super(EMgr.SEQUENCE_LAYER);
    this.onLoginData(this.cleanUp, BEFORE_OTHERS);
    this.on(LayerStackEvent.UI_CLOSE, ({ tag, name }) => {
      // The main screen's tabs and the overlays are stacks too, and their "all" closes no pop-up.
      if (tag === 'GUI') this.release(name);
    });
    this.on(UIEvent.GLOBAL_MSG_STATE, (mayShow) => {
      if (!mayShow) return this._clear();
      this._initDone = true;
      this._loginLayerAdd();
    });
  }

  /**
   * Queues a pop-up unless its layer is already queued. With `check`, the queue is processed in the next frame. A layer
   * that is queued before the player has done anything belongs to the login, whatever its type.
   */
  add(popUp: PopUp, check = false): void {
    const { layerName } = popUp;
    if (typeof layerName === 'function') this.insert(popUp);
    else if (!this._msgStack.some((other) => other.layerName === layerName)) {
      const isOfLogin = !this.hasPlayed && this.loginCheckValid();
      this.insert(isOfLogin ? { ...popUp, popType: SequenceLayerType.Login } : popUp);
    }
    if (check) this._check();
  }

  /**
   * Opens a layer as soon as the player has time for it, on whatever screen he is, if it is still valid then. Later news
   * replace those that wait; what adds to them starts from `waitingFor`.
   */
  announce<Name extends LayerName>(layerName: Name, ...[parm, isValid]: Announcement<Name>): void {
    this._msgStack = this._msgStack.filter((popUp) => popUp.layerName !== layerName);
    this.insert({ layerName, parm, isValid, priority: SequenceLayerPriority.DIALOG });
  }

  /** The parameters of a layer that waits in the queue. */
  waitingFor<Name extends LayerName>(layerName: Name): ParametersOf<Name> | undefined {
    return this._msgStack.find((popUp) => popUp.layerName === layerName)?.parm as ParametersOf<Name> | undefined;
  }

  /** Shows an alert in the same way. It replaces an open one with the same tag. */
  announceAlert(alert: AlertInfo, tag?: string, isValid?: () => boolean): void {
    const layerName = () => gui.alert(alert, undefined, tag);
    this.add({ layerName, isValid, priority: SequenceLayerPriority.DIALOG, isMultiplePop: true });
  }

  private insert(popUp: PopUp): void {
    this._msgStack.push(popUp);
    this._msgStack.sort((a, b) => a.priority - b.priority);
  }

  /** Allows pop-ups to open. Called once the main scene is running. */
  starCheck(): void {
    this.isArmed = true;
    game.on('after-update', this.asyncCheck, this);
  }

  /** Called at each login. The queue survives a reconnection. */
  cleanUp(isNew: boolean): void {
    if (isNew) this._clear();
    else this.retry();
  }

  private retry(): void {
    for (const popUp of this.failed.splice(0)) this.insert(popUp);
  }

  /** Whether systems may queue their login pop-ups. */
  loginCheckValid(): boolean {
    return !gd.local.get(CLOSED, false) && (gmgr.get(EMgr.GUIDE)?.isOverJuQing() ?? true);
  }

  /** No edition shows this store prompt any more. */
  checkPopUpTaptap(): boolean {
    return false;
  }

  private release(name: string): void {
    if (name === 'all') {
      // The player turned to another page before it had loaded.
      if (this._isOpening && !gui.checkLayer(this._isOpening.layerName)) this.insert(this._isOpening);
      this._isOpening = undefined;
      this._holdLayer = [];
    }
    // It may have had nothing to show any more.
    if (this._isOpening?.layerName === name) this._isOpening = undefined;
    this._holdLayer = this._holdLayer.filter((held) => held !== name);
    this.retry();
    this._msgStack = this._msgStack.filter(({ isValid }) => isValid?.() ?? true);
    this._check();
  }

  private _loginLayerAdd(): void {
    if (!this.loginCheckValid()) return;
    for (const popUp of dailyPopUps) {
      if (this.isDueToday(popUp))
        this.add({ layerName: popUp.layerName, priority: popUp.priority, popType: SequenceLayerType.Login });
    }
    this._check();
  }

  private isDueToday({ key, isDue }: DailyPopUp): boolean {
    if (!isDue() || gd.user.get(key, 0) > gd.sysTs) return false;
    gd.user.set(key, getEndTime(24));
    return true;
  }

  private _check(): void {
    this._timer ??= Timer.to(0)
      .then(() => {
        this._timer = null;
        this.asyncCheck();
      })
      .start();
  }

  private asyncCheck(): void {
    const isAtHome = commonMgr.scMainLayerName === HeadLayers[0];
    if (!isAtHome) this.hasGreeted = false;
    if (!isAtHome || (!this._isOpening && gui.getLayerCount() > this._holdLayer.length)) this.hasPlayed = true;
    const next = this.isBusy() ? undefined : this._msgStack.find((popUp) => this.mayOpen(popUp));
    this.frameNum = next ? this.frameNum + 1 : 0;
    if (!next || this.frameNum < EXAMINATIONS) return;
    this.frameNum = 0;
    this._msgStack.splice(this._msgStack.indexOf(next), 1);
    this.openNow(next);
  }

  private isBusy(): boolean {
    // A layer that failed to load is neither open nor loading any more.
    if (this._isOpening && !gui.checkLayer(this._isOpening.layerName)) {
      this.failed.push(this._isOpening);
      this._isOpening = undefined;
    }
    return !this._initDone || !this.isArmed || !!this._isOpening || isOccupied();
  }

  private mayOpen(popUp: PopUp): boolean {
    if (this._holdLayer.length && !popUp.isMultiplePop) return false;
    if (popUp.priority === SequenceLayerPriority.DIALOG && input.restTime < HAND_REST) return false;
    if (popUp.popType === SequenceLayerType.Login && (this.hasGreeted || !isHomeFree())) return false;
    return popUp.isValid?.() ?? true;
  }

  private openNow(popUp: PopUp): void {
    const { layerName, parm, popType } = popUp;
    if (popType === SequenceLayerType.Login) this.hasGreeted = true;
    if (typeof layerName === 'function') {
      layerName(parm);
      return;
    }
    this._isOpening = { ...popUp, layerName };
    gui.openLayer(layerName, parm, () => {
      this._isOpening = undefined;
      // It may have loaded late.
      this.failed = this.failed.filter((popUp) => popUp.layerName !== layerName);
      this._holdLayer.push(layerName);
    });
  }

  private _clear(): void {
    this._initDone = false;
    this.isArmed = false;
    this._isOpening = undefined;
    this.hasGreeted = this.hasPlayed = false;
    this._holdLayer = [];
    this._msgStack = [];
    this.failed = [];
    this._timer?.stop();
    this._timer = null;
    game.off('after-update', this.asyncCheck, this);
  }
}

export const sequenceLayerMgr = new SequenceLayerManager();

/** Queues the pop-ups that follow a new player level. */
export function addLayerByLv(list: readonly (Omit<PopUp, 'layerName'> & { key: string; layer: string })[]): void {
  for (const { key: _key, layer, ...popUp } of list) sequenceLayerMgr.add({ ...popUp, layerName: layer });
}
