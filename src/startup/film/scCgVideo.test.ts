import '#content/testing';
import { expect, it, vi } from 'vitest';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { instantiate } from '@/engine/prefab/instantiate';
import '@/managers';
import { gui } from '@/ui/frame/gui';
import type { AlertInfo } from '@/ui/frame/stacks/alertStack';
import { AccountEvent } from '../account/accountEvents';
import sccgvideo from './sccgvideo.prefab';

// It would go on loading screens while later test files run.
vi.mock('./prefetchStory', () => ({ prefetchStory: () => {} }));

it('a new player can try again when the main scene fails to load after a long wait', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  const alerts = new Map<unknown, AlertInfo>();
  vi.spyOn(gui, 'alert').mockImplementation((alert, _priority, tag) => void alerts.set(tag, alert));
  vi.spyOn(gui, 'closeAlert').mockImplementation((tag) => void alerts.delete(tag));
  vi.spyOn(gui, 'getAlertCount').mockImplementation(() => alerts.size);
  const load = vi.spyOn(assets, 'load').mockReturnValue();
  const play = (seconds: number) => {
    for (let frame = 0; frame < seconds * 60; frame++) {
      game.step();
      vi.advanceTimersByTime(1000 / 60);
    }
  };
  game.showScene(instantiate(sccgvideo));
  play(1);
  eventDispatcher.dispatchEvent(AccountEvent.LOGIN);
  const attempts = () => load.mock.calls.filter(([path]) => path === 'scene/scmain');
  play(62);
  expect(alerts.size).toBe(1);
  attempts()[0]![2]!(new Error('timed out'), null);
  play(1);
  expect(alerts.size).toBe(1);
  [...alerts.values()][0]!.ok!.cb!();
  expect(attempts()).toHaveLength(2);
});
