import { EXlsName, gd, getTxt, gui, gutil_char, gxls } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, type Node, part, tween } from '@/ui';
import type { UnitInfo } from '@/battle/sim/fightManager';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { FigureView } from '@/cards/kit/figure';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { IS_GUIDING } from '@/shell/guide/guideTypes';
import { battleModeOf } from '../../flow/battleModes';
import { fightMgr } from '../../flow/fightMgr';
import type { FightResult, FightType } from '../../flow/flowTypes';
import { playback } from '../../flow/playback';
import { ResultLayer } from '../resultLayer';
import { FADE, fadeIn, REWARD_INTERVAL } from '../resultPanel';

/** The panels of this folder. A mode with a panel of its own names it in `addBattleMode`. */
const _prefabNames: { [Type in FightType]?: string } = {
  [EFightType.XIN_MO]: 'pfFightSuccessXinMo',
  [EFightType.BU_ZHOU_SHAN]: 'pfFightSuccessBuZhouShan',
  [EFightType.CAMP_TOWER]: 'pfFightSuccessCampTower',
  [EFightType.SI_LING_TOWER]: 'pfFightSuccessCampTower',
  [EFightType.FU_LING]: 'pfFightSuccessCampTower',
  [EFightType.XKRQ]: 'pfFightSuccessBoss',
  [EFightType.JZFY]: 'pfFightSuccessBoss',
  [EFightType.TSRQ]: 'pfFightSuccessBoss',
  [EFightType.JM_DC]: 'pfFightSuccessDesc3',
  [EFightType.XSRQ]: 'pfFightSuccessDesc3',
  [EFightType.SHEN_KA_TRIAL]: 'pfFightSuccessDesc3',
  [EFightType.SYXS]: 'pfFightSuccessGeneral',
  [EFightType.QIE_CUO]: 'pfFightSuccessDesc3',
};

/** Seconds that the verdict stands alone. */
const VERDICT_TIME = 0.35;
const COUNTDOWN = 7;

/** The card that dealt, healed and endured the most; of equal ones the first. */
export function mvpOf(cards: readonly UnitInfo[]): UnitInfo | undefined {
  const merit = ({ harm, treat, def }: UnitInfo) => harm + treat + def;
  return cards.reduce<UnitInfo | undefined>(
    (best, card) => (best && merit(best) >= merit(card) ? best : card),
    undefined,
  );
}

/** The victory layer. It closes by itself after a countdown. */
export class LyFightSuccess extends ResultLayer {
  content!: Node;
  cardSpine!: FigureView;

  private _countIdx = COUNTDOWN;
  private _isLoaded = false;
  private _isUIIn = false;

  override init(result: FightResult): void {
    super.init(result);
    fadeIn(part(this, 'bg'));
    this._showMvp();
    this._showBtns();
    this.scheduleOnce(() => {
      this._isUIIn = true;
      this._uiIn();
    }, VERDICT_TIME);
  }

  scheduleClose(): void {
    this.unscheduleClose();
    if (!this._pfts?.isNoTimedClose && !gd.val(IS_GUIDING)) this.schedule(this.tick, 1);
  }

  unscheduleClose(): void {
    this.unschedule(this.startCountdown);
    this.unschedule(this.tick);
  }

  protected panelName(): string {
    const { fightType } = this._result;
    return battleModeOf(fightType).successPanel ?? _prefabNames[fightType] ?? 'pfFightSuccess';
  }

  protected onPanelReady(): void {
    this._isLoaded = true;
    this._uiIn();
    this._countClose();
  }

  private _showMvp(): void {
    const id = this._result.mvp ?? mvpOf(this.record?.getCurInfo()?.self ?? [])?.cardId;
    const row = gxls.getter.getByIdAndName(EXlsName.CARD_BASE, id);
    fill(this, { mvpImg: !!row, mvpName: getTxt(EXlsName.TXT_CARD, row?.txtCard) });
    this.cardSpine.show(id, { folder: ECardSpineUrl.BIG });
  }

  private _showBtns(): void {
    const { fightType, isJump } = this._result;
    const mayReplay = !!gxls.getter.getByIdAndName(EXlsName.FIGHT_TYPE_PARA, fightType)?.replay;
    fill(this, { btnReplay: { show: mayReplay && !isJump && fightMgr.canReplay, click: () => this.replay() } });
    this.bindStatistics(
      () => this.unscheduleClose(),
      () => this.isValid && this.scheduleClose(),
    );
  }

  private replay(): void {
    if (fightMgr.isPreparing) return;
    this._keepsBattle = true;
    this.closeLayer();
    fightMgr.replay();
  }

  /** Runs once the verdict has had its moment and the panel is loaded. */
  private _uiIn(): void {
    if (!this._isLoaded || !this._isUIIn) return;
    const { _pfts: panel } = this;
    this.content.active = true;
    fadeIn(part(this, 'bg_btm'));
    fadeIn(this.bottomNode);
    this.slideIn('mvp', 240, 0.1);
    this.slideIn('mvpImg', 60, 0.4);

    let delay = panel?._uiIn(FADE) ?? FADE;
    if (!playback.director?.isReplay) this.scheduleOnce(() => panel?.showReward(), delay - FADE / 2);
    this.slideIn('panel_right', 24, delay);
    delay += REWARD_INTERVAL * (this._result.reward?.length ?? 0);
    const buttons = panel?.node.search('btns');
    if (buttons) fadeIn(buttons, delay);
    fadeIn(part(this, 'count'), delay + FADE);
    this.scheduleOnce(this.startCountdown, delay + FADE);
    // Taps that were meant for the battle screen must not close a result that the player hasn't seen.
    if (this._result.fightType === EFightType.SYXS) this.scheduleOnce(() => this.closeOnTap(), delay);
  }

  private slideIn(name: string, offset: number, delay: number): void {
    const node = part(this, name);
    const { x } = node;
    node.x += offset;
    fadeIn(node, delay);
    tween(node).delay(delay).to(FADE, { x }, { easing: 'cubicOut' }).start();
  }

  private startCountdown(): void {
    this.scheduleClose();
    tellGuide(this.node.name);
  }

  /** The countdown stands still while the player reads something above this layer. */
  private tick(): void {
    if (gui.isTopLayer('lyFightSuccess')) this._countClose();
  }

  private _countClose(): void {
    if (this._countIdx > 0) {
      this._countIdx -= 1;
      return fill(this, { count: this.countText() });
    }
    this.unscheduleClose();
    if (fightMgr.isPreparing) return this.awaitNext();
    if (!this._pfts?.close()) return this.closeLayer();
    const { record } = this;
    if (!record?.isInBackground) return this.awaitNext();
    // Nobody has tapped, so a hung-up run stays in the background. Its next battle takes over the record.
    record.fightResult = undefined;
    this.closeLayer();
  }

  /** The next battle closes this layer when it begins. */
  private awaitNext(): void {
    this.on(FightEvent.PREPARE_ERROR, this.closeLayer);
  }

  private countText(): string {
    if (gd.val(IS_GUIDING)) return gutil_char('LYFIGHTSUCCESS_6');
    if (this._pfts?.isNoTimedClose)
      return gutil_char(this._result.fightType === EFightType.SYXS ? 'LYFIGHTSUCCESS_7' : 'LYFIGHTSUCCESS_6');
    return this._countIdx + gutil_char(this._pfts?.goesOn ? 'LYFIGHTSUCCESS_5' : 'LYFIGHTSUCCESS_0');
  }
}
