/** Where the player stands at the end of a day. */
import { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import { teamCards } from '@/cards/redPoints/hubDots';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { EResourceId, EXlsName, getNumById, getTxt, gxls } from '@/game';
import { liLianMgr } from '@/modes/trials/liLianMgr';
import { userMgr } from '@/player/userMgr';
import { hasPrefab } from '@/engine/assets/prefabs';
import { uiLink } from '@/shell/links/uiLink';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { ETaskType } from '@/social/tasks/taskTypes';
import { me } from '../session';
import { mainTask } from './facts';
import { seen } from './overlays';

export type Standing = ReturnType<typeof standing>;

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** The open links whose screens exist. */
const openLinks = () =>
  Object.values(gxls.getter.getConfigByName(EXlsName.LINK_TABLE)!).filter(
    ({ id, key }) => hasPrefab(key) && uiLink.checkLink(id),
  );

/** The layers that are open to the player, who has never been there. */
export const unseen = (): string[] =>
  [...new Set(openLinks().map(({ key }) => key))].filter((key) => key.startsWith('ly') && !seen.has(key));

/** How many tools, soils, magatama and inner pills the team wears. */
function laterGear(): string {
  const worn = teamCards().map(({ faQi, xiRang, gouYu, neiDan }) =>
    [faQi, xiRang, gxls.getter.getEquipGouYus(gouYu), neiDan].map((pieces) => pieces.filter((one) => one?.id).length),
  );
  return worn.reduce((sums, counts) => sums.map((sum, kind) => sum + counts[kind]!)).join('/');
}

export function standing() {
  const task = mainTask()?.id;
  return {
    level: userMgr.lv,
    power: me().view.userInfo.ce ?? 0,
    story: task ? `${Math.floor(task / 100) - 10}.${task % 100}` : 'done',
    cardLevel: Math.round(mean(teamCards().map(({ lv }) => lv))),
    stars: mean(teamCards().map(({ star }) => star)).toFixed(1),
    chestsLeft: renWuMgr.getChests(ETaskType.DAILY).filter(({ status }) => status !== EReceiveStatus.RECEIVED).length,
    gear: laterGear(),
    tower: liLianMgr.getTowerMaxFloor(ECampTowerType.NORMAL) - 1,
    demons: me().view.xinMo.maxFloor,
    buzhou: me().view.buZhouShan.maxFloor,
    /** Spirit stones in thousands. They should not pile up. */
    stones: Math.round(getNumById(EResourceId.XIAN_SHI) / 1000),
    links: openLinks().map(({ txtDesc }) => getTxt(EXlsName.TXT_DESC, txtDesc)),
  };
}

const newLinks = (before: Standing, after: Standing) =>
  [...new Set(after.links)].filter((name) => !before.links.includes(name));

/** The modes that are climbed until a battle is lost, with the names of their links. */
const LADDERS = [
  ['tower', 'Tower to heaven'],
  ['demons', 'Heart demons'],
  ['buzhou', 'Mount Buzhou'],
] as const;

/** The days on which the player must find something new each day. After them, growth counts by the week. */
const FIRST_DAYS = 7;

/** What the last day has failed to bring, or the last week. There is a standing for each day, after that of the beginning. */
export function wallsOf(standings: readonly Standing[]): string[] {
  const day = standings.length - 1;
  const after = standings[day]!;
  const walls = {
    [`the daily tasks have left ${after.chestsLeft} of their chests shut`]: after.chestsLeft > 0,
    ...(day <= FIRST_DAYS ? wallsOfDay(standings[day - 2], standings[day - 1]!, after) : {}),
    ...(day > FIRST_DAYS && day % 7 === 0 ? wallsOfWeek(standings[day - 7]!, after) : {}),
  };
  return Object.keys(walls).filter((wall) => walls[wall]);
}

const standstills = (before: Standing, after: Standing): Record<string, boolean> =>
  Object.fromEntries(
    LADDERS.filter(([, link]) => before.links.includes(link)).map(([ladder, link]) => [
      `${link} has stayed at ${after[ladder]}`,
      after[ladder] <= before[ladder],
    ]),
  );

function wallsOfWeek(before: Standing, after: Standing): Record<string, boolean> {
  const { level, power, cardLevel } = after;
  return {
    [`the level has stayed at ${level} for a week`]: level <= before.level,
    [`the power has stayed at ${power} for a week`]: power <= before.power,
    [`the cards have stayed at level ${cardLevel} for a week`]: cardLevel <= before.cardLevel,
    ...standstills(before, after),
  };
}

/** A ladder may stand still for a day, since some of its battles are hard for one team and easy for another. */
function wallsOfDay(earlier: Standing | undefined, before: Standing, after: Standing): Record<string, boolean> {
  return {
    'the level has not risen': after.level <= before.level,
    'the power has not risen': after.power <= before.power,
    [`the main task has stayed at ${after.story}`]: after.story === before.story,
    'nothing new has opened': !newLinks(before, after).length,
    ...(earlier && standstills(earlier, after)),
  };
}

const line = (cells: readonly unknown[], last: string) =>
  `| ${cells.map((cell) => String(cell).padStart(7)).join(' | ')} | ${last}`;

export const HEADING = line(
  ['day', 'level', 'power', 'story', 'card lv', 'stars', 'gear', 'tower', 'demons', 'Buzhou', 'stones k'],
  'opened',
);

export function rowOf(day: number, before: Standing, after: Standing): string {
  const { level, power, story, cardLevel, stars, gear, tower, demons, buzhou, stones } = after;
  const opened = newLinks(before, after);
  const names = opened.slice(0, 5).join(', ') + (opened.length > 5 ? ` and ${opened.length - 5} more` : '');
  return line([day, level, power, story, cardLevel, stars, gear, tower, demons, buzhou, stones], names);
}
