import type { Socket } from 'socket.io';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { checkRecord } from '@/net/proto/checkRecord';
import { messageAt } from '@/net/proto/messageAt';
import { messages } from '@/net/proto/messages';
import { earlierAnswer, keepAnswer } from './doneRequests';
import { reportFailure } from './failures';
import { asText } from './json';
import type { Player } from './player';
import type { Realm } from './realm';
import { withNamesIn } from './standInNames';
import { refuse, Refusal } from './system';

export interface Payload {
  route: string;
  /** The encoded request, or a plain record. */
  body?: unknown;
  /** Set on a request that the client may resend after a network failure, so that it is carried out only once. */
  id?: unknown;
  /** When the client made the request. */
  ts?: unknown;
}
type Acknowledge = (code: EStatusCode, response: { data?: unknown }) => void;

const MAX_ID_LENGTH = 64;
const MAX_ROUTE_SHOWN = 80;
const MAX_LIST_LENGTH = 10_000;
const MAX_DEPTH = 16;

/** A client's connection. A character has one at most: a later login disconnects the earlier one. */
export class Session {
  private player: Player | undefined;

  constructor(
    private readonly realm: Realm,
    private readonly socket: Socket,
  ) {
    socket.on('message', (payload?: Payload, acknowledge?: Acknowledge) => {
      if (typeof payload?.route !== 'string' || typeof acknowledge !== 'function') return;
      const earlier = this.player;
      const answer = this.answer(payload);
      if (answer instanceof Refusal) acknowledge(answer.code, {});
      else acknowledge(EStatusCode.SUCCESS, { data: answer });
      // Before the login is answered, the client takes no pushes.
      if (this.player !== earlier) realm.tables.check(socket);
    });
    socket.on('disconnect', () => this.player && realm.visits.noteLogout(this.player));
  }

  private answer(payload: Payload): unknown {
    const enter = this.realm.find('entrance', payload.route);
    if (enter) {
      const earlier = this.player;
      const answer = serve(this.realm, payload, (request) => this.admit(enter(this.realm, request)));
      if (answer instanceof Refusal && this.player !== earlier) this.expel(earlier);
      return answer;
    }
    return this.player ? answerPlayer(this.player, payload) : refuse(EStatusCode.INVALID_PARAM);
  }

  /** Undoes an admission that could not be saved: the character may not even exist. */
  private expel(earlier: Player | undefined): void {
    void this.socket.leave(this.player!.uid);
    this.player = earlier;
  }

  private admit(player: Player | Refusal): object {
    if (player instanceof Refusal) return player;
    const data = this.realm.visits.loginData(player);
    this.player = player;
    player.language = asText(this.socket.handshake.query.language);
    this.socket
      .to(player.uid)
      .emit('message', { route: ERoute.NOTIFY_SYS, data: { code: EStatusCode.LOGGED_IN_ELSEWHERE } });
    this.socket.to(player.uid).disconnectSockets();
    void this.socket.join(player.uid);
    return withNamesIn(player.language, data);
  }
}

/** Answers a logged-in player's request. Returns the encoded reply or a refusal. */
export function answerPlayer(player: Player, payload: Payload): unknown {
  const { realm } = player;
  const { route, id = '', ts = Infinity } = payload;
  // The account was deleted, and this page is still open.
  if (player.isDeleted) return refuse(EStatusCode.DATA_CHANGE);
  const handler = realm.find('routes', route);
  if (!handler) {
    console.warn(`The realm has no handler for ${route.slice(0, MAX_ROUTE_SHOWN)}`);
    return refuse(EStatusCode.ROUTE_NOT_FOUND);
  }
  if (typeof id !== 'string' || id.length > MAX_ID_LENGTH || typeof ts !== 'number')
    return refuse(EStatusCode.INVALID_PARAM);
  const key = { route, id, ts };

  const handle = (request: object) => {
    const earlier = earlierAnswer(player, key);
    if (earlier) return earlier;
    const data = handler(player, request) ?? {};
    if (id && !(data instanceof Refusal) && realm.mayHaveChanged) keepAnswer(player, key, data);
    return data;
  };
  return serve(realm, payload, handle, player);
}

/** Decodes the request, and handles it and encodes the reply in one transaction. */
function serve(realm: Realm, { route, body }: Payload, handle: (request: object) => object, player?: Player): unknown {
  const request = decode(route, body);
  if (!request) return refuse(EStatusCode.INVALID_PARAM);
  try {
    // The time stands still, so that no phase or day ends between catching up and the request.
    return realm.clock.hold(() => {
      realm.catchUp(player);
      return realm.transact(() => {
        const answer = handle(request);
        return answer instanceof Refusal ? answer : encode(route, withNamesIn(player?.language, answer), realm.now());
      });
    });
  } catch (error) {
    return refuse(reportFailure(route, error));
  }
}

/** Returns the request with the types that its message declares, or undefined if it is malformed. */
export function decode(route: string, body: unknown): object | undefined {
  const message = messageAt(messages, `${route}Req`);
  const sent = body ?? {};
  if (typeof sent !== 'object') return undefined;
  try {
    if (!(sent instanceof Uint8Array) && !isSane(sent)) return undefined;
    if (!message) return sent;
    const request = sent instanceof Uint8Array ? message.decode(sent) : message.fromObject(sent);
    return isSane(request) ? request : undefined;
  } catch {
    return undefined;
  }
}

/** Rejects what no client sends and no handler expects: NaN, infinities, endless lists and deep nesting. */
function isSane(value: unknown, depth = 0): boolean {
  if (typeof value === 'number') return Number.isFinite(value);
  if (typeof value !== 'object' || !value) return true;
  // The encoder takes any object with a `length` for a list.
  if (depth > MAX_DEPTH || Number((value as unknown[]).length) > MAX_LIST_LENGTH) return false;
  return Object.values(value).every((inner) => isSane(inner, depth + 1));
}

function encode(route: string, answer: object, ts: number): unknown {
  const message = messageAt(messages, `${route}Rsp`);
  if (message) {
    checkRecord(`${route}Rsp`, message, answer);
    return message.encode({ ts, ...answer }).finish();
  }
  return Array.isArray(answer) ? answer : { ts, ...answer };
}
