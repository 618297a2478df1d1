import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { getTxt, linkTextOf } from '@/config/lookups/tableRows';
import { gutil_char } from '@/core/text/gutil';
import { bracketed, listed, spaced } from '@/core/text/punctuation';
import { convertNum } from '@/core/text/shortNumber';
import { sprintf } from '@/core/text/sprintf';
import { ETaskType } from '@/social/tasks/taskTypes';

declare module '@/config/tables' {
  interface Tables {
    /** The battle pass thresholds that trigger a notice. */
    accumulatePop: { id: number; type: number; item: number; linkId: number; txtDesc: number };
  }
}

/** The notice types, in ascending priority. */
export enum ENoticeType {
  REWARD = 0,
  UNLOCK = 1,
  ACTIVITY = 2,
  BATTLEPASS = 3,
  LUNHUIDIAN = 4,
}

/** A short banner on top of everything that leads to a screen. */
export interface TopNotice {
  type: ENoticeType;
  linkId: number;
  title?: string;
  desc: string;
  /** Orders notices of one type: the highest comes first. */
  idx?: number;
  reward?: GoodsItem[];
}

/** A task that is done. */
export interface FinishedTask {
  type: number;
  detail: string;
  total: number;
}

const TASKS = 2007;
const ACHIEVEMENTS = 2023;
const INVASION = 1023;
const HALL_OF_RETURN = 3163;

const titleOf = (link: number) => bracketed(linkTextOf(link));
const progressOf = ({ detail, total }: FinishedTask) => spaced(detail, `(${total}/${total})`);

export const unlockNotice = (linkId: number): TopNotice => ({
  type: ENoticeType.UNLOCK,
  linkId,
  title: spaced(titleOf(linkId), gutil_char('sameless_106')),
  desc: linkTextOf(linkId, 'source2'),
});

/** One notice for all links that a jump of levels has unlocked. It leads to the first. */
export const unlocksNotice = (notices: readonly TopNotice[]): TopNotice => ({
  type: ENoticeType.UNLOCK,
  linkId: notices[0]!.linkId,
  title: sprintf(gutil_char('SCMAIN_UNLOCKS'), notices.length),
  desc: listed(notices.map(({ linkId }) => linkTextOf(linkId))),
});

export function taskNotice(task: FinishedTask): TopNotice {
  const linkId = task.type === ETaskType.ACHIEVE ? ACHIEVEMENTS : TASKS;
  return { type: ENoticeType.REWARD, linkId, title: titleOf(linkId), desc: progressOf(task), idx: task.type };
}

export const returnNotice = (task: FinishedTask & { itemReward?: GoodsItem[] }): TopNotice => ({
  type: ENoticeType.LUNHUIDIAN,
  linkId: HALL_OF_RETURN,
  title: titleOf(HALL_OF_RETURN),
  desc: progressOf(task),
  idx: task.type,
  reward: task.itemReward,
});

/** The notice for a new stage of the invasion. */
export const invasionNotice = (stage: number): TopNotice => ({
  type: ENoticeType.ACTIVITY,
  linkId: INVASION,
  title: titleOf(INVASION),
  desc: gutil_char(stage === 0 ? 'LYZMBOSS_22' : 'LYZMBOSS_24'),
});

/** Returns undefined if the value doesn't trigger a notice. */
export function passNotice(id: number, value: number): TopNotice | undefined {
  const row = gxls.getter.getByIdAndName('accumulatePop', id);
  if (!row) return undefined;
  const item = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, row.item)?.txtItem;
  const number = `<size=35><color=#0f7b34>${convertNum(value)}</color></size>`;
  const desc = sprintf(getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc'), number, getTxt(EXlsName.TXT_ITEM, item));
  return { type: ENoticeType.BATTLEPASS, linkId: row.linkId, desc, idx: row.type };
}
