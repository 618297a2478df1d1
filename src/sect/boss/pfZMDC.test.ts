import { expect, it } from 'vitest';
import { alert, arrange, enter, finishBattle, isOpen, layer, me, open, refuseNext, skip, takeTips, wait } from '#play';
import { changingBoss, fullHpOf, muster, strike } from '#realm/sect/boss/sectBoss';
import { savedSect, sectIdOf } from '#realm/sect/sectRecords';
import { appoint, standInsIn } from '#realm/sect/sects';
import { give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { ELogId } from '@/core/constants/logIds';
import { EResourceId, EStatusCode, EXlsName, rowsOf } from '@/game';
import { ENotifyBtnTypes } from '@/shell/common/commonEvents';
import { notices } from '@/shell/home/notices';
import { ZongMenProto } from '../sectEvents';
import { EJmZhiWeiId } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';

const sectOfMine = (player: Player) => savedSect(player.realm, sectIdOf(player))!;
const bossOfMine = (player: Player) => changingBoss(player.realm, sectOfMine(player));

/** Sets the sect's beast. */
const faceBoss = (id: number, hp = fullHpOf(id)) =>
  arrange((player) => void Object.assign(bossOfMine(player), { id, hp, best: {} }));

it('wears down the shared beast by fights and sweeps, and the next one comes', async () => {
  await enter('rich');
  await faceBoss(11);
  const page = await open('lyZMDC');
  await wait(0.3);
  expect([page.textOf('pro name'), page.textOf('leftNum')]).toEqual([
    expect.stringContaining('Candle Dragon'),
    'Tries left: 3',
  ]);
  await page.tap('btn_get');
  expect(takeTips()).toEqual(['Fight this beast once before you sweep']);

  const [other] = standInsIn(me().realm, sectOfMine(me()));
  await arrange((player) => void strike(sectOfMine(player), other!, 1e6));
  await wait(0.3);
  expect(page.textOf('rank0 name')).toBe(other!.view.name);

  const before = bossOfMine(me()).hp;
  await page.tap('btn_fight');
  await (await finishBattle()).tap('btnClose');
  await wait(0.3);
  const harm = before - bossOfMine(me()).hp;
  expect(harm).toBeGreaterThan(0);
  expect([page.textOf('leftNum'), page.textOf('rank3 name')]).toEqual([
    'Tries left: 2',
    expect.stringContaining('You'),
  ]);

  await faceBoss(3, 10);
  await page.tap('btn_fight');
  expect([takeTips(), page.textOf('pro name')]).toEqual([
    ['Somebody has felled this beast just now'],
    'The Coiled Serpent',
  ]);
  await page.tap('btn_fight');
  await (await finishBattle()).tap('btnClose');
  await wait(0.3);
  expect([zongMenMgr.getDcBossInfo(), page.textOf('pro name')]).toMatchObject([
    { id: 4, use: 2 },
    'The One-Legged Kui',
  ]);
});

it('sells tries and spirit, beats the drum for officers only, and says what is missing', async () => {
  await enter('rich', { arrange: (player) => appoint(player, EJmZhiWeiId.HU_FA) });
  await faceBoss(11);
  await arrange((player) => {
    give(player, [[EResourceId.XIAN_YU, 1000]]);
    Object.assign(bossOfMine(player), { gatherEndTs: 0, best: { [player.uid]: 5000 } });
  });
  const page = await open('lyZMDC');
  await wait(0.3);
  await page.tap('btn_muster');
  expect(takeTips()).toEqual(['Only the leader and the vice leaders may beat the drum']);
  await arrange((player) => appoint(player, EJmZhiWeiId.FU_MENG_ZHU));
  await page.tap('btn_muster');
  await alert.confirm();
  await page.tap('btn_muster');
  expect(takeTips()).toEqual([expect.stringContaining('They are coming'), expect.stringMatching(/rests for 0[34]:/)]);

  await page.tap('btn_inspire');
  await alert.confirm();
  expect(page.textOf('inspireNum')).toContain('+5%');
  expect(takeTips()).toEqual(['Your spirits rise!']);

  for (let time = 0; time < 3; time++) {
    await page.tap('btn_get');
    await alert.confirm();
    await layer('lyShowReward').tap('ribbon');
  }
  expect(page.textOf('leftNum')).toBe('Tries left: 0');
  refuseNext(ZongMenProto.BUY_DC_TIMES, EStatusCode.NOT_ENOUGH_ITEM);
  await page.tap('btn_get');
  await alert.confirm();
  const { hp } = bossOfMine(me());
  await page.tap('btn_addNum');
  await alert.confirm();
  expect([page.textOf('leftNum'), bossOfMine(me()).hp]).toEqual(['Tries left: 1', hp]);
});

it('calls the members from home, and sends who has no sect to look for one', async () => {
  await enter('rich');
  await arrange((player) => {
    const sect = sectOfMine(player);
    const caller = player.realm.character(Object.keys(sect.members).find((uid) => uid !== player.uid)!)!;
    bossOfMine(player).gatherEndTs = 0;
    muster(sect, caller);
  });
  const drum = notices.find(({ type }) => type === ENotifyBtnTypes.DCJJ)!;
  expect([drum.isUp(), drum.follow(), drum.isUp()]).toEqual([true, true, false]);
  expect(alert.text).toContain('calls everybody to the hunt');
  expect(alert.text).not.toContain('no tries left');
  await alert.confirm();
  expect(isOpen('lyZMDC')).toBe(true);

  await arrange((player) => player.notify({ jm: { selfDetail: { daoChang: { use: 3, buy: 0 } } } }));
  drum.follow();
  expect(alert.text).toContain('no tries left');

  await enter('new');
  await open('lyZMDC');
  await wait(0.2);
  expect([isOpen('lyZMDC'), isOpen('lyZMSearch')]).toEqual([false, true]);
});

it('raises the last beast again on Monday, when its ranking is paid, and leaves the player the end of it', async () => {
  await enter('rich');
  const last = rowsOf(EXlsName.JIE_MENG_DC).at(-1)!.id;
  await faceBoss(last, 500);
  await arrange((player) => void strike(sectOfMine(player), player, 500));
  const felled = await open('lyZMDC');
  await felled.tap('btn_fight');
  expect([takeTips(), felled.textOf('defeat')]).toEqual([['This beast has fallen'], 'Felled']);

  // An hour after midnight, when hardly anybody has struck the new one.
  await skip({ days: 4, hours: 15 });
  expect(me().data.mails.map(({ mailId }) => mailId)).toContain(ELogId.MAIL_SECT_BOSS);
  const { id, hp } = bossOfMine(me());
  expect([id, hp / fullHpOf(last)]).toEqual([last, expect.closeTo(1, 1)]);
  const ranking = await open('lyZMDCRank', { data: { id: last } });
  await ranking.tapText('Last week');
  await wait(0.3);
  expect(ranking.textOf('ownRow lbScore')).toBe('500');

  await faceBoss(last, 500);
  await skip({ days: 3 });
  expect(bossOfMine(me()).hp).toBe(500);
});
