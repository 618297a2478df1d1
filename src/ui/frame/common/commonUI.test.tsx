import '#content/testing';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { wait } from '@/engine/testing';
import { Label } from '@/engine/text/label';
import { RichText } from '@/engine/text/richText';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIEvent } from '@/core/events/uiEvent';
import { gui } from '../gui';
import { rcTips } from '../helpers/rcTips';

let root: Node;
const panel = (name: string) => root.childByName(name)!;
const tap = (node: Node) => {
  input.press(node.worldPosition);
  input.release();
  game.step();
};
/** Returns the topmost alert. */
const alert = () => panel('panel_ui').children.at(-1)!;
/** Returns the text and height of each tip. */
const tips = () =>
  panel('panel_tips')
    .search('tips')!
    .children.map((tip) => [
      tip.childByName('txt')!.getComponent(RichText)!.text.replace(/<.*?>/g, ''),
      Math.round(tip.y),
    ]);
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const prefab = await new Promise<Parameters<typeof instantiate>[0]>((resolve) =>
    assets.load('prefab/node/CommonUI', 'prefab', (_error, loaded) => resolve(loaded!)),
  );
  root = instantiate(prefab);
  game.keep(root);
  wait(0.1);
});

describe('alerts', () => {
  beforeEach(() => gui.closeAlert('all'));

  it('show one centred button, or a pair with the main one on the right, and replace them when reused', () => {
    gui.alert({ content: '', ok: { text: 'go' } }, undefined, 'tag');
    expect(['btn0', 'btn1', 'btn-1'].map((name) => alert().find(`content/${name}`)?.x)).toEqual([
      0,
      undefined,
      undefined,
    ]);
    gui.alert({ content: '', ok: {}, cancel: {} }, undefined, 'tag');
    game.step();
    expect(['btn0', 'btn1', 'btn-1'].map((name) => alert().find(`content/${name}`)?.x)).toEqual([undefined, 140, -140]);
    expect([textOf(alert(), 'content/btn1/txt'), textOf(alert(), 'content/btn-1/txt')]).toEqual(['确定', '取消']);
  });

  it('press their button automatically on timeout, even when the same options are used twice', () => {
    const ok = { ts: 3, cb: vi.fn() };
    for (const times of [1, 2]) {
      gui.alert({ content: '', ok });
      expect(textOf(alert(), 'content/lbTs')).toMatch(/^3/);
      wait(2.1);
      expect(textOf(alert(), 'content/lbTs')).toMatch(/^1/);
      wait(1);
      expect([ok.cb.mock.calls.length, gui.getAlertCount()]).toEqual([times, 0]);
    }
  });

  it('are muted until midnight by the ticked box and the confirming button', () => {
    const cb = vi.fn();
    const ask = () => gui.alert({ content: '', noTipKey: 'key', ok: { cb }, cancel: {} });
    ask();
    wait(0.2);
    tap(alert().search('selectBG')!);
    tap(alert().find('content/btn-1')!);
    ask();
    wait(0.2);
    expect([cb.mock.calls.length, gui.getAlertCount()]).toEqual([0, 1]);
    tap(alert().search('selectBG')!);
    tap(alert().find('content/btn1')!);
    expect(new Date(gd.user.get('key', 0)).getHours()).toBe(0);
    ask();
    expect([cb.mock.calls.length, gui.getAlertCount()]).toEqual([2, 0]);
  });

  it('show the result codes whose row asks for an alert', () => {
    const [code] = Object.values(gxls.getter.getConfigByName(EXlsName.RC)!).filter(({ type }) => type === 1);
    rcTips(code.id);
    expect(gui.getAlertCount()).toBe(1);
  });

  it('may be followed by another one under the same tag', () => {
    gui.alert({ content: '', ok: { cb: () => gui.alert({ content: 'next' }, undefined, 'tag') } }, undefined, 'tag');
    wait(0.2);
    tap(alert().find('content/btn0')!);
    expect(gui.getAlertCount()).toBe(1);
  });
});

describe('tips', () => {
  it('come one after another, push the older ones up and go after two seconds', () => {
    gui.showTips(['one', 'two', 'three']);
    wait(0.7);
    expect(tips()).toEqual([
      ['one', 100],
      ['two', 50],
      ['three', 0],
    ]);
    wait(1.65);
    expect(tips()).toEqual([]);
  });

  it('show a gain of combat power on the banner', () => {
    gui.showTips('fight_12345_+67');
    wait(0.2);
    const banner = panel('panel_tips').search('power')!;
    expect([banner.active, textOf(banner, 'layout/txt'), textOf(banner, 'layout/txt2')]).toEqual([
      true,
      '12345',
      '+67',
    ]);
  });

  it('say what a result code means: its own text, the fallback, or that it is unknown', () => {
    const shown = vi.spyOn(gui, 'showTips').mockImplementation(() => {});
    rcTips(1);
    rcTips(1, '重试');
    rcTips(0, 2);
    expect(shown.mock.calls.flat()).toEqual(['未知错误1', '重试', '未知错误2']);
    shown.mockRestore();
  });
});

it('the overlays are open while the player is in the game', async () => {
  const overlay = 'lyCommonUIRewardTip';
  eventDispatcher.dispatchEvent(UIEvent.GLOBAL_MSG_STATE, true);
  await vi.waitFor(() => expect(panel('panel_common').childByName(overlay)).toBeTruthy(), 10_000);
  eventDispatcher.dispatchEvent(UIEvent.GLOBAL_MSG_STATE, false);
  game.step();
  expect(panel('panel_common').childByName(overlay)).toBe(null);
});

it("the server's clock keeps time while nothing is asked of the server", () => {
  const before = gd.sysTs;
  for (let frame = 0; frame < 600; frame++) game.step();
  expect(gd.sysTs - before).toBeGreaterThan(9_998);
  expect(Number.isInteger(gd.sysTs)).toBe(true);
});

it.each([0, 400_000])('a pause counts once on the clock, when a reply during it moved the clock by %d ms', (told) => {
  game.step();
  const before = gd.sysTs;
  gd.sysTs += told;
  game.emit('time-skipped', 600);
  expect(gd.sysTs - before).toBe(600_000);
});
