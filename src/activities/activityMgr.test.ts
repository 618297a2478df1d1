/*
 * Tests the activity schedule from its pure time rules up to a client playing against the
 * simulated realm. The first tables check the state of a single item and the turn that a row
 * yields on a given server day. The later tests enter the realm, move its clock or push data by
 * hand, and then read the managers or the events they dispatched. An event has to be listened for
 * before the step that should cause it, since earlier calls are not collected.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { arrange, enter, me, realm, skip, takeTips, wait } from '#play';
import { activity, notifyNormal, turnOf } from '#realm/activities/activities';
import { eventDispatcher, gd, gxls } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { ActivityEvent, NormalActivityEvent } from './activityEvents';
import { ActivityItem } from './activityItem';
import { activityMgr } from './activityMgr';
import { EActivityNormalType, EActivityStatus, EActivityType } from './activityTypes';
import { activityNormal } from './normal/activityNormal';
import { EBlessingType } from './normal/normalData';
import { WISH_LINK } from './normal/normalDots';
import { type ActivityTurnRow, turnAt } from './tables/activityTurns';

const { STAND, PREVIEW, ACTIVE, END } = EActivityStatus;
const HOUR = 3_600_000;

/** Collects the data of an event from now on. */
function heard(name: string): () => unknown[] {
  // The spy still calls the real `dispatchEvent`, so listeners react as usual while the calls are
  // recorded. The returned function filters when it is called, so it also sees events sent after
  // `heard` returned.
  const spy = vi.spyOn(eventDispatcher, 'dispatchEvent');
  onTestFinished(() => spy.mockRestore());
  return () => spy.mock.calls.filter(([event]) => event === name).map((call: unknown[]) => call[1]);
}

// The limits are inclusive at the start and exclusive at the end: at 200 the item is active, at
// 300 it has ended. A preview time of 400 lies after the end, so it keeps the item in END until
// 400 and then shows PREVIEW. No later time is known at that point, hence the -1.
it.each([
  // previewTs, now, status, refreshTs; the item runs from 200 to 300
  [0, 50, PREVIEW, 200],
  [100, 50, STAND, 100],
  [100, 100, PREVIEW, 200],
  [100, 200, ACTIVE, 300],
  [100, 300, END, -1],
  [400, 300, END, 400],
  [400, 400, PREVIEW, -1],
])('an item previewed at %i is at %i in state %i until %i', (previewTs, now, status, refreshTs) => {
  // The constructor evaluates the state at once, so the clock has to be faked before the item is
  // made. It is restored before the assertion, so a failing case cannot leave the fake behind.
  const clock = vi.spyOn(gd, 'sysTs', 'get').mockReturnValue(now);
  const item = new ActivityItem({ id: 1, type: EActivityType.JZFY, previewTs, startTs: 200, endTs: 300 });
  clock.mockRestore();
  expect(item).toMatchObject({ status, refreshTs });
});

// Server day 1 is 3 March 2027, so day 5 is 7 March. With a turn every 3 days from day 5, day 8
// falls in the second turn and takes id 9, while day 11 falls in the third and wraps round to id
// 7. Before the first turn, on day 2, the coming one is returned as inactive. In the weekly row,
// day 8 means the Monday after, 8 March.
it.each<[Partial<ActivityTurnRow>, number, object]>([
  [{ every: 'once', end: [8] }, 7, { round: 1, isActive: true }],
  [{ every: 'once', end: [8] }, 30, { round: 1, isActive: false }],
  [{ every: 3, firstDay: 5, ids: [7, 9] }, 2, { id: 7, isActive: false, startTs: +new Date(2027, 2, 7) }],
  [{ every: 3, firstDay: 5, ids: [7, 9] }, 8, { id: 9, isActive: true }],
  [{ every: 3, firstDay: 5, ids: [7, 9] }, 11, { id: 7, round: 3 }],
  [{ every: 'week', start: [6], end: [8] }, 4, { isActive: true, endTs: +new Date(2027, 2, 8) }],
])('the turn of %j on server day %i', (row, day, turn) => {
  const wednesday = +new Date(2027, 2, 3, 9);
  // Months count from 0, so 2 is March, and `2 + day` may run past the month: day 30 becomes 1
  // April. The row is spread last so that it overrides the defaults.
  expect(turnAt({ id: 'any', every: 1, start: [1], ...row }, +new Date(2027, 2, 2 + day, 12), wednesday)).toMatchObject(
    turn,
  );
});

describe('on the realm', () => {
  const ended: number[] = [];
  const event = activity('sample', { detail: () => ({ fightNum: 2 }), end: (_on, { round }) => ended.push(round) });
  // The three times lie an hour apart, so the skips below of 61 minutes, one hour and one hour
  // each land in the next state.
  const row: ActivityTurnRow = {
    id: 'sample',
    type: EActivityType.TSRQ,
    every: 1,
    preview: [1, 11],
    start: [1, 12],
    end: [1, 13],
  };
  // The row is written into the shared configuration, so it has to be removed or later tests would
  // see the sample activity too.
  afterEach(() => void delete gxls.getter.xlsConfig.activityTurns?.sample);

  it('an activity runs by its row: the client follows the clock and hears of each new turn', async () => {
    await enter('rich');
    (gxls.getter.xlsConfig.activityTurns ??= {}).sample = row;
    realm().calendar.events.set('sample', event);
    realm().calendar.follow(me().sid);
    await skip({ minutes: 61 });
    // `getByType` sorts by start time, so the last entry is the newest turn. It is looked up anew
    // on each call.
    const latest = () => activityMgr.getByType(EActivityType.TSRQ).at(-1)!;
    expect(latest()).toMatchObject({ status: PREVIEW, info: { fightNum: 2 } });

    const changes = heard(ActivityEvent.CHANGE);
    await skip({ hours: 1 });
    expect(changes().flat()).toContainEqual({ id: latest().id, type: EActivityType.TSRQ, status: ACTIVE });

    // The round is read while the turn still runs, to be compared with the one passed to the `end`
    // hook.
    const { round } = turnOf(me(), 'sample')!;
    await skip({ hours: 1 });
    expect([latest().status, ended.at(-1)]).toEqual([END, round]);
  });

  it('a record reaches the client at login, by push and with the new day', async () => {
    // The record's function closes over `day`, so a new value stays on the realm until something
    // sends the record again.
    let day = 1;
    await enter('rich', {
      arrange: ({ realm }) => void (realm.lists.normalRecords.sevenLogin = () => ({ day, receivedIds: [] })),
    });
    expect(activityNormal.sevenLogin().day).toBe(1);
    day = 2;
    await arrange((player) => notifyNormal(player, 'sevenLogin'));
    expect(activityNormal.sevenLogin().day).toBe(2);
    day = 3;
    await skip({ days: 1 });
    expect(activityNormal.sevenLogin().day).toBe(3);
  });
});

describe('a push of normal activities', () => {
  const push = (normalActivity: Parameters<typeof activityNormal.notify>[1]) =>
    activityMgr.notify('', { normalActivity });

  it('applies every kind, and takes no bought track and no claim away', async () => {
    await enter('rich');
    push({ sxsl: { payed: true }, qmsy: { endTs: 5, freeIds: [1] } });
    // Listening starts after the first push, so only the second one is counted. Its single event
    // names the kinds in the order of the pushed keys.
    const changes = heard(NormalActivityEvent.CHANGE);
    // `payed: false` must not undo the earlier true, while `jf` from the same record is applied.
    // `endTs` is absent here and has to keep its 5.
    push({ starPray: { 1: { active: 4 } }, sxsl: { payed: false, jf: 30 }, qmsy: { freeIds: [1, 2] } });
    expect(activityNormal.getBlessingDataByType(EBlessingType.MIDDLE_BLESSING)?.active).toBe(4);
    expect(activityNormal.getSXSLData()).toMatchObject({ payed: true, jf: 30 });
    expect(activityNormal.getQMSYData()).toMatchObject({ endTs: 5, freeIds: [1, 2] });
    expect(changes()).toEqual([[EActivityNormalType.STAR_PRAY, EActivityNormalType.SXSL, EActivityNormalType.QMSY]]);
  });

  it('merges conditional gifts by id, and each expires at its time', async () => {
    await enter('rich', { home: true, arrange: ({ data }) => (data.limitedOffers = {}) });
    const offer = (id: number, ms: number) =>
      push({ conditionGift: { conditionGiftInfos: [{ id, refreshTs: gd.sysTs + ms }] } });
    const ids = () => activityNormal.getConditionGift().map(({ id }) => id);
    offer(1, 1000);
    offer(2, HOUR);
    // Offering gift 2 again must update the entry instead of adding a second one.
    offer(2, HOUR);
    expect(ids()).toEqual([1, 2]);
    await wait(2);
    expect(ids()).toEqual([2]);
  });

  it('windows that end together are announced together', async () => {
    await enter('rich', { home: true });
    const span = { startTs: 1, endTs: gd.sysTs + 1000 };
    // The `sxsl` window ended long ago, at 2, so it must not appear among the keys announced
    // below.
    activityMgr.setData('', {
      rotateInfo: { xinYuan: span, yunShi: span, sxsl: { startTs: 1, endTs: 2 } },
      normalActivity: {},
    });
    const refreshes = heard(ActivityEvent.ACTIVITY_TIME_REFRESH);
    await wait(3);
    expect(refreshes()).toEqual([{ keys: ['xinYuan', 'yunShi'] }]);
  });
});

it('closes the links to an activity between its turns, and names the next day', async () => {
  await enter('rich');
  expect(uiLink.checkLink(WISH_LINK)).toBe(true);
  await skip({ days: 6 });
  // Discards the tips collected so far, so that the last assertion sees only the one from `open`.
  takeTips();
  expect(uiLink.open(WISH_LINK)).toBe(false);
  expect(takeTips()).toEqual(['Opens on server day 421']);
});
