import { EMgr, gd, gnet, IManager, showRewardsByLY, type Success, today } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import { activityMgr } from '@/activities/activityMgr';
import { activityNormal } from '@/activities/normal/activityNormal';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERankingType } from '@/core/constants/rankings';
import { ERechargeType } from '@/core/constants/recharge';
import { assign } from '@/core/data/objects';
import { getDayStartTime } from '@/core/time/days';
import type { ServerPoints } from '@/shell/points/pointData';
import { POINT_KEY } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { sectRankings } from '@/ranks/rankTypes';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { zongMenMgr } from '../zongMenMgr';
import { ZongMenEvent } from '../sectEvents';
import { duelCards, duelTimes, type DuelTimes, EGuildFightState, phaseAt } from './duelRules';
import type { BattleTaskRow } from './guildBattleAccessor';
import { type DuelEnemy, type DuelInfo, type DuelSect, GuildFightEvent, GuildFightProto } from './guildFightProto';

export { EGuildFightState };

declare module '@/core/registry' {
  interface Managers {
    guildFight: GuildFightManager;
  }
}
declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    /** Shows at home what waits in the duels, whose own dot belongs to no tab. */
    lyDFMain_lyZMMain_lyGuildFight: true;
  }
}

export const DUEL_LINK = 1067;
export const DuelDot = {
  ALL: 'lyGuildFight',
  MATCH: 'lyGuildFight_match',
  GIFT: 'lyGuildFight_gift',
  ACHIEVE: 'lyGuildFight_achieve',
  LOG: 'lyGuildFight_log',
  HOME: 'lyDFMain_lyZMMain_lyGuildFight',
} as const;

/** What the player's device keeps. */
export const LOG_SEEN = 'GuildFightLog';
export const POP_UP_SEEN = 'GuildFightOnLine';

/** Owns the duels between sects: the matched sect, the player's run against it, and the requests. */
export class GuildFightManager extends IManager {
  /** The servers that take part. */
  sids: number[] = [];
  matchGuildInfo: DuelSect = {};
  matchEnemies: DuelEnemy[] = [];
  /** The player's score in the personal ranking. */
  myScore = 0;
  /** The score that the last challenged opponent was worth. */
  curScore = 0;
  /** The health of the player's team, from 0 to 1. */
  curHpPer = 1;
  /** The sect that was fought last. */
  resultInfo: Pick<DuelSect, 'sid' | 'name'> | undefined;
  /** A challenge or a sweep is under way. */
  isClickPass = false;
  /** Battles are skipped. */
  isGoTo = false;
  private _info: DuelInfo | undefined;

  constructor() {
    super(EMgr.GuildFight);
    this.onSuccess(GuildFightProto.GET_INTO, ({ data }) => this.takeInfo(data));
    this.onproto(GuildFightProto.MATCH, ({ rc, data }) => {
      if (rc || !data) return this.emit(GuildFightEvent.MATCH, { type: false, data: rc });
      this.holdMatch(data);
      this.emit(GuildFightEvent.MATCH, { type: true, data });
    });
    this.onSuccess(GuildFightProto.CHALLENGE, ({ data }) => {
      this.holdMatch(data);
      this.emit(GuildFightEvent.CHALLENGE);
    });
    this.onSuccess(GuildFightProto.BUY_BUFF, ({ body }) => this.emit(GuildFightEvent.BUY_BUFF, body.idx ?? 0));
    this.onSuccess(GuildFightProto.SWEEP, ({ data }) => this.emit(GuildFightEvent.SWEEP, data));
    this.onSuccess(GuildFightProto.RECEIVE_TASK, (reply) => this.takeClaim(reply));
    this.on(GuildFightEvent.REFRESH_BATTLE, () => {
      this.curHpPer = activityNormal.battle?.hpPer ?? 1;
      this.refreshDots(DuelDot.MATCH, DuelDot.ACHIEVE);
    });
    this.on(ActivityEvent.ACTIVITY_TIME_REFRESH, () => this.refreshDots(...Object.values(DuelDot)));
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => this.refreshDots(DuelDot.GIFT));
    this.on(
      [ZongMenEvent.GET_INFO, ZongMenEvent.CREATE, ZongMenEvent.LEAVE, ZongMenEvent.JM_LOCAL_LEAVE],
      this.sendGetInfo,
    );
  }

  /** Runs at each login. The information is requested as soon as the manager of the sect has received its own. */
  open(isNew: boolean): void {
    if (!isNew) return;
    this.sids = [];
    this.matchGuildInfo = {};
    this.matchEnemies = [];
    this.myScore = 0;
    this.curScore = 0;
    this.curHpPer = 1;
    this.resultInfo = undefined;
    this.isClickPass = false;
    this.isGoTo = false;
    this._info = undefined;
  }

  // --- Replies

  private takeInfo(data: DuelInfo): void {
    this._info = data;
    this.sids = data.sids ?? [];
    this.holdMatch(data);
    pointMgr.initInfo(data.point as ServerPoints | undefined, POINT_KEY.GUILD_BATTLE_FACTION);
    this.refreshDots(DuelDot.LOG, DuelDot.ACHIEVE, DuelDot.MATCH);
    this.emit(GuildFightEvent.GET_INTO);
  }

  private holdMatch({ info, enemies }: { info?: DuelSect; enemies?: DuelEnemy[] }): void {
    this.matchGuildInfo = info ?? {};
    this.matchEnemies = enemies ?? [];
  }

  private takeClaim({ body, data }: Success<typeof GuildFightProto.RECEIVE_TASK>): void {
    const { battle } = activityNormal;
    const { receivedIds = [] } = battle?.task ?? {};
    if (battle && body.id && !receivedIds.includes(body.id)) battle.task = { receivedIds: [...receivedIds, body.id] };
    showRewardsByLY(data.reward ?? []);
    this.refreshDots(DuelDot.ACHIEVE);
    this.emit(GuildFightEvent.RECEIVE_TASK);
  }

  // --- State

  get isMatched(): boolean {
    return this.matchEnemies.length > 0;
  }

  /** The servers' notices and logs, as of the last reply. */
  getGetInfo(): DuelInfo | undefined {
    return this._info;
  }

  getOpenTimes(): DuelTimes {
    return duelTimes(activityMgr.getGuildFightTimeData() ?? {});
  }

  getCurrentState(): EGuildFightState {
    return phaseAt(this.getOpenTimes(), gd.sysTs, this.isMatched);
  }

  /**
   * Whether the duels can be entered now. Without the argument it tells whether the pop-up at login should show: on the
   * first day of the fights, unless the player has dismissed it.
   */
  isActivityShow(isForButton?: boolean): boolean {
    const { startTs, readyTs, endTs } = this.getOpenTimes();
    const isOpen = !!zongMenMgr.id && uiLink.checkLink(DUEL_LINK) && gd.sysTs >= startTs && gd.sysTs < endTs;
    if (isForButton !== undefined) return isOpen;
    const isFirstDay = getDayStartTime(gd.sysTs) === getDayStartTime(readyTs);
    return isOpen && isFirstDay && gd.user.get(POP_UP_SEEN, '') !== today();
  }

  /** The player's power with a buff. */
  getCe(buff: number): number {
    const { energy } = activityNormal.battle ?? {};
    const powerWith = (options: CardOptions) => formationMgr.realCeOpt(EFormationType.PVP, options);
    return Math.round((userMgr.ce * powerWith(duelCards({ idx: [buff], energy }))) / Math.max(1, powerWith({})));
  }

  /** Fills in what the run changes on the player's cards. */
  getFormationCardOpts(options: CardOptions): CardOptions {
    return assign(options, duelCards(activityNormal.battle ?? {}));
  }

  /** The player's score, or for the tasks of the second type the sect's. */
  progressOf({ type, point }: BattleTaskRow): number {
    const group = type === 1 ? POINT_KEY.GUILD_BATTLE_PERSONAL : POINT_KEY.GUILD_BATTLE_FACTION;
    return pointMgr.getPointValueByPointType(point, group);
  }

  // --- Red dots

  private refreshDots(...dots: (typeof DuelDot)[keyof typeof DuelDot][]): void {
    redPointMgr.refresh([...dots, DuelDot.HOME]);
  }

  canMatch(): boolean {
    const state = this.getCurrentState();
    if (!this.isActivityShow(false) || state < EGuildFightState.Fight || state > EGuildFightState.Matched) return false;
    return this.isMatched || (activityNormal.battle?.count ?? 0) > 0;
  }

  hasAchievement(): boolean {
    const { receivedIds = [] } = activityNormal.battle?.task ?? {};
    return (
      this.isActivityShow(false) &&
      rowsOf(EXlsName.BATTLE_TASK).some((task) => !receivedIds.includes(task.id) && this.progressOf(task) >= task.para)
    );
  }

  /** Whether a free pack is left. Whoever saves the duels' goods for something else must not be reminded all week. */
  hasGift(): boolean {
    const isFree = ({ id, money, xianYu, limit = Infinity }: RechargeRow) =>
      !money && !xianYu?.length && chongZhiMgr.getCZItemNum(id) < limit;
    return this.isActivityShow(false) && chongZhiMgr.getRechargeDataByType(ERechargeType.DOU_FA).some(isFree);
  }

  hasNews(): boolean {
    const attacks = (this._info?.notices ?? []).filter(({ fromGuildId }) => fromGuildId !== zongMenMgr.id);
    return this.isActivityShow(false) && attacks.some(({ ts = 0 }) => ts > gd.user.get<number>(LOG_SEEN, 0));
  }

  // --- Requests

  sendGetInfo(): void {
    gnet.send(GuildFightProto.GET_INTO, {}, false, true);
  }
  sendMatch() {
    return gnet.request(GuildFightProto.MATCH, {});
  }
  sendChallenge(id: number) {
    return gnet.request(GuildFightProto.CHALLENGE, { id });
  }
  sendSweep() {
    return gnet.request(GuildFightProto.SWEEP, {});
  }
  sendBuyBuff(idx: number) {
    return gnet.request(GuildFightProto.BUY_BUFF, { idx });
  }
  sendReceiveTask(id: number) {
    return gnet.request(GuildFightProto.RECEIVE_TASK, { id });
  }
}

export const guildFightMgr = new GuildFightManager();

sectRankings.add(ERankingType.GUILD_BATTLE);
addRedPointRules({
  [DuelDot.MATCH]: () => guildFightMgr.canMatch(),
  [DuelDot.GIFT]: () => guildFightMgr.hasGift(),
  [DuelDot.ACHIEVE]: () => guildFightMgr.hasAchievement(),
  [DuelDot.LOG]: () => guildFightMgr.hasNews(),
  [DuelDot.HOME]: () =>
    guildFightMgr.canMatch() || guildFightMgr.hasGift() || guildFightMgr.hasAchievement() || guildFightMgr.hasNews(),
});
addBattleMode(EFightType.GUILD_BATTLE, {
  controller: async () => (await import('./guildBattleFightController')).GuildBattleFightController,
  cardOpts: () => guildFightMgr.getFormationCardOpts({}),
  cardHpMpList() {
    const { hpPer = 1 } = activityNormal.battle ?? {};
    return hpPer < 1 ? formationMgr.get(EFormationType.PVP).map(({ uniqueId }) => ({ uniqueId, hpPer })) : [];
  },
  successPanel: 'pfFightSuccessGuildFight',
  failurePanel: 'pfFightFailureGuildFight',
});
