import { gxls } from '@/config/gxls';
import { EventContract } from '@/core/events/eventContract';
import { game } from '@/engine/game';
import { reportError } from '@/engine/report';
import { DilogEvent } from '@/shell/guide/guideTypes';
import { openDilog } from '@/shell/guide/talk/openDilog';
import type { FightData } from '../flow/fightData';
import type { Playback } from '../flow/playback';
import {
  type PlayedRecord,
  type PlayedReports,
  type ScriptRecord,
  takeReport,
  type WalkPosition,
} from '../flow/reportWalk';
import { FightEvent } from '../sim/kinds/fightProto';
import { EAttackValue, EFightDetailType, type ReportRecord } from '../sim/terms/reportTerms';
import type { Cue } from './actions/actionBuilder';
import { ActionController } from './actions/actionController';
import { StaticActionController } from './actions/staticActionController';
import { fightActor } from './actors/fightActor';
import { applyFinalState, initCard, initRole, restoreCard } from './cast';
import { type BackState, fightBack } from './fightBack';
import { inPlayOrder } from './inPlayOrder';
import { type AssetGroup, parseAssets } from './parser/assetGroups';
import { fightAssets } from './services/fightAssets';
import { stopFightSounds } from './services/fightSound';
import { fightSpeed } from './services/fightSpeed';
import { fightUI } from './services/fightUI';
import { type CampType, campType, FightActionEvent, ROLE_ID, SIDES } from './stageTypes';
import { resetCues } from './tracks/uiTrack';
import { fightAnim } from './views/fightAnim';
import { fightFloat } from './views/fightFloat';

export enum PlayMode {
  AUTO = 0,
  /** Waits for `next` after every record; for test battles. */
  STEP = 1,
}

/** Seconds between a forced skip and its finish event. */
const FORCED_FINISH_DELAY = 1.5;
/** Seconds of battle time that a death has to itself before the next record plays. */
const DEATH_PAUSE = 0.5;

const isBlow = ({ type }: PlayedRecord) => type === EFightDetailType.ATTACK || type === EFightDetailType.HP;

/** A talent or a buff takes effect, and nobody attacks. */
const isAside = (record: PlayedRecord) =>
  'subDetails' in record && record.selfId !== ROLE_ID && !gxls.getter.parseSkillBase(record.id)?.actionType;

/** A skill that only removes buffs is shown as a harmless attack on those who lose them. */
function aimed(record: ReportRecord): ReportRecord | undefined {
  const targets = record.subDetails[0]?.targets.map(({ id, isSelf }) => ({
    id,
    isSelf,
    value: EAttackValue.NONE,
    extType: [],
  }));
  return targets && { ...record, type: EFightDetailType.ATTACK, targets };
}

/**
 * Plays the battle that is shown, one record of its report after the other. The flow installs a battle, and the battle
 * screen then calls `parseAssets`, `load`, `beginAction` and `begin`, and `update` in every frame.
 */
export class FightDirector extends EventContract implements Playback {
  fightData: FightData | undefined;
  mode = PlayMode.AUTO;
  isReplay = false;
  isFinish = false;

  private readonly _staticAction = new StaticActionController();
  private _action: ActionController | undefined;
  private _reports: PlayedReports = [];
  /** Records that play before the report. */
  private _prelude: ScriptRecord[] = [];
  private _at: WalkPosition = { round: 0, subRound: 0 };
  private _lastBlow: PlayedRecord | undefined;
  private _isResumed = false;
  private _back: BackState | undefined;
  private _isloaded = false;
  private _nexting = false;
  private _pause = 0;
  private _isGuiding = false;
  private _forcedFinishIn: number | undefined;

  constructor() {
    super();
    this.on(FightActionEvent.ACTION_NEXT, () => {
      this._nexting = this.mode === PlayMode.AUTO;
    });
    this.on(FightActionEvent.ACTOR_STATE, ({ type }) => {
      if (type === 'actor-dead') this._pause = DEATH_PAUSE;
    });
    this.on(DilogEvent.finish, () => {
      this._nexting ||= this._isGuiding;
      this._isGuiding = false;
    });
    game.on('scene-changed', () => fightAssets.clear());
  }

  get isPlaying(): boolean {
    return !!this.fightData;
  }

  get playingKey(): string {
    return this.fightData?.typeStr ?? '';
  }

  get roundIdx(): number {
    return this._at.round;
  }

  get roundSubIdx(): number {
    return this._at.subRound;
  }

  /** The round being shown, counted from 1. */
  get round(): number {
    return Math.max(1, Math.min(this._at.round + 1, this._reports.length));
  }

  install(record: FightData): void {
    this.installReport(record.getReports() ?? [], record);
  }

  installReport(reports: PlayedReports, record: FightData): void {
    this.clear();
    this.fightData = record;
    this._reports = inPlayOrder(reports);
    this._lastBlow = this._reports.flat().findLast(isBlow);
    this._isResumed = !!record.operation;
    if (record.operation) this._at = { ...record.operation };
  }

  unshiftFightReports(records: readonly ScriptRecord[]): void {
    this._prelude.unshift(...records);
  }

  replay(): void {
    if (!this.fightData) return;
    this.rewind();
    this.isReplay = true;
    this.emit(FightEvent.FIGHT_BEGIN);
  }

  clear(): void {
    this.rewind();
    this.fightData = this._lastBlow = undefined;
    this._reports = [];
    this.isReplay = false;
    this.mode = PlayMode.AUTO;
  }

  /** Lists the battle's assets, and releases the cached ones that it doesn't need. */
  parseAssets(): AssetGroup[] {
    const groups = parseAssets(this.fightData?.inStallOptions ?? []);
    fightAssets.clear(new Set(groups.flatMap(({ assets }) => assets.map(({ url }) => url))));
    return groups;
  }

  /** Creates the actors of both sides and starts their entries. A resumed battle's cards take their rebuilt state. */
  load(): void {
    const { fightData } = this;
    if (!fightData || this._isloaded) return;
    const entry = this._isResumed ? 'resumed' : 'opening';
    fightData.inStallOptions.forEach((side, index) => {
      const camp = SIDES[index]!;
      const cards = fightData.getCardsInfo(index).filter(({ position }) => position);
      this.enter(initRole(side, camp, entry));
      cards
        .sort((a, b) => b.position - a.position)
        .forEach((card, order) => this.enter(initCard(card, side, camp, entry, order)));
    });
    this._isloaded = true;
    if (!this._isResumed) return;
    this._back = fightBack.setInFightFetch(this._at, this._reports);
    for (const card of fightActor.cards()) {
      const info = this._back.info[card.camp].get(card.id);
      if (info) restoreCard(card, info);
    }
  }

  /** Plays the entry of the battle's interface, whose end raises ACTION_BEGIN. */
  beginAction(): void {
    const ext = !!this.fightData?.isBoss;
    if (this._isloaded) this._staticAction.play({ type: this._isResumed ? 'ruchang-static' : 'ruchang', ext });
  }

  begin(): void {
    this.next();
  }

  /** The index of the round in which a role last used a skill before the battle was resumed. */
  getShenQiTriggerAtRound(camp: CampType, skillId: number): number | undefined {
    return this._back?.shenQiInfo[camp].get(skillId);
  }

  update(dt: number): void {
    this._staticAction.update(dt);
    try {
      this._action?.update(dt);
    } catch (error) {
      this.passOver(error);
    }
    fightUI.update(dt);
    if (this._pause > 0) this._pause -= dt / fightSpeed.value;
    else if (this._nexting) this.next();
    if (this._forcedFinishIn === undefined) return;
    this._forcedFinishIn -= dt;
    if (this._forcedFinishIn <= 0) this.announceFinish(true);
  }

  /** Plays the next record, unless one is still playing. */
  next(): void {
    this._nexting = false;
    if (!this._isloaded || this.isFinish || this._isGuiding || (this._action && !this._action.finish)) return;
    const prelude = this._prelude.shift();
    const { record, followers = [] } = prelude ? { record: prelude } : (takeReport(this._reports, this._at) ?? {});
    if (!record) {
      this.conclude();
      return this.announceFinish(false);
    }
    const isLast = [record, ...followers].includes(this._lastBlow!);
    const merged = 'subDetails' in record ? { ...record, subDetails: [...record.subDetails, ...followers] } : record;
    try {
      this.active(merged, isLast);
    } catch (error) {
      this.passOver(error);
    }
  }

  /** Skips to the end. With `force` the finish event follows after a pause. */
  over(force = false): void {
    if (!this._isloaded || this.isFinish) return;
    resetCues();
    fightFloat.clear();
    stopFightSounds();
    this.conclude();
    this._at = { round: this._reports.length, subRound: 0 };
    if (force) this._forcedFinishIn = FORCED_FINISH_DELAY;
    else this.announceFinish(false);
  }

  private active(record: PlayedRecord, isLast: boolean): void {
    switch (record.type) {
      case 'guide':
        this._isGuiding = true;
        // The guide that started the battle is still open, so the lines are played as a talk.
        return openDilog(record.id);
      case 'new-card':
        this.bringIn(record.selfId, record.isSelf, record.id);
        return this.perform(record, false);
      case EFightDetailType.MP:
        fightActor.mp(record.targets.map((target) => ({ ...target, camp: campType(target.isSelf) })));
        this._nexting = true;
        return;
      default:
        if (record.selfId === ROLE_ID)
          this.emit(FightEvent.ROLE_SKILL, { skillId: record.id, camp: campType(record.isSelf) });
        return this.perform(record.type === EFightDetailType.NONE_TARGET ? aimed(record) : record, isLast);
    }
  }

  private perform(record: PlayedRecord | undefined, isLast: boolean): void {
    fightSpeed.isAside = !!record && !isLast && isAside(record);
    this._action = record && new ActionController(record, isLast);
    if (this._action) this._action.active();
    else this._nexting = true;
  }

  /** Puts a card that has waited off the board on a position. */
  private bringIn(id: number, isSelf: boolean, position: number): void {
    const index = isSelf ? 0 : 1;
    const card = this.fightData?.getCardsInfo(index).find((each) => each.id === id);
    const side = this.fightData?.inStallOptions[index];
    if (card && side) this.enter(initCard({ ...card, position }, side, SIDES[index], 'late'));
  }

  private enter(cue: Cue | undefined): void {
    if (cue) this._staticAction.play(cue);
  }

  /** A record that can't be played is logged and passed over. */
  private passOver(error: unknown): void {
    reportError('battle playback', error);
    this._action?.destroy();
    resetCues();
    game.timeScale = 1;
    this._nexting = true;
  }

  /** The report leaves some changes out, such as those of maximum hit points, so the bars are set from the simulation. */
  private conclude(): void {
    this.isFinish = true;
    this.stopAction();
    const logic = this.fightData?.fightLogic;
    if (logic) [logic.self, logic.target].forEach(({ cards }, index) => applyFinalState(cards, SIDES[index]!));
  }

  private announceFinish(force: boolean): void {
    this._forcedFinishIn = undefined;
    this.emit(FightEvent.FIGHT_FINISH, { force, typeStr: this.playingKey });
  }

  private stopAction(): void {
    this._action?.destroy();
    this._action = this._back = this._forcedFinishIn = undefined;
    this._nexting = this._isGuiding = false;
    this._pause = 0;
    game.timeScale = 1;
  }

  /** Takes everything off the panel and goes back to the first record. */
  private rewind(): void {
    if (this._isloaded) stopFightSounds();
    this.stopAction();
    this._staticAction.clear();
    fightActor.clear();
    fightAnim.clear();
    fightFloat.clear();
    fightSpeed.isAside = false;
    this._prelude = [];
    this._at = { round: 0, subRound: 0 };
    this._isloaded = this._isResumed = this.isFinish = false;
  }
}

export const fightDirector = new FightDirector();
