/*
 * Tests the screen that lists the cross-server modes, and the weekly closing hours of the jade
 * mines. The screen cases enter as a prepared player, open the layer, then read or tap its cells
 * while spies on the link checks decide what counts as reached. The last group skips the screen
 * and compares bare dates.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { enter, open, takeTips, wait } from '#play';
import { gd } from '@/core/data/gd';
import { uiLink } from '@/shell/links/uiLink';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { eventDispatcher } from '@/game';
import { getYFYKCloseTs } from './mineHours';

afterEach(() => vi.restoreAllMocks());

it('lists a mode once its day or its level is reached', async () => {
  await enter('rich');
  // With both checks false, the two modes marked as hidden drop out and two remain.
  const day = vi.spyOn(uiLink, 'checkLinkForOpenDay').mockReturnValue(false);
  vi.spyOn(uiLink, 'checkLinkForPoint').mockReturnValue(false);
  const hub = await open('lyYYZCMain');
  const titles = () => hub.parts('mode').map(({ text }) => text);
  expect(titles()).toEqual(['Jade mines of Yunfu', 'War in the nine heavens']);

  day.mockReturnValue(true);
  const midnight = (data?: { route: string; refreshType: string; data: unknown }) => {
    eventDispatcher.dispatchEvent(TimeTriggerEvent.H_24, data);
    return wait(1);
  };
  // The day check already passes here, yet the event with data must leave the list at two rows.
  // Only the bare event redraws it.
  await midnight({ route: '', refreshType: '', data: {} });
  expect(titles()).toHaveLength(2);
  await midnight();
  expect(titles()).toHaveLength(4);
});

it.each([
  [
    'closed on Sunday night',
    '2027-03-07T22:30',
    [],
    ['The mines close on Sunday night for the count. Come back on Monday'],
  ],
  ['open before', '2027-03-07T21:30', [[1055]], []],
])('the mines are %s', async (_name, at, links, tips) => {
  await enter('rich', { at });
  const hub = await open('lyYYZCMain');
  const opened = vi.spyOn(uiLink, 'open').mockReturnValue(undefined);
  await hub.tap('mode');
  expect([opened.mock.calls, takeTips()]).toEqual([links, tips]);
});

it.each([
  ['a Wednesday names the coming Sunday', new Date(2027, 2, 3, 10), [7, 8]],
  ['a Sunday names itself, also after the mines have closed', new Date(2027, 2, 7, 23, 30), [7, 8]],
  ['a Monday names the next Sunday', new Date(2027, 2, 8), [14, 15]],
])('%s', async (_name, now, days) => {
  await enter('new');
  // Months count from 0, so `new Date(2027, 2, 7)` is 7 March, a Sunday. The end falls on the 8th
  // because `setHours` carries an hour of 24 or more into the next day.
  gd.sysTs = now.getTime();
  expect(getYFYKCloseTs().map((time) => new Date(time).getDate())).toEqual(days);
});
