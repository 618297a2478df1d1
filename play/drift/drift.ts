/**
 * Taps at random while hours pass, and compares the red dots with those after a reconnection, which brings the
 * client's whole state anew. A dot that changes then was out of date: the realm hadn't told of something, or a manager
 * hadn't asked.
 */
import { fightMgr } from '@/battle/flow/fightMgr';
import { EXlsName, rowsOf } from '@/game';
import { checkChance, getRandomNum, oneOf } from '@/core/math/random';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { gnet } from '@/net/gnet';
import { joinSect } from '@/sect/testing';
import type { LinkRow } from '@/shell/links/linkRows';
import { uiLink } from '@/shell/links/uiLink';
import { finishBattle } from '../battles';
import { litDots } from '../interruptions/outcome';
import { takeProblems } from '../log';
import { ancestry, pathOf, shownIn } from '../nodes';
import { type AccountKind, closeAll, cutConnection, enter, relogin, skip } from '../session';
import { startAtLevel } from '../startAtLevel';
import { wait } from '../time';
import { takesClicks } from '../tour/inspect';
import { noteOn } from '../tour/notes';
import { reach } from '../tour/visit';
import { tapAt } from '../view';
import { isDot } from '../week/hands';

const [ROUNDS, STEPS] = [6, 12];
/** Players as they come on these days of a server. */
const PLAYERS: [kind: AccountKind, day: number | undefined, level: number][] = [
  ['new', 1, 8],
  ['new', 5, 45],
  ['new', 12, 65],
  ['new', 27, 90],
  ['rich', undefined, 0],
];
const LONGEST_BREAK = 30;
const LEAST_FOR_SECT = 30;

/** Plays one game, and returns what it found, each with the actions before it. */
export async function playAtRandom(): Promise<string[]> {
  const [kind, day, level] = oneOf(PLAYERS)!;
  const at = `2027-03-0${1 + Math.floor(7 * Math.random())}T${10 + Math.floor(12 * Math.random())}:00`;
  await enter(kind, {
    at,
    day,
    arrange(player) {
      // A rich character has a sect and every level.
      if (kind === 'rich') return;
      startAtLevel(player, level);
      if (level > LEAST_FOR_SECT) joinSect(player);
    },
  });
  const findings: string[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const trail = [`${kind}, level ${level}, ${at}`];
    for (let step = 0; step < STEPS; step++) trail.push(await act());
    const faults = [...(await compareDots()), ...takeProblems()];
    if (faults.length) findings.push([...faults, ...trail].join('\n    '));
  }
  return findings;
}

/** Every other time only those with a red dot, since taking what they offer changes most dots. */
function preferred<T>(choices: T[], isLit: (choice: T) => boolean): T[] {
  const lit = checkChance(0.5) ? choices.filter(isLit) : [];
  return lit.length ? lit : choices;
}

/** Does something, and returns what it was. */
async function act(): Promise<string> {
  if (checkChance(0.06)) {
    const hours = getRandomNum(1, LONGEST_BREAK);
    // The others do by the hour what a player who is online hears of.
    for (let hour = 0; hour < hours; hour++) await skip({ hours: 1 });
    return `${hours} hours pass`;
  }
  const isAvoided = (node: Node) => ancestry(node).some(({ name }) => noteOn(name).avoid?.[node.name]);
  const buttons = shownIn(game.root).filter((node) => takesClicks(node) && !isAvoided(node) && reach(node));
  const button = checkChance(0.9) ? oneOf(preferred(buttons, (node) => shownIn(node).some(isDot))) : undefined;
  const point = button && reach(button);
  if (!point) return openScreen();
  const path = pathOf(button, 3);
  await tapAt(point);
  // A replay ends without a result.
  if (fightMgr.fighting || fightMgr.isPreparing) await finishBattle().catch(() => {});
  if (!gnet.ready()) await relogin();
  return path;
}

/** Opens one of the screens to which a door is open. */
async function openScreen(): Promise<string> {
  closeAll();
  // With "?", the caller tells what to show.
  const isOpen = ({ id, param }: LinkRow) => param !== '?' && uiLink.checkLink_strict(id);
  const doors = rowsOf(EXlsName.LINK_TABLE).filter(isOpen);
  const lit = litDots();
  const { id, key } = oneOf(preferred(doors, (door) => lit.some((dot) => dot.split('_').includes(door.key))))!;
  uiLink.open(id);
  await wait();
  return `open ${key} (${id})`;
}

async function compareDots(): Promise<string[]> {
  closeAll();
  // Some news comes by the hour, and cultivation is credited every ten seconds.
  await skip({ hours: 1 });
  await wait(11, 0.1);
  const before = litDots();
  await cutConnection();
  await wait(2);
  const after = litDots();
  return [
    ...before.filter((name) => !after.includes(name)).map((name) => `lit too long: ${name}`),
    ...after.filter((name) => !before.includes(name)).map((name) => `lit too late: ${name}`),
  ];
}
