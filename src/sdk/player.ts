import { EResourceId } from '@/core/constants/goods';
import { getNumById } from '@/ui/frame/helpers/holdings';
import { EMgr, gmgr, type ManagerOf } from '@/core/registry';

// None of them need exist: a start is reported before they do.
const user = () => gmgr.get(EMgr.USER) as ManagerOf<'user'> | undefined;
const accounts = () => gmgr.get(EMgr.ACCOUNT) as ManagerOf<'account'> | undefined;
const recharge = () => gmgr.get(EMgr.CHONG_ZHI);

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
    return accounts()?.servers.get(this.serverId)?.name ?? '';
  },
  /** Without a list of servers nobody has logged in. */
  get hasServers(): boolean {
    return Boolean(accounts()?.servers.list.length);
  },
  get xianYu(): number {
    return getNumById(EResourceId.XIAN_YU);
  },
  get xianShi(): number {
    return getNumById(EResourceId.XIAN_SHI);
  },
};
