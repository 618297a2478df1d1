import type { Player } from '#realm/server/player';
import type { TestRealm } from '#realm/server/testing';
import { EGender } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import type { AnyReply, Reply, RequestOf, Route } from '@/core/events/reply';
import { http } from '@/net/http';
import { NetManager } from '@/net/netManager';
import { NetEvent, NOTIFY, type PushData } from '@/net/netTypes';
import { messages } from '@/net/proto/messages';
import { AccountProto } from '@/startup/account/accountEvents';
import type { AccountReply } from '@/startup/account/accountReply';
import { flushLine } from './line';
import { wait } from './time';

export const post = <T>(url: string, request: object): Promise<T> =>
  new Promise((done, fail) =>
    http.lzsend<T>(url, request, (error, data) => (error ? fail(new Error(error)) : done(data))),
  );

/** Another player on the same realm. It has a connection of its own but no screens, so it acts by sending requests. */
export class Guest {
  /** The pushes that the realm has sent to this guest. */
  readonly pushes: PushData[] = [];
  private readonly net = new NetManager();
  private onReply: (reply: AnyReply) => void = () => {};

  private constructor(
    private readonly host: TestRealm,
    private readonly account: string,
  ) {}

  /** Logs the account in on a game server, and registers its character if it has none there. */
  static async connect(host: TestRealm, account: string, name: string, sid: number): Promise<Guest> {
    const guest = new Guest(host, account);
    const { token } = await post<AccountReply>(`${host.url}/api/user/login`, { token: account });
    await guest.openSocket();
    let { rc } = await guest.request(AccountProto.LOGIN, { token, sid });
    if (rc === EStatusCode.USER_NOT_EXIST)
      ({ rc } = await guest.request(AccountProto.REGISTER, { token, sid, name, gender: EGender.FEMALE }));
    if (rc) throw new Error(`The realm refused "${name}" with ${EStatusCode[rc]}`);
    guest.net.ready(true);
    return guest;
  }

  /** The guest's player record on the realm. */
  get player(): Player {
    return this.host.realm.charactersOf(this.account).at(-1)!;
  }

  get uid(): string {
    return this.player.uid;
  }

  /** Sends a request, and lets the client under test handle what the realm pushes because of it. */
  async send<R extends Route>(route: R, request: RequestOf<R>): Promise<Reply<R>> {
    const reply = await this.request(route, request);
    await flushLine();
    await wait();
    return reply;
  }

  /** Goes offline, and resolves when the realm has noticed. */
  async leave(): Promise<void> {
    const socket = this.host.io.sockets.sockets.get(this.net.socket?.id ?? '');
    const isGone = socket && new Promise((done) => socket.once('disconnect', done));
    this.net.close();
    await isGone;
  }

  private openSocket(): Promise<void> {
    return new Promise((done) => {
      this.net.proto = messages;
      this.net.contract = {
        onNet: (...[event, reply]) => {
          if (event === NetEvent.READY) done();
          if (event !== NetEvent.DATA) return;
          if (reply.route === NOTIFY) this.pushes.push(reply.data as PushData);
          else this.onReply(reply);
        },
      };
      this.net.connect(this.host.url, false, { transports: ['websocket'], reconnection: false, forceNew: true });
    });
  }

  private request<R extends Route>(route: R, request: RequestOf<R>): Promise<Reply<R>> {
    return new Promise((done, fail) => {
      this.onReply = (reply) => done(reply as Reply<R>);
      if (!this.net.send(route, request, true)) fail(new Error(`${this.account} could not send ${route}`));
    });
  }
}
