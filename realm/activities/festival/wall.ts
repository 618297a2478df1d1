/** The blessings of a server's players and stand-ins, the latest first. */
import { type TurnPhase, turnsOf } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { type Deed, drawFor, type LivingGroup } from '../../server/life';
import type { Player } from '../../server/player';
import { SharedRound } from '../../server/sharedRounds';
import { standInWishes } from '../../server/standInNames';

interface Texts {
  texts: string[];
}

interface Wall extends LivingGroup, Texts {
  round: number;
}

declare module '../../server/system' {
  interface SharedRecords {
    [wall: `festivalWall-${number}`]: Wall;
  }
}

/** The stand-ins' blessings on the first day, and the hours in which they are awake. */
const FIRST = 30;
const AWAKE = [7, 23] as const;

function add(wall: Texts, text: string): void {
  const [[most]] = gxls.getter.getGreatFestiBase().barrageNum;
  wall.texts = [text, ...wall.texts].slice(0, most);
}

/** Nobody repeats what hangs there already. */
function writeWish(wall: Texts, draw: () => number): void {
  const fresh = standInWishes.filter((wish) => !wall.texts.includes(wish));
  const wish = fresh[Math.floor(draw() * fresh.length)];
  if (wish) add(wall, wish);
}

const writeWishes: Deed<Wall> = (_realm, wall, { hour, draw }) => {
  if (hour < AWAKE[0] || hour > AWAKE[1]) return;
  writeWish(wall, draw);
  if (draw() < 0.5) writeWish(wall, draw);
};

const walls = new SharedRound<Wall, TurnPhase>({
  savedAt: (sid) => [`festivalWall-${sid}`],
  spanAt: turnsOf('dxjrhd'),
  deeds: [writeWishes],
  begin({ sid }, { round }) {
    const wall = { round, texts: [] };
    const draw = drawFor(1000 * sid + round);
    for (let count = 0; count < FIRST; count++) writeWish(wall, draw);
    return wall;
  },
});

export const wallOf = (player: Player): readonly string[] => walls.read(player).texts;
export const writeOn = (player: Player, text: string): void => add(walls.change(player), text);
