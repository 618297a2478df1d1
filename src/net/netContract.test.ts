import { beforeEach, expect, test, vi } from 'vitest';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { EventContract } from '@/core/events/eventContract';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { BEFORE_OTHERS, type PushMember } from '@/core/events/serverData';
import { EMgr, IManager } from '@/core/registry';
import { gui } from '@/ui/frame/gui';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { gnet } from './gnet';
import { BagMock, const_mock, NetMock } from './netMock';
import { NetEvent } from './netTypes';
import { NotifyEvent } from './notifyMgr';

let calls: unknown[][];
const contract = gnet.contract!;
const data = (route: string, value: unknown, rc = 0) => contract.onNet(NetEvent.DATA, { route, rc, data: value });
const steps = (frames: number) => Array.from({ length: frames }, () => void game.step());

/** Records what it receives. */
class Owner extends IManager {
  constructor(key: EMgr, member: PushMember, priority?: number) {
    super(key);
    this.onPush(member, (route, value) => calls.push([key, route, value]), priority);
  }
}
void new Owner(EMgr.BAG, 'bag');
void new Owner(EMgr.CE, 'userInfo');
void new Owner(EMgr.USER, 'userInfo', BEFORE_OTHERS);
void new Owner(EMgr.SHANG_HUI, 'refreshShop');
new EventProtoContract().onPushRoute(ERoute.CHAT, (route, data) => calls.push([route, data]));

for (const route of ['test.one', 'test.two'])
  eventDispatcher.addProtoListener(route, { events: [], onRecv: (_route, reply) => calls.push([route, reply.data]) });
new EventContract().on([NotifyEvent.TEST, 'tt-24-hour'], (value, name) => calls.push([name, value]));

beforeEach(() => {
  calls = [];
  vi.restoreAllMocks();
});

test('each frame dispatches one reply, after showing the message of a refusal', () => {
  const tip = vi.spyOn(gui, 'showTips').mockImplementation(() => void calls.push(['tip']));
  data('test.one', 1);
  data('test.two', 2, EStatusCode.NOT_ENOUGH_ITEM);
  data('test.one', 3);
  steps(1);
  expect(calls).toEqual([['test.one', 1]]);
  steps(2);
  expect(calls.slice(1)).toEqual([['tip'], ['test.two', 2], ['test.one', 3]]);
  expect(tip).toHaveBeenCalledOnce();
});

test('a poor connection is reported once, and a lost one with an alert', () => {
  const tip = vi.spyOn(gui, 'showTips').mockReturnValue();
  const alert = vi.spyOn(gui, 'alert').mockReturnValue();
  const reconnect = vi.spyOn(gnet, 'reconnect').mockReturnValue();
  contract.onNet(NetEvent.NOT_READY);
  contract.onNet(NetEvent.NOT_READY);
  expect(tip).toHaveBeenCalledOnce();
  contract.onNet(NetEvent.READY, false);
  contract.onNet(NetEvent.NOT_READY);
  expect(tip).toHaveBeenCalledTimes(2);

  contract.onNet(NetEvent.READY, true);
  contract.onNet(NetEvent.CLOSED, 'client close');
  contract.onNet(NetEvent.NOT_READY);
  expect(tip).toHaveBeenCalledTimes(2);
  expect(alert).not.toHaveBeenCalled();
  contract.onNet(NetEvent.CONNECT_FAILED, true);
  alert.mock.lastCall![0].ok!.cb!();
  expect(reconnect).toHaveBeenCalledOnce();
});

test('a connection that ended in the background is not reported until the player touches the screen again', () => {
  const tip = vi.spyOn(gui, 'showTips').mockReturnValue();
  contract.onNet(NetEvent.READY, true);
  for (const change of ['hide', 'show'] as const) {
    game.emit(change);
    contract.onNet(NetEvent.NOT_READY);
  }
  expect(tip).not.toHaveBeenCalled();
  steps(1);
  input.press({ x: 0, y: 0 });
  input.release();
  contract.onNet(NetEvent.NOT_READY);
  expect(tip).toHaveBeenCalledOnce();
});

test('a push reaches the owners of its members, then those of its route', () => {
  const push = (route: string, value: object) => {
    calls = [];
    data('notify', { route, data: value });
    steps(1);
    return calls;
  };
  const bag = { 3001: 2 };
  expect(push('structure', { bag, userInfo: { ce: 5 }, card: null, constructor: 1 })).toEqual([
    ['bag', 'structure', bag],
    ['user', 'structure', { ce: 5 }],
    ['ce', 'structure', { ce: 5 }],
    ['notify-', { route: 'structure' }],
  ]);
  expect(push('periodRefresh', { refreshShop: 1, refreshCard: 3 })).toEqual([
    ['shangHui', 'periodRefresh', 1],
    ['tt-24-hour', { route: 'periodRefresh', refreshType: 'refreshShop', data: 1 }],
    ['notify-', { route: 'periodRefresh' }],
  ]);
  expect(push(ERoute.CHAT, { 1: ['hello'] })[0]).toEqual(['chat', { 1: ['hello'] }]);
});

test('an exception in one owner does not stop the others', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const broken = () => {
    throw new Error('broken');
  };
  new EventProtoContract().onPush('bag', broken, BEFORE_OTHERS);
  data('notify', { route: 'structure', data: { bag: {} } });
  steps(1);
  expect(calls.map(([name]) => name)).toEqual(['bag', 'notify-']);
  expect(error).toHaveBeenCalledOnce();
});

test('after an update of the game the player is sent to the login', () => {
  const close = vi.spyOn(gnet, 'close').mockReturnValue();
  const alert = vi.spyOn(gui, 'alert').mockReturnValue();
  for (const code of [EStatusCode.SERVER_ERROR, EStatusCode.VERSION_UPDATE])
    data('notify', { route: 'sys', data: { code } });
  steps(2);
  expect(close).toHaveBeenCalledOnce();
  expect(alert.mock.lastCall![0].content).not.toBe('');
});

test('mocked routes are answered in the client, and all others are sent', async () => {
  const mock = new NetMock(gnet);
  expect(mock.onNet('bag.ctr.use', { id: 5 })).toBe(false);
  const_mock['bag.ctr.use'] = true;
  vi.spyOn(console, 'log').mockReturnValue();
  const heard = vi.spyOn(contract, 'onNet').mockReturnValue();
  expect(mock.onNet('bag.ctr.use', { id: 5 })).toBe(true);
  await vi.waitFor(
    () =>
      expect(heard).toHaveBeenCalledWith(NetEvent.DATA, {
        route: 'bag.ctr.use',
        rc: 0,
        body: { id: 5 },
        data: { id: 5, num: 99 },
      }),
    10_000,
  );
  expect(new BagMock().on('bag.ctr.join', { id: 1, num: 250 })?.data).toEqual({ id: 1, num: 150 });
});
