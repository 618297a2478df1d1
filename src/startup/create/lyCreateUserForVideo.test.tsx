import '#content/testing';
import { beforeEach, expect, test, vi } from 'vitest';
import { EGender } from '@/core/constants/gameCodes';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { wait } from '@/engine/testing';
import { EditBox } from '@/engine/widgets/editBox';
import { AccountEvent } from '../account/accountEvents';
import { accountMgr } from '../account/accountMgr';
import { LyCreateUserForVideo } from './lyCreateUserForVideo';
import prefab from './lyCreateUserForVideo.prefab';

let layer: Node;
const register = vi.spyOn(accountMgr, 'register').mockReturnValue();

/** Waits until the figures have appeared and the controls are enabled. */
const isReady = () =>
  vi.waitFor(
    () => {
      wait(0.1);
      expect(layer.find('btnRandom')!.active).toBe(true);
    },
    { timeout: 10_000, interval: 1 },
  );
const tap = (name: string) => {
  input.press(layer.find(name)!.worldPosition);
  input.release();
};
const nameBox = () => layer.find('lbContent')!.getComponent(EditBox)!;

function open(switches: string[] = []): void {
  gd.statics(GDKeys.BTN_SHOW, switches);
  layer = instantiate(prefab);
  game.showScene(layer);
}

beforeEach(() => {
  register.mockClear();
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockReturnValue();
});

test.each([
  ['has written', 'editing-ended'],
  ['is still writing', 'text-changed'],
] as const)('a name that the player %s stays when they choose another gender', async (_, event) => {
  open();
  await isReady();
  nameBox().text = 'Own';
  nameBox().node.emit(event, nameBox());
  tap('nv');
  tap('btn');
  expect(register.mock.calls).toEqual([['Own', EGender.FEMALE, [0, 0, 0]]]);
});

test('a character can be created without its portrait, with a name that fits its gender', async () => {
  const load = vi
    .spyOn(LyCreateUserForVideo.prototype, 'load')
    .mockImplementation(((_path: string, _kind: string, _bundle: null, done: (error: Error, asset: null) => void) =>
      done(new Error('gone'), null)) as never);
  open();
  await isReady();
  const drawn = nameBox().text;
  tap('nv');
  tap('btn');
  expect(register).toHaveBeenCalledOnce();
  expect(nameBox().text).not.toBe(drawn);
  load.mockRestore();
});

test('automatic character creation tries five other names when the first is taken', () => {
  open(['autoCreateUser']);
  wait(8.5);
  expect(register).not.toHaveBeenCalled();
  wait(1);
  for (let refusal = 0; refusal < 8; refusal++) eventDispatcher.dispatchEvent(AccountEvent.REGISTER_ERR);
  expect(register).toHaveBeenCalledTimes(6);
});
