/** The blessings of a server's players and stand-ins, the latest first. */
import type { Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { assign } from '@/core/data/objects';
import { type Deed, drawFor, hourOf, isBehind, type LivingGroup, liveOn } from '../../server/life';
import type { Player } from '../../server/player';
import { standInWishes } from '../../server/standInNames';

interface Wall extends LivingGroup {
  round: number;
  texts: string[];
}

declare module '../../server/system' {
  interface SharedRecords {
    [wall: `festivalWall-${number}`]: Wall;
  }
}

/** The stand-ins' blessings on the first day, and the hours in which they are awake. */
const FIRST = 30;
const AWAKE = [7, 23] as const;

function add(wall: Wall, text: string): void {
  const [[most]] = gxls.getter.getGreatFestiBase().barrageNum;
  wall.texts = [text, ...wall.texts].slice(0, most);
}

/** Nobody repeats what hangs there already. */
function writeWish(wall: Wall, draw: () => number): void {
  const fresh = standInWishes.filter((wish) => !wall.texts.includes(wish));
  const wish = fresh[Math.floor(draw() * fresh.length)];
  if (wish) add(wall, wish);
}

const wallDeeds: Deed<Wall>[] = [
  (_realm, wall, { hour, draw }) => {
    if (hour < AWAKE[0] || hour > AWAKE[1]) return;
    writeWish(wall, draw);
    if (draw() < 0.5) writeWish(wall, draw);
  },
];

function newWall(sid: number, { round, startTs }: Turn): Wall {
  const wall: Wall = { id: sid, round, livedHour: hourOf(startTs), texts: [] };
  const draw = drawFor(1000 * sid + round);
  for (let count = 0; count < FIRST; count++) writeWish(wall, draw);
  return wall;
}

function changingWall({ realm, sid }: Player, turn: Turn): Wall {
  const wall = realm.record(`festivalWall-${sid}`, newWall(sid, turn));
  if (wall.round !== turn.round) assign(wall, newWall(sid, turn));
  liveOn(realm, wall, wallDeeds);
  return wall;
}

export function wallOf(player: Player, turn: Turn): Readonly<Wall> {
  const wall = player.realm.view(`festivalWall-${player.sid}`);
  return wall?.round === turn.round && !isBehind(player.realm, wall) ? wall : changingWall(player, turn);
}

export const writeOn = (player: Player, turn: Turn, text: string): void => add(changingWall(player, turn), text);
