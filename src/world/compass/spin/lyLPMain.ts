import { gd, gui, gutil_char, isItemsEnough, type Reply, sprintf_g } from '@/game';
import { input } from '@/engine/input/input';
import { UserEvent } from '@/player/userEvents';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, type Node, part, tween, UIBase, UIType } from '@/ui';
import { EEffectAudioSource } from '@/ui/controls/effects/eEffectAudioSource';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { worldGuide } from '../../layer/worldGuide';
import { wanJieMgr } from '../../wanJieMgr';
import { placeOf, worldName } from '../../worldRules';
import { gridRow, spinCost } from '../compassRules';
import { LuoPanEvent, type LuoPanProto, type SpinResult } from '../compassTypes';
import { luoPanMgr } from '../luoPanMgr';
import type { ResultFloats } from './resultFloats';
import type { SpinButtonView } from './spinButton';
import type { SpinControls } from './spinControls';
import { QUESTION_TAG, shownMapId, spendsWishItem, SpinQuestions } from './spinQuestions';
import type { WheelView } from './wheel';
import type { WishPanelView } from './wishPanel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLPMain: void;
  }
}

/** Milliseconds for which an unanswered request blocks the next one. */
const HOLD_MS = 4000;
/** In automatic mode, the seconds after which an unanswered request is repeated. */
const GUARD_SECONDS = 5;

/**
 * The spin screen. A press sends a request, the reply's results join a queue, and each result turns the needle and
 * schedules exactly one successor. When the queue is empty, automatic mode presses again.
 */
export class LyLPMain extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  wheel!: WheelView;
  btn!: SpinButtonView;
  controls!: SpinControls;
  floats!: ResultFloats;
  panelWish!: WishPanelView;

  private readonly _rewards: SpinResult[] = [];
  /** The cell indexes of the running batch's events. */
  private readonly _rewardEvents: number[] = [];
  /** The `_id` of this visit's latest event. */
  private _lastEvent: string | undefined;
  private _isShowing = false;
  private _speedUp = false;
  private _isFirstTurn = true;
  /** Automatic mode. */
  private _ishover = false;
  private _luoPanClickTs = 0;
  private _closing = false;
  private readonly questions = new SpinQuestions({ spin: () => this.press(), stop: () => this._setHover(false) });

  override init(): void {
    this.on(LuoPanEvent.GET_COMPASS_REWARD, this.onSpun);
    this.on(LuoPanEvent.SET_COMPASS_WISH, () => {
      this.questions.renewPurchaseQuestion();
      this._setUIState(false);
    });
    this.on(LuoPanEvent.GO_COMPASS_EVENT, () => this._setHover(false));
    this.on(LuoPanEvent.CLOSE_LPMAIN, () => this._activeClose(true));
    this.on([UserEvent.USERINFO_CHANGE, LayerStackEvent.UI_CLOSE], this.showTalentDot);

    fill(this, {
      btnClose: () => this._activeClose(false),
      btnBag: () => this.openBag(),
      btnWish: () => this._setUIState(true),
      btnTianFu: () => this.openTalents(),
      'panelTop/txt': sprintf_g('LYLPMAIN_20', worldName(shownMapId())),
      'btn/txt': gutil_char<string[]>('LP_SPIN')[1]!,
      lbTip: gutil_char<string[]>('LYLPMAIN_18')[1]!,
    });
    this.wheel.ceils.children.forEach((cell, index) =>
      fill(cell, { '.': () => luoPanMgr.openRewardPreview(index + 1) }),
    );
    this.btn.listen(
      () => (this._ishover ? this._setHover(false) : this.press()),
      () => this.startAutomatic(),
    );
    this.showTalentDot();
    this.wheel.appear(() => {
      tellGuide(this.node.name);
    });
    this.scheduleOnce(() => this.btn.appear(), 1);
  }

  override onClose(): void {
    gui.closeAlert(QUESTION_TAG);
  }

  // --- Pressing

  /** A press by the player's own hand, which has the turning sound. */
  private press(): void {
    this._isFirstTurn = true;
    this._pressOnce();
  }

  private startAutomatic(): void {
    this._setHover(true);
    this.press();
  }

  private _pressOnce(): void {
    if (this._closing || this._isShowing) return;
    this.unschedule(this._pressOnce);
    const { multiple } = this.controls;
    if (!isItemsEnough([spinCost(multiple)], true)) return this._setHover(false);
    const question = this.questions.next();
    if (question) return this.scheduleOnce(question);

    if (this._ishover) this.schedule(this._pressOnce, GUARD_SECONDS);
    if (this._luoPanClickTs > gd.sysTs) return;
    this._luoPanClickTs = gd.sysTs + HOLD_MS;
    if (luoPanMgr.requestLuoPan(multiple, spendsWishItem())) return;
    gui.tidTip('LP_NOWHERE');
    this._setHover(false);
  }

  private _setHover(isOn: boolean): void {
    if (!isOn) this.unschedule(this._pressOnce);
    if (isOn === this._ishover) return;
    this._ishover = isOn;
    this.btn.showMode(isOn);
    fill(this, { lbTip: gutil_char<string[]>('LYLPMAIN_18')[isOn ? 0 : 1]! });
    if (isOn) this.scheduleOnce(() => this.playSound('auto'), 0.6);
  }

  // --- Showing results

  private onSpun({ rc, data }: Reply<typeof LuoPanProto.GET_COMPASS_REWARD>): void {
    this._luoPanClickTs = 0;
    this.unschedule(this._pressOnce);
    if (rc) return this._setHover(false);
    this._speedUp = this._rewards.push(...(data?.cpRewards ?? [])) > 1;
    if (!this._isShowing) this._rewardOne(true);
  }

  private _rewardOne(isFirst = false): void {
    if (this._closing) return;
    const result = this._rewards.shift();
    this._isShowing = !!result;
    if (!result) return this.endBatch();
    if (isFirst && this._isFirstTurn) this.playSound('turn');
    if (isFirst) this._isFirstTurn = false;
    this._lastEvent = result.events?.at(-1) ?? this._lastEvent;
    const cell = (gridRow(result.id)?.compassArea ?? 1) - 1;
    this.wheel.playAnim(cell, isFirst, () => this._showReward(result, cell));
  }

  private _showReward({ events, reward = [] }: SpinResult, cell: number): void {
    const { wheel, floats, _speedUp: isFast } = this;
    wheel.setSel(cell, isFast);
    this.playSound(events?.length ? 'event' : 'reward');
    if (events?.length) {
      this._rewardEvents.push(cell);
      floats.floatEvent(cell, isFast);
    } else {
      floats.floatReward(reward, wheel.selectNode, part(this, 'btnBag'), isFast);
    }
    const [fast, slow] = events?.length ? [0.6, 1] : [0.5, 1.5];
    this.scheduleOnce(() => this._rewardOne(), isFast ? fast : slow);
  }

  private endBatch(): void {
    const ids = this._rewardEvents.splice(0);
    if (this._ishover) this._pressOnce();
    else if (ids.length) gui.openLayer('lyLPEvent', { ids, ishover: false });
  }

  private playSound(name: 'turn' | 'event' | 'reward' | 'auto'): void {
    part(this, `sounds/${name}`, EEffectAudioSource).play();
  }

  // --- Wishes, talents and leaving

  private _setUIState(isWish: boolean): void {
    const lower = part(this, 'lower');
    if (lower.active !== isWish) return;
    lower.active = !isWish;
    // The second click of a double click must neither choose a wish that has just appeared nor spin the compass.
    input.cover();
    if (isWish) {
      this._setHover(false);
      return this.panelWish.open(() => this._setUIState(false));
    }
    this.panelWish.node.active = false;
    fade(lower, 0, 255);
    tween(this.btn.node).to(0, { scale: 0 }).to(0.5, { scale: 1 }, { easing: 'elasticOut' }).start();
  }

  private showTalentDot(): void {
    // While the talent tree is open, the manager's grid is that of the world shown there.
    if (gui.checkLayer('lyLPTianFu')) return;
    luoPanMgr.getTianFuItems(shownMapId());
    fill(this, { btnTianFu: { dot: luoPanMgr.getTianFuRedPoint() } });
  }

  /** Automatic mode ends, so that the bag doesn't change between its display and its claim. */
  private openBag(): void {
    this._setHover(false);
    luoPanMgr.openBag();
  }

  private openTalents(): void {
    this._setHover(false);
    gui.openLayer('lyLPTianFu');
  }

  /** After an event, closing returns to the world map. With `walks`, the figure then sets out for the event. */
  private _activeClose(walks: boolean): void {
    if (this._closing) return;
    this._closing = true;
    if (!this._lastEvent) return gui.closeLayer(this);
    const place = walks ? placeOf(wanJieMgr.eventByUID(this._lastEvent)?.pos) : undefined;
    fill(this, { titleBar: false, controls: false, floats: false });
    fade(part(this, 'bg'), 255, 0);
    this.wheel.vanish(() => {
      gui.closeLayer('all', ['lyGuide']);
      if (place) worldGuide(place);
    });
  }
}

const fade = (node: Node, from: number, to: number) =>
  tween(node).set({ opacity: from }).to(0.3, { opacity: to }).start();
