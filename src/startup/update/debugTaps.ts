import { gd, gui } from '@/game';
import type { Node } from '@/ui';
import { env } from '@/core/start/env';
import { frameStatistics } from '../begin/frameStatistics';

const TAPS = 8;
/** The longest gap between two taps of a sequence, in milliseconds. */
const PACE = 200;

/** Makes eight quick taps on the node toggle logging and frame statistics. The setting is saved. */
export function armDebugTaps(node: Node): void {
  let count = 0;
  let last = 0;
  gui.onclick0(node, () => {
    const now = performance.now();
    const isQuick = !count || now - last <= PACE;
    last = now;
    count = isQuick ? count + 1 : 0;
    if (count < TAPS) return;
    count = 0;
    frameStatistics.shown = !frameStatistics.shown;
    env.GAME_DEBUG = frameStatistics.shown;
    gd.local.set('GAME_DEBUG', env.GAME_DEBUG);
  });
}
