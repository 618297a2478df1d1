import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { HOUR_MS } from '@/core/time/days';
import './jmAccessor';
import type { SectLevelRow, SectRight } from './sectRows';
import { EJmZhiWeiId } from './sectTypes';

/** With bounds that fall, the entry with the lowest bound that still reaches the value; the last entry if none does. */
export const getJMItemByRange = <Entry extends readonly [unknown, number, ...unknown[]]>(
  entries: readonly Entry[],
  value: number,
): Entry | undefined => entries.findLast(([, bound]) => bound >= value) ?? entries.at(-1);

/** Whether this position is an officer's. */
export const isZMAdmini = (position = 0): boolean => position >= EJmZhiWeiId.MENG_ZHU && position <= EJmZhiWeiId.HU_FA;

export const isZMHasPermission = (position: number | undefined, right: SectRight): boolean =>
  !!gxls.getter.getByIdAndName(EXlsName.JIE_MENG_STAFF_BASE, position)?.[right];

/** When somebody who has left a sect may join or found another. */
export const freeFromTs = (leaveTs = 0): number => leaveTs && leaveTs + gxls.getter.getJmConfig().joinTime * HOUR_MS;

/** What a sect of this level offers. */
export const sectLevelRow = (lv = 1): SectLevelRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.JIE_MENG_BASE, lv);

/** The frame of a sect's crest. */
export const zmIconById = (logo = 0): string =>
  `zongMen:${gxls.getter.getByIdAndName(EXlsName.JIE_MENG_LOGO, logo)?.icon ?? 'jm_1'}`;
