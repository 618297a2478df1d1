/** A new player without purchases, who plays three times a day. */
import { appendFileSync } from 'node:fs';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { userMgr } from '@/player/userMgr';
import { linkRowOf } from '@/shell/links/linkTexts';
import { openDayOf } from '@/shell/links/openDays';
import { uiLink } from '@/shell/links/uiLink';
import { takeProblems } from '../log';
import { fixLuck, reseed } from '../luck';
import { isOpen, takeTips } from '../screens';
import { closeAll, enter, relogin, type SavedGame } from '../session';
import { until } from '../time';
import { looseDots } from './dotTrail';
import { litDots, mainTask } from './facts';
import type { Habit } from './habit';
import { changesSince, holdings } from './holdings';
import { round } from './round';
import { backTo, topLayer } from './overlays';

/** The weekday on which the player and the server begin. It is also the date, since 1 March 2027 is a Monday. */
const FIRST_DAY = Number(process.env.WEEK_WEEKDAY ?? 1);
const SITTINGS = ['09:00', '13:00', '20:00'];
/** A sitting ends with the first round that brings no new level or main task, or after so many. */
const MOST_ROUNDS = 5;

/**
 * Before the player leaves, it spends what the last battles of a sitting have paid on the sect's bargain and the team, and
 * reads what others have written meanwhile.
 */
const PARTING = ['bargaining', 'stars', 'levels', 'equipment', 'tools', 'magatama', 'chat'];

/** Potentials need a card of eleven stars, which takes more than a week, so no run demands them. */
const LATE = 'potentials';

/** The habits that have not been due yet. */
export const unplayed = new Set(Object.keys(round));

/** The server's day on which the player joins. */
const OPENED = Number(process.env.WEEK_OPENED ?? 1);

/**
 * The habits that have not been due by the end of a day, although their screens had been open for a week. On a server that
 * opened long ago some activities have had their turn, so there it names none.
 */
export const neglected = (day: number): string[] =>
  [...unplayed].filter((name) => {
    const link = gxls.getter.getByIdAndName(EXlsName.GLOBAL_LAYER, round[name]!.needs)?.linkId;
    return OPENED === 1 && name !== LATE && openDayOf(linkRowOf(link)) <= day - 6;
  });

const timeOf = (day: number, sitting: string) =>
  new Date(`2027-03-${String(FIRST_DAY).padStart(2, '0')}T${sitting}`).setDate(FIRST_DAY + OPENED - 1 + day - 1);

/** Creates the character and follows the opening story to its end, or goes on with a saved game. */
export async function begin(from?: SavedGame): Promise<void> {
  fixLuck(Number(process.env.WEEK_SEED ?? 1));
  if (from) return enter('new', { home: true, from });
  await enter('new', { home: true, at: `2027-03-0${FIRST_DAY}T${SITTINGS[0]}`, day: OPENED });
  await until(() => isOpen('lyGuide'), 5);
  await backTo();
}

/** Plays a habit and returns what went wrong. A stuck player is put back on the main screen, to find more faults. */
async function attempt(habit: Habit, title: string): Promise<string[]> {
  reseed(title);
  const before = holdings();
  const faults: string[] = [];
  await habit.play().catch((error: Error) => {
    faults.push(`${error.message} (on ${topLayer()?.name ?? 'the main screen'})`);
    closeAll();
  });
  faults.push(...takeProblems());
  const tips = [...new Set(takeTips().filter((tip) => !tip.startsWith('fight_')))];
  const diary = process.env.WEEK_DIARY;
  const notes = [changesSince(before), ...tips, ...faults].filter(Boolean).join(' | ');
  if (diary) appendFileSync(diary, `${title}: level ${userMgr.lv}, task ${mainTask()?.id}. ${notes}\n`);
  return faults;
}

/**
 * Plays a day, counted from 1. It reports the first fault of each habit at once, and at the day's end the dots that never
 * went out.
 */
export async function playDay(day: number, report: (fault: string) => void): Promise<void> {
  const faulty = new Set<string>();
  const played = new Set<Habit>();
  /** The dots that have been lit ever since the end of an earlier sitting. */
  let stubborn: string[] = [];
  /** The dots outside the tree that were lit at the end of every sitting. */
  let loose: string[] | undefined;

  async function playRound(title: string, names = Object.keys(round)): Promise<void> {
    for (const name of names) {
      const habit = round[name]!;
      const { needs, isDue, onceADay } = habit;
      if ((needs && !uiLink.check(needs)) || (onceADay && played.has(habit)) || (isDue && !isDue())) continue;
      played.add(habit);
      unplayed.delete(name);
      const [fault] = await attempt(habit, `${title} ${name}`);
      if (fault && !faulty.has(name)) report(`${title} ${name}: ${fault}`);
      if (fault) faulty.add(name);
      if (stubborn.length) stubborn = litDots().filter((dot) => stubborn.includes(dot));
    }
  }

  for (const sitting of SITTINGS) {
    const minutes = (timeOf(day, sitting) - gd.sysTs) / 60_000;
    if (minutes > 0) await relogin({ minutes });
    const progress = () => [userMgr.lv, mainTask()?.id].join();
    for (let count = 1, before = ''; count <= MOST_ROUNDS && progress() !== before; count++) {
      before = progress();
      await playRound(`day ${day} ${sitting} round ${count}`);
    }
    await playRound(`day ${day} ${sitting} end`, PARTING);
    if (sitting !== SITTINGS.at(-1)) stubborn = litDots();
    loose = (await looseDots()).filter((dot) => loose?.includes(dot) ?? true);
  }
  for (const dot of [...stubborn, ...loose!]) report(`day ${day}: the red dot ${dot} never went out`);
}
