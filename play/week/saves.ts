/** Keeps the game after each day of a run, so that a later run can start from any of them. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { type SavedGame, saveGame } from '../session';
import { seen } from './overlays';
import { unplayed } from './player';
import type { Standing } from './standing';

export interface SavedDay {
  game: SavedGame;
  /** One for each day so far, after that of the beginning. */
  standings: Standing[];
  unplayed: string[];
  seen: string[];
}

/** Runs that differ in their options don't share their days. */
const { WEEK_SEED, WEEK_WEEKDAY, WEEK_OPENED } = process.env;
const folder = join('.cache', 'week', `seed-${WEEK_SEED}-weekday-${WEEK_WEEKDAY}-opened-${WEEK_OPENED}`);
const fileOf = (day: number) => join(folder, `day-${day}.json`);

export function saveDay(day: number, standings: Standing[]): void {
  mkdirSync(folder, { recursive: true });
  const saved: SavedDay = { game: saveGame(), standings, unplayed: [...unplayed], seen: [...seen] };
  writeFileSync(fileOf(day), JSON.stringify(saved));
}

/** Returns the game as it was after a day, and lets the player remember what it had done by then. */
export function loadDay(day: number): SavedDay {
  const saved = JSON.parse(readFileSync(fileOf(day), 'utf8')) as SavedDay;
  for (const habit of unplayed) if (!saved.unplayed.includes(habit)) unplayed.delete(habit);
  for (const layer of saved.seen) seen.add(layer);
  return saved;
}
