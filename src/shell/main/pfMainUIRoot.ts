import { convertSecondToTime, EMgr, gaudio, gd, gmgr, gui, gutil_char, isShowActiv } from '@/game';
import { fill, instantiate, type Node, part, type Skeleton, stopTweens, tween, UIBase } from '@/ui';
import { adaptLayout } from '@/ui/frame/helpers/arrange';
import { LayerStack, LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { BUILDER } from '@/core/constants/assetNames';
import { assets, type Kind } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { BlockInput } from '@/engine/input/blockInput';
import { CeEvent } from '@/player/ceMgr';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { SdkEvent } from '@/sdk/messages/sdkEvent';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { restartOffer } from '@/startup/restartGame';
import { PointEvent, pointMgr } from '../points/pointMgr';
import { PfMainUIBtns } from '../buttons/pfMainUIBtns';
import { CommonEvent, DailyTipEvent } from '../common/commonEvents';
import { commonMgr } from '../common/commonMgr';
import { EGuideType } from '../guide/guideTypes';
import { uiLink } from '../links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '../popUps/sequenceLayerMgr';
import { redPointMgr } from '../redPoints/redPointMgr';
import { dreamCurtain } from './dreamCurtain';
import { fast, HOME, mainTabs, slow, TASKS, type Transition, WORLD } from './mainTabs';
import { offerFestival, offerFirstRecharge } from './offers';
import { PfDreamCurtain } from './pfDreamCurtain';
import type { PfUserMsgTitle } from './pfUserMsgTitle';
import { TabLocks } from './tabLocks';

/** The head block shows these members of the player's record. */
const HEAD_KEYS: readonly string[] = ['name', 'icon', 'headIconFrame', 'lv', 'xiuWei'];
const HEAD_EVENTS = [CeEvent.FIGHT_CHANGE, 'main-giftHandler-refresh-vip'] as const;
const ADULT = 18;
const GAINS_AFTER = 0.8;
const TRANSITION_BLOCKS = 0.5;
/** The polling interval in seconds for a tab that is still loading. */
const PATIENCE = 0.5;
const SOUND_PIPE = 1;
/** The longest time in seconds for which clouds hide a map that is still loading. */
const MAP_PATIENCE = 1.5;
/** The star upgrade result, which closes when the main screen becomes visible. */
const RISE = 'lySMCardUpStarResult';
/** The layers whose opening or closing doesn't close it. The tribulation closes as soon as its result opens. */
const KEEP_RISE = [RISE, 'lyXLDuJie'];
const ONCE_PLAYED = 'lyXSTH';

/** The optional hooks that the main screen calls on a tab's layer. */
type MainLayer = UIBase & { onTop?(): void; walk?(dt: number): void };

/** The main screen: the header, the buttons and five tabs with a full screen each. */
export class PfMainUIRoot extends UIBase {
  panelTop!: Node;
  /** Holds the tabs' layers. */
  panelCenter!: Node;
  /** Holds the tab buttons, each named as its layer. */
  panelBottom!: Node;
  /** Small buttons that show on the home tab alone. */
  panelBottomSmall!: Node;
  panelRight!: Node;
  panelLeft!: Node;
  pfUserMsgTitle!: PfUserMsgTitle;
  /** The clouds of the tab transition. Their parent blocks touches meanwhile. */
  effect!: Skeleton;
  /** Covers everything until the first tab is ready. For a new player, it holds the curtain before the dream. */
  night!: Node;
  /** How long a minor may still play today. */
  leftTime!: Node;
  /** The light under the chosen tab. */
  btnEffect!: Node;
  /** Paths of the tabs' sounds. */
  audioClips: string[] = [];

  private _holdType = -1;
  private _lastType = -1;
  private readonly _layerStack = new LayerStack('MAINUI');
  private _uiBtns: PfMainUIBtns | null = null;
  private _worldHandler: MainLayer | null = null;
  private _leftTs = 0;
  private _isClick = false;
  private readonly locks = new TabLocks();

  static needs = ({ audioClips = [] }: Partial<PfMainUIRoot>): [path: string, kind: Kind][] =>
    audioClips.map((path) => [path, 'audio']);

  private get tabs(): readonly Node[] {
    return this.panelBottom.children;
  }
  private get heldName(): string {
    return this.tabs[this._holdType]?.name ?? '';
  }

  override onInit(): void {
    this.subscribe();
    this.locks.lock(this.tabs.filter(({ name }) => name !== TASKS));
    this.effect.onComplete = () => (this.effect.node.parent!.active = false);
    this.showHead(false);
    if (pointMgr.inited) this.locks.watchNotices();
    part(this, 'frame').on('active-changed', () => this.showHead(), this);
    // Before the last scene's pictures are released.
    if (gmgr.get(EMgr.GUIDE)?.isDreamNext) this.hangCurtain();
  }

  override start(): void {
    adaptLayout(this.panelBottom, 0);
    commonMgr.setScMainLayer(this._layerStack);
    this._layerStack.setInfo(this.panelCenter);
    this._uiBtns = this.getComponent(PfMainUIBtns);
    this._uiBtns?.regist();
    this._bindButtons();
    this._tapType(this.tabs[userMgr.getUserDataByKey('onlineMs') ? 0 : 2]!);
    const { age } = gmgr.get(EMgr.ACCOUNT) ?? {};
    if (age && age < ADULT) sdk.onMsg(SdkMsg.LEFT_ONLINE_TIME);
    this.scheduleOnce(() => gmgr.get(EMgr.ADDITIONAL)?.getOffLineInfo(), GAINS_AFTER);
    this.emit(DailyTipEvent.DAILY_TIP_CHECK);
  }

  private _bindButtons(): void {
    for (const tab of this.tabs) {
      redPointMgr.setRedPointNode(tab.name, tab, [40, 40]);
      if (tab.name === TASKS) gui.onclick(tab, () => gui.openLayer(TASKS), true);
      else
        gui.onclick0(tab, () => {
          this._isClick = true;
          this._onTapClick(tab);
        });
    }
    const home = this.panelBottom.childByName(HOME);
    const warning = home?.childByName('ZMWarWarning');
    if (warning) redPointMgr.setCustomRedPointNode('lyDFMain_lyZMMain_lyZMWarMain_warning', warning, home!);
    gui.onclick(this.pfUserMsgTitle.headNode, () => uiLink.open('lySettingUser'), 'GRAY');
    redPointMgr.setRedPointNode('lyNewServerActivities', part(this.panelTop, 'pfActivityBanner'), [90, 26]);
    // The widget takes the taps, so that no invisible button stays behind when it hides.
    gui.onclick(
      this.panelTop.find('btnDownload/pfDownloadSubPackage'),
      () => gui.openLayer('lyDownloadSubPackage'),
      true,
    );
    gui.onclick(this.find('frame/panel_top/pfDailyTips/btn'), () => this.emit(DailyTipEvent.DAILY_TIP_OPEN), true);
  }

  // --- Tabs

  private _onTapClick(tab: Node, param?: unknown): void {
    this._tapType(tab, param);
  }

  /** Shows the tab of that button. */
  _tapType(tab: Node, param: unknown = {}): void {
    const index = this.tabs.indexOf(tab);
    if (index < 0 || index === this._holdType) {
      uiLink.next(tab.name);
      return;
    }
    if (!this._checkGnOpen(index)) {
      uiLink.clear();
      return;
    }
    const transition = this.transitionTo(index);
    this.hold(index);
    this._layerStack.open(tab.name, param, (layer) => this.onShown(tab.name, index, transition, layer));
    this.schedule(this.checkLoading, PATIENCE);
  }

  private hold(index: number): void {
    if (this._holdType >= 0 && this._layerStack.get(this.heldName)) this._lastType = this._holdType;
    this._holdType = index;
    this.changeCurLayerName();
    const { x } = this.tabs[index]!;
    stopTweens(this.btnEffect);
    tween(this.btnEffect).to(0.16, { x }, { easing: 'quadOut' }).start();
    this.tabs.forEach((tab, at) => {
      const light = tab.childByName('light');
      if (light) light.active = at === index;
      // What lights the open tab's dot is in front of the player.
      const dot = tab.childByName(BUILDER.PFREDPOINT);
      if (dot) dot.opacity = at === index ? 0 : 255;
    });
  }

  /** Returns whether the tab is unlocked, and shows the reason if not. */
  _checkGnOpen(index: number): boolean {
    return this.locks.tryOpen(this.tabs[index]!);
  }

  /** Publishes the current tab's layer name for other systems. */
  private changeCurLayerName(): void {
    commonMgr.scMainLayerName = this.heldName;
  }

  private transitionTo(index: number): Transition | undefined {
    if (!mainTabs[index]?.hasTransition) return undefined;
    return this.tabs[index]!.name === WORLD && !this._layerStack.get(WORLD) ? fast : slow;
  }

  private onShown(name: string, index: number, transition: Transition | undefined, layer: MainLayer | undefined): void {
    if (!layer) return;
    if (!this.curtain) {
      if (this._lastType < 0) restartOffer.close();
      this.endNight();
    }
    if (this._uiBtns) this._uiBtns.holdType = this._holdType;
    if (!this._checkTop(name)) {
      if (!gd.val('isGuiding')) uiLink.clear();
      return;
    }
    layer.onTop?.();
    const isFirstMap = name === WORLD && !this._worldHandler;
    if (name === WORLD) {
      this._worldHandler = layer;
      gd.val('isCleanFirstLy', true);
    }
    this._layerStack.close('all', [name, WORLD]);
    if (name !== WORLD) gmgr.get(EMgr.GUIDE_LOW)?.delAllWaitLyName(WORLD);
    const isGuiding = !!gd.val('isGuiding');
    gmgr.get(EMgr.GUIDE)?.arrive();
    if (transition) {
      this.playEffect(transition);
      if (isFirstMap) this.holdClouds();
      const blocker = this.effect.node.parent!.getComponent(BlockInput)!;
      blocker.enabled = true;
      this.scheduleOnce(() => {
        blocker.enabled = false;
        uiLink.next(name, isGuiding);
      }, TRANSITION_BLOCKS);
    } else uiLink.next(name, isGuiding);
    const clip = this.audioClips[mainTabs[index]?.clip ?? -1];
    if (this._isClick && clip)
      this.load(clip, 'audio', null, (_error, sound) => sound && gaudio.effect(SOUND_PIPE, sound));
  }

  /** The story begins with a dream. Its battle comes first, and the world only after waking up. */
  private hangCurtain(): void {
    const curtain = instantiate(dreamCurtain);
    curtain.getComponent(PfDreamCurtain)!.onAwake = () => {
      if (this._layerStack.get(this.heldName)) this.endNight();
    };
    this.night.addChild(curtain);
    this.showBelow(false);
  }

  private get curtain(): Node | undefined {
    return this.night.childByName('dreamCurtain') ?? undefined;
  }

  private endNight(): void {
    if (!this.night.active) return;
    this.night.active = false;
    this.night.destroyAllChildren();
    this.showBelow(true);
  }

  /** What the curtain hides needn't be drawn, and the guide's skip button needn't keep clear of it. */
  private showBelow(isShown: boolean): void {
    for (const name of ['center', 'frame']) part(this, name).opacity = isShown ? 255 : 0;
  }

  /** False when the player has chosen another tab while this one was loading. */
  private _checkTop(name: string): boolean {
    this.panelBottomSmall.active = this._holdType === 0;
    fill(this, { pfChatShow: this._holdType === 0 && isShowActiv('lyChatMain') });
    if (name === this.heldName) return true;
    this._layerStack.top(this.heldName);
    return false;
  }

  private playEffect({ name, speed }: Transition): void {
    const effect = this.effect;
    effect.node.parent!.active = true;
    effect.speed = speed;
    effect.play(name);
  }

  /** The clouds stay closed until the pictures of the map are there. */
  private holdClouds(): void {
    const { speed } = this.effect;
    const latest = game.time + MAP_PATIENCE;
    const openWhenLoaded = () => {
      if (assets.loading && game.time < latest) return;
      this.effect.speed = speed;
      this.unschedule(openWhenLoaded);
    };
    this.effect.speed = 0;
    this.schedule(openWhenLoaded);
  }

  /** Returns to the previous tab if the new tab's layer failed to load. The first tab has none, and needs a restart. */
  private checkLoading(): void {
    const stack = this._layerStack;
    if (stack.isLoading(this.heldName)) return;
    // The story's first battle can begin before the first tab is there, and doesn't need it. Its curtain has a watch.
    if (this._lastType < 0 && (gmgr.get(EMgr.GUIDE)?.isDreaming || gmgr.get(EMgr.FIGHT)?.hasFightLayer)) return;
    this.unschedule(this.checkLoading);
    if (stack.get(this.heldName) || this._lastType === this._holdType) return;
    if (this._lastType < 0) {
      restartOffer.open();
      return;
    }
    gui.tidTip('NET_UNSTABLE');
    uiLink.clear();
    this.hold(this._lastType);
  }

  override lateUpdate(dt: number): void {
    this._worldHandler?.walk?.(dt);
  }

  // --- News

  private subscribe(): void {
    this.on(CommonEvent.scMainBottomBtn, this.onJump);
    this.on(CommonEvent.SCMAIN_EFFECT, () => this.playEffect(fast));
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.some((key) => HEAD_KEYS.includes(key))) {
        this.showHead();
        this._uiBtns?.refreshBtnShowByName(['lyExpandRedBag']);
      }
    });
    this.on(DailyTipEvent.DAILY_TIP_REFRESH, this._refreshDailyTip);
    this.on(SdkEvent.LEFT_ONLINE_TIME, ({ ts }) => {
      this._leftTs = ts * 1000 + gd.sysTs;
      this.schedule(this._dtLeftTime, 1);
    });
    this.on(PointEvent.CHANGE, () => this.locks.refresh());
    this.on(LayerStackEvent.UI_OPEN, this.onLayerOpened);
    this.on(LayerStackEvent.UI_CLOSE, this.onLayerClosed);
    this.on(HEAD_EVENTS, () => this.showHead());
  }

  private showHead(needCeTween = true): void {
    this.pfUserMsgTitle.setValue({ showRed: true, needCeTween });
  }

  private onJump({ layerName, param }: { layerName?: string; param?: unknown }): void {
    const tab = layerName ? this.panelBottom.childByName(layerName) : this.tabs[this._holdType];
    if (!tab) return;
    this._isClick = false;
    this._onTapClick(tab, param);
  }

  _refreshDailyTip({ active }: { active: boolean }): void {
    const tips = this.find('frame/panel_top/pfDailyTips');
    if (tips) tips.active = active;
  }

  _dtLeftTime(): void {
    const left = this.leftTime;
    left.active = true;
    const seconds = Math.max(0, (this._leftTs - gd.sysTs) / 1000);
    fill(left, { txt: `${gutil_char('SCMAIN_1')} ${convertSecondToTime(seconds)}` });
  }

  /** Hides the main screen while a full-screen layer covers it. */
  private uncover(visible: boolean, by: string): void {
    fill(this, { frame: visible, center: visible });
    if (visible && !KEEP_RISE.includes(by) && gui.getLayer(RISE)) gui.closeLayer(RISE);
  }

  private onLayerOpened({
    tag,
    name,
    isFirst,
    visible = true,
  }: {
    tag: string;
    name: string;
    isFirst: boolean;
    visible?: boolean;
  }): void {
    if (tag === 'GUI' && isFirst) {
      this.uncover(visible, name);
      gd.val('isCleanFirstLy', false);
    }
    if (this._layerStack.get(HOME)?.active && !gui.getLayerCount() && !gd.val('isGuiding')) offerFestival();
    if (name === 'lyFight' && this.curtain) {
      // The battle's screen lies above this one, and is empty at first.
      gui.getLayer(name)!.addChild(this.curtain);
      this.endNight();
    }
    if (name === 'lyActivityXRSC') gui.topLayer('lyShowReward');
  }

  private onLayerClosed({ tag, name, visible }: { tag: string; name: string; visible: boolean }): void {
    if (tag === 'GUI') this.uncover(visible, name);
    if (!gui.getAlertCount() && !gui.getLayerCount() && !gd.val('isGuiding')) {
      gd.val('isCleanFirstLy', true);
      const guides = gmgr.get(EMgr.GUIDE);
      if (guides?.hasWaitGuides()) {
        const begin = () => guides.check(EGuideType.LOCAL_GUIDE);
        sequenceLayerMgr.add(
          { layerName: begin, popType: SequenceLayerType.Normal, priority: SequenceLayerPriority.GUIDE },
          true,
        );
      }
    }
    if (name === ONCE_PLAYED) offerFirstRecharge();
  }

  override onRemove(): void {
    this._layerStack.clear();
  }
}
