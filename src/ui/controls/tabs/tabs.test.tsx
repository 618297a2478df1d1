import { beforeEach, describe, expect, it, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { MoneyList } from '@/ui/frame/dialogs/layerInfo';
import { gui } from '@/ui/frame/gui';
import { registerKind } from '@/engine/assets/kinds';
import { Sprite } from '@/engine/draw/sprite';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import { ref, type PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import { ETapButton } from '../buttons/eTapButton';
import { createDialogTap } from './pfDialogTap';
import dialogPrefab from './pfDialogTap.prefab';
import framePrefab from './pfTapGroupLayer.prefab';
import type { PfTapGroupLayer } from './pfTapGroupLayer';
import { PfTurnLayer } from './pfTurnLayer';
import { TapLayer } from './tapLayer';
import { TapPage, type TapLayerInfo, type TapParams } from './tapLayerInfo';
import { TapScreen } from './tapScreen';
import { tapServices } from './tapServices';

/** Pages are called "pfA", "pfB" …; the tests name their letters. */
const letter = (name: string) => name.slice(2);

/** The hook calls that the pages and the layer received, such as "A init {} 0". */
let heard: string[];
class Page extends TapPage {
  override init(data: unknown, index: number, ext: unknown): void {
    heard.push(`${letter(this.node.name)} init ${JSON.stringify(data)} ${index}${ext ? ` ${String(ext)}` : ''}`);
  }
  override onTap(data: unknown, index: number): void {
    heard.push(`${letter(this.node.name)} tap ${JSON.stringify(data)} ${index}`);
  }
}
const page = (
  <node>
    <Page />
  </node>
);

const tick = () => new Promise((resolve) => setTimeout(resolve));
/** The callbacks of pages that are still loading, by name. */
const loads = new Map<string, (prefab: PrefabElement | null) => void>();
registerKind('prefab', {
  load: ({ file }) =>
    new Promise((resolve, reject) => {
      loads.set(file.slice('prefab/node/pf'.length), (prefab) =>
        prefab ? resolve({ ...prefab }) : reject(new Error('lost')),
      );
    }),
  blank: () => page,
});
const arrive = async (name: string, prefab: PrefabElement | null = page) => {
  await tick();
  loads.get(name)!(prefab);
  await tick();
};

class Layer extends TapLayer {
  override onTapChange(index: number): void {
    heard.push(`changed ${index}`);
  }
}

/** Links that are still locked, and those of their tabs that are shown anyway. */
const closed = new Set<number>();
const shownLocked = [13];

function open(pages: TapLayerInfo[], params?: TapParams): PfTapGroupLayer {
  const node = instantiate(<TapScreen name="lyTest" pages={[]} layer={Layer} />);
  const layer = node.getComponent(Layer)!;
  layer.tapInfos = pages;
  game.scene!.addChild(node);
  layer.init(params);
  return layer.tapGroup!;
}
/** The row, the open tab in capitals, a locked one in brackets. */
const row = (frame: PfTapGroupLayer) =>
  frame.panelTaps
    .map((button, index) => {
      const name = letter(frame.tapInfos[index]!.layerName).toLowerCase();
      if (!button.active) return '';
      return button.childByName('lock')!.active
        ? `(${name})`
        : button.getComponent(ETapButton)!.selected
          ? name.toUpperCase()
          : name;
    })
    .join('');
const tap = (frame: PfTapGroupLayer, index: number) => frame.panelTaps[index]!.emit('click', undefined!, undefined!);
const shown = (frame: PfTapGroupLayer) =>
  frame
    .content!.children.filter((child) => child.active)
    .map((child) => letter(child.name))
    .join();

const ready = (names: string): TapLayerInfo[] => [...names].map((name) => ({ layerName: `pf${name}`, asset: page }));

beforeEach(() => {
  heard = [];
  closed.clear();
  loads.clear();
  game.showScene(new Node('scene'));
  gxls.set('globalLayer', { lyTest: { id: 'lyTest', linkIds: [11, 12, 13, 14] } });
  gxls.set(
    'linkTable',
    Object.fromEntries(
      [11, 12, 13, 14].map((id) => [
        id,
        {
          id,
          key: 'lyTest',
          depend: -1,
          txtDesc: id,
          showLocked: shownLocked.includes(id) ? 1 : undefined,
          param: id === 12 ? '{"data":"from link"}' : undefined,
        },
      ]),
    ),
  );
  gxls.init();
  const isOpen = (link: number) => !closed.has(link);
  tapServices.uiLink = { check: () => true, checkLink: isOpen, checkLink_strict: isOpen };
  gui.builderInfo({ pfTapGroupLayer: framePrefab });
});

describe('a layer with tabs', () => {
  it('initialises a page once, and notifies it each time it is shown again', () => {
    const pages = ready('ABC');
    pages[2]!.ext = 'level';
    const frame = open(pages, { idx: 2, data: { card: 7 } });
    tap(frame, 0);
    tap(frame, 1);
    tap(frame, 1);
    frame.openPanle(2, 'again');
    frame.resetTapinfo(frame.tapInfos, 2, 'anew');
    expect(heard).toEqual([
      'C init {"card":7} 2 level',
      'changed 2',
      'A init {} 0',
      'changed 0',
      'B init "from link" 1',
      'changed 1',
      'C tap "again" 2',
      'changed 2',
      'C tap "anew" 2',
      'changed 2',
    ]);
    expect([row(frame), shown(frame)]).toEqual(['abC', 'C']);
  });

  it('leaves out tabs and locks them, and every other keeps its index', () => {
    closed.add(11).add(13);
    const frame = open(ready('ABCD'), { idx: 0 });
    expect([row(frame), frame.tapIdx, heard[0]]).toEqual(['B(c)d', 1, 'B init "from link" 1']);
    tap(frame, 2);
    expect([row(frame), frame.tapIdx, shown(frame)]).toEqual(['B(c)d', 1, 'B']);
    expect([frame.getBtnShowList(11), frame.getBtnShowList(14)]).toEqual([-1, 3]);
    closed.add(12);
    expect(row(open(ready('ABCD'), { idx: 0 }))).toBe('(c)D');
  });

  it('adds a tab as soon as its link unlocks, and keeps the current one selected', () => {
    closed.add(11);
    const frame = open(ready('ABCD'), { idx: 3 });
    closed.clear();
    eventDispatcher.dispatchEvent('point-data-change', {});
    expect([row(frame), frame.tapIdx]).toEqual(['abcD', 3]);
    tap(frame, 2);
    tap(frame, 3);
    expect([row(frame), shown(frame)]).toEqual(['abcD', 'D']);
    expect(frame.events).toEqual([]);
  });

  it('stops watching locked tabs when its layer closes', () => {
    closed.add(11);
    const before = eventDispatcher.listeners;
    open(ready('ABCD'));
    expect(eventDispatcher.listeners).toBeGreaterThan(before);
    game.showScene(new Node('another'));
    game.step();
    expect(eventDispatcher.listeners).toBe(before);
  });

  it('opens another tab when the layer takes the open one out', () => {
    const frame = open(ready('ABC'), { idx: 1 });
    frame.setTapActive(1, false);
    expect([row(frame), shown(frame)]).toEqual(['Ac', 'A']);
    frame.setTapActive(1, true);
    expect(row(frame)).toBe('Abc');
  });

  it("shows a tab's red dot and title, and leaves out one that is switched off", () => {
    const bound = vi.spyOn(tapServices.redPointMgr, 'setRedPointNode');
    const [a, b] = ready('AB');
    const frame = open([a, { ...b, redKey: 'lyTest_b', tid: 'Second' }, { layerName: 'xxC', asset: page }], { idx: 1 });
    expect([row(frame), frame.layerInfoJs.titleL!.text]).toEqual(['aB', 'Second']);
    expect(bound.mock.calls.map(([name, button]) => [name, frame.panelTaps.indexOf(button)])).toEqual([
      ['lyTest_b', 1],
    ]);
  });

  it('keeps a hidden row hidden, and one money bar', () => {
    class Bar extends MoneyList {
      resetIds = (ids: number[]) => heard.push(`bar ${ids.join()}`);
      setStytle() {}
    }
    gxls.set('itemMonitor', { 1: { id: 1, items: [[201]] }, 2: { id: 2, items: [[202]] } });
    gxls.init();
    gui.builderInfo({
      pfTapGroupLayer: framePrefab,
      pfMoneyList: (
        <node name="pfMoneyList">
          <Bar />
        </node>
      ),
    });
    const frame = open(ready('A'));
    frame.hideTapPanel();
    frame.activePanelBtm(true);
    frame.setMoneyGroup(1);
    frame.setMoneyGroup(2);
    const bars = game.scene!.getComponentsInChildren(Bar);
    expect([frame.panelTaps[0].activeInHierarchy, bars.length, heard.at(-1)]).toEqual([false, 1, 'bar 202']);
  });

  it('in a dialog asks its layer once for each change', () => {
    gui.builderInfo({ pfDialogTap: dialogPrefab });
    const [node, content] = [new Node('lyTest'), new Node('content')];
    node.addChild(content);
    game.scene!.addChild(node);
    const host = Object.assign(node.addComponent(Layer), { canTapBtnClick: vi.fn((index: number) => index < 2) });
    const frame = createDialogTap({ host, content, tid: '', tapInfos: ready('ABC') });
    frame.openPanle(1);
    tap(frame, 2);
    expect([host.canTapBtnClick.mock.calls.flat(), shown(frame)]).toEqual([[0, 1, 2], 'B']);
  });

  it('keeps the open tab when the layer may not open another', () => {
    const frame = open(ready('AB'));
    tapServices.uiLink.check = () => false;
    tap(frame, 1);
    expect([row(frame), shown(frame)]).toEqual(['Ab', 'A']);
  });
});

describe('pages that are loaded on first use', () => {
  const late = (names: string): TapLayerInfo[] => [...names].map((name) => ({ layerName: `pf${name}` }));

  it('show when they have loaded, if their tab is still selected', async () => {
    const [a, b, c] = [...late('A'), ...ready('B'), ...late('C')];
    const frame = open([a!, b!, c!], { data: 1 });
    tap(frame, 1);
    expect(shown(frame)).toBe('B');
    tap(frame, 2);
    await arrive('A');
    expect([shown(frame), heard.at(-1)]).toEqual(['', 'changed 2']);
    await arrive('C');
    expect(shown(frame)).toBe('C');
    tap(frame, 0);
    expect([shown(frame), heard.filter((line) => !line.startsWith('changed'))]).toEqual([
      'A',
      ['B init "from link" 1', 'C init {} 2', 'A init {} 0'],
    ]);
  });

  it('tell the player when they fail to load, and can be requested again', async () => {
    vi.spyOn(console, 'error').mockImplementationOnce(() => undefined);
    const tip = vi.spyOn(gui, 'tidTip').mockImplementationOnce(() => undefined);
    const frame = open(late('E'), { data: 1 });
    await arrive('E', null);
    expect([shown(frame), tip.mock.calls]).toEqual(['', [['NET_UNSTABLE']]]);
    tap(frame, 0);
    await arrive('E');
    expect(shown(frame)).toBe('E');
  });

  it('are loaded anew for a layer that was closed meanwhile', async () => {
    const first = open(late('F'));
    first.node.parent!.destroy();
    game.step();
    const second = open(late('F'), { data: 2 });
    await arrive('F');
    expect([shown(second), heard]).toEqual(['F', ['changed 0', 'changed 0', 'F init 2 0']]);
  });
});

it('the buttons stand side by side in the middle; a row that is too long can be scrolled to its end', () => {
  const places = (names: string) => {
    const frame = open(ready(names), { idx: names.length - 1 });
    for (let count = 0; count < 10; count++) game.step();
    const bar = frame.panel_btm!;
    return [frame.panelTaps.map((button) => Math.round(bar.toLocal(button.worldPosition).x)), frame.row!.arrow!.active];
  };
  expect(places('ABC')).toEqual([[-140, 0, 140], false]);
  const [long, hasMore] = places('ABCDEFG');
  expect([(long as number[]).at(-1), hasMore]).toEqual([360 - 25 - 70, false]);
});

it('a layer with its own row shows the last requested panel, even if another one loads later', async () => {
  const names = ['pfG', 'pfH', 'pfI'];
  const node = instantiate(
    <node>
      <PfTurnLayer
        btnLayout={ref('buttons')}
        btnShine={ref('shine')}
        lineParent={ref('lines')}
        lineSpriteFrames={['near', 'far']}
        panleParent={ref('panels')}
        pfListName={names}
      />
      <node name="buttons">
        {names.map((name) => (
          <node name={name} />
        ))}
      </node>
      <node name="lines">
        {names.map((name) => (
          <node name={name}>
            <Sprite />
          </node>
        ))}
      </node>
      <node name="shine" />
      <node name="panels" />
    </node>,
  );
  game.scene!.addChild(node);
  const layer = node.getComponent(PfTurnLayer)!;
  const panels = () => node.childByName('panels')!.children.filter((child) => child.active).length;
  const lines = () =>
    node
      .childByName('lines')!
      .children.map((line) => line.getComponent(Sprite)!.frame)
      .join(' ');
  layer.init();
  layer.openPanle(0, 'late');
  layer.openPanle(1, 'first');
  expect(lines()).toBe('far near near');
  layer.openPanle(1, 'second');
  await arrive('H');
  await arrive('G');
  expect([panels(), heard]).toEqual([1, ['H init "second" undefined']]);
  layer.openPanle(2);
  expect([panels(), lines()]).toEqual([0, 'far far near']);
});
