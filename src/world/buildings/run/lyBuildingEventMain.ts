import { gui, gutil_char, showRewardsByLY } from '@/game';
import { fill, type Layers, type Node, part, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { getFormationType } from '@/battle/flow/ownSide';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { FormationEvent } from '@/cards/formation/formationTypes';
import type { RewardItem } from '@/net/proto/messages';
import { openGuide } from '@/shell/guide/runner/openGuide';
import { GuideXlsName } from '@/shell/guide/script/guideParser';
import { wanJieMgr } from '../../wanJieMgr';
import { WanJieEvent } from '../../worldEvents';
import { EBuildingBagItemType, EWorldBuildingEventType as Type } from '../../worldTypes';
import { buildingEventMgr } from '../buildingEventMgr';
import { BuildingEventEvent } from '../buildingProto';
import { fightTypeOf, isBattle, isHandIn, numberOf, pairsOf, unmetNeed } from '../buildingRules';
import { type BuildingRun, EBuildingOverType, type EventView } from '../buildingTypes';
import { buildingName } from '../entry/enterBuilding';
import { runTeamOf } from '../runTeam';
import { isEncounterOpen, openEncounter, openRevive, pickDebuff, previewBattle } from './runActions';
import { EMoveDir, type RunStage } from './runStage';
import type { RunView } from './runView';
import { closed, type Script, type Steps } from './script';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `index` is the difficulty; the run's graph already follows from it. */
    lyBuildingEventMain: { buildingId: number; index?: number };
  }
}

const { MAINLINE, DONG_TIAN } = EWorldBuildingType;
const { LEFT, AHEAD, RIGHT } = EMoveDir;
/** Where the scene moves, by the number of choices and the index of the tapped one. */
const DIRECTIONS = [[], [AHEAD], [LEFT, RIGHT], [LEFT, AHEAD, RIGHT], [LEFT, LEFT, RIGHT, RIGHT]];

/** Starts a guide once any other has ended. */
function* startGuide(id: number | undefined): Steps {
  if (!id) return;
  yield closed('lyGuide');
  openGuide(id, GuideXlsName.global);
}

function* rewardPopUp(reward: RewardItem[] = []): Steps {
  showRewardsByLY(reward);
  yield closed('lyShowReward');
}

/**
 * A run through a building. Whatever may have moved the run (a reply, a battle, a reconnection) queues `catchUp`, which
 * compares the run with what is shown and plays the difference. Taps are ignored until the script has ended.
 */
export class LyBuildingEventMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  script!: Script;
  stage!: RunStage;
  view!: RunView;

  /** Kept after the run has ended on the server. */
  private run!: BuildingRun;
  private event!: EventView;
  /** The events that had been passed when the current one was drawn. */
  private passIds: number[] = [];
  /** Whether the building had not been finished before this visit. */
  private _isfirst = false;
  private isOver = false;
  private tapped: { button: Node; direction: EMoveDir } | undefined;

  private get isBusy(): boolean {
    return this.isOver || this.isWaiting || this.script.isPlaying || fightMgr.isPreparing;
  }

  override init({ buildingId }: Layers['lyBuildingEventMain']): void {
    if (!this.setEventInfo(buildingId)) return this.scheduleOnce(() => gui.closeLayer(this));
    this._isfirst = !wanJieMgr.getNpcInfo(buildingId).isPass;
    this.stage.setBackground(buildingId);
    this.bindButtons();
    this.listen();
    this.refresh();
    this.view.showCards(this.run);
    this.view.setExplore(buildingId);
    this.script.play(this.begin());
  }

  private bindButtons(): void {
    const { id, type } = this.run;
    // A guide lets only its own target be tapped, and that must react.
    const whenIdle = (action: () => void) => () => (this.isBusy && !gui.checkLayer('lyGuide')) || action();
    const fightType = fightTypeOf(type);
    const arrange = () =>
      gui.openLayer('lyFormationMain', { formationType: getFormationType(fightType), type: fightType });
    fill(this, {
      title: buildingName(id),
      btnLeave: whenIdle(() => this.leave()),
      btnTask: {
        show: type !== DONG_TIAN,
        click: whenIdle(() => gui.openLayer('lyBuildingEventTask', { buildingId: id })),
      },
      btnMap: whenIdle(() => gui.openLayer('lyBuildingEventMap', { id })),
      btnBag: whenIdle(() => gui.openLayer('lyBuildingEventBag', { id })),
      btnEffects: whenIdle(() => gui.openLayer('lyBuildingEventDebuff', { id })),
      btnFormation: { show: type === MAINLINE, click: whenIdle(arrange) },
      btnRevive: { show: type === DONG_TIAN, click: whenIdle(() => openRevive(this.run)) },
      btnEncounter: whenIdle(() => this.script.play(this.dealWorldBuildingEventInfo())),
    });
  }

  private listen(): void {
    const { DO_BUILDING_EVENT, DO_QI_YU_EVENT, GET_BUILDING, JUMP_EVENT, QI_YU_EVENT_OVER, REVIVE } =
      BuildingEventEvent;
    this.on(DO_BUILDING_EVENT, ({ data }) => this.script.play(this.catchUp(data.reward)));
    this.on([GET_BUILDING, JUMP_EVENT], () => this.script.play(this.catchUp()));
    // The reply to an open request still comes after a reconnection, and names the reward of the step.
    this.on(WanJieEvent.WORLD_DATA, () => this.isWaiting || this.script.play(this.catchUp()));
    this.on([REVIVE, FormationEvent.SET], () => this.view.showCards(this.run));
    this.on(DO_QI_YU_EVENT, ({ data }) => {
      // The player has closed the mini-game while its last move was on the way.
      if (data.isFinish && !isEncounterOpen()) this.script.play(this.catchUp(data.reward));
    });
    this.on(QI_YU_EVENT_OVER, ({ buildingId, eventId, rwd }) => {
      buildingEventMgr.deleteQiYuEvent(buildingId, eventId);
      this.script.play(rewardPopUp(rwd));
    });
    this.on(FightEvent.FIGHT_CLOSE, ({ type, result }) => {
      if (type === fightTypeOf(this.run.type)) this.script.play(this.catchUp([], !result));
    });
  }

  /** Reads the run and its current event. False if there is none. */
  private setEventInfo(buildingId: number): boolean {
    const run = buildingEventMgr.getBuildingData(buildingId);
    const event = buildingEventMgr.getEventDataToId(run?.curEventId, buildingId);
    if (!run || !event) return false;
    this.run = run;
    this.event = event;
    return true;
  }

  private refresh(): void {
    this.passIds = [...buildingEventMgr.getPassIds(this.run.id)];
    this.view.show(this.run, this.event, (choice, button, index) => this.doEvent(choice, button, index));
  }

  // --- Choosing

  private doEvent(choice: EventView, button: Node, index: number): void {
    if (this.isBusy) return;
    const { run, event } = this;
    const direction = choice.layer === event.layer ? undefined : DIRECTIONS[event.subIds.length]?.[index];
    this.tapped = { button, direction: direction ?? EMoveDir.NONE };
    if (this.passIds.includes(choice.id)) return this.send(choice);

    const cardIds = runTeamOf(fightTypeOf(run.type)).map(({ card }) => card.cardItem.id);
    const refusal = unmetNeed(choice, run, cardIds);
    if (refusal) gui.tidTip(refusal);
    else if (isBattle(choice)) previewBattle(run, choice);
    else if (choice.needType === Type.DROP_DEBUFF) pickDebuff(run, (paras) => this.send(choice, paras));
    else this.script.play(this.perform(choice, button));
  }

  private *perform(choice: EventView, button: Node): Steps {
    if (choice.needType === Type.PROGRESS) yield* this.stage.progress(choice.readStr);
    if (isHandIn(choice)) yield* this.stage.handIn(pairsOf(choice), button);
    this.send(choice);
  }

  private send({ id }: EventView, eventParas?: string[]): void {
    const request = buildingEventMgr.doEvent(this.run.id, id, eventParas);
    // After a refusal the run may be elsewhere.
    this.waitFor(request, undefined, () => this.script.play(this.catchUp()));
  }

  private leave(): void {
    const cb = () => this.showOver(EBuildingOverType.exit);
    if (this.run.type !== DONG_TIAN) return cb();
    gui.confirm(gutil_char('LYBUILDINGEVENTMAIN_5'), cb);
  }

  // --- Playing what has happened

  private *begin(): Steps {
    const isNew = this.passIds.length === 1;
    if (isNew && this.run.type === MAINLINE) yield* this.stage.story(this.run.id, 'opening');
    yield* this.settle(!isNew);
  }

  /** A battle that was lost or escaped ends the run, unless the server has moved it on all the same. */
  private *catchUp(reward: RewardItem[] = [], isDefeat = false): Steps {
    yield () => !fightMgr.fighting;
    if (this.isOver) return;
    const shownId = this.event.id;
    if (!this.setEventInfo(this.run.id)) return gui.closeLayer(this);
    if (this.event.id === shownId) {
      this.refresh();
      this.view.showCards(this.run);
      if (isDefeat) this.showOver(EBuildingOverType.fail);
      return yield* rewardPopUp(reward);
    }

    const { event, tapped } = this;
    const isReplay = this.passIds.includes(event.id);
    const isHealthChange = event.needType === Type.HP && !isReplay;
    this.tapped = undefined;
    if (!isHealthChange) this.view.showCards(this.run);
    if (!isReplay) yield* this.showNextPopup(event, reward, tapped?.button);
    this.view.setExplore(this.run.id);
    if (event.subIds.length) yield* this.stage.moveAnim(tapped?.direction ?? EMoveDir.NONE, () => this.refresh());
    if (isHealthChange) yield* this.stage.health(numberOf(event) > 0, () => this.view.showCards(this.run));
    yield* this.settle(isReplay);
  }

  /** Shows the outcome of an event that is reached for the first time. */
  private *showNextPopup(event: EventView, reward: RewardItem[], button: Node | undefined): Steps {
    const { needType, explore } = event;
    const para = numberOf(event);
    yield* startGuide(event.guideRear);
    if (event.guideRear) yield closed('lyGuide');
    if (needType === Type.HP)
      gui.tidTip(para > 0 ? 'LYBUILDINGEVENTMAIN_7' : 'LYBUILDINGEVENTMAIN_8', `${Math.abs(para) / 100}%`);
    if (needType === Type.BUFF || needType === Type.DEBUFF) {
      gui.openLayer('lyBuildingEventGetDebuff', { id: para });
      yield closed('lyBuildingEventGetDebuff');
      yield* this.stage.fly(part(this, 'narration'), part(this, 'btnEffects'));
    }
    if (needType === Type.BOX) yield* this.stage.box();
    yield* rewardPopUp(reward);
    // God travel opens this itself when its level rises.
    yield closed('lyBuildingEventShenYou');
    if (explore && button) yield* this.stage.fly(button, part(this, 'explored'));
  }

  /** Ends the run, or starts whatever its current event does before the player chooses. */
  private *settle(isReplay: boolean): Steps {
    const { run, event } = this;
    if (!event.subIds.length) {
      if (this._isfirst && run.type === MAINLINE) yield* this.stage.story(run.id, 'ending');
      return this.showOver(EBuildingOverType.success);
    }
    const team = runTeamOf(fightTypeOf(run.type));
    if (team.every(({ health }) => !health)) return this.showOver(EBuildingOverType.fail);
    // The script doesn't wait for this guide, which may point at a choice.
    if (!isReplay) yield* startGuide(event.guidePre);
    yield* this.dealWorldBuildingEventInfo();
    if (event.needType !== Type.RETURN) return;
    gui.tidTip('LYBUILDINGEVENTTASK_5');
    this.send(event);
  }

  /** Plays the current event's mini-game. One that is closed unfinished leaves a button that reopens it. */
  private *dealWorldBuildingEventInfo(): Steps {
    const layer = openEncounter(this.run.id, this.event);
    if (layer) yield closed(layer);
    fill(this, { btnEncounter: !!buildingEventMgr.getEventData(this.run.id, this.event.id) });
  }

  private showOver(how: EBuildingOverType): void {
    if (this.isOver) return;
    this.isOver = true;
    const { id, bag } = this.run;
    buildingEventMgr.exitBuilding(id, false);
    const reward = bag.filter(({ type }) => type === EBuildingBagItemType.REAL);
    gui.openLayer('lyBuildingEventOver', { id, host: this, type: how === EBuildingOverType.success ? 1 : 0, reward });
    this.script.play(this.closeAfterOver());
  }

  private *closeAfterOver(): Steps {
    yield closed('lyBuildingEventOver');
    gui.closeLayer(this);
  }
}
