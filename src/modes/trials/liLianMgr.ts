/*
 * Keeps the player's trial record current, sends the trials' requests, and turns the replies into
 * reward displays and events. Login data, pushes and refreshes all end in `setData`, which merges
 * the change first and only then raises events and refreshes red dots, so that listeners read the
 * new record. Creating the one manager registers its handlers, and the red-dot rules added
 * afterwards query that same instance.
 */
import { EMgr, EStatusCode, gd, gnet, gui, showReward, showRewardsByLY, showRewardsByTips, today } from '@/game';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { EFormationType, FormationProto } from '@/cards/formation/formationTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import type { Reply, RequestOf } from '@/core/events/reply';
import { dataOf } from '@/core/events/replyEvents';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { EBattlePassType } from '@/recharge/rechargeTypes';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import '../dyzs/dyzsModes';
import { DYZS_POSITION } from '../dyzs/dyzsTypes';
import { showRewardTip } from '../dyzs/events/rewardTip';
import {
  DaYuZhiShuiEvent,
  DaYuZhiShuiProto,
  LiLianEvent,
  LiLianProto,
  PassProto,
  SweepProto,
  XieShenRuQinEvent,
  XieShenRuQinProto,
} from './liLianProto';
import './hub/trialCards';
import { mergeRecord } from './mergeRecord';
import { stageGroupOf } from './towers/towerRules';
import './trialBattles';
import { RESOURCE_DOTS, TrialDot } from './trialDots';
import { TrialStore } from './trialStore';
import { campTowerDataKeys, type FuBenData, SLMJCAMPTYPES } from './trialTypes';

declare module '@/core/registry' {
  interface Managers {
    liLian: LiLianManager;
  }
}

/** The layers that show an event's reward themselves, after their animation or the last answer. */
const DYZS_GAMES = ['lyDYZSQuestions', 'lyDYZSGuess'];
/**
 * When the server no longer knows an event, `onFloodEvent` closes all of these layers, whichever
 * of them showed it.
 */
export const DYZS_EVENT_DIALOGS = [...DYZS_GAMES, 'lyDYZSSpecialMerchant', 'lyDYZSSpecialBox'];

/** Follows the player's trial record, and sends the trials' requests. The record and its queries are in `TrialStore`. */
export class LiLianManager extends TrialStore {
  constructor() {
    super(EMgr.LI_LIAN);
    this.onLoginData((_isNew, { fuBen }) => this.setFuBenData(fuBen));
    this.onPush('fuBen', this.notify);
    this.onPush('refreshFuBen', this.refresh);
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
    // Starts from an empty record, so that nothing from an earlier login survives where the new
    // data lacks a key. With null data the record stays empty, and `setData` returns without
    // raising an event.
    this.fuBenData = {};
    this.setData('', data, true);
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
    // The merge must come before the events. From here on, `change` only tells which parts
    // arrived; the listeners and the red-dot rules look at the merged record.
    mergeRecord(this.fuBenData, change, isFull);
    const { buZhouShan, dyzs, resource, campTower, xinMo, xsrq } = change;
    if (buZhouShan) redPointMgr.refresh(TrialDot.MOUNTAIN);
    if (dyzs) {
      this.emit(DaYuZhiShuiEvent.DYZS_REFRESH);
      // Deletions follow the merge, so an event that is both carried and deleted by one push ends
      // up removed. The animation event is raised even when the list is empty.
      this.dropEvents(dyzs.delEvents ?? []);
      redPointMgr.refresh(TrialDot.DYZS);
    }
    if (resource) {
      this.emit(LiLianEvent.FUBEN_ZIYUANREFRESH);
      redPointMgr.refresh(Object.values(RESOURCE_DOTS));
    }
    if (campTower?.normal) {
      this.emit(LiLianEvent.CAMP_TOWER_CHANGE);
      redPointMgr.refresh(TrialDot.TOWER);
    }
    // One event covers all camps, however many of them the push carries. `campTowerDataKeys` turns
    // a camp type into the name of its field.
    if (SLMJCAMPTYPES.some((camp) => campTower?.[campTowerDataKeys.at(camp)!])) this.emit(LiLianEvent.SLMJ_CHANGE);
    // A missing floor and floor 0 both raise nothing.
    if (xinMo?.curFloor) this.emit(LiLianEvent.XIN_MO_CHANGE);
    // Only a full refresh tells the screens, while the red dot is refreshed after partial pushes
    // too.
    if (xsrq && isFull) this.emit(XieShenRuQinEvent.XSRQ_REFRESH);
    if (xsrq) redPointMgr.refresh(TrialDot.XSRQ);
  }

  // --- Resource dungeons, heart demons and Mount Buzhou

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

  delEvents(ids: readonly string[]): void {
    const run = this.getDaYuZhiShui();
    // Assigns a new array instead of cutting the old one, so a listener that still holds the old
    // array keeps the removed events. The assignment reaches the record only while
    // `getDaYuZhiShui` returns the kept object itself.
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
    // The flood's formation is a single card on one fixed position, so a choice sends the whole
    // formation anew.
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
    return gnet.query(XieShenRuQinProto.GET_SERVERHARM, {});
  }

  markTowerVisited(): void {
    // The day is stored before the dot is refreshed, so that a rule reading this mark already
    // finds today's.
    gd.user.set(LOCALSTORAGE_KEYS.lyLLClimbingTower, [today()]);
    redPointMgr.refresh(TrialDot.TOWER);
  }

  // --- Replies

  private followReplies(): void {
    this.followAll(SweepProto, {
      FUBEN_RES_SAODANG: showReward,
      FUBEN_RES_QUICK_SAODANG: showReward,
      CAMP_TOWER_SAODANG: showReward,
    });
    this.follow(PassProto);
    this.onSuccess(LiLianProto.GET_BU_ZHOU_SHAN_FIRST_REWARD, ({ data }) => {
      // During a run the goods join its result.
      const isRunning = fightMgr.fighting && fightMgr.current?.fightType === EFightType.BU_ZHOU_SHAN;
      if (!isRunning) showRewardsByLY(data.reward);
      this.emit(LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD, data);
    });
    // With `dataOf`, listeners get the reply's data rather than the whole reply, which is what
    // `GameEvents` declares for these events.
    this.follow(XieShenRuQinProto, { SAO_DANG: showReward }, dataOf);

    // This request is taken out of the group because its handler also needs refusals, with their
    // code and body, and because its event carries the whole reply.
    const { DYZS_DO_EVENT, ...others } = DaYuZhiShuiProto;
    this.follow(
      others,
      {
        DYZS_SETMEMBERS() {
          gui.openLayer('lyDYZSMain');
          gui.closeLayer('lyDYZSShenMoChoose');
        },
        DYZS_BUY_ITEM: ({ data }) => showRewardsByTips(data.reward),
        DYZS_BUY_SHOPITEM: ({ data }) => showRewardTip(data.reward),
        DYZS_SAO_DANG: showReward,
        DYZS_USE_POISINITEM: showReward,
        DYZS_GET_SKILL_NUM_REWARD: showReward,
      },
      dataOf,
    );
    this.onproto(DYZS_DO_EVENT, this.onFloodEvent);
  }

  /**
   * A zero `rc` means success: the reward is shown here unless a game layer is open that shows it
   * itself, and the reply is passed on. Of the refusals, only "event does not exist" is handled.
   * The local event is then stale, so it is dropped as if the server had deleted it, and its
   * dialogs close. Other refusals change nothing here.
   */
  private onFloodEvent(reply: Reply<typeof DaYuZhiShuiProto.DYZS_DO_EVENT>): void {
    if (!reply.rc) {
      if (!DYZS_GAMES.some((name) => gui.getLayer(name))) showRewardTip(reply.data?.reward);
      return this.emit(DaYuZhiShuiEvent.DYZS_DO_EVENT, reply);
    }
    if (reply.rc !== EStatusCode.EVENT_NOT_EXIST) return;
    if (reply.body?._id) this.dropEvents([reply.body._id]);
    for (const name of DYZS_EVENT_DIALOGS) gui.closeLayer(name);
  }
}

export const liLianMgr = new LiLianManager();

const hasFreeRun = (type: number) =>
  uiLink.check('lyLLZiYuanFuBen', false, type - 1) && liLianMgr.runsLeftOf(type).free > 0;

// The rules are closures, so each evaluation reads the record as it is at that moment.
// `Object.entries` turns the resource types into strings, hence the conversion back to a number.
addRedPointRules({
  ...Object.fromEntries(Object.entries(RESOURCE_DOTS).map(([type, dot]) => [dot, () => hasFreeRun(Number(type))])),
  [TrialDot.TOWER]: () => liLianMgr.hasTowerDot(),
  // One camp with something to show is enough, and `some` stops at the first.
  [TrialDot.SPIRITS]: () => SLMJCAMPTYPES.some((camp) => liLianMgr.refreshSLMJRedPoint(stageGroupOf(camp))),
  [TrialDot.XIN_MO]: () => renWuMgr.getRWItemsNum(ETaskType.XIN_MO) > 0,
  [TrialDot.MOUNTAIN]: () => liLianMgr.refreshBuZhouShanRewardRedPoint(),
  // Any one of the three reasons lights the dot, and the later ones are not evaluated once an
  // earlier one holds.
  [TrialDot.DYZS]: () =>
    liLianMgr.reflashDaYuZhiShuiFirstEnter() ||
    liLianMgr.refreshDaYuZhiShuiRewardRedPoint() ||
    chongZhiMgr.refreshAllBattlePassRedPointByType(EBattlePassType.DAYUZHISHUI),
  [TrialDot.XSRQ]: () => liLianMgr.refreshXSRQRedPoint(),
});
