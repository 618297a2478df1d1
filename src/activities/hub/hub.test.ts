import { expect, it, onTestFinished, vi } from 'vitest';
import { closeAll, enter, hasDot, isOpen, layer, open, screen, skip, startAtLevel } from '#play';
import { gxls } from '@/game';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { activityCards, cardsOf } from './activityCards';
import { EHubPage } from './hubRows';

it('leads from the main screen to the activities of both pages', async () => {
  await enter('rich', { home: true });
  closeAll();
  await screen.tap('lyActivities');
  await layer('lyActivities').tapText('Chances');
  await layer('lyActivities').tapText('Funds');
  expect(isOpen('lyActivityFundMain')).toBe(true);
  await (await open('lyActivities', { idx: 1 })).tapText('Void invasion');
  expect(isOpen('lyActivityXKRQ')).toBe(true);
});

it('begins with what the day offers, once some of it is open, unless something waits on the other page alone', async () => {
  const firstTitle = async () => {
    const title = (await open('lyActivities', {})).textOf('header title');
    closeAll();
    return title;
  };
  const FORTUNE_DOT = 'lyDFMain_lyActivities_pfActivitiesFuYuan';
  onTestFinished(() => redPointMgr.setEnable(FORTUNE_DOT, true));
  onTestFinished(() => void vi.restoreAllMocks());
  await enter('new', { arrange: (player) => startAtLevel(player, 7) });
  expect(await firstTitle()).toBe('Chances');
  await enter('new', { arrange: (player) => startAtLevel(player, 12) });
  expect([hasDot(FORTUNE_DOT), await firstTitle()]).toEqual([true, 'Daily']);
  for (const card of Object.values(activityCards)) if (card?.hasDot) vi.spyOn(card, 'hasDot').mockReturnValue(false);
  expect(await firstTitle()).toBe('Chances');
  redPointMgr.setEnable(FORTUNE_DOT, false);
  expect(await firstTitle()).toBe('Daily');
});

it('drops the opening sale when its week ends', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 5) });
  const hub = await open('lyActivities');
  expect(hub.part('card', 'Opening sale').textOf('countdown')).toContain('left');
  await skip({ days: 8 });
  expect(hub.text).not.toContain('Opening sale');
});

it('lists no activity whose screen is missing', async () => {
  await enter('rich');
  const { activeShow, linkTable } = gxls.getter.xlsConfig;
  linkTable![8699] = { ...linkTable![3057]!, id: 8699, key: 'lyNotThere' };
  activeShow![299] = { ...activeShow![106]!, id: 299, link: 8699 };
  const ids = cardsOf(EHubPage.FU_YUAN).map(({ id }) => id);
  expect([ids.includes(106), ids.includes(299)]).toEqual([true, false]);
});
