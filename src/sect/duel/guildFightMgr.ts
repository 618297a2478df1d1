import { EMgr, gd, gnet, IManager, showReward, today } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import { activityMgr } from '@/activities/activityMgr';
import { activityNormal } from '@/activities/normal/activityNormal';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { ERankingType } from '@/core/constants/rankings';
import { assign } from '@/core/data/objects';
import { dataOf } from '@/core/events/replyEvents';
import { getDayStartTime, HOUR_MS } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import type { ServerPoints } from '@/shell/points/pointData';
import { POINT_KEY } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { sectRankings } from '@/ranks/rankTypes';
import { userMgr } from '@/player/userMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { zongMenMgr } from '../zongMenMgr';
import { ZongMenEvent } from '../sectEvents';
import { DuelDot, duelDots, refreshDuelDots } from './duelRedPoints';
import { duelCards, duelTimes, type DuelTimes, EGuildFightState, phaseAt } from './duelRules';
import type { BattleTaskRow } from './guildBattleAccessor';
import { type DuelEnemy, type DuelInfo, type DuelSect, GuildFightEvent, GuildFightProto } from './guildFightProto';

export { EGuildFightState };

declare module '@/core/registry' {
  interface Managers {
    guildFight: GuildFightManager;
  }
}

export const DUEL_LINK = 1067;

/** The key under which the player's device keeps the day on which the pop-up was dismissed. */
export const POP_UP_SEEN = 'GuildFightOnLine';

/** Owns the duels between sects: the matched sect, the player's run against it, and the requests. */
export class GuildFightManager extends IManager {
  matchGuildInfo: DuelSect = {};
  matchEnemies: DuelEnemy[] = [];
  /** The player's score in the personal ranking. */
  myScore = 0;
  /** The score that the last challenged opponent was worth. */
  curScore = 0;
  /** The sect that was fought last. */
  resultInfo: Pick<DuelSect, 'sid' | 'name'> | undefined;
  /** A challenge or a sweep is under way. */
  isClickPass = false;
  /** Battles are skipped. */
  isGoTo = false;
  private _info: DuelInfo | undefined;
  private nextInfo: Timer | undefined;

  constructor() {
    super(EMgr.GuildFight);
    this.onLoginData(this.open);
    const { MATCH, ...others } = GuildFightProto;
    this.follow(
      others,
      {
        GET_INTO: ({ data }) => this.takeInfo(data),
        CHALLENGE: ({ data }) => this.holdMatch(data),
        RECEIVE_TASK: showReward,
      },
      { BUY_BUFF: ({ body }) => body.idx ?? 0, SWEEP: dataOf },
    );
    this.onproto(MATCH, ({ rc, data }) => {
      if (rc || !data) return this.emit(GuildFightEvent.MATCH, { type: false, data: rc });
      this.holdMatch(data);
      this.emit(GuildFightEvent.MATCH, { type: true, data });
    });
    this.on(GuildFightEvent.REFRESH_BATTLE, () => refreshDuelDots(DuelDot.MATCH, DuelDot.ACHIEVE));
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => refreshDuelDots(DuelDot.GIFT));
    // A new week begins without the last one's points and attacks.
    this.on([ActivityEvent.CHANGE_ROTATEINFO, ActivityEvent.ACTIVITY_TIME_REFRESH], this.sendGetInfo);
    const { GET_INFO, CREATE, JM_LOCAL_JOIN, JM_LOCAL_LEAVE } = ZongMenEvent;
    this.on([GET_INFO, CREATE, JM_LOCAL_JOIN, JM_LOCAL_LEAVE], this.sendGetInfo);
  }

  /** Runs at each login. The information is requested as soon as the manager of the sect has received its own. */
  open(isNew: boolean): void {
    if (!isNew) return;
    this.matchGuildInfo = {};
    this.matchEnemies = [];
    this.myScore = 0;
    this.curScore = 0;
    this.resultInfo = undefined;
    this.isClickPass = false;
    this.isGoTo = false;
    this._info = undefined;
  }

  // --- Replies

  private takeInfo(data: DuelInfo): void {
    this._info = data;
    this.holdMatch(data);
    pointMgr.initInfo(data.point as ServerPoints | undefined, POINT_KEY.GUILD_BATTLE_FACTION);
    // What the other members win and who attacks the sect comes with no push.
    this.nextInfo?.stop();
    this.nextInfo = Timer.to(gd.sysTs + HOUR_MS)
      .then(() => this.sendGetInfo())
      .start();
  }

  private holdMatch({ info, enemies }: { info?: DuelSect; enemies?: DuelEnemy[] }): void {
    this.matchGuildInfo = info ?? {};
    this.matchEnemies = enemies ?? [];
  }

  // --- State

  /** The servers that take part. */
  get sids(): readonly number[] {
    return this._info?.sids ?? [];
  }

  /** The health of the player's team, from 0 to 1. */
  get curHpPer(): number {
    return activityNormal.battle?.hpPer ?? 1;
  }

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

  // --- Requests

  sendGetInfo(): void {
    gnet.query(GuildFightProto.GET_INTO, {});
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
addRedPointRules(duelDots(guildFightMgr));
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
