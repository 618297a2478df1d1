import { EMgr, EXlsName, gd, gnet, gui, gxls, IManager, type Reply } from '@/game';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { BEFORE_OTHERS } from '@/core/events/serverData';
import type { RequestOf } from '@/core/events/reply';
import { commonMgr } from '@/shell/common/commonMgr';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { uiLink } from '../links/uiLink';
import { systemOpenMgr } from '../openings/systemOpenMgr';
import { PointEvent, pointMgr } from '../points/pointMgr';
import { Timer } from '@/core/time/timer';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { isOpenDayEnough } from '../time/serverOpening';
import { openGuide } from './runner/openGuide';
import { EGuideType, GuideEvent, GuideLocalSaveKey, GuideProto, IS_GUIDING } from './guideTypes';
import { gParser, GuideXlsName, type StoryProgress } from './script/guideParser';
import type { TriggerNodeRow } from './script/guideRows';
import { commandOf, GUIDTYPE, type GuideTask } from './script/guideTask';
import { localGuideCtl, type TriggeredGuide } from './script/localGuideCtl';

/** A player's guide progress as the server stores it. */
export interface GuideRecord {
  juQing?: StoryProgress;
  /** The triggered guides that have been started on any device. */
  trigger?: number[];
}

declare module '@/core/registry' {
  interface Managers {
    guide: GuideManager;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    guide?: GuideRecord;
  }
}

/** The device storage key of a developer switch that disables all guides. */
const SKIPPED = '_$GuidingSkip';
/** Milliseconds that a new guide leaves for the rewards of the deed that triggered it. No guide talks over an open screen. */
const REWARDS_FIRST = 500;
const OVER: StoryProgress = { id: -1 };

/** Tracks the player's guide progress, on the server and on the device, and starts the next guide. */
export class GuideManager extends IManager {
  /** The line of the story that the player has reached. */
  juQing: StoryProgress = OVER;
  /** The last line that the server knows to be done. */
  private _confirmed = 0;
  /** The main tab on which a triggered guide has started since the player came there. */
  private _guidedTab = '';

  constructor() {
    super(EMgr.GUIDE);
    this.onLoginData((isNew, { guide }) => this.setData(guide, isNew), BEFORE_OTHERS);
    this.onPush('guide', this.notify);
    this.onproto(GuideProto, this.onReply);
    this.on([PointEvent.DATA, PointEvent.CHANGE], this.trigger);
    this.on(GuideEvent.finish, this.confirmEnd);
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => this.dropKnownWays(name));
  }

  // --- What the server tells

  /** Called at each login. If the server sends no guide record, no guide is shown. */
  setData(guide: GuideRecord | undefined, isNew: boolean): void {
    const { juQing = OVER, trigger = [] } = guide ?? {};
    if (isNew) {
      this.juQing = juQing;
      this._confirmed = juQing.id ?? 0;
      localGuideCtl.initData();
      for (const id of trigger) if (!localGuideCtl.getTrigger(id)) localGuideCtl.delTriGeer(id);
    } else this.reach(juQing);
  }

  notify(_route: string, { juQing }: GuideRecord): void {
    if (juQing) this.reach(juQing);
  }

  /** The server's progress may lag behind the running guide, so it never moves the guide back. */
  private reach({ id = 0 }: StoryProgress): void {
    const { id: now = 0 } = this.juQing;
    if (id !== -1) this._confirmed = Math.max(this._confirmed, id);
    if (id === -1 || (now !== -1 && id > now)) this.juQing = { id };
  }

  private onReply(answer: Reply<(typeof GuideProto)[keyof typeof GuideProto]>): void {
    const isStory = !answer.rc && answer.body?.type === EGuideType.JU_QING;
    if (answer.route === GuideProto.GUIDENEXT) {
      if (isStory) this.reach({ id: answer.body?.id });
      this.emit(GuideEvent.GUIDENEXT, answer);
    } else if (answer.route === GuideProto.GUIDESKIP) {
      if (isStory)
        this.reach({ id: gxls.getter.getTempByIdAndName(EXlsName.TEMP_PLOT_GUIDE, answer.body?.step)?.at(-1)?.id });
      this.emit(GuideEvent.GUIDESKIP, answer);
    } else {
      if (isStory) this.reach(OVER);
      this.emit(GuideEvent.GUIDESKIPALL, answer);
    }
  }

  // --- When guides start

  /** Starts the story where the player left it, or the next guide that was triggered. */
  check(type: EGuideType): void {
    if (gd.val(IS_GUIDING)) return;
    if (gd.local.get(SKIPPED, false)) this.leaveOut(type);
    else if (type === EGuideType.JU_QING) this.checkStory();
    else this.checkTriggered();
  }

  private leaveOut(type: EGuideType): void {
    if (type === EGuideType.LOCAL_GUIDE) localGuideCtl.delAllTriGeer();
    else if (!this.isOverJuQing()) this.guideskipall({ type });
  }

  isOverJuQing(): boolean {
    return gParser.ckeckIsOverPlot(this.juQing) || !gParser.linkMaxItem();
  }

  /** Whether the story would start with its first step, a battle that the player dreams. */
  get isDreamNext(): boolean {
    return !this.isOverJuQing() && isDream(this.storyStart());
  }

  /** Whether the story is running and hasn't come to the step after the dream. */
  get isDreaming(): boolean {
    return !!gd.val(IS_GUIDING) && isDream(gParser.getCurStarID(this.juQing.id ?? 0, EGuideType.JU_QING) ?? 1);
  }

  private checkStory(): void {
    if (!this.isOverJuQing()) openGuide(this.storyStart(), GuideXlsName.plot);
  }

  /** The step after the last completed one; an interrupted step restarts. */
  private storyStart(): number {
    const type = EGuideType.JU_QING;
    const { id = 0 } = this.juQing;
    const step = gxls.getter.getByIdAndName(EXlsName.PLOT_GUIDE, id)?.step;
    const isDone = gxls.getter.getTempByIdAndName(EXlsName.TEMP_PLOT_GUIDE, step)?.at(-1)?.id === id;
    return (isDone ? gParser.getNextStarID(id, type) : gParser.getCurStarID(id, type)) ?? 1;
  }

  private checkTriggered(): void {
    this.wakeWaiting();
    // A guide never leads away from an open screen. The main screen asks again when the last one closes.
    if (gui.getLayerCount() || gui.getLoadingCount()) return;
    const next = this.nextTriggered();
    if (!next) return;
    if (gxls.getter.getByIdAndName(EXlsName.GLOBAL_GUIDE, next.id)) {
      this._guidedTab = commonMgr.scMainLayerName;
      openGuide(next.id, GuideXlsName.global);
    } else {
      // Drop a guide that is no longer in the tables.
      localGuideCtl.delTriGeer(next.id);
      this.checkTriggered();
    }
  }

  /** The triggered guide for the main tab that is open. One starts for each visit, so that guides never follow each other. */
  private nextTriggered(): TriggeredGuide | undefined {
    const here = commonMgr.scMainLayerName;
    if (here && here === this._guidedTab) return undefined;
    return localGuideCtl.getTriggerForShift(({ id }) => [undefined, here].includes(tabOf(id)) && !isTooEarly(id));
  }

  /** Called when the player has come to another main tab. */
  arrive(): void {
    this._guidedTab = '';
    if (this.hasWaitGuides()) this.queueCheck();
  }

  /** Whether a triggered guide is about to start where the player is. */
  hasWaitGuides(): boolean {
    return !!this.nextTriggered() || localGuideCtl.DoNotDaysYets.some((id) => isDay(nodeOf(id)));
  }

  /** Starts the next triggered guide when the player is free. */
  queueCheck(): void {
    const check = () => this.check(EGuideType.LOCAL_GUIDE);
    sequenceLayerMgr.add(
      { layerName: check, popType: SequenceLayerType.Normal, priority: SequenceLayerPriority.GUIDE },
      true,
    );
  }

  /** Starts the guides that the player's progress has triggered. */
  private trigger(): void {
    const before = localGuideCtl.TriggerData.length;
    for (const node of Object.values(gxls.getter?.getConfigByName(EXlsName.TRIGGER_NODE) ?? {})) {
      const isKnown = localGuideCtl.includeFinishID(node.guide) || localGuideCtl.getTrigger(node.guide);
      if (isKnown || !isReached(node)) continue;
      if (isDay(node)) setOff(node);
      else localGuideCtl.addWaitDayTriGeer(node.id);
    }
    if (localGuideCtl.TriggerData.length > before)
      Timer.to(gd.sysTs + REWARDS_FIRST)
        .then(() => this.queueCheck())
        .start();
  }

  private wakeWaiting(): void {
    const { DoNotDaysYets: waiting } = localGuideCtl;
    for (let index = waiting.length - 1; index >= 0; index--) {
      const node = nodeOf(waiting[index]!);
      if (!isDay(node)) continue;
      localGuideCtl.delWaitDayTriGeer(index);
      if (node && !localGuideCtl.includeFinishID(node.guide)) setOff(node);
    }
  }

  /** Drops the waiting guides that only point the way to a screen which the player has now found without them. */
  private dropKnownWays(layer: string): void {
    if (gd.val(IS_GUIDING)) return;
    for (const { id } of localGuideCtl.TriggerData) {
      if (!isOnlyWayTo(layer, id)) continue;
      localGuideCtl.delTriGeer(id);
      this.guidenext({ type: EGuideType.LOCAL_GUIDE, id });
    }
  }

  // --- While one runs

  /** Returns whether a reply will arrive, either now or after a reconnection. */
  guidenext(request: RequestOf<typeof GuideProto.GUIDENEXT>): boolean {
    return gnet.send(GuideProto.GUIDENEXT, request, false, true) || !gnet.ready();
  }
  guideskip(request: RequestOf<typeof GuideProto.GUIDESKIP>): boolean {
    return gnet.send(GuideProto.GUIDESKIP, request, false, true) || !gnet.ready();
  }

  guideskipall(request: RequestOf<typeof GuideProto.GUIDESKIPALL>): boolean {
    return gnet.send(GuideProto.GUIDESKIPALL, request, false, true) || !gnet.ready();
  }

  /** Whether the server must confirm the line before it completes. This applies to taps and choices in the story. */
  needSend(task: GuideTask, type: EGuideType): boolean {
    if (type !== EGuideType.JU_QING) return !!task.upload;
    const command = commandOf(task);
    return command === GUIDTYPE.FINGER || command === GUIDTYPE.SELECTOR;
  }

  /** Records the line as the guide's current one. */
  recordOnceID(startID: number, taskID: number, type: EGuideType): void {
    if (type === EGuideType.JU_QING) {
      const { id: last = 0 } = this.juQing;
      this.juQing = { id: taskID };
      // A step that ends with a text has no tap to report, so report it here.
      if (last > this._confirmed && gParser.getCurStarID(last, type) !== gParser.getCurStarID(taskID, type))
        this.guidenext({ id: last, type });
      return;
    }
    const guide = localGuideCtl.getTrigger(startID);
    const step = gxls.getter.getByIdAndName(EXlsName.GLOBAL_GUIDE, taskID)?.step;
    if (guide) localGuideCtl.setTriGeer({ ...guide, curID: taskID, step: step ?? guide.step });
  }

  private confirmEnd(): void {
    const { id = 0 } = this.juQing;
    if (id > this._confirmed && gParser.ckeckIsOverPlot(this.juQing)) this.guidenext({ id, type: EGuideType.JU_QING });
  }

  finishOneLocalGuide(startID: number): void {
    localGuideCtl.delTriGeer(startID);
  }

  // --- How the player reads

  /** The text speed: 1 is normal and 2 is fast. */
  getTxtSpeed(): 1 | 2 {
    return gd.user.get<number>(GuideLocalSaveKey.txtDialogSpeed, 1) === 2 ? 2 : 1;
  }
  getTxtAuto(): boolean {
    return gd.user.get(GuideLocalSaveKey.txtDialogAuto, false);
  }
}

const isDream = (start: number) =>
  gxls.getter.getByIdAndName(EXlsName.PLOT_GUIDE, start)?.ext === EFightTypeExt.FIRST_FIGHT;
const nodeOf = (id: number): TriggerNodeRow | undefined => gxls.getter.getByIdAndName(EXlsName.TRIGGER_NODE, id);
/** The layer of the main tab on which a guide begins; a guide without one can begin anywhere. */
function tabOf(guide: number): string | undefined {
  const [link] = gParser.getTaskListOnceStep(guide, GuideXlsName.global)[0]?.command.atLinkIds ?? [];
  return gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.key;
}
/** The links whose opening triggers a guide. */
const linksOf = (guide: number) =>
  Object.values(gxls.getter.getConfigByName(EXlsName.TRIGGER_NODE) ?? {}).flatMap((node) =>
    node.guide === guide && node.linkId ? node.linkId : [],
  );
/** Whether a guide leads to a feature that hasn't been announced yet. */
const isTooEarly = (guide: number) => linksOf(guide).some((link) => systemOpenMgr.isAhead(link));
/** Whether a guide consists of one finger, on the way to this layer. */
function isOnlyWayTo(layer: string, guide: number): boolean {
  const [line, ...more] = gParser.getTaskList(guide, GuideXlsName.global);
  const isFinger = !!line && !more.length && commandOf(line) === GUIDTYPE.FINGER;
  return (
    isFinger && linksOf(guide).some((link) => gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.key === layer)
  );
}
const isReached = ({ linkId, point = 0, para = 0 }: TriggerNodeRow) =>
  linkId ? uiLink.checkLinkForPoint(linkId) && uiLink.checkLinkForOpenDay(linkId) : pointMgr.check(point, para);
const isDay = (node: TriggerNodeRow | undefined) => isOpenDayEnough(node?.openDay ?? 0);

function setOff({ guide }: TriggerNodeRow): void {
  localGuideCtl.addTrigger({
    id: guide,
    curID: guide,
    step: gxls.getter.getByIdAndName(EXlsName.GLOBAL_GUIDE, guide)?.step ?? 1,
  });
}

export const guideMgr = new GuideManager();
