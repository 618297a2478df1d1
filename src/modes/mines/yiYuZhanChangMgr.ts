import { EMgr, gd, gnet, gui, IManager, showRewardsByLY } from '@/game';
import { ERoute } from '@/core/constants/serverRoutes';
import { addBattleMode } from '@/battle/flow/battleModes';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ERankingType } from '@/core/constants/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { Timer } from '@/core/time/timer';
import { getYFYKCloseTs } from '@/modes/trials/hub/mineHours';
import { sectRankings } from '@/ranks/rankTypes';
import { uiLink } from '@/shell/links/uiLink';
import { watchLinks } from '@/shell/openings/linkTableTriggerMgr';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import {
  type YfykEnergy,
  type YfykEventEntry,
  type YfykKindBrief,
  type YfykMyMine,
  type YfykSlot,
  YiYuZhanChangEvent as Events,
  YiYuZhanChangProto as Proto,
} from './mineProto';
import { gatheringMs } from './mineRules';
import { MINES_LINK, YunFuYuKuangState } from './mineTypes';

declare module '@/core/registry' {
  interface Managers {
    yiYuZhanChang: YiYuZhanChangManager;
  }
}

const MINES = 'lyLLMain_lyYYZCMain_lyYFYKMian';
export const MineDot = { ALL: MINES, GAIN: `${MINES}_gain`, REVENGE: `${MINES}_revenge` } as const;

/** The weekly contest for jade mines: the map, the own mine, the energy, and who has attacked. */
export class YiYuZhanChangManager extends IManager {
  yfykState = YunFuYuKuangState.None;
  /** When the player last lost a slot, until he has read of it; else 0. */
  attackTs = 0;

  private kinds: YfykKindBrief[] = [];
  private slots: Record<number, YfykSlot[]> = {};
  private maxKsId = 0;
  private energy: YfykEnergy | undefined;
  private mine: YfykMyMine | undefined;
  /** The kind whose slots were last requested; 0 for the map of all kinds, and undefined until the player looks. */
  private seenKsId: number | undefined;
  private timer: Timer | undefined;

  constructor() {
    super(EMgr.YI_YU_ZHAN_CHANG);
    this.onLoginData(this.setData);
    this.onPushRoute(ERoute.NOTIFY_LOG, (_route, data: { yfyk?: { ts: number } }) => this.notify(data));
    this.onSuccess(Proto.YUN_FU_YU_KUANG_GET_BRIEF, ({ data }) => {
      this.kinds = data.kinds ?? [];
      this.maxKsId = data.maxKsId ?? 0;
      this.emit(Events.YUN_FU_YU_KUANG_REFRESH_DATA);
    });
    this.onSuccess(Proto.YUN_FU_YU_KUANG_GET_DETAIL, ({ data: { ksId = 0, slots = [], kind } }) => {
      this.slots[ksId] = slots;
      if (kind) this.kinds = this.kinds.map((each) => (each.id === ksId ? kind : each));
      this.emit(Events.YUN_FU_YU_KUANG_REFRESH_DATA);
    });
    this.onSuccess(Proto.YUN_FU_YU_KUANG_GET_ENERGY, ({ data }) => {
      const { free, nextTs, buy, occupyNum } = data;
      this.energy = { free, nextTs, buy, occupyNum };
      this.armTimer();
      this.emit(Events.YUN_FU_YU_KUANG_REFRESH_ENERGY);
    });
    // After a lost connection the reply to a purchase comes late and holds old values, so the new ones are requested.
    this.onSuccess(Proto.YUN_FU_YU_KUANG_BUY_ENERGY, () => this.getYFYKEnergy());
    this.onSuccess(Proto.YUN_FU_YU_KUANG_GET_MY_MINE, ({ data: { mine, attackTs = 0 } }) => {
      this.setMine(mine);
      this.noteAttack(attackTs);
    });
    this.onSuccess(Proto.YUN_FU_YU_KUANG_RECEIVE_GAIN, ({ data: { reward } }) => {
      if (reward?.length) showRewardsByLY(reward);
      this.getYFYKMyMine();
    });
    this.onproto(Proto.YUN_FU_YU_KUANG_OCCUPY_NONE, ({ rc }) => {
      if (rc === EStatusCode.DATA_CHANGE) this.getYFYKDetail();
      if (rc) return;
      gui.tidTip('LYYFYKMAIN_25');
      this.loadOwn();
      this.emit(Events.YUN_FU_YU_KUANG_FIGHT_OVER);
    });
    // The map may be closed, since the reports lead to a fight too.
    this.onSuccess(FightProto.YFYK_FIGHT, () => this.loadOwn());
    this.onSuccess(Proto.YUN_FU_YU_KUANG_GET_LOGS, ({ data }) => {
      // The server counts them as read now.
      this.attackTs = 0;
      redPointMgr.refresh(MineDot.REVENGE);
      this.emit(Events.YUN_FU_YU_KUANG_GET_LOGS, data.logs ?? []);
    });
    this.onSuccess(Proto.YUN_FU_YU_KUANG_MINEDETAIL, ({ data, body: { ksId = 0, kcId = 0 } }) =>
      this.emit(Events.YUN_FU_YU_KUANG_MINEDETAIL, { ...data, ksId, kcId }),
    );
    watchLinks(MINES_LINK);
    this.on(LinkTableEvent.TRIGGER, (links) => void (links.includes(MINES_LINK) && this.loadOwn()));
  }

  /** The login data hold nothing about the mines, so what the screens show is requested, also after a reconnection. */
  setData(isNew: boolean): void {
    if (isNew) this.seenKsId = undefined;
    this.kinds = [];
    this.slots = {};
    this.maxKsId = 0;
    this.energy = undefined;
    this.mine = undefined;
    this.attackTs = 0;
    this.timer?.stop();
    this.yfykState = YunFuYuKuangState.None;
    if (!uiLink.checkLink(MINES_LINK)) return;
    this.loadOwn();
    if (this.seenKsId === undefined) return;
    // The slots of a kind say nothing about the other kinds.
    if (this.seenKsId) this.requestKinds();
    this.getYFYKDetail();
  }

  /** Takes the news that somebody has taken the own mine. */
  notify({ yfyk }: { yfyk?: { ts: number } }): void {
    if (!yfyk) return;
    this.noteAttack(yfyk.ts);
    this.loadOwn();
  }

  // --- Requests

  /** Requests the slots of a kind or, without one, the map of all kinds. */
  requestMap(ksId = 0): void {
    this.seenKsId = ksId;
    this.getYFYKDetail();
  }

  /** Repeats the last request for the map. */
  getYFYKDetail(): void {
    if (this.isClosed) return;
    // The player may look at one kind after the other, faster than the replies arrive.
    if (this.seenKsId) gnet.query(Proto.YUN_FU_YU_KUANG_GET_DETAIL, { ksId: this.seenKsId });
    else this.requestKinds();
  }

  private requestKinds(): void {
    gnet.query(Proto.YUN_FU_YU_KUANG_GET_BRIEF, {});
  }

  getYFYKMineDetail(ksId: number, kcId: number): void {
    if (!this.isClosed) gnet.query(Proto.YUN_FU_YU_KUANG_MINEDETAIL, { ksId, kcId });
  }

  getYFYKMyMine(): void {
    gnet.query(Proto.YUN_FU_YU_KUANG_GET_MY_MINE, {});
  }

  getYFYKEnergy(): void {
    gnet.query(Proto.YUN_FU_YU_KUANG_GET_ENERGY, {});
  }

  getYFYKLogs(): void {
    gnet.query(Proto.YUN_FU_YU_KUANG_GET_LOGS, {});
  }

  buyYFYKEnergy() {
    return gnet.request(Proto.YUN_FU_YU_KUANG_BUY_ENERGY, {});
  }

  receiveYFYKGain() {
    return gnet.request(Proto.YUN_FU_YU_KUANG_RECEIVE_GAIN, {});
  }

  YFYKFightNone(ksId: number, kcId: number) {
    return gnet.request(Proto.YUN_FU_YU_KUANG_OCCUPY_NONE, { ksId, kcId });
  }

  // --- What is known

  /** One entry for each kind on the map, in the order of their ids. */
  getYFYKBriefData(): readonly YfykKindBrief[] {
    return this.kinds;
  }

  getYFYKDataToId(ksId: number): readonly YfykSlot[] {
    return this.slots[ksId] ?? [];
  }

  getYFYKEventToId(ksId: number): readonly YfykEventEntry[] {
    return this.kinds.find(({ id }) => id === ksId)?.events ?? [];
  }

  /** The highest kind in which the player has ever held a slot. */
  getYFYKMaxKsId(): number {
    return this.maxKsId;
  }

  getYFYKMyMineData(): YfykMyMine | undefined {
    return this.mine;
  }

  getYFYKEnergyData(): YfykEnergy | undefined {
    return this.energy;
  }

  /** Whether to call the player's attention to a loss. A tap on the notice stores -1, and reading the log ends it. */
  isNewRevengeLog(): boolean {
    return this.attackTs > 0 && gd.user.get<number>(LOCALSTORAGE_KEYS.YFYK_REVENGE_LOG, 0) !== -1;
  }

  get isClosed(): boolean {
    const [start, end] = getYFYKCloseTs();
    return gd.sysTs >= start && gd.sysTs <= end;
  }

  private loadOwn(): void {
    this.getYFYKEnergy();
    this.getYFYKMyMine();
  }

  private setMine(mine: YfykMyMine = {}): void {
    this.mine = mine;
    this.updateState();
    this.emit(Events.YUN_FU_YU_KUANG_REFRESH_MY_INFO);
  }

  private noteAttack(ts: number): void {
    const isNews = ts > this.attackTs;
    this.attackTs = ts;
    redPointMgr.refresh(MineDot.REVENGE);
    if (!isNews) return;
    // Each login reports the loss again until the player has read of it, but one notice is enough.
    if (ts > gd.user.get<number>(LOCALSTORAGE_KEYS.YFYK_ATTACK_TOLD, 0)) {
      gd.user.set(LOCALSTORAGE_KEYS.YFYK_ATTACK_TOLD, ts);
      gd.user.set(LOCALSTORAGE_KEYS.YFYK_REVENGE_LOG, ts);
    }
    this.emit(Events.YUN_FU_YU_KUANG_REVENGE_LOG);
  }

  private stateNow(): YunFuYuKuangState {
    if (!this.mine) return YunFuYuKuangState.None;
    if (this.isClosed) return YunFuYuKuangState.Settlement;
    const receivedTs = this.mine.gain?.receivedTs;
    if (!receivedTs) return YunFuYuKuangState.NoOccupy;
    return gd.sysTs < receivedTs + gatheringMs() ? YunFuYuKuangState.Occupy : YunFuYuKuangState.OccupyMax;
  }

  private updateState(): void {
    const before = this.yfykState;
    this.yfykState = this.stateNow();
    redPointMgr.refresh(MineDot.GAIN);
    this.armTimer();
    if (this.yfykState !== before) this.emit(Events.YUN_FU_YU_KUANG_STATE_CHANGE);
  }

  /** Things change by themselves when the own mine is full, when energy returns, and when the mines close and open again. */
  private armTimer(): void {
    this.timer?.stop();
    const [start, end] = getYFYKCloseTs();
    const fullTs = (this.mine?.gain?.receivedTs ?? 0) + gatheringMs();
    const energyTs = (this.energy?.nextTs ?? 0) + 1000;
    const nextTs = Math.min(...[start, end + 1000, fullTs, energyTs].filter((ts) => ts > gd.sysTs));
    if (!Number.isFinite(nextTs)) return;
    this.timer = Timer.to(nextTs)
      .then(() => {
        // The count ends all holdings. It may be over by now, since timers stand still in a hidden tab.
        this.loadOwn();
        this.updateState();
      })
      .start();
  }
}

export const yiYuZhanChangMgr = new YiYuZhanChangManager();

const isOpen = () => uiLink.checkLink(MINES_LINK) && !yiYuZhanChangMgr.isClosed;

addRedPointRules({
  [MineDot.GAIN]: () => isOpen() && yiYuZhanChangMgr.yfykState === YunFuYuKuangState.OccupyMax,
  [MineDot.REVENGE]: () => isOpen() && yiYuZhanChangMgr.attackTs > 0,
});

sectRankings.add(ERankingType.YFYK_JM);

addBattleMode(EFightType.YFYK, {
  controller: async () => (await import('@/battle/flow/controllers/yfykFightController')).YFYKFightController,
  successPanel: 'pfFightSuccessYFYK',
});
