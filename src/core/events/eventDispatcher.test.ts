import { beforeEach, describe, expect, it, vi } from 'vitest';
import { eventDispatcher } from './eventDispatcher';
import { EventProtoContract } from './eventProtoContract';
import { STOP } from './handlers';

const RING = 'global-game-show';
const OTHER = 'global-msg-state';
const routes = { USE: 'main.bagHandler.useBagItems', SELL: 'main.bagHandler.sellBagItems' } as const;

let heard: string[] = [];

/** A listener that records its events and can be made to misbehave. */
class Ear extends EventProtoContract {
  destroyRequested = false;
  constructor(
    readonly name: string,
    readonly act: () => unknown = () => {},
  ) {
    super();
  }
  note(): unknown {
    heard.push(this.name);
    return this.act();
  }
  listen(priority = 0): this {
    this.on(RING, this.note, priority);
    return this;
  }
}

beforeEach(() => {
  heard = [];
  eventDispatcher.clear();
});

describe('named events', () => {
  it('go by priority, then in the order of subscription, until a handler returns STOP; "any" hears them all', () => {
    eventDispatcher.addListener('any', { events: [], onAnyEvents: (name) => void heard.push(name) });
    new Ear('a', () => true).listen();
    new Ear('b', () => STOP).listen();
    new Ear('c').listen();
    new Ear('first').listen(-1);
    eventDispatcher.dispatchEvent(RING);
    expect(heard).toEqual(['first', 'a', 'b', RING]);
  });

  it('give a handler of several events the data and the name, and take a new handler after off', () => {
    const ear = new Ear('a');
    const [first, second] = [vi.fn(), vi.fn()];
    ear.on([RING, OTHER], first);
    ear.emit(OTHER, false);
    ear.off(OTHER);
    ear.on(OTHER, second);
    ear.emit(OTHER, true);
    ear.emit(RING);
    expect(first.mock.calls).toEqual([
      [false, OTHER],
      [undefined, RING],
    ]);
    expect(second.mock.calls).toEqual([[true, OTHER]]);
  });

  it('reach the other listeners when one throws, and skip destroyed ones', () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    new Ear('bad', () => {
      throw new Error('broken');
    }).listen();
    const going = new Ear('going').listen();
    new Ear('good').listen();
    going.destroyRequested = true;
    eventDispatcher.dispatchEvent(RING);
    expect(heard).toEqual(['bad', 'good']);
    expect(report).toHaveBeenCalledOnce();
    going.destroyRequested = false;
    eventDispatcher.dispatchEvent(RING);
    expect(heard).not.toContain('going');
    report.mockRestore();
  });

  it('use the listeners that were subscribed when the dispatch began', () => {
    const late = new Ear('late');
    const leaving = new Ear('leaving');
    new Ear('a', () => {
      leaving.off(RING);
      if (!late.events.length) late.listen();
    }).listen();
    leaving.listen();
    eventDispatcher.dispatchEvent(RING);
    eventDispatcher.dispatchEvent(RING);
    expect(heard).toEqual(['a', 'leaving', 'a', 'late']);
  });

  it('keep the first handler and priority of a target that subscribes twice', () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    new Ear('a').listen(5).on(RING, () => heard.push('again'), -5);
    new Ear('b').listen();
    eventDispatcher.dispatchEvent(RING);
    expect(heard).toEqual(['b', 'a']);
    expect(report).toHaveBeenCalledWith(`error repeat of event target,event:${RING}`);
    report.mockRestore();
  });
});

it('replies reach every listener of their route; onSuccess skips refusals and always has data', () => {
  const all = new Ear('all', () => STOP);
  all.onproto([routes, 'notify'], all.note);
  const sold = vi.fn();
  new Ear('seller').onSuccess(routes.SELL, sold);
  eventDispatcher.addProtoListener('notify', { events: [], onEvents: (route) => void heard.push(route) });
  for (const [route, rc] of [
    [routes.USE, 0],
    [routes.SELL, 7],
    [routes.SELL, 0],
    ['notify', 0],
  ] as const)
    eventDispatcher.dispatchProtoEvent(route, { route, rc });
  expect(heard).toEqual(['all', 'all', 'all', 'all', 'notify']);
  expect(sold.mock.calls).toEqual([[{ route: routes.SELL, rc: 0, data: {}, body: {} }]]);
});
