/** The connection between the client and the realm, and the ways in which a test disturbs it. */
import type { Socket } from 'socket.io';
import type { TestRealm } from '#realm/server/testing';
import { EStatusCode } from '@/core/constants/statusCode';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import type { AnyReply, RequestOf, Route } from '@/core/events/reply';
import { gnet } from '@/net/gnet';

type Acknowledge = (...answer: unknown[]) => void;
/** Takes a request on its way to the realm. `deliver` passes it on, with the callback that gets the realm's answer. */
type Disturbance = (deliver: (answer: Acknowledge) => void, answer: Acknowledge, socket: Socket) => void;

const disturbances = new Map<string, Disturbance>();
const heldRoutes = new Set<string>();
const replies: AnyReply[] = [];
/** The routes of the requests that have changed a record, oldest first. */
const changes: string[] = [];
/** Set while the network is down; connections wait for it. */
let outage: Promise<void> | undefined;
/** Set while the connection seems to hold, but nothing arrives any more. */
let isSilent = false;

eventDispatcher.addProtoListener('any', {
  events: [],
  onAnyEvents: (_route: string, reply: unknown) => void replies.push(reply as AnyReply),
});

/** Set by `LOSE_CHANGES=1 npx vitest run …`: in each test, the first change on every route loses its reply. */
export const LOSES_CHANGES = !!process.env.LOSE_CHANGES;
const changedOnce = new Set<string>();
/** Logging in loses nothing. */
let losesChanges = false;

/** Puts the line in front of a realm's socket server, and forgets what an earlier test did to it. */
export function layLine({ io, saves }: TestRealm): void {
  disturbances.clear();
  changedOnce.clear();
  losesChanges = false;
  heldRoutes.clear();
  replies.length = 0;
  outage = undefined;
  isSilent = false;
  const isChange = (code: unknown) => code === EStatusCode.SUCCESS && saves.latest.length > 0;
  io.use(async (socket, accept) => {
    const loseIfChange = changeLoser(socket, isChange);
    socket.on('flush', (done: Acknowledge) => done());
    socket.use((packet, next) => {
      const route = (packet[1] as { route?: string }).route ?? '';
      const acknowledge = packet[2] as Acknowledge;
      packet[2] = (code: EStatusCode, reply: unknown) => {
        // The realm has just saved the request, after whatever else was due.
        if (isChange(code)) changes.push(route);
        acknowledge(code, reply);
      };
      const disturb = socket.id === gnet.socket?.id && (disturbances.get(route) ?? loseIfChange(route));
      if (!disturb) return next();
      disturbances.delete(route);
      const deliver = (answer: Acknowledge) => {
        packet[2] = answer;
        next();
      };
      disturb(deliver, packet[2], socket);
    });
    await outage;
    accept();
  });
}

/** Called once the player is in the game. */
export const beginLosses = (): void => void (losesChanges = LOSES_CHANGES);

/** Returns a disturbance for routes without a change so far. It loses the reply and the pushes of the first change. */
function changeLoser({ conn }: Socket, isChange: (code: unknown) => boolean) {
  const { write } = conn;
  // Whether a request changes something is known only after its pushes.
  const held: Parameters<typeof write>[] = [];
  let open = 0;
  return (route: string): Disturbance | undefined => {
    if (!losesChanges || !route || changedOnce.has(route)) return undefined;
    return (deliver, answer) => {
      open++;
      conn.write = (...sent) => {
        held.push(sent);
        return conn;
      };
      deliver((code, reply) => {
        if (isChange(code)) {
          changedOnce.add(route);
          conn.close();
          return;
        }
        answer(code, reply);
        if (--open) return;
        conn.write = write;
        for (const sent of held.splice(0)) conn.write(...sent);
      });
    };
  };
}

/** Whether the client waits for a reply or a connection that is going to come. */
export function isLineBusy(): boolean {
  const { socket } = gnet;
  if (!socket?.active || isSilent) return false;
  return socket.connected ? gnet.unanswered.some((route) => !heldRoutes.has(route)) : !outage;
}

/** Whether a disturbance still waits for its request. */
export const isUndisturbed = (route: Route): boolean => disturbances.has(route);

/** Resolves once everything that the realm has sent so far has reached the client. */
export async function flushLine(): Promise<void> {
  // The connection may end before the answer comes; then there is nothing more to wait for.
  if (gnet.socket?.connected) await gnet.socket.emitWithAck('flush').catch(() => {});
}

/** Drops the connection and keeps it down until the result is called. */
export function beginOutage(): () => void {
  let end: () => void;
  outage = new Promise((done) => (end = done));
  gnet.socket?.io.engine.close();
  return () => {
    outage = undefined;
    end();
  };
}

/** The next request on the route is refused with this code; the realm never sees it. */
export function refuseNext(route: Route, code: EStatusCode = EStatusCode.INVALID_PARAM): void {
  disturbances.set(route, (_deliver, answer) => answer(code, {}));
}

/**
 * The realm carries out the next request on the route, but the connection drops before its pushes and the reply arrive.
 * It then comes back.
 */
export function loseNextReply(route: Route): void {
  disturbances.set(route, (deliver, _answer, { conn }) => {
    conn.write = () => conn;
    deliver(() => conn.close());
  });
}

/** The connection drops before the next request on the route reaches the realm. It then comes back. */
export function loseNextRequest(route: Route): void {
  disturbances.set(route, (_deliver, _answer, socket) => socket.conn.close());
}

/** The same, but the connection seems to hold, until the client gives it up and opens another. */
export function silenceLineAt(route: Route): void {
  disturbances.set(route, (deliver, _answer, socket) => {
    const { conn } = socket;
    conn.write = () => conn;
    isSilent = true;
    socket.on('disconnect', () => (isSilent = false));
    deliver(() => {});
  });
}

/** The realm carries out the next request on the route, but its reply never comes, although the connection holds. */
export function swallowNextReply(route: Route): void {
  heldRoutes.add(route);
  disturbances.set(route, (deliver) => deliver(() => {}));
}

/** The next request on the route stays on its way until the result is called. */
export function holdNextRequest(route: Route): () => void {
  let release: (() => void) | undefined;
  heldRoutes.add(route);
  disturbances.set(route, (deliver, answer) => {
    release = () => deliver(answer);
    if (!heldRoutes.has(route)) release();
  });
  return () => {
    heldRoutes.delete(route);
    release?.();
  };
}

export const replyCount = (): number => replies.length;

/** How many requests have changed a record. */
export const changeCount = (): number => changes.length;

/** The routes of the requests that have changed a record since there were so many of them. */
export const changesSince = (count: number): string[] => changes.slice(count);

/** The requests that the client has sent on a route and got a reply to, oldest first. */
export const requestsTo = <R extends Route>(route: R): RequestOf<R>[] =>
  replies.filter((reply) => reply.route === route).map((reply) => reply.body as RequestOf<R>);
