import type { Socket } from 'socket.io';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { messageAt } from '@/net/proto/messageAt';
import { messages } from '@/net/proto/messages';
import type { Player } from './player';
import type { Realm } from './realm';
import { refuse, Refusal } from './system';

interface Payload {
  route: string;
  /** Bytes, or a plain record when the route has no message. */
  body: unknown;
  /** Of a request that the client may repeat after a network failure: it is to be carried out once. */
  id?: string;
}
type Acknowledge = (code: EStatusCode, response: { data?: unknown }) => void;

const ANSWERS_KEPT = 20;

/** One connection of a client. A character has one: whoever comes later takes its place. */
export class Session {
  private player: Player | undefined;

  constructor(
    private readonly realm: Realm,
    private readonly socket: Socket,
  ) {
    socket.on('message', (payload?: Payload, acknowledge?: Acknowledge) => {
      if (typeof payload?.route !== 'string' || !acknowledge) return;
      const answer = this.answer(payload);
      if (answer instanceof Refusal) acknowledge(answer.code, {});
      else acknowledge(EStatusCode.SUCCESS, { data: answer });
    });
  }

  private answer({ route, body, id }: Payload): unknown {
    try {
      const request = decode(route, body);
      const enter = this.realm.find('entrance', route);
      return this.realm.transact(() => {
        const answer = enter ? this.admit(enter(this.realm, request)) : this.play(route, request, id);
        return answer instanceof Refusal ? answer : encode(route, answer, this.realm.now());
      });
    } catch (error) {
      console.error(`${route} failed:`, error);
      return refuse(EStatusCode.SERVER_ERROR);
    }
  }

  private admit(player: Player | Refusal): object {
    if (player instanceof Refusal) return player;
    const data = this.realm.loginData(player);
    this.player = player;
    this.socket
      .to(player.uid)
      .emit('message', { route: ERoute.NOTIFY_SYS, data: { code: EStatusCode.LOGGED_IN_ELSEWHERE } });
    this.socket.to(player.uid).disconnectSockets();
    void this.socket.join(player.uid);
    return data;
  }

  private play(route: string, request: object, id?: string): object {
    const { player } = this;
    if (!player) return refuse(EStatusCode.INVALID_PARAM);
    const handler = this.realm.find('routes', route);
    if (!handler) {
      console.warn(`The realm has no handler for ${route}`);
      return refuse(EStatusCode.ROUTE_NOT_FOUND);
    }
    const earlier = player.data.answers?.find((answer) => answer.id === id);
    if (earlier) return earlier.data;
    const data = handler(player, request) ?? {};
    if (id && this.realm.hasChanges())
      player.data.answers = [...(player.data.answers ?? []), { id, data }].slice(-ANSWERS_KEPT);
    return data;
  }
}

function decode(route: string, body: unknown): object {
  const message = messageAt(messages, `${route}Req`);
  return message && body instanceof Uint8Array ? message.decode(body) : ((body ?? {}) as object);
}

function encode(route: string, answer: object, ts: number): unknown {
  const message = messageAt(messages, `${route}Rsp`);
  if (message) return message.encode({ ts, ...answer }).finish();
  return Array.isArray(answer) ? answer : { ts, ...answer };
}
