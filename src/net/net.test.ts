import type { AddressInfo } from 'node:net';
import type { Duplex } from 'node:stream';
import { inspect } from 'node:util';
import { Server } from 'socket.io';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { gd } from '@/core/data/gd';
import type { AnyReply, Route } from '@/core/events/reply';
import { env } from '@/core/start/env';
import type { Player } from '#realm/server/player';
import type { System } from '#realm/server/system';
import { openTestRealm, type TestRealm } from '#realm/server/testing';
import { http } from './http';
import { NetManager } from './netManager';
import { NetEvent } from './netTypes';
import { messages } from './proto/messages';

// Two existing plain routes serve as the test counter's routes.
const ADD = 'world.worldHandler.getSkillRandomEvent';
const READ = 'world.worldHandler.getSkillScore';
const LOGIN = 'gate.gateHandler.login';
/** Milliseconds of real time. On a busy machine an answer takes seconds. */
const PATIENCE = 60_000;

/** Counts how often a request was carried out; `after` lets a test act before the answer leaves. */
function counter({ after }: { after?(): void } = {}): System {
  const countOf = (player: Player) => player.data as { count?: number };
  return {
    routes: {
      [ADD](player: Player) {
        const count = (countOf(player).count = (countOf(player).count ?? 0) + 1);
        after?.();
        return { count };
      },
      [READ]: (player: Player) => ({ count: countOf(player).count ?? 0 }),
    },
  };
}

interface LoginReply {
  token: string;
  serverInfo: { host: string; port: string };
}

/** A client that logs in by itself whenever it is connected, as the account manager does. */
class Client {
  readonly net = new NetManager();
  readonly replies: AnyReply[] = [];
  readonly events: [NetEvent, unknown][] = [];
  readonly pushes = () => this.replies.filter((reply) => reply.route === 'notify').map((reply) => reply.data);
  token = '';
  /** Runs when the login reply is dispatched, which the game does a frame later. */
  onLogin = () => void this.net.ready(true);

  constructor() {
    this.net.proto = messages;
    this.net.contract = {
      onNet: (...[event, value]) => {
        if (event === NetEvent.DATA) this.received(value);
        else this.events.push([event, value]);
        if (event === NetEvent.READY) this.net.send(LOGIN, { token: this.token, sid: 101, isReconnect: value }, true);
      },
    };
  }

  async enter({ url }: TestRealm, account = 'rich'): Promise<this> {
    const reply = await new Promise<LoginReply>((done, fail) =>
      http.lzsend<LoginReply>(`${url}/api/user/login`, { token: account }, (error, data) =>
        error ? fail(new Error(error)) : done(data),
      ),
    );
    this.token = reply.token;
    this.net.connect(url, false, { reconnectionDelay: 10, reconnectionDelayMax: 20, transports: ['websocket'] });
    await this.answer(LOGIN);
    return this;
  }

  /** Waits for the next reply on a route, ignoring those already received. */
  async answer(route: string): Promise<AnyReply> {
    const isIt = (reply: AnyReply) => reply.route === route;
    const before = this.replies.filter(isIt).length;
    return await vi.waitFor(
      () => {
        const reply = this.replies.filter(isIt)[before];
        if (!reply) throw new Error(`no answer on ${route}`);
        return reply;
      },
      { interval: 5, timeout: PATIENCE },
    );
  }

  request(route: Route): Promise<AnyReply> {
    const answer = this.answer(route);
    expect(this.net.send(route, {})).toBe(true);
    return answer;
  }

  async report(event: NetEvent): Promise<void> {
    await vi.waitFor(() => expect(this.events.map(([name]) => name)).toContain(event), {
      interval: 5,
      timeout: PATIENCE,
    });
  }

  private received(reply: AnyReply): void {
    this.replies.push(reply);
    if (reply.route === LOGIN && !reply.rc) this.onLogin();
  }
}

const opened: { client: Client; realm: TestRealm }[] = [];
async function play(further: System[] = [], now?: () => number): Promise<{ client: Client; realm: TestRealm }> {
  const realm = await openTestRealm(further, now);
  const client = new Client();
  opened.push({ client, realm });
  await client.enter(realm);
  return { client, realm };
}
beforeEach(() => void (env.GAME_DEBUG = false));
afterEach(async () => {
  for (const { client, realm } of opened.splice(0)) {
    client.net.close();
    await realm.stop();
  }
});

test('the first request after the device has slept is answered, without a complaint', async () => {
  const { client } = await play([counter()]);
  const wokenAt = Date.now() + 3_600_000;
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => wokenAt);
  try {
    expect((await client.request(ADD)).data).toMatchObject({ count: 1 });
  } finally {
    clock.mockRestore();
  }
  expect(client.events.map(([name]) => name)).not.toContain(NetEvent.NOT_READY);
});

test('a client that has slept through the pings of the server connects anew as soon as it wakes', async () => {
  const { client } = await play();
  const login = client.answer(LOGIN);
  client.net.pause();
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000);
  client.net.resume();
  clock.mockRestore();
  expect((await login).rc).toBe(0);
});

test('requests that a stopped server never saw are sent again, once', async () => {
  const { client, realm } = await play([counter()]);
  const [added, read] = [client.answer(ADD), client.answer(READ)];
  const stopped = realm.stop();
  client.net.send(ADD, {}, false, true);
  await client.report(NetEvent.CLOSED);
  await stopped;
  expect(client.net.send(READ, {}, false, true)).toBe(false);
  await realm.restart();
  expect((await added).data).toMatchObject({ count: 1 });
  expect((await read).data).toMatchObject({ count: 1 });
});

test('a request whose reply was lost is answered later, but not executed again', async () => {
  let crash: (() => void) | undefined;
  const { client, realm } = await play([counter({ after: () => crash?.() })]);
  crash = () => {
    crash = undefined;
    realm.realm.close();
  };
  const added = client.answer(ADD);
  client.net.send(ADD, {}, false, true);
  await client.report(NetEvent.CLOSED);
  await realm.stop();
  await realm.restart();
  expect((await added).data).toMatchObject({ count: 1 });
  expect((await client.request(READ)).data).toMatchObject({ count: 1 });
});

test('a lost request that is not to be repeated is reported', async () => {
  const { client, realm } = await play([counter()]);
  const stopped = realm.stop();
  client.net.send(ADD, {}, true);
  await client.report(NetEvent.NOT_READY);
  await stopped;
  await realm.restart();
  await client.answer(LOGIN);
  expect((await client.request(READ)).data).toMatchObject({ count: 0 });
});

test('pushes that arrive before the login data is dispatched are held, in order', async () => {
  const realm = await openTestRealm();
  const client = new Client();
  opened.push({ client, realm });
  const push = (n: number) => realm.realm.transact(() => realm.realm.post('1010001', ERoute.MARQUEE, { n }));
  client.onLogin = () => {
    push(1);
    push(2);
    setTimeout(() => {
      expect(client.pushes()).toEqual([]);
      client.net.ready(true);
      push(3);
    }, 30);
  };
  await client.enter(realm);
  await vi.waitFor(
    () => expect(client.pushes()).toEqual([1, 2, 3].map((n) => ({ route: 'marquee', data: { n } }))),
    PATIENCE,
  );
});

test('a thousand pushes at once all arrive, in order and ahead of the answer', async () => {
  const numbers = Array.from({ length: 1000 }, (_, n) => n);
  const flood = { [ADD]: (player: Player) => void numbers.forEach((n) => player.push(ERoute.CHAT, { n })) };
  const { client } = await play([{ routes: flood }]);
  await client.request(ADD);
  // The first request also brings the news of the player's sect.
  const flooded = (client.pushes() as { data: object }[]).filter(({ data }) => 'n' in data);
  expect(flooded).toEqual(numbers.map((n) => ({ route: 'chat', data: { n } })));
  expect(client.replies.at(-1)?.route).toBe(ADD);
});

test('refusals, failures and unknown routes come back as result codes and change nothing', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const fail = () => {
    throw new Error('broken');
  };
  let after: (() => void) | undefined = fail;
  const { client } = await play([counter({ after: () => after?.() })]);
  expect((await client.request(ADD)).rc).toBe(EStatusCode.SERVER_ERROR);
  after = undefined;
  expect((await client.request('test.counter.unknown' as Route)).rc).toBe(EStatusCode.ROUTE_NOT_FOUND);
  expect((await client.request(READ)).data).toMatchObject({ count: 0 });
  expect(error.mock.calls.map(([text]) => text)).toEqual([
    expect.stringContaining('failed'),
    expect.stringContaining('has no request message'),
  ]);
});

test('when the clock jumps, requests are still sent and the newest server time counts', async () => {
  let now = Date.UTC(2030, 0, 1);
  const { client, realm } = await play([counter()], () => now);
  expect(gd.sysTs).toBe(now);
  const added = client.answer(ADD);
  const stopped = realm.stop();
  client.net.send(ADD, {}, false, true);
  await client.report(NetEvent.CLOSED);
  gd.sysTs += 3_600_000;
  now += 1000;
  await stopped;
  await realm.restart();
  expect((await added).data).toMatchObject({ count: 1 });
  expect(gd.sysTs).toBe(now);
  now -= 500;
  await client.request(READ);
  expect(gd.sysTs).toBe(now + 500);
});

test('neither login tokens nor payments reach the log', async () => {
  env.GAME_DEBUG = true;
  const printed: string[] = [];
  for (const output of ['log', 'warn', 'error', 'info', 'debug'] as const)
    vi.spyOn(console, output).mockImplementation(
      (...values: unknown[]) => void printed.push(inspect(values, { depth: null })),
    );
  const createOrder = {
    'main.giftHandler.createOrder'(player: Player) {
      player.push(ERoute.NOTIFY_PAY, { id: 'order-77' });
      player.push(ERoute.NOTIFY_STRUCTURE, { recharge: { last: 'order-77' } });
      return { param: '{"userInfo":{"orderId":"order-77"}}' };
    },
  };
  const { client } = await play([{ routes: createOrder }]);
  await client.request('main.giftHandler.createOrder');
  const log = printed.join();
  expect(log).toContain('[REQ-gate.gateHandler.login]');
  expect(log).toContain('[RSP-main.giftHandler.createOrder]');
  expect(log).not.toContain(client.token);
  expect(log).not.toContain('order-77');
});

test.each(['refuses', 'swallows'])('connects by polling where a proxy %s web sockets', async (how) => {
  const server = new Server(0, { transports: ['polling'] });
  const client = new Client();
  const attempts: Duplex[] = [];
  try {
    server.httpServer.on('upgrade', (_request, socket) => {
      attempts.push(socket);
      if (how === 'refuses') socket.destroy();
    });
    const url = `http://localhost:${(server.httpServer.address() as AddressInfo).port}`;
    client.net.ConnectTimeOut = PATIENCE;
    client.net.connect(url, false, { transports: ['websocket', 'polling'], timeout: 1000, reconnectionDelay: 10 });
    await client.report(NetEvent.READY);
    expect(client.events.splice(0).map(([name]) => name)).toEqual([NetEvent.READY]);
    // The next connection doesn't spend its time on a web socket.
    client.net.reconnect();
    await client.report(NetEvent.READY);
    expect(attempts).toHaveLength(1);
  } finally {
    client.net.close();
    for (const socket of attempts) socket.destroy();
    await server.close();
  }
});
