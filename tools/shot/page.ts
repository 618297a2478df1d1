/** Runs in the browser. Game time passes only on request, and only the frames that are pictured are drawn. */
import { EGmCommand } from '@/debug/gm/gmCommands';
import { assets } from '@/engine/assets/assets';
import { FRAME_TIME, game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import { stage } from '@/engine/stage';
import { areFontsLoading } from '@/engine/text/fonts';
import { gnet } from '@/net/gnet';
import type { NetContract } from '@/net/netContract';
import { userMgr } from '@/player/userMgr';
import { show } from '@/preview';
import { ETapButton } from '@/ui/controls/buttons/eTapButton';
import { PfTapGroupLayer } from '@/ui/controls/tabs/pfTapGroupLayer';
import { gui } from '@/ui/frame/gui';
import { ancestry, inReadingOrder, listenersAt, middleOf, ownText, shownIn, visiblePart } from '../../play/nodes';
import { random, seedDice } from '../monkey/dice';
import type { Step, Subject } from './subject';

/** The timeout for a file or reply, in real milliseconds. */
const PATIENCE = 20_000;
/** Game seconds between two steps. */
const PAUSE = 0.7;

const sleep = (milliseconds: number) => new Promise((later) => setTimeout(later, milliseconds));
const isBusy = () => assets.loading > 0 || areFontsLoading() || gnet.unanswered.length > 0;
const hasQueue = () => !!(gnet.contract as NetContract | undefined)?.queued;

async function arrivals(): Promise<void> {
  const end = Date.now() + PATIENCE;
  while (isBusy()) {
    if (Date.now() > end) throw new Error(`Still waiting for ${gnet.unanswered.join() || 'a file'}`);
    await sleep(5);
  }
}

/** Advances game time. Time pauses while anything is loading, so a picture is the same on any machine. */
export async function play(seconds: number): Promise<void> {
  for (let left = Math.round(seconds / FRAME_TIME); left > 0 || (hasQueue() && left > -600); left--) {
    await arrivals();
    game.step(FRAME_TIME, false);
    // The browser's own timers get a turn now and then.
    if (left % 10 === 0) await sleep(0);
  }
}

/** Opens the subject in place of the previous one and takes its steps. */
export async function open({ name, steps }: Subject, parameters: string): Promise<void> {
  let isShown = false;
  const showing = show(name, parameters).finally(() => (isShown = true));
  showing.catch(() => {});
  for (const end = Date.now() + PATIENCE; !isShown; await sleep(0)) {
    if (Date.now() > end) throw new Error(`${name} does not open`);
    await play(FRAME_TIME);
  }
  await showing;
  for (const [index, step] of steps.entries()) {
    if (step.kind !== 'wait' && steps[index - 1]?.kind !== 'wait') await play(PAUSE);
    await take(step);
  }
}

/** Plays so many seconds, and closes every layer and alert that opens by itself. */
export async function dismissPopUps(seconds: number): Promise<void> {
  for (let played = 0; played < seconds; played += PAUSE) {
    await play(PAUSE);
    if (gui.getAlertCount()) gui.closeAlert('all');
    if (gui.getLayerCount()) gui.closeLayer('all');
  }
}

/** Makes particles and other chance repeat from run to run. */
export function seedLuck(seed: number): void {
  seedDice(seed);
  Math.random = random;
}

export async function rename(name: string): Promise<void> {
  userMgr.reName(name);
  await play(PAUSE);
}

export async function setLevel(level: string): Promise<void> {
  gnet.send('main.mainHandler.sendGM', { type: EGmCommand.SET_LEVEL, res: [level] });
  await dismissPopUps(PAUSE * 2);
}

export async function take(step: Step): Promise<void> {
  if (step.kind === 'wait') await play(step.seconds);
  else if (step.kind === 'point') tapAt({ x: step.x, y: game.visibleSize.height - step.y });
  else if (step.kind === 'tap') tapAt(find(step.target, step.index));
  else {
    const tab = tabs()[step.index];
    if (!tab) throw new Error(`There are ${tabs().length} tabs, counted from 0`);
    // The tab may be scrolled out of sight.
    input.send(tab, 'touch-start');
    input.send(tab, 'touch-end');
  }
}

function tapAt(point: Point): void {
  input.press(point);
  game.step(FRAME_TIME, false);
  input.release();
}

/** Finds what a finger can reach by its node's name or its text; "grid/pfItem" looks below a node named "grid". */
function find(target: string, index: number): Point {
  const [name, ...outer] = target.split('/').reverse();
  const isNamed = (node: Node) =>
    node.name === name && outer.every((one) => ancestry(node).some((above) => above.name === one));
  const found = shownIn(game.root).filter((node) => isNamed(node) || ownText(node) === target);
  const points = inReadingOrder(found).flatMap((node) => {
    const part = visiblePart(node);
    const [top] = part ? listenersAt(middleOf(part)) : [];
    return top && (ancestry(node).includes(top) || ancestry(top).includes(node)) ? [middleOf(part!)] : [];
  });
  if (points[index]) return points[index];
  const buttons = shownIn(game.root).filter((node) => node.hears('click'));
  const names = [...new Set(buttons.map((node) => node.name))].join(' ');
  throw new Error(`${points.length} nodes "${target}" can be tapped. There are: ${names}`);
}

/** The tabs of the top layer's frame, or else its other tab buttons. */
function tabs(): Node[] {
  const shown = shownIn(shownIn(game.root).find(({ name }) => gui.isTopLayer(name)) ?? game.scene);
  const frame = shown.map((node) => node.getComponent(PfTapGroupLayer)).find(Boolean);
  const ofFrame = frame?.panelTaps.filter((tab) => tab.activeInHierarchy) ?? [];
  return ofFrame.length > 1 ? ofFrame : inReadingOrder(shown.filter((node) => node.getComponent(ETapButton)));
}

/** The indexes of all tabs but the open one, which need not be the first. */
export function otherTabs(): number[] {
  const all = tabs();
  const open = all.findIndex((tab) => tab.getComponent(ETapButton)?.selected);
  return [...all.keys()].filter((index) => index !== open);
}

/** Draws the current frame and returns it as a PNG in base64; nothing if the page's own elements belong to it. */
export async function draw(): Promise<string | undefined> {
  // Text asks for its font when it is first painted, and painting costs little without the renderer.
  const render = game.draw;
  game.draw = undefined;
  for (let round = 0; round < 5 && (!round || isBusy()); round++) {
    await arrivals();
    game.step(0);
  }
  game.draw = render;
  game.step(0);
  const hasMargins = innerWidth - stage.canvas.clientWidth > 2;
  if (hasMargins || document.querySelector('iframe, video, input, textarea')) return undefined;
  return stage.canvas.toDataURL().split(',')[1];
}

export async function resized(): Promise<void> {
  for (let frame = 0; frame < 2; frame++) await new Promise(requestAnimationFrame);
}
