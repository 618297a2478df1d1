import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assets } from '@/engine/assets/assets';
import { registerKind } from '@/engine/assets/kinds';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { Button } from '@/engine/widgets/button';
import { EditBox } from '@/engine/widgets/editBox';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { UIBase } from '../base/uiBase';
import { UIType } from '../base/uiType';
import loadingView from '../common/lyLoading.prefab';
import { gui } from '../gui';
import { AlertStackHelper } from './alertStack';
import { LayerStackEvent } from './layerStack';

/** Made-up layers. Their names are plain strings, like names read from tables. */
const [A, B, MISSING] = ['A', 'B', 'missing'];

/** A layer with a configurable type that records its hook calls. */
class TestLayer extends UIBase {
  kind: UIType = UIType.DIALOG;
  calls: string[] = [];
  staysOpen = false;
  override get uiType() {
    return this.kind;
  }
  override init(parameters?: unknown) {
    this.calls.push(`init ${String(parameters)}`);
  }
  override reset(parameters?: unknown) {
    this.calls.push(`reset ${String(parameters)}`);
  }
  override onClose() {
    this.calls.push('close');
  }
  override onDialogClose() {
    return this.staysOpen;
  }
}

const layers = new Map<string, PrefabElement | Promise<PrefabElement>>();
registerKind('prefab', {
  load: async ({ file }) => {
    const prefab = await layers.get(file.slice('prefab/layer/'.length));
    if (!prefab) throw new Error('missing');
    return { ...prefab };
  },
  blank: () => <node />,
});

const define = (name: string, type: UIType, priority = 0) =>
  layers.set(
    name,
    <node>
      <TestLayer kind={type} priority={priority} />
    </node>,
  );
const settle = () => new Promise((resolve) => setTimeout(resolve));
const component = (name: string) => gui.getLayer(name)!.getComponent(TestLayer)!;

/** Opens layers such as "A:DIALOG B:FULLSCREEN:5000", one after another. */
async function open(list: string): Promise<void> {
  for (const [name, type, priority] of list.split(' ').map((text) => text.split(':'))) {
    define(name!, UIType[type as keyof typeof UIType], Number(priority ?? 0));
    gui.openLayer(name!);
    await settle();
  }
  fadeIn();
}

/** Lets a dialog fade in, and the player see it. */
const fadeIn = (frames = 15) => {
  for (let frame = 0; frame < frames; frame++) game.step();
};

let panel: Node;
let heard: string[];

/** Lists the panel's children from back to front, with hidden ones in brackets and the mask in its position. */
const shown = () =>
  panel.children
    .filter((child) => child.name !== 'mask' || child.getComponent(Button)!.enabled)
    .map(({ name, active }) => (active ? name : `(${name})`))
    .join(' ');

const tapBeside = () => {
  input.press({ x: 5, y: 5 });
  input.release();
  game.step();
};

vi.spyOn(console, 'log').mockImplementation(() => {});

beforeEach(() => {
  eventDispatcher.clear();
  gui.clear();
  assets.reset();
  layers.clear();
  game.root.destroyAllChildren();
  game.step();
  panel = new Node('panel');
  panel.setSize(720, 1440);
  panel.setPosition(360, 720);
  const mask = new Node('mask');
  mask.setSize(720, 1440);
  mask.addComponent(Sprite);
  panel.addChild(mask);
  game.root.addChild(panel);
  const alert = (
    <node name="alert">
      <TestLayer kind={UIType.ALERT} />
    </node>
  );
  gui.setUIInfo(panel, { assets: alert, helper: new AlertStackHelper() }, mask);
  heard = [];
  const ear = {
    events: [],
    onEvents: (name: string, data: unknown) =>
      void heard.push(`${name.slice('EVENT_'.length)} ${JSON.stringify(data)}`),
  };
  for (const name of Object.values(LayerStackEvent)) eventDispatcher.addListener(name, ear);
});

describe('layers', () => {
  it.each([
    ['A:DIALOG', 'mask A', 'A'],
    ['A:DIALOG B:NORMAL', 'A mask B', 'B'],
    ['A:DIALOG B:FULLSCREEN C:DIALOG', '(A) B mask C', 'C'],
    ['A:DIALOG B:FULLSCREEN', '(A) mask B', 'B'],
    ['A:INDEPEND B:FULLSCREEN C:INDEPEND', 'A mask B C', 'B'],
    ['A:DIALOG B:INDEPEND', 'mask A B', 'A'],
    ['A:DIALOG B:INDEPEND_DARK', 'A B', 'A'],
    ['A:FULLSCREEN B:BLOCK', 'A mask B', 'A'],
    ['A:DIALOG B:BLOCK C:FULLSCREEN', '(A) B mask C', 'C'],
    ['A:DIALOG:5000 B:DIALOG C:DIALOG', 'B C mask A', 'A'],
    ['A:DIALOG:5000 B:DIALOG:5000 C:FULLSCREEN', 'C A mask B', 'B'],
  ])('%s: %s, %s on top', async (list, order, top) => {
    await open(list);
    expect(shown()).toBe(order);
    expect(gui.isTopLayer(top)).toBe(true);
  });

  it('uncover the layers below when they close, and report whether the scene is visible', async () => {
    await open('A:DIALOG B:FULLSCREEN C:DIALOG');
    const last = component('B');
    gui.closeLayer(B);
    expect(shown()).toBe('A mask C');
    gui.closeLayer(-1);
    gui.closeLayer(gui.getLayer(A)!);
    game.step();
    expect([shown(), gui.getLayerCount(), last.calls.at(-1), last.isValid]).toEqual(['', 0, 'close', false]);
    const visible = heard
      .filter((event) => event.includes('visible'))
      .map((event) => event.replace(/.*"name":"(\w)".*"visible":(\w+)}/, '$1 $2'));
    expect(visible).toEqual(['A true', 'B false', 'C false', 'B true', 'C true', 'A true']);
  });

  it('take new parameters when they are open, and load once however often they are asked for', async () => {
    let arrive = (_prefab: PrefabElement) => {};
    layers.set('A', new Promise((resolve) => (arrive = resolve)));
    const opened = vi.fn();
    gui.openLayer(A, 1, opened);
    gui.openLayer(A, 2, opened);
    expect(opened.mock.calls).toEqual([[]]);
    expect(gui.checkLayer(A)).toBe(true);
    await settle();
    arrive(
      <node>
        <TestLayer />
      </node>,
    );
    await settle();
    gui.openLayer(A, 3, opened);
    expect(component('A').calls).toEqual(['init 1', 'reset 3']);
    expect(opened.mock.calls.slice(1)).toEqual([[component('A')], [component('A')]]);
    expect(heard.at(-1)).toContain('"isFirst":false');
  });

  it('open with the latest parameters if they were closed and opened anew while loading', async () => {
    define('A', UIType.DIALOG);
    gui.openLayer(A, 1);
    gui.closeLayer(A);
    gui.openLayer(A, 2);
    await settle();
    expect(component('A').calls).toEqual(['init 2']);
  });

  it('can be opened anew after ten seconds of loading, without those for which the phone was put away', async () => {
    let arrive = (_prefab: PrefabElement) => {};
    layers.set('A', new Promise((resolve) => (arrive = resolve)));
    const clock = vi.spyOn(performance, 'now').mockReturnValue(0);
    gui.openLayer(A);
    clock.mockReturnValue(69_000);
    game.emit('time-skipped', 60);
    expect(gui.checkLayer(A)).toBe(true);
    clock.mockReturnValue(70_000);
    expect(gui.checkLayer(A)).toBe(false);
    clock.mockRestore();
    gui.closeLayer(A);
    arrive(<node />);
    await settle();
  });

  it('do not open if they were closed while loading, and a broken one leaves nothing behind', async () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    define('A', UIType.DIALOG);
    gui.openLayer(A);
    gui.closeLayer(A);
    layers.set('B', <node name="no screen" />);
    gui.openLayer(B);
    gui.openLayer(MISSING);
    await settle();
    game.step();
    expect([
      gui.getLayerCount(),
      gui.getLoadingCount(),
      gui.checkLayer(MISSING),
      panel.children.filter(({ name }) => name !== 'mask'),
    ]).toEqual([0, 0, false, []]);
    expect(heard.some((event) => event.startsWith('UI_CLOSE'))).toBe(false);
    report.mockRestore();
  });

  it('may close themselves when reopened, and an exception in one does not affect the others', async () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    await open('A:DIALOG B:DIALOG');
    const [first, second] = [component('A'), component('B')];
    first.reset = () => gui.closeLayer(first);
    gui.openLayer(A);
    expect([shown(), heard.at(-1)]).toEqual(['mask B', 'UI_CLOSE {"tag":"GUI","name":"A","visible":true}']);
    await open('C:FULLSCREEN');
    second.reset = () => {
      throw new Error('broken');
    };
    gui.openLayer(B);
    expect(shown()).toBe('C mask B');
    expect(report).toHaveBeenCalledOnce();
    report.mockRestore();
  });

  it('all close except those to keep, and release their prefabs', async () => {
    await open('A:DIALOG lyGuide:INDEPEND B:NORMAL');
    const prefab = assets.get('prefab/layer/A', 'prefab')!;
    expect(assets.refsOf(prefab)).toBe(1);
    gui.closeLayer('all', ['lyGuide']);
    game.step();
    expect(shown()).toBe('lyGuide');
    expect(heard.at(-1)).toBe('UI_CLOSE {"tag":"GUI","name":"all","visible":true,"filter":["lyGuide"]}');
    expect(assets.get('prefab/layer/A', 'prefab')).toBe(null);
  });

  it.each([
    ['DIALOG', true],
    ['NORMAL', true],
    ['NORMAL_BLOCK', false],
    ['FULLSCREEN', false],
    ['BLOCK', false],
  ])('%s closes with a tap beside it: %s', async (type, closes) => {
    await open(`A:${type}`);
    component('A').staysOpen = true;
    tapBeside();
    expect(gui.getLayerCount()).toBe(1);
    component('A').staysOpen = false;
    tapBeside();
    expect(gui.getLayerCount()).toBe(closes ? 0 : 1);
  });

  it('stay open when a double click has opened them', async () => {
    tapBeside();
    define('A', UIType.DIALOG);
    gui.openLayer(A);
    await settle();
    fadeIn(8);
    tapBeside();
    expect(shown()).toBe('mask A');
    fadeIn(6);
    tapBeside();
    expect(shown()).toBe('');
  });

  it('take a double click on what opens them as one, also while they load', () => {
    define('A', UIType.DIALOG);
    const opener = new Node('opener');
    opener.setSize(20, 20);
    opener.setPosition(5, 5);
    const press = vi.fn(() => gui.openLayer(A));
    opener.on('touch-start', press);
    game.root.addChild(opener);
    tapBeside();
    fadeIn(8);
    tapBeside();
    expect(press).toHaveBeenCalledOnce();
  });

  it('close quickly one after the other, and a last click too many presses nothing below', async () => {
    const below = new Node('below');
    below.setSize(720, 1440);
    below.setPosition(360, 720);
    const press = vi.fn();
    below.on('touch-start', press);
    game.root.addChild(below);
    below.siblingIndex = 0;
    await open('A:DIALOG B:DIALOG');
    while (input.restTime < 0.5) game.step();
    for (const left of ['mask A', '', '']) {
      tapBeside();
      expect(shown()).toBe(left);
    }
    expect(press).not.toHaveBeenCalled();
  });

  it('keep what the player is writing: the tap that ends it closes nothing', async () => {
    await open('A:DIALOG');
    EditBox.active = new EditBox();
    input.press({ x: 5, y: 5 });
    // A mouse takes the focus from the text box before its button is up.
    EditBox.active = null;
    input.release();
    expect(gui.getLayerCount()).toBe(1);
    tapBeside();
    expect(gui.getLayerCount()).toBe(0);
  });
});

describe('alerts', () => {
  it('end the typing, since the text field would lie above them', () => {
    const box = (EditBox.active = new EditBox());
    const blur = vi.spyOn(box, 'blur');
    gui.alert({ content: 'The connection is lost' });
    EditBox.active = null;
    expect(blur).toHaveBeenCalled();
  });

  it('stand above layers in the order of their priorities, and close by tag, number or all', async () => {
    gui.alert({ content: 'net' }, 8000, 'NET');
    gui.alert({ content: 'first' });
    gui.alert({ content: 'again' }, 8000, 'NET');
    await open('A:DIALOG');
    expect(shown()).toBe('A alert mask alert');
    expect(panel.children.findLast(({ name }) => name === 'alert')!.getComponent(TestLayer)!.calls).toHaveLength(2);
    gui.closeAlert(6000);
    expect([gui.getAlertCount(), shown()]).toEqual([1, 'A mask alert']);
    gui.closeAlert('UNTAG_1');
    gui.closeAlert('NET');
    expect([gui.getAlertCount(), shown()]).toEqual([0, 'mask A']);
  });

  it('close on a tap outside if they allow it, before their callback runs', () => {
    gui.alert({ content: '' }, undefined, 'ask');
    fadeIn();
    tapBeside();
    expect(gui.getAlertCount()).toBe(1);
    const cancel = vi.fn(() => gui.alert({ content: 'sure?' }, undefined, 'ask'));
    gui.alert({ content: '', enableClose: true, cancel }, undefined, 'ask');
    fadeIn();
    tapBeside();
    expect(cancel).toHaveBeenCalledWith(true);
    expect(gui.getAlertCount()).toBe(1);
  });

  it('are answered at once while the player has muted them', () => {
    const cb = vi.fn();
    gd.user.set('mute', gd.sysTs + 1000);
    gui.alert({ content: '', noTipKey: 'mute', ok: { cb } });
    gui.alert({ content: '', noTipKey: 'other', ok: { cb } });
    expect([cb.mock.calls.length, gui.getAlertCount()]).toEqual([1, 1]);
  });
});

it.each([
  ['show 8000, show 0, hide 0', false],
  ['show 0, show 8000, hide 8000', true],
  ['show 8000, hide 0', false],
  ['show 0, hide 0, show 8000, hide 8000', false],
  ['brief 0, show 0, wait', true],
  ['brief 0, wait', false],
])('the loading view after "%s" is shown: %s', (list, there) => {
  const screen = new Node();
  game.root.addChild(screen);
  gui.setLoadingInfo(screen, loadingView);
  for (const [what, priority] of list.split(', ').map((text) => text.split(' '))) {
    if (what === 'wait') for (let frame = 0; frame < 70; frame++) game.step();
    else gui.loading(what === 'brief' ? { ts: 1, delay: 2 } : what === 'show', Number(priority));
  }
  expect(screen.children[0]!.active).toBe(there);
});
