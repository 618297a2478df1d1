import { getNumById, gui, gutil_char, gxls, sprintf_g, timeOfDay } from '@/game';
import { serverNameOf } from '@/ranks/rankTexts';
import { shenyuanMgr } from './shenYuanMgr';
import { floorOf, REWARDED_FLOOR, wayInto } from './shenYuanRules';
import { EShenYuanOpenState } from './shenYuanTypes';

/** A server's name, by default together with its number. */
export function getSnameBySid(sid = 0, isFormatted = true): string {
  const name = serverNameOf(sid);
  return isFormatted ? sprintf_g('LYSHENYUANMAIN12', sid, name) : name;
}

/** The parts of a server time, in the device's time zone. */
export function convertTime(ts: number): { year: number; month: number; day: number; time: string } {
  const date = new Date(ts);
  return { year: date.getFullYear(), month: date.getMonth() + 1, day: date.getDate(), time: timeOfDay(ts) };
}

/** A span of days, such as "3/5 12:00:00-3/12 22:00:00". */
export const spanText = (startTs: number, endTs: number): string =>
  [startTs, endTs]
    .map(convertTime)
    .map(({ month, day, time }) => `${month}/${day} ${time}`)
    .join('-');

/** Opens the exploration, or says why it is closed. */
export function enterGame(): void {
  if (!shenyuanMgr.isInGroup) gui.tidTip('sameless_161');
  else if (shenyuanMgr.getCurState() !== EShenYuanOpenState.START) gui.tidTip('LYSHENYUANMAIN4');
  else gui.openLayer('lyShenYuanExplore');
}

/** Whether a floor, by default the next one, can be entered now. */
export function checkEnterNextFloor(floor = floorOf(shenyuanMgr.getSYMYData()) + 1): boolean {
  return !!wayInto(floor, { held: getNumById, counted: (event) => shenyuanMgr.getPointNum(event) });
}

/** Shows the reward of a floor that has just been entered, if it has one. */
export function enterNewFloor(floor: number): void {
  if (floor !== REWARDED_FLOOR || gui.checkLayer('lyShenYuanReward')) return;
  const { symySyzxId = 0, symyEventReward = 0 } = gxls.getter.getYyzcBaseConfig();
  gui.openLayer('lyShenYuanReward', {
    tips: gutil_char('LYSHENYUANMAIN17'),
    rewards: [{ id: symySyzxId, num: symyEventReward }],
  });
}
