import { expect, it } from 'vitest';
import { enter, layer, me, open, tapOutside, until, wait } from '#play';
import { amountOf } from '#realm/server/goods';
import { EResourceId, gxls } from '@/game';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { cardsOf } from './activityCards';
import { EHubPage } from './hubRows';

it('leads to the feature notices, whose rewards put out the dot', async () => {
  await enter('rich', { home: true });
  const dot = () => redPointMgr.getIsShow('lyDFMain_lyActivities_pfActivitiesFuYuan_lyFuncNotice');
  await until(dot);
  const jade = amountOf(me(), EResourceId.XIAN_YU);
  await (await open('lyActivities')).tapText('The road ahead');
  const notices = layer('lyFuncNotice');
  await notices.tap('btnClaim');
  expect(amountOf(me(), EResourceId.XIAN_YU)).toBe(jade + 20);
  await wait(1);
  await tapOutside();
  await notices.tap('btnAll');
  await wait(1);
  await tapOutside();
  expect(notices.has('btnClaim')).toBe(false);
  await until(() => !dot());
});

it('lists no activity whose screen is missing', async () => {
  await enter('rich');
  const { activeShow, linkTable } = gxls.getter.xlsConfig;
  linkTable![8699] = { ...linkTable![8600]!, id: 8699, key: 'lyNotThere' };
  activeShow![299] = { ...activeShow![110]!, id: 299, link: 8699 };
  const ids = cardsOf(EHubPage.FU_YUAN).map(({ id }) => id);
  expect([ids.includes(110), ids.includes(299)]).toEqual([true, false]);
});
