/** Runs in the page. Game time passes as fast as the machine allows, and few frames are drawn. */
import { assets } from '@/engine/assets/assets';
import { FRAME_TIME, game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { gnet } from '@/net/gnet';

stage.stop();
const { draw } = game;
game.draw = undefined;

export function render(): void {
  game.step();
  draw?.();
}

export function frames(count: number): void {
  for (let left = Math.ceil(count); left > 0; left--) game.step(FRAME_TIME, left === 1);
}

const channel = new MessageChannel();
channel.port1.start();

/** Yields to let files and replies arrive, without a timer's minimum delay. */
export const breathe = (): Promise<unknown> =>
  new Promise((later) => {
    channel.port1.addEventListener('message', later, { once: true });
    channel.port2.postMessage(0);
  });

export const isOffline = (): boolean => game.scene?.name === 'scmain' && !gnet.ready();

const isWaiting = () =>
  assets.loading || (gnet.socket?.active && (!gnet.socket.connected || isOffline() || gnet.unanswered.length));

/** While a file or reply is pending, game time runs no faster than real time, so that no timeout fires early. */
export async function settle(): Promise<void> {
  await breathe();
  for (const end = performance.now() + 1000; isWaiting() && performance.now() < end; frames(1)) {
    const frameEnd = performance.now() + 1000 * FRAME_TIME;
    while (isWaiting() && performance.now() < frameEnd) await new Promise((later) => setTimeout(later, 1));
  }
}
