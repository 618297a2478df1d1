import { EResourceId } from '@/core/constants/goods';
import { getNumById } from '@/ui/frame/helpers/holdings';
import { EMgr, gmgr, type ManagerOf } from '@/core/registry';

// These managers may not exist yet, because start-up is reported before they are created.
const user = () => gmgr.get(EMgr.USER) as ManagerOf<'user'> | undefined;
const accounts = () => gmgr.get(EMgr.ACCOUNT) as ManagerOf<'account'> | undefined;
const recharge = () => gmgr.get(EMgr.CHONG_ZHI);

/** The player's details for platforms and analytics. The values are zero or empty before the login. */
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
  /** Whether the server list has arrived, which happens with the account login. */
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
