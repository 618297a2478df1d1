import { once } from 'node:events';
import { type AddressInfo, connect, createServer, type Socket } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';

const PACKET = 1460;

interface Quality {
  /** Kilobits a second, in each direction. */
  kilobits: number;
  /** Milliseconds to the server and back. */
  latency: number;
}

export interface SlowLine {
  /** The server's address as seen through the line. */
  url: string;
  close(): void;
}

/**
 * Puts a slow line before a server: a proxy whose connections share the bandwidth. Unlike the browser's own throttling it
 * also covers web sockets as they are sent, with their compression.
 */
export async function openSlowLine(server: string, { kilobits, latency }: Quality): Promise<SlowLine> {
  const bytesPerMillisecond = kilobits / 8;
  const sockets = new Set<Socket>();

  /** One direction. Each connection has one packet in the queue, so all get the same share. */
  const createLane = () => {
    let freeAt = 0;
    return async (from: Socket, to: Socket) => {
      for await (const chunk of from as AsyncIterable<Buffer>) {
        for (let start = 0; start < chunk.length; start += PACKET) {
          const packet = chunk.subarray(start, start + PACKET);
          const now = performance.now();
          freeAt = Math.max(now, freeAt) + packet.length / bytesPerMillisecond;
          await sleep(freeAt - now);
          setTimeout(() => to.write(packet), latency / 2);
        }
      }
      setTimeout(() => to.end(), latency / 2);
    };
  };
  const [up, down] = [createLane(), createLane()];

  const { hostname, port } = new URL(server);
  const proxy = createServer((client) => {
    const target = connect(Number(port), hostname);
    for (const socket of [client, target]) {
      sockets.add(socket);
      socket.on('close', () => sockets.delete(socket));
    }
    const end = () => [client, target].forEach((socket) => socket.destroy());
    up(client, target).catch(end);
    down(target, client).catch(end);
  }).listen(0);
  await once(proxy, 'listening');
  return {
    url: `http://localhost:${(proxy.address() as AddressInfo).port}/`,
    close() {
      proxy.close();
      for (const socket of sockets) socket.destroy();
    },
  };
}
