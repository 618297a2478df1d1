import { EResourceId } from '@/core/constants/goods';
import { getNumById } from '@/core/data/holdings';
import { EMgr, gmgr, type IManager } from '@/core/registry';

// What the adapters ask of managers that stand above them.
type UserManager = IManager & { uid: string; name: string; lv: number; ce: number; getUserDataByKey(key: string): unknown };
type AccountManager = IManager & { account: string; servId: number; servers: { get(sid: number): { name: string } | undefined; list: unknown[] } };
type RechargeManager = IManager & { vipLv: number };

const user = () => gmgr.get(EMgr.USER) as UserManager | undefined;
const accounts = () => gmgr.get(EMgr.ACCOUNT) as AccountManager | undefined;
const recharge = () => gmgr.get(EMgr.CHONG_ZHI) as RechargeManager | undefined;

/** Who plays, as platforms and analytics services want to know it. Zero and empty before the login. */
export const player = {
  get uid(): string {
    return user()?.uid ?? '';
  },
  get name(): string {
    return user()?.name ?? '';
  },
  get lv(): number {
    return user()?.lv ?? 0;
  },
  /** Combat power. */
  get ce(): number {
    return user()?.ce ?? 0;
  },
  get createTs(): number {
    return Number(user()?.getUserDataByKey('createTs') ?? 0);
  },
  get vipLv(): number {
    return recharge()?.vipLv ?? 0;
  },
  get account(): string {
    return accounts()?.account ?? '';
  },
  get serverId(): number {
    return accounts()?.servId ?? 0;
  },
  get serverName(): string {
    return accounts()?.servers?.get(this.serverId)?.name ?? '';
  },
  /** Without a list of servers nobody has logged in. */
  get hasServers(): boolean {
    return Boolean(accounts()?.servers?.list.length);
  },
  get xianYu(): number {
    return getNumById(EResourceId.XIAN_YU);
  },
  get xianShi(): number {
    return getNumById(EResourceId.XIAN_SHI);
  },
};
