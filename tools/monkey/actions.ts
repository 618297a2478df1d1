/** Runs in the page: what the monkey's fingers do. */
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Point } from '@/engine/math';
import { gnet } from '@/net/gnet';
import { anyOf, between, random } from './dice';
import { tell } from './messages';
import { breathe, frames } from './pace';
import { choose, onTop, survey } from './survey';

type Place = Point & { key?: string };

const TYPED = ['', ' ', 'Bo', '-1', '0', '1.5', '9'.repeat(20), '<i>x', `'"\\`, '😀'.repeat(7), 'long '.repeat(60)];

const anywhere = (): Point => ({ x: between(0, game.visibleSize.width), y: between(0, game.visibleSize.height) });
const another = (): Place => choose(survey().controls) ?? anywhere();

function press(what: string, { x, y, key }: Place, finger = 0): void {
  tell('act', `${what} ${key ?? `(${Math.round(x)}, ${Math.round(y)}) over ${onTop()}`}`);
  input.press({ x, y }, finger);
}

export function tap(at: Place, what = 'tap', heldFrames = Math.floor(between(0, 4))): void {
  press(what, at);
  frames(heldFrames);
  input.release();
}

function drag(from: Place): void {
  const to = anywhere();
  const steps = Math.ceil(between(2, 15));
  press('drag', from);
  for (let step = 1; step <= steps; step++) {
    input.move({ x: from.x + ((to.x - from.x) * step) / steps, y: from.y + ((to.y - from.y) * step) / steps });
    frames(1);
  }
  if (random() < 0.1) input.cancel();
  else input.release();
}

async function tapTwice(at: Place): Promise<void> {
  tap(at);
  if (random() < 0.5) await breathe();
  frames(between(1, 8));
  tap({ x: at.x, y: at.y }, 'tap again');
}

/** Taps in quick succession with no files or replies in between, as on a slow connection. */
function tapRapidly(first: Place): void {
  tap(first);
  for (let left = between(2, 6); left > 0; left--) {
    frames(between(1, 12));
    tap(another(), 'rapid tap');
  }
}

function useTwoFingers(first: Place): void {
  const second = another();
  press('first finger', first, 1);
  press('second finger', second, 2);
  frames(2);
  for (const finger of random() < 0.5 ? [1, 2] : [2, 1]) input.release(undefined, finger);
}

function cutConnection(): void {
  const { socket } = gnet;
  if (!socket || !gnet.ready()) return;
  // When the server ends the session, the player must log in again.
  const isForGood = random() < 0.15;
  tell('act', `cut the connection${isForGood ? ' for good' : ''}`);
  socket.io.reconnectionDelay(100);
  // "1" is the packet with which a socket server ends a session.
  if (isForGood) socket.io.engine.emit('data' as never, ...(['1'] as never));
  else socket.io.engine.close();
}

/** The gestures, each with its probability in percent. */
const GESTURES: [share: number, gesture: (at: Place) => unknown][] = [
  [66, (at) => tap(at)],
  [6, () => tap(anywhere())],
  [8, drag],
  [2, (at) => tap(at, 'hold', between(35, 100))],
  [8, tapTwice],
  [6, tapRapidly],
  [4, useTwoFingers],
];

export async function act(at: Place): Promise<void> {
  let roll = random() * 100;
  const [, gesture] = GESTURES.find(([share]) => (roll -= share) < 0)!;
  await gesture(at);
  if (random() < 0.004) cutConnection();
}

/** Types awkward input if a tap has opened an edit box. */
export function type(): void {
  const field = document.querySelector<HTMLInputElement>('body > input, body > textarea');
  if (!field) return;
  field.value = anyOf(TYPED);
  tell('act', `type ${JSON.stringify(field.value.slice(0, 20))}`);
  field.dispatchEvent(new InputEvent('input'));
  field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  field.blur();
}
