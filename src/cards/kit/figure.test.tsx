/*
 * Calls `show` on a mounted figure several times in a row and checks what its skeleton holds once
 * the waits are over.
 */
import { expect, it } from 'vitest';
import { enter, open, wait } from '#play';
import { EXlsName, gxls } from '@/game';
import { instantiate } from '@/ui';
import { Figure, FigureView } from './figure';

async function figureOnScreen(): Promise<FigureView> {
  await enter('new');
  const node = instantiate(<Figure />);
  (await open('lyBag')).node.addChild(node);
  return node.getComponent(FigureView)!;
}

it('shows the card that was asked for last, whichever figure arrives first', async () => {
  const figure = await figureOnScreen();
  figure.show(4301);
  await wait(0.5);
  figure.show(5301);
  // Coming right after 5301, this call changes the wanted path again, so the data of 5301 is
  // dropped when it arrives.
  figure.show(4301);
  await wait(0.5);
  expect([figure.skeleton.data?.name, figure.skeleton.playing]).toEqual([expect.stringContaining('lion'), 'Relax']);

  figure.show(2301);
  figure.show(null);
  await wait(0.5);
  expect(figure.skeleton.data).toBeNull();
});

it('holds ten figures at most', async () => {
  const figure = await figureOnScreen();
  for (const { id } of Object.values(gxls.getter.getConfigByName(EXlsName.CARD_BASE)!).slice(0, 13)) {
    figure.show(id);
    await wait(0.1);
  }
  // Up to thirteen ids were shown, more than the ten entries that the list may keep.
  expect(figure.extDependList).toHaveLength(10);
});
