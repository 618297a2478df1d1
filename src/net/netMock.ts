import type { AnyReply } from '@/core/events/reply';
import { NetEvent, type NetListener, type RequestMock } from './netTypes';

/** The routes that are answered inside the client, during development; all others go to the server. */
export const const_mock: Record<string, boolean> = {};
/** The simulated latency in milliseconds. */
export const ms = 50;

type Answer = AnyReply;

/** Answers the routes that it knows. */
export interface RouteMock {
  on(route: string, request: unknown): Answer | undefined;
  /** Returns a push to send in this frame, if there is one. */
  update(dt: number): Answer | undefined;
}

export class CommonMock implements RouteMock {
  on(_route: string, _request: unknown): Answer | undefined {
    return undefined;
  }
  update(_dt: number): Answer | undefined {
    return undefined;
  }
}

interface BagRequest {
  id?: number;
  num?: number;
}

export class BagMock implements RouteMock {
  on(route: string, request: BagRequest): Answer | undefined {
    if (route === 'bag.ctr.use') return this.dealUser(route, request);
    if (route === 'bag.ctr.join') return this.dealJoin(route, request);
    if (route === 'bag.ctr.sell') return this.dealSell(route);
    return undefined;
  }
  update(_dt: number): Answer | undefined {
    return undefined;
  }

  private dealUser(route: string, { id }: BagRequest): Answer {
    return { route, rc: 0, data: { id, num: 99 } };
  }
  private dealJoin(route: string, { id, num = 0 }: BagRequest): Answer {
    return { route, rc: 0, data: { id, num: num - 100 } };
  }
  private dealSell(route: string): Answer {
    return { route, rc: 0, data: { bag: { prop: [{ idx: 3, id: 11001, num: 999 }] } } };
  }
}

/** Answers selected requests instead of the server. Enable it with `gnet.mock = new NetMock(gnet)`. */
export class NetMock implements RequestMock {
  private readonly _mock: RouteMock[] = [new CommonMock(), new BagMock()];

  constructor(private readonly net: { contract: NetListener | undefined }) {}

  onNet(route: string, request: unknown): boolean {
    if (!const_mock[route]) return false;
    console.log(`[send mock]route:${route}  |   data:`, request);
    for (const mock of this._mock) this.offer(mock.on(route, request), request);
    return true;
  }

  /** Polls the mocks for pushes. */
  update(dt: number): void {
    for (const mock of this._mock) this.offer(mock.update(dt));
  }

  /** Delivers a reply asynchronously, as a server would. */
  back(answer: Answer): void {
    setTimeout(() => this.net.contract?.onNet(NetEvent.DATA, answer), ms);
  }

  private offer(answer: Answer | undefined, body?: unknown): void {
    if (answer && const_mock[answer.route]) this.back({ body, ...answer });
  }
}
