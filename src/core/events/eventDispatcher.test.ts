import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventProtoContract } from './eventProtoContract';
import { eventDispatcher } from './eventDispatcher';
import type { Reply } from './reply';

let heard: string[] = [];

/** Writes down what it hears, and can misbehave. */
class Ear extends EventProtoContract {
  destroyRequested = false;
  constructor(
    readonly name: string,
    readonly act: () => boolean | void = () => {},
  ) {
    super();
  }
  override onEvents(event: string): boolean | void {
    heard.push(`${this.name}:${event}`);
    return this.act();
  }
  onAnyEvents(event: string): void {
    heard.push(`${this.name}*${event}`);
  }
}

const reply = (route: string): Reply => ({ route, rc: 0, data: {} });

beforeEach(() => {
  heard = [];
  eventDispatcher.clear();
});

describe('named events', () => {
  it('go by priority, then in the order of subscription, until one listener keeps them; "any" hears them all the same', () => {
    new Ear('any').on('any');
    new Ear('a').on('ring');
    new Ear('b', () => true).on('ring');
    new Ear('c').on('ring');
    new Ear('first').on(['ring', 'other'], -1);
    eventDispatcher.dispatchEvent('ring');
    expect(heard).toEqual(['first:ring', 'a:ring', 'b:ring', 'any*ring']);
  });

  it('reach the others when one listener fails, and leave out who is going', () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    const going = new Ear('going');
    new Ear('bad', () => {
      throw new Error('broken');
    }).on('ring');
    going.on('ring');
    new Ear('good').on('ring');
    going.destroyRequested = true;
    eventDispatcher.dispatchEvent('ring');
    expect(heard).toEqual(['bad:ring', 'good:ring']);
    expect(report).toHaveBeenCalledOnce();
    // It has left the list, so it could subscribe again.
    going.destroyRequested = false;
    eventDispatcher.dispatchEvent('ring');
    expect(heard).not.toContain('going:ring');
    report.mockRestore();
  });

  it('go on over the list they began with while listeners come and leave', () => {
    const late = new Ear('late');
    const leaving = new Ear('leaving');
    new Ear('a', () => {
      leaving.off('ring');
      if (!late.events.length) late.on('ring');
    }).on('ring');
    leaving.on('ring');
    eventDispatcher.dispatchEvent('ring');
    eventDispatcher.dispatchEvent('ring');
    expect(heard).toEqual(['a:ring', 'leaving:ring', 'a:ring', 'late:ring']);
  });

  it('are heard once by a target that subscribes twice', () => {
    const report = vi.spyOn(console, 'error').mockImplementation(() => {});
    const ear = new Ear('a');
    ear.on('ring', 5);
    ear.on('ring', -5);
    new Ear('b').on('ring');
    eventDispatcher.dispatchEvent('ring');
    expect(heard).toEqual(['b:ring', 'a:ring']);
    expect(report).toHaveBeenCalledWith('error repeat of event target,event:ring');
    report.mockRestore();
  });
});

it('replies reach every listener of their route, in onRecv where there is one', () => {
  const routes = { USE: 'bag.use', SELL: 'bag.sell' };
  const manager = new Ear('manager', () => true);
  manager.onproto([routes, 'notify']);
  const screen = Object.assign(new Ear('screen'), { onRecv: (route: string) => void heard.push(`received ${route}`) });
  screen.onproto('bag.sell');
  for (const route of ['bag.use', 'bag.sell', 'notify']) eventDispatcher.dispatchProtoEvent(route, reply(route));
  expect(heard).toEqual(['manager:bag.use', 'manager:bag.sell', 'received bag.sell', 'manager:notify']);
});
