import { EXlsName, gd, gnet, gui, gxls, UIEvent } from '@/game';
import { copyNode, instantiate, type Node, tween, UIBase } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import type { PointCell } from '@/config/lookups/pointText';
import type { FrameAddress } from '@/engine/assets/frameSource';
import type { PrefabElement } from '@/engine/prefab/element';
import { type BagChange, BagEvent } from '@/items/bag/bagData';
import { PointEvent, pointMgr } from '../points/pointMgr';
import { EStow, GuideEvent } from '../guide/guideTypes';
import { uiLink } from '../links/uiLink';
import { offerFestival } from '../main/offers';
import { redPointMgr } from '../redPoints/redPointMgr';
import { TimeTriggerEvent } from '../time/timeTriggerMgr';
import { ActivityEvent } from '@/activities/activityEvents';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { ActivityProto } from '@/activities/activityProto';
import { ButtonColumn } from './buttonColumn';
import { lightButtons } from './buttonLight';
import { BUTTON_EVENTS, buttonsAfter, isTemplateAmong } from './buttonNews';
import { columnTabs, mainButtonOf, redPointOf } from './mainButtons';
import { activityConfig, type ButtonPanel, clicks, MainButtonsEvent, refreshers } from './refreshers';
import { type ActivityEntry, PfActivityEntry } from './pfActivityEntry';
import './plainButtons';
import { SmallButtons } from './smallButtons';
import './taskButtons';
import './timedButtons';
import { watchInvasion } from './worldBossButton';

/**
 * The height that each column can't use: the header above and its arrow below, then the world's task panel on the left
 * and the small buttons on the right.
 */
const COLUMN_MARGINS = [492, 520];

/** The button that a guide presents. */
const PRESENTED = 'lyActivityBeginners';

/** Manages the main screen's buttons: their visibility on each tab and their click actions. */
export class PfMainUIBtns extends UIBase implements ButtonPanel {
  btns: Node[] = [];
  /** Contents of the columns at the edges: left, then right. */
  btnContents: Node[] = [];
  small_btm!: Node;
  /** The template for the buttons of limited-time activities, which are created on demand. */
  pfActivityEntry!: PrefabElement;
  /** The folded and open frames of the button that folds the small buttons. */
  btnMoreSpfs: FrameAddress[] = [];

  /** On which main tabs each column shows. */
  layetShow: readonly (readonly number[])[] = columnTabs;

  private readonly teQuanShiID = 2243;
  private _holdType = 0;
  private _btnLockList: { btn: Node; type: PointCell; num: number }[] = [];
  private readonly scheduleCbs: (() => void)[] = [];
  private readonly _scheduleCbs_1s = new Map<string, () => void>();
  private columns: ButtonColumn[] = [];
  private small: SmallButtons | null = null;

  override onInit(): void {
    this.subscribe();
  }

  /** Called once, after the main screen has created its layer stack. */
  regist(): void {
    this._scheduleCbs_1s.clear();
    // The flash sale's button depends on the answer.
    gnet.query(ActivityProto.GET_MIANFEI_COST, {});
    this.small = new SmallButtons(this.small_btm, this.btnMoreSpfs, (button) => this.refreshBtnShow(button));
    this.btns = [...this.btns, ...this.small.buttons];
    for (const button of this.btns) {
      this.refreshBtnShow(button);
      this.bindButton(button);
    }
    this.columns = this.btnContents.map(
      (content, index) => new ButtonColumn(content, index, index > 0, () => this.node.height - COLUMN_MARGINS[index]!),
    );
    this.node.on('size-changed', this.arrange, this);
    this.refreshEntries();
    this.scheduleCbs.push(
      ...this.columns.map((column) => () => column.check()),
      () => this.small!.check(),
      () => lightButtons(this.btns),
      watchInvasion,
    );
    this._activeBtnContents();
    this.schedule(this.tick, 1);
    this.small.checkLocks(true);
  }

  private bindButton(button: Node): void {
    const { name } = button;
    gui.onclick(button, () => (clicks[name] ? clicks[name]() : uiLink.open(name)), true);
    redPointMgr.setRedPointNode(redPointOf(name), button, [35, 30]);
    const layer = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, name);
    const { point: type, para = 0 } =
      gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, layer?.lowestLinkId || layer?.linkId) ?? {};
    if (type && !pointMgr.check(type, Number(para))) this._btnLockList.push({ btn: button, type, num: Number(para) });
  }

  private tick(): void {
    for (const check of this.scheduleCbs) check();
    for (const callback of this._scheduleCbs_1s.values()) callback();
  }

  everySecond(name: string, callback: (() => void) | null): void {
    if (callback) this._scheduleCbs_1s.set(name, callback);
    else this._scheduleCbs_1s.delete(name);
  }

  // --- Which of them show

  get holdType(): number {
    return this._holdType;
  }
  /** Sets the index of the current main tab. */
  set holdType(index: number) {
    const isNew = index !== this._holdType;
    this._holdType = index;
    this.refreshBtnShowByHoldType();
    if (isNew) this._activeBtnContents();
  }

  private _activeBtnContents(): void {
    this.columns.forEach((column, index) =>
      column.showTab(this._holdType, this.layetShow[index]?.includes(this._holdType) ?? true),
    );
  }

  refreshBtnShowByHoldType(): void {
    for (const button of this.btns) this.refreshBtnShow(button);
    this.refreshEntries();
    this.arrange();
    lightButtons(this.btns);
  }

  refreshBtnShowByName(names: readonly string[]): void {
    for (const button of this.btns) if (names.includes(button.name)) this.refreshBtnShow(button);
    this.refreshEntries(names);
    this.arrange();
  }

  refreshBtnShow(button: Node): void {
    const { name } = button;
    if (button.getComponent(PfActivityEntry)) return;
    const { tabs, own } = mainButtonOf(name) ?? {};
    const refresher = refreshers[name];
    const isOffTab = !!tabs && !tabs.includes(this._holdType);
    const leadsNowhere = !clicks[name] && !uiLink.isOffered(name);
    if (isOffTab || leadsNowhere || this.small?.isFolded(button)) button.active = false;
    else if (refresher) refresher(button, this);
    else button.active = !own && uiLink.check(name);
  }

  /** Asks the registered activities for their times: the named ones, or all. */
  private refreshEntries(names?: readonly string[]): void {
    for (const config of activityConfig) {
      const { btnName } = config;
      if (names && !names.includes(btnName)) continue;
      const span = config.span();
      if (span) this.refrehActivity({ btnName, startTs: span.startTs, endTs: span.endTs });
      else this.entryOf(btnName)?.hide();
    }
  }

  /** Creates the activity's entry in the first column if needed, and updates its times. */
  refrehActivity(entry: ActivityEntry): void {
    (this.entryOf(entry.btnName) ?? this.addEntry(entry)).updateTime(entry.startTs, entry.endTs);
  }

  private entryOf(name: string): PfActivityEntry | null | undefined {
    return this.btnContents[0]!.childByName(name)?.getComponent(PfActivityEntry);
  }

  private addEntry(entry: ActivityEntry): PfActivityEntry {
    const {
      frames = [],
      redPoint,
      uiLink: link,
    } = activityConfig.find(({ btnName }) => btnName === entry.btnName) ?? {};
    const node = instantiate(this.pfActivityEntry);
    const component = node.getComponent(PfActivityEntry)!;
    // It starts hidden, so that its first appearance counts as one.
    node.active = false;
    component.panel = this;
    component.init({ redPoint, uilink: link, frames, ...entry });
    this.btnContents[0]!.addChild(node);
    this.btns.push(node);
    return component;
  }

  arrange(): void {
    for (const column of this.columns) column.arrange();
  }

  // --- What opens

  checkBtnShow(): void {
    const opened = this._btnLockList.filter(({ type, num }) => pointMgr.isChanged(type) && pointMgr.check(type, num));
    if (!opened.length) return;
    this._btnLockList = this._btnLockList.filter((one) => !opened.includes(one));
    for (const { btn } of opened) this.refreshBtnShow(btn);
    this.arrange();
  }

  checkSmallBtn(): void {
    this.small?.checkLocks();
  }

  private subscribe(): void {
    this.on(MainButtonsEvent.REFRESH, this.refreshBtnShowByName);
    this.on([TimeTriggerEvent.H_24, ActivityEvent.GET_ACTIVITY], this.refreshBtnShowByHoldType);
    this.on(GuideEvent.stowStep, this.guideHandler);
    this.on(BagEvent.BAG_CHANGE, this.askForFreeCoin);
    this.on(TemplateActivityEvent.CHANGE_INFO, (change, name) => {
      this.refreshBtnShowByName(buttonsAfter(name, change));
      this.announceFestival(change);
    });
    this.on([PointEvent.CHANGE, UIEvent.GLOBAL_MSG_STATE], (data, name) => {
      this.refreshBtnShowByName(buttonsAfter(name, data));
      this.checkBtnShow();
      this.checkSmallBtn();
    });
    const others = BUTTON_EVENTS.filter((name) => !this.events.includes(name));
    this.on(others, (data, name) => this.refreshBtnShowByName(buttonsAfter(name, data)));
  }

  /** Opens the pop-up of a changed festival if the player is idle on the home tab. */
  private announceFestival({ ids }: { ids: number[] }): void {
    const isIdle = this._holdType === 0 && !gui.getLayerCount() && !gd.val('isGuiding');
    if (isIdle && isTemplateAmong(ETemplateActivity.DXJRHD, ids)) offerFestival(true);
  }

  /** A guide presents a button: it flies from the middle of the screen to its place. */
  guideHandler({ type, stowStep }: { type: EStow; stowStep: string }): void {
    if (type === EStow.READY || stowStep !== PRESENTED) return;
    const ready = () => this.emit(GuideEvent.stowStep, { type: EStow.READY, stowStep });
    const button = this.btns.find(({ name, activeInHierarchy }) => name === stowStep && activeInHierarchy);
    if (!button || !uiLink.check(stowStep)) {
      ready();
      return;
    }
    const copy = copyNode(button);
    this.node.addChild(copy);
    copy.setPosition(0, 0);
    button.opacity = 0;
    this.emit(GuideEvent.mask, false);
    tween(copy)
      .to(2, { position: this.node.toLocal(button.worldPosition) }, { easing: 'smooth' })
      .call(() => {
        copy.destroy();
        button.opacity = 255;
        ready();
      })
      .start();
  }

  /** The price of the free coin depends on an item in the bag. */
  private askForFreeCoin({ ids }: BagChange): void {
    if (ids.includes(this.teQuanShiID)) gnet.query(ActivityProto.GET_MIANFEI_COST, {});
  }
}
