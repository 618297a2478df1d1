import { EMgr, EStatusCode, gd, gnet, gui, gxls, IManager, showReward, today } from '@/game';
import type { PerkOptions } from '@/battle/attributes/growthOptions';
import { getHuanJingFreeCountAdd, getHuanJingPayCountAdd } from '@/battle/attributes/perks';
import { fightMgr } from '@/battle/flow/fightMgr';
import type { FightRole } from '@/battle/flow/flowTypes';
import { ECampTowerType, EFightType } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { activityMgr } from '@/activities/activityMgr';
import { EFormationType, FormationProto } from '@/cards/formation/formationTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERechargeType } from '@/core/constants/recharge';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { parseJsonList, parseJsonRecord } from '@/core/data/json';
import { asSuccess, type Reply, type RequestOf } from '@/core/events/reply';
import { Timer } from '@/core/time/timer';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { EBattlePassType } from '@/recharge/rechargeTypes';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { chestRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import '../dyzs/dyzsModes';
import { DYZS_POSITION, DYZS_TARGETS } from '../dyzs/dyzsTypes';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto, LiLianEvent, LiLianProto } from './liLianProto';
import { XieShenRuQinEvent, XieShenRuQinProto } from './liLianProto';
import './hub/trialCards';
import { mergeRecord } from './mergeRecord';
import { resourceKeyOf } from './resource/resourceRules';
import { isClaimable, mountainFloors } from './runs/runFloors';
import { isTowerOpen, stageGroupOf, sweepsLeft } from './towers/towerRules';
import './trialBattles';
import { campTowerDataKeys, type FuBenData, SLMJCAMPTYPES, type TowerRecord } from './trialTypes';
import { isOnXSRQOpen, nextXsrqBoundary } from './xsrqHours';

declare module '@/core/registry' {
  interface Managers {
    liLian: LiLianManager;
  }
}

export const TrialDot = {
  TOWER: 'lyLLMain_lyLLClimbingTower_tower',
  SPIRITS: 'lyLLMain_lySLMJMain',
  XIN_MO: 'lyLLMain_lyXinMoChallenge_reward',
  MOUNTAIN: 'lyLLMain_lySGZCMain_lyBZSMain_reward',
  DYZS: 'lyLLMain_lySGZCMain_lyDYZSMain',
  XSRQ: 'lyLLMain_lySGZCMain_lyXSRQMain',
} as const;

const RESOURCE_TYPES = [1, 2, 3, 4, 5] as const;
const resourceDotOf = (type: (typeof RESOURCE_TYPES)[number]) => `lyLLMain_lyLLZiYuanFuBen_${type}` as const;

const DYZS_EVENT_DIALOGS = ['lyDYZSQuestions', 'lyDYZSSpecialMerchant', 'lyDYZSSpecialBox', 'lyDYZSGuess'];

/** Keeps the player's trial record, sends the trials' requests and turns their replies into events. */
export class LiLianManager extends IManager {
  fuBenData: FuBenData = {};
  /** The state that a tower screen keeps for its next opening, by layer name. */
  private readonly tempData = new Map<string, { campIdx: ECampTowerType; fIdx: number }>();
  private _timers: Timer | undefined;

  constructor() {
    super(EMgr.LI_LIAN);
    this.followReplies();
    this.on(RenWuEvent.UPDATE_ALL, () => redPointMgr.refresh(TrialDot.SPIRITS));
    // The flood's record holds the floor's reward with the pass bonus, so a new pass makes it stale.
    this.on(ChongZhiEvent.RECHARGE_SUCCEED, ({ type }) => {
      if (type === ERechargeType.BATTLE_PASS) this.refreshDYZSData();
    });
  }

  // --- The record

  /** Takes the login data. The screens are told, because they may have missed pushes. */
  setFuBenData(data: FuBenData | null | undefined): void {
    this.fuBenData = {};
    this.setData('', data, true);
    this.openTimer();
  }

  notify(route: string, change: FuBenData | null | undefined): void {
    this.setData(route, change);
  }

  refresh(route: string, change: FuBenData | null | undefined): void {
    this.setData(route, change, true);
  }

  /** The events follow what the push carries, whether or not that differs from the kept record. */
  setData(_route: string, change: FuBenData | null | undefined, isFull = false): void {
    if (!change) return;
    mergeRecord(this.fuBenData, change, isFull);
    const { buZhouShan, dyzs, resource, campTower, xinMo, xsrq } = change;
    if (buZhouShan) redPointMgr.refresh(TrialDot.MOUNTAIN);
    if (dyzs) {
      this.emit(DaYuZhiShuiEvent.DYZS_REFRESH);
      this.dropEvents(dyzs.delEvents ?? []);
      redPointMgr.refresh(TrialDot.DYZS);
    }
    if (resource) {
      this.emit(LiLianEvent.FUBEN_ZIYUANREFRESH);
      redPointMgr.refresh(RESOURCE_TYPES.filter((type) => resource[resourceKeyOf(type)]).map(resourceDotOf));
    }
    if (campTower?.normal) {
      this.emit(LiLianEvent.CAMP_TOWER_CHANGE);
      redPointMgr.refresh(TrialDot.TOWER);
    }
    if (SLMJCAMPTYPES.some((camp) => campTower?.[campTowerDataKeys.at(camp)!])) this.emit(LiLianEvent.SLMJ_CHANGE);
    if (xinMo?.curFloor) this.emit(LiLianEvent.XIN_MO_CHANGE);
    if (xsrq && isFull) this.emit(XieShenRuQinEvent.XSRQ_REFRESH);
    if (xsrq) redPointMgr.refresh(TrialDot.XSRQ);
  }

  getZiYuanFuBenData() {
    return this.fuBenData.resource;
  }
  getXinMo() {
    return this.fuBenData.xinMo;
  }
  getCampTower() {
    return this.fuBenData.campTower;
  }
  getBuZhouShan() {
    return this.fuBenData.buZhouShan;
  }
  getDaYuZhiShui() {
    return this.fuBenData.dyzs;
  }
  getXsrq() {
    return this.fuBenData.xsrq;
  }

  /** -1 for a tower without a record. */
  getTowerMaxFloor(camp: ECampTowerType): number {
    return this.getCampTower()?.[campTowerDataKeys.at(camp) ?? '']?.maxFloor ?? -1;
  }

  getCampTowerByType(camp: ECampTowerType): TowerRecord {
    return this.getCampTower()?.[ECampTowerType[camp]?.toLowerCase() ?? ''] ?? {};
  }

  getBZSBuffs(): number[] {
    return this.getBuZhouShan()?.buffs ?? [];
  }

  setTempData(key: string, value: { campIdx: ECampTowerType; fIdx: number }): void {
    this.tempData.set(key, value);
  }

  getTempData(key: string, remove = false) {
    const value = this.tempData.get(key);
    if (remove) this.tempData.delete(key);
    return value;
  }

  // --- Resource dungeons, heart demons and Mount Buzhou

  /** The player's perks, with those of the running exchange event. */
  get perks(): PerkOptions {
    return { ...chongZhiMgr.perks, xshdId: activityMgr.exchangeId };
  }

  /** Today's extra free and extra buyable runs of each resource dungeon. */
  getHuanJingCounts(): { freeAdd: number; addCount: number } {
    const { perks } = this;
    return {
      freeAdd: getHuanJingFreeCountAdd(gxls.getter, perks),
      addCount: getHuanJingPayCountAdd(gxls.getter, perks),
    };
  }

  /** The free and the buyable runs that a dungeon has left today. */
  runsLeftOf(type: number): { free: number; buy: number } {
    const record = this.getZiYuanFuBenData()?.[resourceKeyOf(type)];
    if (!record) return { free: 0, buy: 0 };
    return {
      free: Math.max(0, gxls.getter.getHuanJingFree(record.free, this.perks)),
      buy: Math.max(0, gxls.getter.getHuanJingBuy(record.buy, this.perks).buyRemainNum),
    };
  }

  reqResSaoDang(request: RequestOf<typeof LiLianProto.FUBEN_RES_SAODANG>) {
    return gnet.request(LiLianProto.FUBEN_RES_SAODANG, request);
  }
  reqQuickSaoDangResource(request: RequestOf<typeof LiLianProto.FUBEN_RES_QUICK_SAODANG>) {
    return gnet.request(LiLianProto.FUBEN_RES_QUICK_SAODANG, request);
  }
  reqNewestResFuBenData() {
    return gnet.request(LiLianProto.FUBEN_GETRESDUPLICATEINFO, {});
  }
  getBuZhouShanReward(ids: number[]) {
    return gnet.request(LiLianProto.GET_BU_ZHOU_SHAN_FIRST_REWARD, { ids });
  }

  /** Fights the next heart demon or, with `isRe`, offers to start the run again. */
  fightTiaoZhan(isRe: boolean): void {
    fightMgr.fight(EFightType.XIN_MO, { isRe });
  }

  // --- The flood

  getDaYuZhiShuiCards(): CardRecord[] {
    return parseJsonList(this.getDaYuZhiShui()?.cards);
  }

  getDaYuZhiShuiCard({ id }: Pick<CardRecord, 'id'>): CardRecord | undefined {
    const card = this.getDaYuZhiShuiCards().find((each) => each.id && each.id === id);
    return card && { ...card, opts: { ...card.opts, position: card.opts?.position || DYZS_POSITION } };
  }

  getDaYuZhiShuiFightOption(
    chosen: Pick<CardRecord, 'id'>,
  ): { role: Partial<FightRole>; cards: CardRecord[] } | undefined {
    const role = parseJsonRecord<FightRole>(this.getDaYuZhiShui()?.role);
    const card = this.getDaYuZhiShuiCard(chosen);
    return card && Object.keys(role).length ? { role, cards: [card] } : undefined;
  }

  getDaYuZhiShuiSkills(): number[] {
    return this.getDaYuZhiShui()?.skillIds ?? [];
  }

  delEvents(ids: readonly string[]): void {
    const run = this.getDaYuZhiShui();
    if (run?.events) run.events = run.events.filter(({ _id }) => !ids.includes(_id));
  }

  /** The listeners still find the events in the record, so that the map can fade them out. */
  private dropEvents(delEvents: string[]): void {
    this.emit(DaYuZhiShuiEvent.DYZS_REFLASH_ANI, { delEvents });
    this.delEvents(delEvents);
  }

  getNextDYZSFloor() {
    return gnet.request(DaYuZhiShuiProto.DYZS_TO_NEXT_FLOOR, {});
  }
  refreshDYZSData() {
    return gnet.request(DaYuZhiShuiProto.DYZS_REFRESH, {});
  }
  setDYZSFormation({ id }: Pick<CardRecord, 'id'>) {
    const formations = [{ position: DYZS_POSITION, id }];
    return gnet.request(FormationProto.SET, { type: EFormationType.DYZS, formations });
  }

  // --- The evil god

  xsrqSaoDang() {
    return gnet.request(XieShenRuQinProto.SAO_DANG, {});
  }
  xsrqBuyNum(request: RequestOf<typeof XieShenRuQinProto.BUY_NUM>) {
    return gnet.request(XieShenRuQinProto.BUY_NUM, request);
  }
  xsrqGetServerHarm() {
    return gnet.request(XieShenRuQinProto.GET_SERVERHARM, {});
  }

  /** Refreshes the evil god's red dot once at each start and end of its opening hours. */
  openTimer(): void {
    this._timers?.stop();
    const boundary = nextXsrqBoundary(gd.sysTs);
    if (!boundary) return;
    this._timers = Timer.to(boundary)
      .then(() => {
        redPointMgr.refresh(TrialDot.XSRQ);
        this.openTimer();
      })
      .start();
  }

  // --- Red dots

  refreshBuZhouShanRewardRedPoint(): boolean {
    return mountainFloors.all.some((floor) => isClaimable(floor, this.getBuZhouShan()));
  }

  refreshDaYuZhiShuiRewardRedPoint(): boolean {
    const { killNum = 0, rankIds = [] } = this.getDaYuZhiShui() ?? {};
    return (
      killNum > 0 && chestRowsOf(DYZS_TARGETS).some(({ id, activity }) => activity <= killNum && !rankIds.includes(id))
    );
  }

  refreshSLMJRedPoint(subType: number): boolean {
    const task = renWuMgr.getRWItems(ETaskType.CAMP_TOWER).find((each) => each.subType === subType);
    return task?.status === EReceiveStatus.FINISHED;
  }

  reflashDaYuZhiShuiFirstEnter(): boolean {
    return (this.getDaYuZhiShui()?.refreshTs ?? 0) > gd.sysTs && !gd.user.get('LYDYZSMAIN_FIRST_ENTER', false);
  }

  refreshXSRQRedPoint(): boolean {
    const { use = 0, buy = 0 } = this.getXsrq() ?? {};
    return isOnXSRQOpen() && Math.max(buy, 0) + (gxls.getter.getShangGuPara().xsrqFree ?? 0) > use;
  }

  /** Lit while sweeps are left, and otherwise until the tower has been visited today. */
  hasTowerDot(): boolean {
    const tower = this.getCampTower()?.normal;
    if (!tower || !uiLink.check('lyLLClimbingTower') || !isTowerOpen(tower, gd.sysTs)) return false;
    const [lastVisit] = gd.user.get<string[]>(LOCALSTORAGE_KEYS.lyLLClimbingTower, []);
    return sweepsLeft(tower, chongZhiMgr.perks) > 0 || lastVisit !== today();
  }

  markTowerVisited(): void {
    gd.user.set(LOCALSTORAGE_KEYS.lyLLClimbingTower, [today()]);
    redPointMgr.refresh(TrialDot.TOWER);
  }

  // --- Replies

  private followReplies(): void {
    this.follow(LiLianProto, {
      FUBEN_RES_SAODANG: showReward,
      FUBEN_RES_QUICK_SAODANG: showReward,
    });
    this.follow(XieShenRuQinProto, { SAO_DANG: showReward });

    const { DYZS_DO_EVENT, ...others } = DaYuZhiShuiProto;
    this.follow(others, {
      DYZS_SETMEMBERS() {
        gui.openLayer('lyDYZSMain');
        gui.closeLayer('lyDYZSShenMoChoose');
      },
      DYZS_SAO_DANG: showReward,
      DYZS_USE_POISINITEM: showReward,
      DYZS_GET_SKILL_NUM_REWARD: showReward,
    });
    this.onproto(DYZS_DO_EVENT, this.onFloodEvent);
  }

  private onFloodEvent(reply: Reply<typeof DaYuZhiShuiProto.DYZS_DO_EVENT>): void {
    if (!reply.rc) return this.emit(DaYuZhiShuiEvent.DYZS_DO_EVENT, asSuccess(reply));
    if (reply.rc !== EStatusCode.EVENT_NOT_EXIST) return;
    if (reply.body?._id) this.dropEvents([reply.body._id]);
    for (const name of DYZS_EVENT_DIALOGS) gui.closeLayer(name);
  }
}

export const liLianMgr = new LiLianManager();

const hasFreeRun = (type: number) =>
  uiLink.check('lyLLZiYuanFuBen', false, type - 1) && liLianMgr.runsLeftOf(type).free > 0;

addRedPointRules({
  ...Object.fromEntries(RESOURCE_TYPES.map((type) => [resourceDotOf(type), () => hasFreeRun(type)])),
  [TrialDot.TOWER]: () => liLianMgr.hasTowerDot(),
  [TrialDot.SPIRITS]: () => SLMJCAMPTYPES.some((camp) => liLianMgr.refreshSLMJRedPoint(stageGroupOf(camp))),
  [TrialDot.XIN_MO]: () => renWuMgr.getRWItemsNum(ETaskType.XIN_MO) > 0,
  [TrialDot.MOUNTAIN]: () => liLianMgr.refreshBuZhouShanRewardRedPoint(),
  [TrialDot.DYZS]: () =>
    liLianMgr.reflashDaYuZhiShuiFirstEnter() ||
    liLianMgr.refreshDaYuZhiShuiRewardRedPoint() ||
    chongZhiMgr.refreshAllBattlePassRedPointByType(EBattlePassType.DAYUZHISHUI),
  [TrialDot.XSRQ]: () => liLianMgr.refreshXSRQRedPoint(),
});
