// Several god travel screens share these queries and display helpers.
import {
  convertSecondToTime,
  convertSecondToTime3,
  EResourceId,
  EXlsName,
  getNumById,
  getTxt,
  type Goods,
  gxls,
  type Success,
} from '@/game';
import { externalMgr } from '@/activities/external/externalMgr';
import { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import type { PrivilegeRow } from '@/recharge/rechargeRows';
import type { WanJieProto } from '../../worldProto';
import { travelPeriod } from '../godTravelRules';
import { shenyouMgr } from '../shenyouMgr';

export const accruedGoods = ({ data }: Success<typeof WanJieProto.GET_SHENYOU_INFO>): Goods[] =>
  (data.reward ?? []).map(({ id = 0, num = 0 }) => [id, num]);

export const accruedTime = (): string => convertSecondToTime(shenyouMgr.accruedSeconds);

/** The period of the regular yield as a unit: "m" in place of "1m". */
export const periodUnit = (): string => convertSecondToTime3(travelPeriod()).replace(/^1(?=\D+$)/, '');

/** Empty while the server has sent no average. */
export function averageLevelName(): string {
  const row = gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, externalMgr.getWorldAvg().lv);
  return getTxt(EXlsName.TXT_LEVEL, row?.txtLevel);
}

/** The held travel points and their limit, if the limit is reached and a payout would add none. */
export function fullTravelPoints(): [held: number, limit: number] | undefined {
  const { dispatchNum } = gxls.getter.getDispatchPara();
  const held = getNumById(EResourceId.YOU_LI);
  return dispatchNum && held >= dispatchNum ? [held, dispatchNum] : undefined;
}

/** The privilege cards of god travel that the player's level allows. */
export const travelPrivileges = (): PrivilegeRow[] =>
  getConfigByFilter(
    EXlsName.PRIVILEGE,
    ({ privilegeType, levelLimit = 0 }) => privilegeType === EPrivilegeType.SHEN_YOU && levelLimit <= userMgr.lv,
  );

export const isOnSale = ({ id, limit }: PrivilegeRow): boolean =>
  limit > (chongZhiMgr.getPrivilegeInfo().find((owned) => owned.id === id)?.num ?? 0);
