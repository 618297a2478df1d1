import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Server } from 'socket.io';
import { io } from 'socket.io-client';
import { createServer as createVite } from 'vite';
import '@/engine/headless';
import type * as Dispatcher from '@/core/events/eventDispatcher';
import type * as Env from '@/core/start/env';
import type * as Net from '@/net/netManager';
import { NetEvent } from '@/net/netTypes';
import { messageAt } from '@/net/proto/messageAt';
import { buildMessages } from '../lib/proto';

const ROUTE = 'gate.gateHandler.login';
const REQUESTS = 300;
const ROUNDS = 15;

const request = {
  token: 'x'.repeat(48),
  sid: 101,
  channelId: 'web',
  deviceId: '_1234567890',
  age: 18,
  version: '0.0.4',
  isReconnect: false,
};
const bag = Object.fromEntries(Array.from({ length: 60 }, (_, n) => [3000 + n, { id: 3000 + n, num: n }]));
const response = { ts: 1, userInfo: { uid: '1010001', name: 'Bo', lv: 60 }, bag };

/** Measures a request from `send` to its listener, against the bare codec and socket libraries with the same bytes. */
export default async function (): Promise<{ name: string; value: number; limit: number; unit: string }[]> {
  await buildMessages();
  const { messages } = await import('@/net/proto/messages');
  // The client finds its prefabs with Vite's glob import.
  const vite = await createVite({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'error' });
  const { env } = (await vite.ssrLoadModule('/src/core/start/env.ts')) as typeof Env;
  const { eventDispatcher } = (await vite.ssrLoadModule('/src/core/events/eventDispatcher.ts')) as typeof Dispatcher;
  const { NetManager } = (await vite.ssrLoadModule('/src/net/netManager.ts')) as typeof Net;
  env.GAME_DEBUG = false;
  const [requestMessage, responseMessage] = [messageAt(messages, `${ROUTE}Req`)!, messageAt(messages, `${ROUTE}Rsp`)!];
  const bytes = responseMessage.encode(response).finish();

  const http = createServer();
  const server = new Server(http, { serveClient: false });
  server.on('connection', (socket) =>
    socket.on('message', (_payload: unknown, answer: (code: number, data: object) => void) =>
      answer(0, { data: bytes }),
    ),
  );
  await new Promise<void>((done) => http.listen(0, done));
  const url = `http://localhost:${(http.address() as AddressInfo).port}`;

  const socket = io(url, { transports: ['websocket'], forceNew: true });
  await new Promise<void>((done) => socket.once('connect', done));
  const plain = () =>
    new Promise<void>((done) => {
      const body = requestMessage.encode(request).finish();
      socket.emit('message', { route: ROUTE, body }, (_code: number, { data }: { data: Uint8Array }) => {
        responseMessage.decode(data);
        done();
      });
    });

  const net = new NetManager();
  net.proto = messages;
  let heard: () => void = () => {};
  eventDispatcher.addProtoListener(ROUTE, { events: [], onRecv: () => heard() });
  await new Promise<void>((done) => {
    net.contract = {
      onNet(...[event, value]) {
        if (event === NetEvent.READY) done();
        if (event === NetEvent.DATA) eventDispatcher.dispatchProtoEvent(ROUTE, value);
      },
    };
    net.connect(url, false, { transports: ['websocket'], forceNew: true });
  });
  net.ready(true);
  const ours = () =>
    new Promise<void>((done) => {
      heard = done;
      net.send(ROUTE, request);
    });

  const time = async (exchange: () => Promise<void>) => {
    const start = performance.now();
    for (let count = 0; count < REQUESTS; count++) await exchange();
    return performance.now() - start;
  };
  // Use each one's best round, since other load on the machine only adds time.
  const best = { plain: Infinity, ours: Infinity };
  for (let round = 0; round < ROUNDS; round++) {
    best.plain = Math.min(best.plain, await time(plain));
    best.ours = Math.min(best.ours, await time(ours));
  }

  socket.close();
  net.close();
  await server.close();
  await vite.close();
  return [
    { name: 'A request, against codec and socket alone', value: best.ours / best.plain, limit: 1.5, unit: 'times' },
  ];
}
