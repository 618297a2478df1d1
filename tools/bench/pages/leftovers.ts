/** Runs in the browser. */
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { stage } from '@/engine/stage';
import type { Figure } from '../../bench';

interface Counts {
  nodes: number;
  assets: number;
  listeners: number;
  heap: number;
}

async function counts(): Promise<Counts> {
  game.step();
  // The renderer frees its entries for destroyed objects only periodically.
  stage.renderer.gc.run();
  for (let i = 0; i < 3; i++) {
    (globalThis as unknown as { gc(): void }).gc();
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
  const { memory } = performance as unknown as { memory: { usedJSHeapSize: number } };
  return {
    nodes: Node.count,
    assets: assets.count,
    listeners: game.listeners + eventDispatcher.listeners,
    heap: memory.usedJSHeapSize / 1e6,
  };
}

/** Measures what leaks when something is opened and closed repeatedly. `tidy` runs the game's periodic clean-up. */
export async function leftovers(
  what: string,
  openAndClose: () => Promise<void>,
  tidy = () => {},
  times = 1000,
): Promise<Figure[]> {
  const rounds = async () => {
    for (let i = 0; i < times; i++) await openAndClose();
    // A screen that closes at once may leave loads under way. What arrives after the clean-up would count as a leak.
    while (assets.loading) await new Promise((resolve) => setTimeout(resolve, 10));
    tidy();
    return counts();
  };
  // The first rounds warm up the caches and the browser's compiled code.
  const before = await rounds();
  const after = await rounds();
  const figure = (name: keyof Counts, limit = 0, unit = ''): Figure => ({
    name: `${name} left after opening and closing ${what} ${times} times`,
    value: after[name] - before[name],
    limit,
    unit,
  });
  return [figure('nodes'), figure('assets'), figure('listeners'), figure('heap', 1, 'MB')];
}
