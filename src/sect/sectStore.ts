import { EMgr, gd, gmgr, gxls, IManager, isItemsEnough } from '@/game';
import { type EJmMagicId, magicKeys } from '@/battle/attributes/sources/magic';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { getDayLocalData } from '@/core/data/dayData';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { chestRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { stepCosts } from './magic/magicRules';
import { jmHongBao } from './redPackets/jmHongBao';
import { isZMHasPermission } from './sectHelpers';
import type {
  SectApplication,
  SectAssist,
  SectBargain,
  SectDetail,
  SectMagic,
  SectMagicEntry,
  SectPoints,
  SectSelf,
  SectWar,
} from './sectTypes';

/** What ends with the player's membership. */
const noSect = () => ({
  /** Without an `id`, the player is in no sect. */
  detail: {} as SectDetail,
  applications: [] as readonly SectApplication[],
  war: {} as Pick<Partial<SectWar>, 'groupId' | 'isSettle' | 'isDestroyWarn'>,
  bargains: [] as SectBargain[],
  bargainRewards: [] as readonly { id?: number; num?: number }[],
  /** Notes about the sect that the player's device keeps. */
  notes: {} as Record<string, unknown>,
});

/** What a player keeps who changes sects. Another character begins with a fresh state. */
const fresh = () => ({
  self: {} as SectSelf,
  points: {} as SectPoints,
  /** Whether the sect's data has arrived since the login. */
  hasInit: false,
});

/** The player's sect and the player's standing in it, with the queries on both: the base of `ZongMenManager`. */
export abstract class SectStore extends IManager {
  protected state = fresh();
  protected sect = noSect();

  protected reset(): void {
    this.state = fresh();
    this.forgetSect();
  }
  protected forgetSect(): void {
    this.sect = noSect();
    jmHongBao.clear();
  }

  get hasInit(): boolean {
    return this.state.hasInit;
  }

  // --- The sect

  getData(): SectDetail {
    return this.sect.detail;
  }
  /** 0 without a sect. */
  get id(): number {
    return this.sect.detail.id ?? 0;
  }
  get name(): string {
    return this.sect.detail.name ?? '';
  }
  get icon(): number {
    return this.sect.detail.icon ?? 0;
  }
  getSQList(): readonly SectApplication[] {
    return this.sect.applications;
  }
  /** What a former sect has reached doesn't count. */
  getPointData(key: string): number {
    return (this.id && this.state.points[key as keyof SectPoints]) || 0;
  }
  get bargains(): readonly SectBargain[] {
    return this.sect.bargains;
  }
  get bargainsRewards(): readonly { id?: number; num?: number }[] {
    return this.sect.bargainRewards;
  }
  get jmHongBao(): typeof jmHongBao {
    return jmHongBao;
  }
  get warGroupId(): number {
    return this.sect.war.groupId ?? 0;
  }
  get isSettle(): boolean {
    return !!this.sect.war.isSettle;
  }
  get isWarDestroyWarning(): boolean {
    return !!this.sect.war.isDestroyWarn;
  }

  get localData(): Readonly<Record<string, unknown>> {
    return this.sect.notes;
  }
  setLocalData(entries: readonly { key: string; val: unknown }[]): void;
  setLocalData(key: string, val: unknown): void;
  setLocalData(...[first, val]: [string, unknown] | [readonly { key: string; val: unknown }[], unknown?]): void {
    const entries = typeof first === 'string' ? [{ key: first, val }] : first;
    for (const entry of entries) this.sect.notes[entry.key] = entry.val;
    gd.user.set(KEYS.ZM_MAIN, this.sect.notes);
  }
  initLocalData(): void {
    this.sect.notes = gd.user.get(KEYS.ZM_MAIN, this.sect.notes) ?? {};
  }

  // --- The player

  /** 0 without a sect. */
  get selfZhiWeiId(): number {
    return this.state.self.zhiWeiId ?? 0;
  }
  get jiSiNum(): number {
    return this.state.self.jiSiNum ?? 0;
  }
  get leaveTs(): number {
    return this.state.self.leaveTs ?? 0;
  }
  /** Whether the player's application waits for the sect's answer. */
  hasApplied(id: number): boolean {
    return !!this.state.self.applied?.includes(id);
  }
  get magic(): SectMagic | undefined {
    return this.state.self.magic;
  }
  getMagicInfo(id: EJmMagicId): SectMagicEntry | undefined {
    return this.magic?.[magicKeys[id]];
  }
  getDcBossInfo(): SectSelf['daoChang'] {
    return this.state.self.daoChang;
  }
  getAssistInfo(): SectAssist | undefined {
    return this.state.self.assist;
  }

  // --- What the red dots tell

  canSacrifice(): boolean {
    return !!this.id && !this.jiSiNum && isItemsEnough(gxls.getter.getJmConfig().jiSiSpend);
  }

  hasApplications(): boolean {
    return !!this.id && !!this.sect.applications.length && isZMHasPermission(this.selfZhiWeiId, 'sq');
  }

  refreshMagicRedPoint(): boolean {
    if (!this.id) return false;
    const seen = [KEYS.ZM_MAGIC, KEYS.ZM_MAGIC_DAY].flatMap((key) => getDayLocalData<string[]>(key, []));
    return Object.entries(this.magic ?? {}).some(([key, entry]) => !seen.includes(key) && this.canRaise(entry));
  }

  /** Whether a magic has a next step that the player can pay. */
  canRaise(entry: SectMagicEntry): boolean {
    const costs = stepCosts(entry);
    return costs.length > 0 && isItemsEnough(costs);
  }

  refreshDCRedPoint(): boolean {
    return getDayLocalData<number>(KEYS.ZM_DC, 0) !== 1 && this.checkDCRedHasNum();
  }

  /** Whether tries at the boss are left. */
  checkDCRedHasNum(): boolean {
    const { buy = 0, use = 0 } = this.getDcBossInfo() ?? {};
    return !!this.id && (gxls.getter.getJmConfig().dcFree ?? 0) + buy - use > 0;
  }

  /** Whether the daily chest or a fulfilled request waits. */
  refreshSelfAssist(): boolean {
    if (!this.id) return false;
    const { isReceivedBox, tasks = [] } = this.getAssistInfo() ?? {};
    const goal = gxls.getter.getJmConfig().assistRewardNum;
    const point = gxls.getter.getPointType(EPointKey.JM_ASSIST_NUM, EPointCycleType.DAILY);
    const isChestReady = !isReceivedBox && !!goal && pointMgr.progress(point, goal)[0] >= goal;
    return isChestReady || tasks.some(({ status }) => status === EReceiveStatus.FINISHED);
  }

  refreshOtherAssist(): boolean {
    const given = this.getAssistInfo()?.free ?? 0;
    return !!this.id && !getDayLocalData(KEYS.ZM_ASSIST, false) && (gxls.getter.getJmConfig().assistFree ?? 0) > given;
  }

  refreshRedPointByBargainirg(): boolean {
    return !!this.id && !getDayLocalData(KEYS.ZONGMENBARGAIN, false);
  }

  /** Whether a building task or a chest above them can be claimed. */
  hasGetBuildRewards(): boolean {
    if (!this.id) return false;
    const tasks = gmgr.get(EMgr.REN_WU);
    if (tasks.getRWItemsNum(ETaskType.JZ) > 0) return true;
    const points = pointMgr.get(gxls.getter.getPointType(EPointKey.JM_ACTIVITY_PUBLIC, EPointCycleType.WEEKLY));
    const claimed = tasks.getRankIds(ETaskType.JZ);
    return chestRowsOf(ETaskType.JZ).some(({ id, activity = 0 }) => activity <= points && !claimed.includes(id));
  }
}
