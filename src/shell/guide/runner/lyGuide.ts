import { EMgr, gmgr, EXlsName, gd, gui, gxls, type Reply } from '@/game';
import { grayNodeState, isAlive, type Layers, type Node } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { hasPrefab } from '@/engine/assets/prefabs';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { uiLink } from '@/shell/links/uiLink';
import { guideMgr } from '../guideMgr';
import {
  BATTLE_HEADER,
  DilogEvent,
  EGuideType,
  EStow,
  GuideCloseMask,
  GuideEvent,
  GuideKeepOnUIs,
  type GuideProto,
  GuidingFightKey,
} from '../guideTypes';
import { gParser, type GuideTable, GuideXlsName } from '../script/guideParser';
import type { PlotTextRow } from '../script/guideRows';
import { commandOf, GUIDESTEPSTATUE, GUIDTYPE, type GuideTask } from '../script/guideTask';
import { localGuideCtl } from '../script/localGuideCtl';
import { gCommand } from './guideCommand';
import type { GuideDebug } from './guideDebug';
import { GuideStage } from './guideStage';
import { endGuiding } from './openGuide';
import { Patience } from './patience';
import type { SelectPanel } from './selectPanel';
import { bringIntoView, hasClosable, isBattleOpen, isShown, isUnderWay, needsOwnTaps } from './screens';
import { ServerWord } from './serverWord';
import { SkipSpot } from './skipSpot';
import { guideGoNext, guideGoNextStep } from './stepConditions';
import { TargetSearch } from './targetSearch';

/** Seconds allowed for a screen to settle after its link opens it, or after a battle ends. */
const SETTLING = 0.1;
/** The pause in seconds before pointing at a found target, which may still be moving. */
const FOUND_PAUSE = 0.4;
/** The timeouts in seconds after which the guide continues by itself. */
const PATIENCE = { screen: 4, walk: 60, ready: 3, open: 0.5 } as const;

/**
 * Runs a guide line by line, above all other screens. It waits for screens, battles and the server. Any of these may
 * never respond, so every wait has a timeout and the skip button always works.
 */
export class LyGuide extends GuideStage {
  selects!: SelectPanel;
  btnClose!: Node;
  blockInputMask!: Node;
  debug!: GuideDebug;

  /** The node that the finger points at. */
  targetNode: Node | null = null;
  /** A developer mode in which the finger taps automatically. */
  playing = false;
  /** A developer mode that locates the targets of all guides without tapping them. */
  checkAllBtn = false;

  private startID = 1;
  private sendType: number = EGuideType.JU_QING;
  private xlsName: GuideTable = GuideXlsName.plot;
  /** The first lines of the steps to come. */
  private ids: number[] = [];
  private _tasks: GuideTask[] = [];
  private _curTasks: GuideTask | null = null;
  private curID = 0;

  /** Whether the server must confirm the current line. */
  private sendTag = false;
  private readonly _server = new ServerWord();

  private _asynNextCB: (() => void) | null = null;
  private waitStowStr = '';
  private readonly readyStow = new Set<string>();
  private readonly _wait = new Patience();
  private _skipSpot?: SkipSpot;
  private readonly _search = new TargetSearch(this.priority + 1, () => this.skipHandler());

  // --- From its opening to its end

  override init({
    startID = 1,
    sendType = 10001,
    xlsName = GuideXlsName.plot,
    isDebug = false,
  }: Layers['lyGuide'] = {}): void {
    this.startID = startID;
    this.sendType = sendType;
    this.xlsName = xlsName;
    if (sendType === EGuideType.LOCAL_GUIDE) guideMgr.guidenext({ type: sendType, id: startID });
    this.subscribe();
    this.talk.mayContinue = () => !this._server.isSending;
    this.selects.mayChoose = () => !this._server.isSending;
    gui.onclick(this.btnClose, () => this.skip(), true);
    this._skipSpot = new SkipSpot(this.btnClose, this.talk.guideTopBtns.node);
    this.showMaskBg(false);
    this.debug.node.active = this.btnClose.active = isDebug;
    if (isDebug) this.debug.open(this);
    // Wait a frame, because the screen that opened the guide may still be updating.
    else this.scheduleOnce(() => this.run(startID, xlsName));
  }

  /** Runs a guide from a line on, or only the steps that begin with the given lines. */
  run(startID: number, table: GuideTable, ids = gParser.getSteps(startID, table)): void {
    this.startID = startID;
    this.xlsName = table;
    this.ids = ids;
    gui.topLayer('lyGuide');
    this.runTaskList();
  }

  private runTaskList(): void {
    const id = this.ids.shift();
    if (id === undefined) {
      gui.closeLayer(this);
      return;
    }
    this._tasks = gParser.getTaskListOnceStep(id, this.xlsName);
    this.goTo(GUIDESTEPSTATUE.READ);
  }

  override onRemove(): void {
    endGuiding();
    if (this.sendType === EGuideType.LOCAL_GUIDE) guideMgr.finishOneLocalGuide(this.startID);
    else if (gParser.ckeckIsOverPlot(guideMgr.juQing)) {
      this.emit(GuideEvent.finishAllJuQing);
      sdk.onMsg(SdkMsg.GUIDE_FINISH);
    }
    this._search.stop();
    this.emit(GuideEvent.finish, { startID: this.startID });
    guideMgr.queueCheck();
  }

  // --- The phases of a line

  protected override stepReadCB(): void {
    const task = (this._curTasks = this._tasks.shift() ?? null);
    this.btnClose.active = false;
    if (!task) return this.nextStep();
    this.curID = task.id;
    this.sendTag = guideMgr.needSend(task, this.sendType);
    this._server.clear();
    const [link] = task.command.atLinkIds;
    if (!link) return this.nextStep();
    const come = () => this.comeTo(link, task);
    if (isBattleOpen()) this._wait.begin(() => (isBattleOpen() ? Infinity : SETTLING), come);
    else come();
  }

  private comeTo(link: number, task: GuideTask): void {
    if (isShown(gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.key)) return this.nextStep();
    if (commandOf(task) !== GUIDTYPE.TXT) this.talk.hide();
    const goOn = () => {
      if (this._curTasks !== task || this.cmdStep !== GUIDESTEPSTATUE.READ) return;
      this._wait.stop();
      this.nextStep();
    };
    this._wait.begin(PATIENCE.screen, goOn);
    // Skip the step if its screen is locked.
    if (!uiLink.goto(link, goOn, [this.node.name])) this.skipHandler();
  }

  protected override stepStarCB(): void {
    const task = this._curTasks;
    if (!task) return this.nextStep();
    guideMgr.recordOnceID(this.startID, task.id, this.sendType);
    if (guideGoNext(task)) return this.nextStep();
    if (guideGoNextStep(task)) return this.skipHandler();
    this.btnClose.active = true;
    const { stowStep } = task.command;
    if (!stowStep || this.readyStow.delete(stowStep)) return this.stepStarCBAction();
    this.waitStowStr = stowStep;
    this.emit(GuideEvent.stowStep, { type: EStow.WAITING, stowStep });
    // Not every screen signals that it is ready, so being open for a moment also counts.
    this._wait.begin(
      () => (isUnderWay() ? Infinity : isShown(stowStep) ? PATIENCE.open : PATIENCE.ready),
      // The rest of the step would point at a screen that never came.
      () => (hasPrefab(stowStep) && !isShown(stowStep) ? this.skipHandler() : this.tagStowStep(stowStep)),
    );
  }

  private tagStowStep(name: string): void {
    if (this.waitStowStr !== name) {
      this.readyStow.add(name);
      return;
    }
    this.waitStowStr = '';
    this._wait.stop();
    // The step may have become unnecessary during the wait.
    if (guideGoNextStep(this._curTasks!)) this.skipHandler();
    else this.stepStarCBAction();
  }

  private stepStarCBAction(): void {
    const { delayTime } = this._curTasks!;
    if (delayTime) this._wait.begin(delayTime, () => this.runCommand());
    else this.runCommand();
  }

  private runCommand(): void {
    const task = this._curTasks!;
    const command = commandOf(task);
    if (!command) {
      console.warn(`inexistent command type ${task.command.handlerType}`);
      return this.nextStep();
    }
    let isDone = false;
    gCommand[command](this, task, () => {
      // Ignore a repeated completion, or one for a line that the player has skipped.
      if (isDone || this._asynNextCB || this._curTasks !== task) return;
      isDone = true;
      if (commandOf(task) !== GUIDTYPE.TXT) this.talk.takeFigureAway();
      this.nextStep();
    });
  }

  protected override stepEndCB(): void {
    this.pointer.hide();
    this.selects.hide();
    this._curTasks = null;
    if (this._tasks.length) this.goTo(GUIDESTEPSTATUE.READ);
    else this.runTaskList();
  }

  /** Skips the rest of the step. */
  private skipHandler(): void {
    const last = this._tasks.at(-1);
    if (last) guideMgr.recordOnceID(this.startID, last.id, this.sendType);
    this._tasks = [];
    this.abandon();
    this.goTo(GUIDESTEPSTATUE.END);
  }

  /** Cancels everything that the current line is waiting for. */
  private abandon(): void {
    this._curTasks = null;
    this.asynNextCB = null;
    // Or else the lines for the skipped battle would be spoken in the next one.
    gd.val(GuidingFightKey, 0);
    this.waitStowStr = '';
    this._wait.stop();
    this._server.clear();
    this._search.stop();
    this.talk.hide();
    this.showMaskBg(false);
  }

  private clearAllTask(): void {
    this._tasks = [];
    this.ids = [];
  }

  override update(dt: number): void {
    super.update(dt);
    this._wait.step(dt);
    this._server.step(dt);
    // A battle that goes on after its step was skipped belongs to the player.
    const isLeftToPlayer = this.cmdStep === GUIDESTEPSTATUE.READ && isBattleOpen();
    this.blockInputMask.active = !isLeftToPlayer && !needsOwnTaps();
    // A dialogue's own skip button covers this one.
    if (gui.checkLayer('lyDilog')) return;
    const isInBattle = gui.checkLayer('lyFight') || guideMgr.isDreaming;
    const hasHeader = isInBattle && !gmgr.get(EMgr.FIGHT)?.hasResultLayer;
    this._skipSpot?.step(dt, hasHeader ? BATTLE_HEADER : 0);
  }

  // --- Waiting for screens and battles

  /** The continuation to run once the line's screen has opened or its battle has ended. */
  get asynNextCB(): (() => void) | null {
    return this._asynNextCB;
  }
  set asynNextCB(done: (() => void) | null) {
    this._asynNextCB = done;
    this.unschedule(this.scheduleLater);
    this._wait.stop();
    if (done)
      this._wait.begin(
        () => this.patience(),
        () => this.scheduleLater(),
      );
  }

  private patience(): number {
    const { fighting, isPreparing } = gmgr.get(EMgr.FIGHT) ?? {};
    if (fighting || isPreparing || gui.checkLayer('lyFight') || gui.checkLayer('lyDilog')) return Infinity;
    return this._curTasks && commandOf(this._curTasks) === GUIDTYPE.GUIDEPOS ? PATIENCE.walk : PATIENCE.screen;
  }

  /** Continues after a short delay, so that the screen has settled. */
  linkOpened(): void {
    this.unschedule(this.scheduleLater);
    if (this._asynNextCB) this.scheduleOnce(this.scheduleLater, SETTLING);
  }

  private scheduleLater(): void {
    const done = this._asynNextCB;
    this.asynNextCB = null;
    done?.();
  }

  setFightingUI(done: () => void): void {
    this.asynNextCB = done;
    this.talk.hide();
    this.pointer.hide();
    this.showMaskBg(false);
  }

  private subscribe(): void {
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => this.onLayer(name));
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => this.readyStow.delete(name));
    this.on(GuideEvent.GUIDENEXT, this.onConfirmed);
    this.on([GuideEvent.GUIDESKIP, GuideEvent.GUIDESKIPALL], this.onSkipped);
    this.on(GuideEvent.skipAllStep, this.skipAll);
    this.on(GuideEvent.mask, this.showMaskBg);
    this.on(GuideEvent.stowStep, ({ type, stowStep }) => {
      if (type === EStow.READY) this.tagStowStep(stowStep);
    });
    this.on([FightEvent.FIGHT_FINISH, DilogEvent.finish], () => {
      if (!this._asynNextCB) return;
      gd.val(GuidingFightKey, 0);
      this.linkOpened();
    });
  }

  private onLayer(layer: string): void {
    if (layer === gParser.getlyName(this._curTasks)) this.linkOpened();
    if (GuideKeepOnUIs.includes(layer)) {
      this.showMaskBg(false);
      this.pointer.block('LYGUIDE_3');
    } else if (layer === 'lyDilog') {
      this.showMaskBg(false);
      this.pointer.hide();
      gui.topLayer(layer);
    } else gui.topLayer('lyGuide');
  }

  private onConfirmed({ rc, body }: Reply<typeof GuideProto.GUIDENEXT>): void {
    const task = this._curTasks;
    if (task && this.sendTag && this._server.isSending && body?.id === task.id) this._server.confirmed(task, rc);
  }

  // --- Skipping

  private skip(): void {
    if (this._server.isSending) return;
    this.debug.restore();
    const step = gxls.getter.getByIdAndName(this.xlsName, this.curID)?.step;
    const tells = this.sendType !== EGuideType.LOCAL_GUIDE || this._curTasks?.upload;
    if (!tells) {
      this.clearAllTask();
      this.abandon();
      this.stepEndCB();
    } else if (step && this._server.isWilling && guideMgr.guideskip({ type: this.sendType, step })) {
      grayNodeState(this.btnClose, true, true);
      this._server.sending(() => this.skipped());
    } else this.skipHandler();
  }

  private skipped(): void {
    grayNodeState(this.btnClose, false, true);
    this.skipHandler();
  }

  private onSkipped({ rc }: { rc: number }): void {
    if (!this._server.isSending) return;
    // After a refusal, don't ask the server again.
    this._server.answered(rc, Infinity);
    if (rc) grayNodeState(this.btnClose, false, true);
    else this.skipped();
  }

  private skipAll(): void {
    const steps = Object.values(gxls.getter.getTempConfigByName(EXlsName.TEMP_PLOT_GUIDE) ?? {});
    const isStory = this.sendType === EGuideType.JU_QING;
    const tells = isStory ? steps.at(-1)?.[0]?.step : this._curTasks?.upload;
    this.clearAllTask();
    this.abandon();
    if (tells && guideMgr.guideskipall({ type: this.sendType })) {
      this._server.sending(() => this.skipHandler());
      return;
    }
    if (!isStory) localGuideCtl.delAllTriGeer();
    this.stepEndCB();
  }

  // --- Pointing

  /** Calls back with the node at the button's path, or null if it has disappeared again. */
  guideFindNode(buttonID: number, done: (node: Node | null) => void): void {
    const task = this._curTasks;
    this.showMaskBg(false);
    this.talk.hide();
    this.pointer.hide();
    if (buttonID === GuideCloseMask) done(hasClosable(this.node.parent) ? this.node : null);
    else if (this.checkAllBtn) this._search.check(buttonID, () => done(null));
    else {
      this._search.find(buttonID, (node) => {
        bringIntoView(node, this.node, gParser.getPath(task));
        this.scheduleOnce(
          () => this._curTasks === task && done(isAlive(node) && node.activeInHierarchy ? node : null),
          FOUND_PAUSE,
        );
      });
    }
  }

  /** Runs `act` on the next tap on the target. In the story, it waits for the server's confirmation first. */
  fingerEvent(act: () => void, done: () => void): void {
    const task = this._curTasks!;
    const area = this.pointer.btnNode!;
    area.off('touch-end');
    const go = () => {
      if (this._curTasks !== task) return;
      area.off('touch-end');
      this.pointer.hide();
      act();
    };
    area.on('touch-end', () => {
      if (this.sendTag) this._server.confirm(task, this.sendType, go, done);
      else {
        go();
        done();
      }
    });
  }

  // --- Texts and choices

  showMaskBg(show: boolean): void {
    this.talk.maskBg!.active = show;
  }

  showSelector(row: PlotTextRow, done: () => void): void {
    const task = this._curTasks!;
    this.pointer.hide();
    this.talk.showText(task);
    const hasAnswers = this.selects.show(row, (story) => {
      const answer = () => {
        this.selects.hide();
        if (!story) return done();
        gParser.tranTxtTask(task, story, task.desc.name);
        gCommand.text(this, task, done);
      };
      if (story && this.sendTag) this._server.confirm(task, this.sendType, answer);
      else answer();
    });
    if (!hasAnswers) done();
  }
}
