/*
 * Runs the main scene from its creation on. onInit subscribes to the events, start reports the
 * loading step, begins two repeating schedules and asks for pending orders, and update steps the
 * timers and the battle in each frame. Changes of power gather in powerGain, which showPowerGain
 * announces and clears, either at once or after a battle that was being prepared.
 */
import { EAudio, EMgr, gmgr, gaudio, gd, gnet, gui, timerSys, UIEvent } from '@/game';
import { UIBase } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { smResonance } from '@/cards/resonance/smResonance';
import { BUILDER } from '@/core/constants/assetNames';
import { InputHandler, InputLevel } from '@/ui/frame/input/inputHandler';
import type { Kind } from '@/engine/assets/assets';
import { uploads } from '@/engine/assets/uploads';
import { EUpGradeType } from '@/cards/results/upGradeType';
import { CeEvent, ceMgr } from '@/player/ceMgr';
import { UserEvent } from '@/player/userEvents';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { KVTTrackEvent, OstrelTrackEvent } from '@/sdk/tracking/events';
import { OstrelLoadStep } from '@/sdk/tracking/loadStep';
import { trackLoadStep } from '@/sdk/tracking/trackLoadStep';
import { AccountEvent } from '@/startup/account/accountEvents';
import { EGuideType, GuideEvent, GuideProto } from '../guide/guideTypes';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '../popUps/sequenceLayerMgr';
import { redPointMgr } from '../redPoints/redPointMgr';
import { timeTriggerMgr } from '../time/timeTriggerMgr';

const MUSIC = 0;
/** The delay in seconds between a login and the request for pending orders. */
const ORDERS_AFTER = 0.04;
const RISE = 'lySMCardUpStarResult';

/** The game's main scene. It drives the timers, red dots and managers for as long as it exists. */
export class ScMain extends UIBase {
  /** Prefabs and atlases that stay loaded as long as the scene, by their paths. */
  cachePrefab: string[] = [];
  cacheTexture: string[] = [];

  /**
   * The rounded changes of power that have not been announced yet; showPowerGain sets it back to
   * zero.
   */
  private powerGain = 0;

  /**
   * Turns the two lists into pairs of path and kind. A missing list counts as empty, so a single
   * cachePrefab entry gives one pair of that path and 'prefab'.
   */
  static needs({ cachePrefab = [], cacheTexture = [] }: Partial<ScMain>): [path: string, kind: Kind][] {
    return [
      ...cachePrefab.map((path): [string, Kind] => [path, 'prefab']),
      ...cacheTexture.map((path): [string, Kind] => [path, 'atlas']),
    ];
  }

  override onInit(): void {
    this.subscribe();
    InputHandler.instance.inputLevel = InputLevel.SCMAIN;
  }

  override start(): void {
    trackLoadStep(OstrelLoadStep.ENTER_GAME_SCENE);
    sdk.onMsg(SdkMsg.TRACK_OSTREL_EVENT, {
      event: OstrelTrackEvent.COMPLETE_LOADING,
      IN_GAME: false,
      COMMON: false,
      data: {},
    });
    this.schedule(this.schedule0_1Sec, 0.1);
    this.schedule(this.scheduleOneSec, 1);
    uploads.begin();
    for (const shared of [BUILDER.PFCARDPUBLICASSET, BUILDER.PFFIGHEXTASSETS]) gui.build(shared, undefined, this.node);
    this.gameGuide();
    this.checkHasNewChengHao();
    gaudio.music(MUSIC, EAudio.MAIN, true);
    gmgr.get(EMgr.CHAT)?.initChatData();
    this.emit(UIEvent.GLOBAL_MSG_STATE, true);
    this.askForOrders();
  }

  override update(dt: number): void {
    timerSys.step(dt);
    gmgr.get(EMgr.FIGHT)?.update(dt);
  }

  private schedule0_1Sec(): void {
    redPointMgr.refreshOnce();
  }

  private scheduleOneSec(): void {
    redPointMgr.update();
    timeTriggerMgr.updateScmainSchedule();
    // A manager that gmgr does not return is skipped, so the loop needs no check that both exist.
    for (const key of [EMgr.ADDITIONAL, EMgr.ACTIVITY] as const) gmgr.get(key)?.refresh1S();
    smResonance.refresh1S();
    gmgr.get(EMgr.TEMPLATEACTIVITY)?.refresh1S();
    sequenceLayerMgr.starCheck();
  }

  private gameGuide(): void {
    // An unset setting counts as off. With it on, the server is told to skip and the guide is not
    // checked here.
    if (gd.user.get('skipAllJuQing', false))
      gnet.send(GuideProto.GUIDESKIPALL, { type: EGuideType.JU_QING }, false, true);
    else gmgr.get(EMgr.GUIDE)?.check(EGuideType.JU_QING);
  }

  /**
   * Does nothing during a guide; the handler of GuideEvent.finish calls it again, so the check is
   * only put off.
   */
  private checkHasNewChengHao(): void {
    if (!gd.val('isGuiding')) gmgr.get(EMgr.ADDITIONAL)?.checkHasNewChengHao();
  }

  private askForOrders(done?: () => void): void {
    // The callback runs after the order check in the same delayed call, even when there is no
    // CHONG_ZHI manager. A login uses it to request the offline gains.
    this.scheduleOnce(() => {
      gmgr.get(EMgr.CHONG_ZHI)?.checkPayedOrder();
      done?.();
    }, ORDERS_AFTER);
  }

  private subscribe(): void {
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes('lv')) this.onNewLevel();
    });
    this.on(CeEvent.FIGHT_CHANGE, (change) => {
      // Each change is rounded up before it is added, so 12.2 counts as 13. A loss lowers a gain
      // that is still waiting.
      this.powerGain += Math.ceil(change);
      // Some battles are decided with the request, and a gain before the first blow would tell who wins.
      if (!gmgr.get(EMgr.FIGHT)?.isPreparing) this.showPowerGain();
    });
    // Announces what was held back during preparation, whether the battle ran to its close or
    // could not be prepared.
    this.on([FightEvent.FIGHT_CLOSE, FightEvent.PREPARE_ERROR], this.showPowerGain);
    this.on(GuideEvent.finish, this.checkHasNewChengHao);
    this.on(AccountEvent.LOGIN, () => this.askForOrders(() => gmgr.get(EMgr.ADDITIONAL)?.getOffLineInfo()));
    this.on(UIEvent.GAME_HIDE, () => {
      const times = gmgr.get(EMgr.ADDITIONAL)?.getXiuWeiTimes();
      if (times) sdk.onMsg(SdkMsg.SEND_XIUWEI, times);
    });
  }

  private showPowerGain(): void {
    // A sum of zero or less shows no tip but is still cleared, so that a loss does not reduce the
    // next gain.
    if (this.powerGain > 0) gui.showTips(`fight_${ceMgr.fightNum}_+${this.powerGain}`);
    this.powerGain = 0;
  }

  private onNewLevel(): void {
    sdk.onMsg(SdkMsg.TRACK_KVT_EVENT, { type: KVTTrackEvent.LEVEL_UP });
    // The same result layer serves several kinds of rise, so parm tells it that the user's level
    // is meant.
    sequenceLayerMgr.add({
      layerName: RISE,
      popType: SequenceLayerType.Normal,
      priority: SequenceLayerPriority.UPLV,
      parm: { type: EUpGradeType.USERLV },
    });
  }
}
