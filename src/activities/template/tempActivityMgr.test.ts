import { expect, it, onTestFinished } from 'vitest';
import { enter, hasDot, skip } from '#play';
import { eventDispatcher, gd } from '@/game';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { tempActivityMgr } from './tempActivityMgr';
import { TemplateActivityEvent } from './templateEvents';
import { joinTemplate, templateJoins } from './templateJoins';

const { QING_DIAN, LDHD } = ETemplateActivity;
const { LDHD: CROSSOVER, JRZX: PACKS } = ETemplateActivityId;

/** The ids of all announced changes of times, in order. */
function follow(): number[] {
  const announced: number[] = [];
  const listener = { events: [], onEvents: (_name: string, ids: unknown) => void announced.push(...(ids as number[])) };
  eventDispatcher.addListener(TemplateActivityEvent.CHANGE, listener);
  onTestFinished(() => eventDispatcher.remove(listener, TemplateActivityEvent.CHANGE));
  return announced;
}

it('lights the dots of what runs at a login, and forgets it all with the next account', async () => {
  await enter('rich', { during: 'qingDian' });
  expect([tempActivityMgr.isRunning(QING_DIAN), hasDot('lyActivityCeremony')]).toEqual([true, true]);
  await enter('new');
  expect([tempActivityMgr.getActivityIdByType(QING_DIAN), hasDot('lyActivityCeremony')]).toEqual([0, false]);
});

it('announces the times of activities that a push brings or moves', async () => {
  await enter('rich');
  const announced = follow();
  const push = (more: object) => tempActivityMgr.notify('', { template: { infos: [{ activityId: PACKS, ...more }] } });
  const startTs = gd.sysTs - 1000;
  push({ startTs, endTs: gd.sysTs + 60_000, recharge: { record: { 1: { num: 1 } } } });
  push({ recharge: { record: { 2: { num: 3 } } } });
  push({ endTs: gd.sysTs + 5000 });
  expect([announced, tempActivityMgr.getRecordInfoByPayId(PACKS, 1)]).toEqual([[PACKS, PACKS], { num: 1 }]);
  await skip({ minutes: 1 });
  tempActivityMgr.refresh1S();
  expect(announced.filter((id) => id === PACKS)).toHaveLength(3);
});

it('keeps the record of an activity whose results outlast it', async () => {
  await enter('rich');
  joinTemplate({ type: LDHD, isKept: true });
  onTestFinished(() => void templateJoins.pop());
  const infos = [CROSSOVER, PACKS].map((activityId) => ({ activityId, startTs: 1, endTs: 2 }));
  tempActivityMgr.setData('', { infos });
  tempActivityMgr.setData('', { infos: [] });
  expect([CROSSOVER, PACKS].map((id) => tempActivityMgr.getActivityInfoByActivityId(id).endTs)).toEqual([2, undefined]);
});
