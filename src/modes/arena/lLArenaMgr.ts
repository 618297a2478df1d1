import { EBtnShow, EMgr, gd, gnet, gutil_char, gxls, IManager, isShowActiv, showReward } from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { assign, mixins } from '@/core/data/objects';
import type { RequestOf, ResponseOf } from '@/core/events/reply';
import { dataOf } from '@/core/events/replyEvents';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { purchaseKinds } from '@/items/shop/buy/purchaseKinds';
import { ELySHOpenParmType } from '@/items/shop/shopTypes';
import { isOpenDayEnough } from '@/shell/time/serverOpening';
import { uiLink } from '@/shell/links/uiLink';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { LLArenaEvent, LLArenaProto } from './arenaProto';
import type { ArenaData, ArenaSeason, XldcRecord } from './arenaTypes';
import { trialEntries } from '../trials/hub/trialEntries';
import { arenaChests } from './arenaRules';
import { jzjxgr } from './jzjx/jzjxMgr';
import { xldcMgr } from './xldc/xldcMgr';

declare module '@/core/registry' {
  interface Managers {
    LLArena: LLArenaManager;
  }
}

const HUB = 'lyLLMain_lyLLArenaMain_pfLLArenaMain';
/** The numbers of the seats on the mountain that the player has lost and not looked into. */
export function lostSeats(): number[] {
  const latest: number = gd.user.get(LOCALSTORAGE_KEYS.MEI_SHAN_DOUFA, 0);
  return latest ? gd.user.get(LOCALSTORAGE_KEYS.MEI_SHAN_LOST, [latest]) : [];
}

export const ArenaDot = {
  ARENA: `${HUB}_lyLLArenaNormalMain`,
  SEATS: `${HUB}_lyMeiShanOfBattle`,
} as const;

/** Keeps the player's record of all arena modes, and hands the ladders their parts. */
export class LLArenaManager extends IManager {
  private _arenaLiLian: ArenaData = {};
  /** The last list of seats, with the player's rank. */
  private meiShanData: ResponseOf<typeof LLArenaProto.GETMEISHAN> | undefined;

  constructor() {
    super(EMgr.LL_ARENA);
    this.onLoginData((isNew, { arena }) => this.setLILianData(arena, isNew));
    this.onPush('arena', this.notify);
    this.follow(
      LLArenaProto,
      {
        OPENLLBOX: showReward,
        GETMEISHAN: ({ data }) => (this.meiShanData = data),
        GETLLOPEN: ({ data: { startTs, endTs } }) => void assign((this._arenaLiLian.liLian ??= {}), { startTs, endTs }),
      },
      dataOf,
    );
  }

  // --- The record

  setLILianData(arena: ArenaData | null | undefined, isNew: boolean): void {
    this._arenaLiLian = arena ?? {};
    if (isNew) this.meiShanData = undefined;
    jzjxgr.setData(this._arenaLiLian.jzjx, isNew);
    this.getLLTime();
    xldcMgr.getXldcOpen();
  }

  notify(route: string, change: ArenaData | null | undefined): void {
    if (!change) return;
    mixins(change, this._arenaLiLian);
    const { isRobbed = 0, lost = [isRobbed] } = change.meiShan ?? {};
    if (isRobbed) {
      gd.user.set(LOCALSTORAGE_KEYS.MEI_SHAN_DOUFA, isRobbed);
      gd.user.set(LOCALSTORAGE_KEYS.MEI_SHAN_LOST, [...new Set([...lostSeats(), ...lost])]);
      this.emit(LLArenaEvent.GETMEISHANNOTICE, { isRobbed });
      redPointMgr.refresh(ArenaDot.SEATS);
    }
    const { liLian, jzjx } = this._arenaLiLian;
    // The ladder's screen reads its counts at the event below.
    if (jzjx) jzjxgr.notify(jzjx);
    if (liLian) {
      this.emit(LLArenaEvent.UPDATEDETA, change.liLian);
      redPointMgr.refresh(ArenaDot.ARENA);
    }
    if (change.xldc) xldcMgr.notify(route, change.xldc);
  }

  get arenaLiLian(): ArenaSeason | undefined {
    return this._arenaLiLian.liLian;
  }

  getXldcData(): XldcRecord {
    return this._arenaLiLian.xldc ?? {};
  }

  /** The free duels that are left today. */
  get freeDuels(): number {
    return Math.max(0, (gxls.getter.getArenaConfig('liLianChallCount') ?? 0) - (this.arenaLiLian?.free ?? 0));
  }

  /** Whether the player duels on all servers. */
  get isCrossServer(): boolean {
    return isOpenDayEnough(gxls.getter.getArenaConfig('liLianKuaFuTime') ?? Infinity);
  }

  /** The tickets that can still be bought today. */
  get lettersForSale(): number {
    return Math.max(0, (gxls.getter.getArenaConfig('liLianChallBuy') ?? 0) - (this.arenaLiLian?.buy ?? 0));
  }

  /** Whether a season is running. */
  isOpenState(): boolean {
    const { startTs = 0, endTs = 0 } = this.arenaLiLian ?? {};
    return startTs < gd.sysTs && gd.sysTs < endTs;
  }

  /** -1 for an unranked player. */
  get meiShanRank(): number {
    return this.meiShanData?.rank || -1;
  }

  /** Undefined until the server has answered. */
  get meiShanList() {
    return this.meiShanData && (this.meiShanData.infos ?? []);
  }

  get meiShanCDTime(): number {
    return this._arenaLiLian.meiShan?.ts ?? 0;
  }

  // --- Requests

  getllpklist() {
    return gnet.request(LLArenaProto.GETLLPKLIST, {});
  }
  /** Opens every chest that is due. */
  openLLBox(request: RequestOf<typeof LLArenaProto.OPENLLBOX>) {
    return gnet.request(LLArenaProto.OPENLLBOX, request);
  }
  buyLLItem(num: number) {
    return gnet.request(LLArenaProto.BUYLLITEM, { num });
  }
  getllinfo() {
    return gnet.query(LLArenaProto.GETLLINFO, {});
  }
  getMeiShan() {
    return gnet.query(LLArenaProto.GETMEISHAN, {});
  }
  getMeiShanRecords(id: number) {
    return gnet.query(LLArenaProto.GETMEISHANRECORDS, { id });
  }
  /** Asks for the times of the season. */
  getLLTime(): void {
    gnet.query(LLArenaProto.GETLLOPEN, {});
  }
}

export const lLArenaMgr = new LLArenaManager();

const hasChest = () =>
  arenaChests(lLArenaMgr.arenaLiLian ?? {}).some(({ status }) => status === EReceiveStatus.FINISHED);

addRedPointRules({
  [ArenaDot.SEATS]: () => gd.user.get(LOCALSTORAGE_KEYS.MEI_SHAN_DOUFA, 0) > 0,
  [ArenaDot.ARENA]: () =>
    isShowActiv(EBtnShow.LYLLARENANORMALMAIN) &&
    uiLink.check('lyLLArenaNormalMain') &&
    lLArenaMgr.isOpenState() &&
    (lLArenaMgr.freeDuels > 0 || hasChest()),
});

addBattleMode(EFightType.LI_LIAN, { successPanel: 'pfFightSuccessArena', failurePanel: 'pfFightFailureArena' });

purchaseKinds[ELySHOpenParmType.ARENA_LI_LIAN] = () => ({
  items: gxls.getter.getArenaConfig('liLianItemSpend') ?? [],
  price: gxls.getter.getArenaConfig('liLianChallPrice'),
  maxNum: gxls.getter.getArenaConfig('liLianChallBuy'),
  bought: lLArenaMgr.arenaLiLian?.buy ?? 0,
  isTries: true,
});

trialEntries.lyLLArenaMain = {
  order: 90,
  art: 'trial-arena',
  color: '#ffe0a0',
  status: (caption) =>
    lLArenaMgr.freeDuels ? `${caption}${lLArenaMgr.freeDuels}${gutil_char('sameless_150')}` : gutil_char('LYLLMAIN_2'),
  events: [LLArenaEvent.UPDATEDETA],
};
