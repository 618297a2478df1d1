import { expect, test, vi } from 'vitest';

test('the output rests while the game is in the background', async () => {
  const listen = vi.fn<(event: string, listener: () => void) => void>();
  vi.stubGlobal('addEventListener', listen);
  vi.stubGlobal(
    'AudioContext',
    class {
      state = 'suspended';
      async resume() {
        this.state = 'running';
      }
      async suspend() {
        this.state = 'suspended';
      }
    },
  );
  // What an earlier test file was still loading may have brought the module in already, without these globals.
  vi.resetModules();
  const { game } = await import('../game');
  const { canSound } = await import('./audioOutput');
  const [, touch] = listen.mock.calls[0]!;
  const steps = [touch, () => game.emit('hide'), () => game.emit('show')];
  expect(steps.map((step) => (step(), canSound()))).toEqual([true, false, true]);
  vi.unstubAllGlobals();
});
