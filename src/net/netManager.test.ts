import { beforeEach, describe, expect, test, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import type { AnyReply } from '@/core/events/reply';
import { env } from '@/core/start/env';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { UIBase } from '@/ui/frame/base/uiBase';
import { NetManager } from './netManager';
import { NetEvent, type NetReport } from './netTypes';
import { messageAt } from './proto/messageAt';
import { messages } from './proto/messages';

type Acknowledge = (code: number | Error | undefined, response?: { data?: unknown }) => void;

/** A fake transport that the test controls. */
class FakeSocket {
  readonly sent: { route: string; body: unknown; id?: string; answer: Acknowledge }[] = [];
  sendBuffer: unknown[] = [];
  private readonly handlers = new Map<string, (value?: unknown) => void>();

  on(event: string, handler: (value?: unknown) => void): void {
    this.handlers.set(event, handler);
  }
  raise(event: string, value?: unknown): void {
    this.handlers.get(event)?.(value);
  }
  emit(_event: string, request: { route: string; body: unknown; id?: string }, answer: Acknowledge): void {
    this.sent.push({ ...request, answer });
  }
  open(): void {}
  close(): void {}
  readonly io = { engine: { close: () => this.raise('disconnect', 'forced close'), _hasPingExpired: () => false } };
}

const sockets: FakeSocket[] = [];
vi.mock('socket.io-client', () => ({ io: () => sockets[sockets.push(new FakeSocket()) - 1] }));

const A = 'main.friendHandler.getFriendList';
const B = 'main.friendHandler.searchFriend';

let net: NetManager;
let events: NetReport[];
const socket = () => sockets.at(-1)!;
const routes = () => socket().sent.map(({ route }) => route);
const dataOf = (event: NetEvent) => events.filter(([name]) => name === event).map(([, value]) => value);

function connect({ ready }: { ready: boolean }): void {
  net.connect('http://server');
  socket().raise('connect');
  if (ready) net.ready(true);
}

beforeEach(() => {
  vi.useFakeTimers();
  env.GAME_DEBUG = false;
  env.LIMIT_NET_MODE = false;
  sockets.length = 0;
  events = [];
  net = new NetManager();
  net.proto = messages;
  net.contract = { onNet: (...report) => void events.push(report) };
  return () => vi.useRealTimers();
});

test('a route takes one request at a time, for a second at most', () => {
  connect({ ready: true });
  expect([net.send(A, {}), net.send(A, {}), net.send(B, {})]).toEqual([true, false, true]);
  socket().sent[0]!.answer(0, {});
  expect(net.send(A, {})).toBe(true);
  vi.advanceTimersByTime(1001);
  expect(net.send(A, {})).toBe(true);
  expect(dataOf(NetEvent.NOT_READY)).toEqual([]);
});

test('only forced requests are sent before the login has finished, and a refused one blocks nothing', () => {
  expect(net.send(A, {}, true)).toBe(false);
  connect({ ready: false });
  expect([net.send(A, {}), net.send(A, {}, true)]).toEqual([false, true]);
  expect([net.ready(), net.ready(true), net.ready()]).toEqual([false, true, true]);
  net.close();
  expect(net.send(B, {}, true)).toBe(false);
  expect(dataOf(NetEvent.NOT_READY)).toHaveLength(3);
});

test('cached requests are resent after the login, one per reply, and only the newest of each route', () => {
  connect({ ready: false });
  net.send(A, { n: 1 }, false, true);
  net.send(B, { str: 'Bo' }, false, true);
  net.send(A, { n: 3 }, false, true);
  net.ready(true);
  expect(routes()).toEqual([B]);
  socket().sent[0]!.answer(0, {});
  expect(routes()).toEqual([B, A]);
  expect(socket().sent[1]!.body).toEqual({ n: 3 });
});

test('requests on one route keep their order, however often they are lost', () => {
  connect({ ready: true });
  for (const n of [1, 2]) {
    net.request(A, { n } as object);
    vi.advanceTimersByTime(1001);
  }
  for (let loss = 0; loss < 2; loss++) {
    socket().raise('disconnect', 'transport close');
    socket().sent.length = 0;
    socket().raise('connect');
    net.ready(true);
  }
  socket().sent[0]!.answer(0, {});
  expect(socket().sent.map(({ body }) => body)).toEqual([{ n: 1 }, { n: 2 }]);
});

test('a request that is lost twice is sent again after the questions of the login', () => {
  connect({ ready: true });
  net.request(A, {});
  for (let loss = 0; loss < 2; loss++) {
    socket().raise('disconnect', 'transport close');
    socket().sent.length = 0;
    socket().raise('connect');
    net.ready(true, false);
    if (!loss) net.query(B, {});
    net.resend();
  }
  socket().sent[0]!.answer(0, {});
  expect(socket().sent.map(({ route }) => route)).toEqual([B, A]);
});

test('an unanswered request is sent again if the network fails within ten seconds, else it is reported', () => {
  for (const [seconds, sent] of [
    [9, [A]],
    [11, []],
  ] as const) {
    events = [];
    connect({ ready: true });
    net.send(A, {});
    vi.advanceTimersByTime(seconds * 1000);
    socket().sent.length = 0;
    socket().raise('disconnect', 'transport close');
    socket().raise('connect');
    expect(dataOf(NetEvent.READY)).toEqual([false, true]);
    net.ready(true);
    expect(routes()).toEqual(sent);
    expect(dataOf(NetEvent.NOT_READY)).toHaveLength(sent.length ? 0 : 1);
    net.close();
  }
});

test('requests outlast a reconnection, but another account does not inherit them', () => {
  connect({ ready: true });
  net.send(A, {});
  net.reconnect();
  socket().raise('connect');
  net.ready(true);
  expect(routes()).toEqual([A]);
  net.close();
  connect({ ready: true });
  socket().raise('disconnect', 'transport close');
  socket().raise('connect');
  net.ready(true);
  expect(routes()).toEqual([]);
});

test('a reply may carry a push and the time; a truncated reply does not affect the others', () => {
  connect({ ready: true });
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const route = 'gate.gateHandler.login';
  const bytes = (ts: number, param: string) => messageAt(messages, `${route}Rsp`)!.encode({ ts, param }).finish();
  const reply = (data: Uint8Array) => {
    net.send(route, {});
    socket().sent.at(-1)!.answer(0, { data });
    return dataOf(NetEvent.DATA).splice(0) as { route: string; data: { data?: unknown } }[];
  };
  const later = gd.sysTs + 10_000;
  const [push, answer] = reply(bytes(later, '{"bag":{"id":1}}'));
  expect(push).toMatchObject({ route: 'notify', data: { route, data: { bag: { id: 1 } } } });
  expect(answer).toMatchObject({ route, rc: 0, data: { ts: later } });
  expect(gd.sysTs).toBe(later);

  events = [];
  expect(reply(bytes(later, 'x').subarray(0, -1))).toEqual([]);
  expect(error).toHaveBeenCalledOnce();
  expect(reply(bytes(later - 1, '{broken'))).toHaveLength(1);
  expect(gd.sysTs).toBe(later);
});

test.each([
  ['the outcome of an action', () => net.request(A, {}), true],
  ['what a tap has sent', () => (input.press({ x: 0, y: 0 }), net.send(A, {})), true],
  ['what the game asks by itself', () => (net.query(A, {}), net.send(B, {})), false],
])('a spinner shows after a second without %s: %s', (_what, ask, isAwaited) => {
  // Earlier taps are long past.
  game.step(10);
  connect({ ready: true });
  ask();
  const lateness = [0.9, 0.2].map((seconds) => {
    game.step(seconds);
    return net.isLate;
  });
  net.close();
  expect([...lateness, net.isLate]).toEqual([false, isAwaited, false]);
});

test('a connection attempt times out, but not in the background', () => {
  net.connect('http://server');
  vi.advanceTimersByTime(9000);
  net.pause();
  vi.advanceTimersByTime(60_000);
  net.resume();
  vi.advanceTimersByTime(9999);
  expect(events).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(events).toEqual([[NetEvent.CONNECT_FAILED, false]]);

  connect({ ready: true });
  net.pause();
  socket().raise('disconnect', 'transport close');
  vi.advanceTimersByTime(60_000);
  expect(dataOf(NetEvent.CONNECT_FAILED)).toHaveLength(1);
  net.resume();
  vi.advanceTimersByTime(10_000);
  expect(dataOf(NetEvent.CONNECT_FAILED)).toHaveLength(2);
});

test('hosts with limited networking send requests one by one, reconnect six times, and stop after leaving', () => {
  env.LIMIT_NET_MODE = true;
  connect({ ready: true });
  for (const route of [A, B] as const) net.send(route, {});
  expect(routes()).toEqual([]);
  vi.advanceTimersByTime(10);
  expect(routes()).toEqual([A]);
  vi.advanceTimersByTime(10);
  expect(routes()).toEqual([A, B]);

  for (let tries = 0; tries < 7; tries++) {
    expect(sockets).toHaveLength(1 + tries);
    socket().raise('disconnect', 'io server disconnect');
    vi.advanceTimersByTime(500);
  }
  expect(sockets).toHaveLength(7);
  expect(dataOf(NetEvent.CONNECT_FAILED)).toEqual([true]);

  connect({ ready: true });
  socket().raise('disconnect', 'io server disconnect');
  net.close();
  vi.advanceTimersByTime(1000);
  expect(sockets).toHaveLength(8);
});

describe('a screen that waits for its own request', () => {
  const [succeeded, failed] = [vi.fn(), vi.fn()];
  let screen: UIBase;

  beforeEach(() => {
    succeeded.mockClear();
    failed.mockClear();
    net.contract = {
      onNet(...[event, reply]) {
        if (event === NetEvent.DATA) eventDispatcher.dispatchProtoEvent(reply.route, reply);
      },
    };
    connect({ ready: true });
    screen = new Node().addComponent(UIBase);
  });

  test('gets that reply only, not the one to an earlier request on the route', () => {
    net.send(A, { from: 'another screen' });
    vi.advanceTimersByTime(1001);
    screen.waitFor(net.request(A, {}), ({ data }) => succeeded(data), failed);
    socket().sent[0].answer(0, { data: { n: 1 } });
    expect(screen.isWaiting).toBe(true);
    socket().sent[1].answer(0, { data: { n: 2 } });
    expect([screen.isWaiting, succeeded.mock.calls, failed.mock.calls]).toEqual([false, [[{ n: 2 }]], []]);
  });

  const passSeconds = (seconds: number) => Array.from({ length: seconds * 60 }, () => game.step());

  test('stops waiting after a refusal', () => {
    screen.waitFor(net.request(A, {}), succeeded, failed);
    socket().sent[0].answer(7, {});
    expect([screen.isWaiting, succeeded.mock.calls, failed.mock.calls]).toEqual([false, [], [[7]]]);
  });

  test.each([
    ['was lost', () => socket().raise('disconnect', 'transport close')],
    ['stays silent', () => passSeconds(11)],
  ])('gets its reply after a reconnection if the connection %s', (_what, happen) => {
    screen.waitFor(net.request(A, {}), succeeded, failed);
    happen();
    socket().raise('connect');
    net.ready(true);
    expect([screen.isWaiting, socket().sent[1]!.id]).toEqual([true, socket().sent[0]!.id]);
    socket().sent[1]!.answer(0, {});
    expect([succeeded.mock.calls.length, failed.mock.calls.length]).toEqual([1, 0]);
  });

  test('stops waiting at once if the reply can not be read', () => {
    vi.spyOn(console, 'error').mockReturnValue();
    screen.waitFor(net.request('main.bagHandler.useBagItems', {}), succeeded, failed);
    socket().sent[0]!.answer(0, { data: Uint8Array.of(10) });
    expect([screen.isWaiting, failed.mock.calls]).toEqual([false, [[undefined]]]);
  });

  test('waits for a reply that is queued behind many pushes, and keeps the connection', () => {
    const queue: AnyReply[] = [];
    net.contract = { onNet: (...[event, reply]) => void (event === NetEvent.DATA && queue.push(reply)) };
    screen.waitFor(net.request(A, {}), succeeded, failed);
    socket().sent[0]!.answer(0, {});
    passSeconds(11);
    expect([net.ready(), screen.isWaiting]).toEqual([true, true]);
    eventDispatcher.dispatchProtoEvent(A, queue[0]!);
    expect(succeeded).toHaveBeenCalledOnce();
  });

  test('stops waiting for a server that stays silent after a reconnection, too, and the next request is sent', () => {
    screen.waitFor(net.request(A, {}), succeeded, failed);
    net.request(B, {});
    passSeconds(11);
    socket().raise('connect');
    net.ready(true);
    passSeconds(11);
    expect([screen.isWaiting, failed.mock.calls]).toEqual([false, [[undefined]]]);
    expect(routes()).toEqual([A, B, A, B]);
  });

  test('may ask for something when its request is given up, and the next login answers that', () => {
    screen.waitFor(net.request(A, {}), undefined, () => screen.waitFor(net.query(B, {}), succeeded, failed));
    net.close();
    connect({ ready: true });
    socket().sent[0]?.answer(0, {});
    expect([routes(), succeeded.mock.calls.length]).toEqual([[B], 1]);
  });

  test('gets every lost reply, also if several requests on a route were open', () => {
    for (const n of [1, 2, 3]) {
      screen.waitFor(net.request(A, { n }), ({ body }) => succeeded(body), failed);
      vi.advanceTimersByTime(1001);
    }
    socket().sent[0]!.answer(0, {});
    socket().raise('disconnect', 'transport close');
    socket().raise('connect');
    net.ready(true);
    for (const resent of [3, 4]) socket().sent[resent]?.answer(0, {});
    expect([succeeded.mock.calls.flat(), failed.mock.calls]).toEqual([[{ n: 1 }, { n: 2 }, { n: 3 }], []]);
  });

  test('leaves a new connection ten seconds to answer', () => {
    screen.waitFor(net.request(A, {}), succeeded, failed);
    socket().raise('disconnect', 'transport close');
    passSeconds(9);
    socket().raise('connect');
    net.ready(true);
    passSeconds(9);
    expect([net.ready(), screen.isWaiting]).toEqual([true, true]);
  });

  test('does not wait for a request that could not be sent', () => {
    net.close();
    screen.waitFor(net.request(A, {}), succeeded, failed);
    expect([screen.isWaiting, failed.mock.calls]).toEqual([false, [[undefined]]]);
  });

  test('gets its queries answered after a reconnection, each in its turn', () => {
    // Whoever asks the same before its turn comes shares the answer.
    for (const n of [1, 2, 2]) screen.waitFor(net.query(A, { n }), ({ body }) => succeeded(body), failed);
    socket().raise('disconnect', 'transport close');
    screen.waitFor(net.query(B, { str: 'offline' }), ({ body }) => succeeded(body), failed);
    socket().sent.length = 0;
    socket().raise('connect');
    net.ready(true);
    for (let next = 0; next < 3; next++) socket().sent[next]!.answer(0, {});
    expect([succeeded.mock.calls.flat(), failed.mock.calls]).toEqual([
      [{ n: 1 }, { n: 2 }, { n: 2 }, { str: 'offline' }],
      [],
    ]);
    expect(socket().sent).toHaveLength(3);
  });

  test('gets every answer after the server has closed the connection of a host with limited networking', () => {
    env.LIMIT_NET_MODE = true;
    for (const ask of [net.query, net.query, net.requestInTurn] as const)
      screen.waitFor(ask.call(net, A, {}), succeeded, failed);
    vi.advanceTimersByTime(10);
    socket().raise('disconnect', 'io server disconnect');
    vi.advanceTimersByTime(500);
    socket().raise('connect');
    net.ready(true);
    for (let next = 0; next < 3; next++) {
      vi.advanceTimersByTime(20);
      socket().sent[next]?.answer(0, {});
    }
    expect([succeeded.mock.calls.length, failed.mock.calls]).toEqual([3, []]);
  });

  test('gets a query answered whose turn came only when the connection was lost', () => {
    const replies: AnyReply[] = [];
    net.contract = { onNet: (...[event, reply]) => void (event === NetEvent.DATA && replies.push(reply)) };
    for (const n of [1, 2]) screen.waitFor(net.query(A, { n }), ({ body }) => succeeded(body), failed);
    const deliver = () => replies.splice(0).forEach((reply) => eventDispatcher.dispatchProtoEvent(reply.route, reply));
    socket().sent[0]!.answer(0, {});
    socket().raise('disconnect', 'transport close');
    deliver();
    socket().raise('connect');
    net.ready(true);
    socket().sent[1]?.answer(0, {});
    deliver();
    expect([succeeded.mock.calls.flat(), failed.mock.calls]).toEqual([[{ n: 1 }, { n: 2 }], []]);
  });

  test('gets a query answered that was made shortly before the connection was given up', () => {
    socket().raise('disconnect', 'transport close');
    screen.waitFor(net.query(A, { n: 1 }), ({ body }) => succeeded(body), failed);
    net.close();
    passSeconds(11);
    net.reconnect();
    socket().raise('connect');
    net.ready(true);
    socket().sent[0]?.answer(0, {});
    expect([succeeded.mock.calls, failed.mock.calls]).toEqual([[[{ n: 1 }]], []]);
  });

  test('is not called back once it is destroyed', () => {
    screen.waitFor(net.request(A, {}), succeeded, failed);
    screen.node.destroy();
    socket().sent[0].answer(0, {});
    expect([succeeded.mock.calls, failed.mock.calls]).toEqual([[], []]);
  });
});
