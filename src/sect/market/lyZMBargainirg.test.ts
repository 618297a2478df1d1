import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  cutConnection,
  enter,
  hasDot,
  layer,
  loseNextReply,
  me,
  open,
  relogin,
  skip,
  startAtLevel,
  takeTips,
  wait,
  whileDelayed,
} from '#play';
import { sectsOn } from '#realm/sect/sectRecords';
import { admit, expel } from '#realm/sect/sects';
import { amountOf, give } from '#realm/server/goods';
import { EResourceId } from '@/core/constants/goods';
import { DAY_MS } from '@/core/time/days';
import { ZongMenProto } from '../sectEvents';
import { joinSect } from '../testing';
import { SectDot } from '../sectDots';

const jade = () => amountOf(me(), EResourceId.XIAN_YU);

it('brings the price down with the others, and buys the treasure once', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
    },
  });
  expect(hasDot(SectDot.BARGAIN)).toBe(true);
  const market = await open('lyZMBargainirg');
  expect(market.textOf('btnMain')).toBe('Bargain');
  await market.tap('btnMain');
  expect(takeTips()[0]).toMatch(/Well argued! -\d+/);
  await market.tap('btnOthers');
  expect(layer('lyZMBargainirgOthers').text).not.toContain(me().view.name);

  closeAll();
  await skip({ hours: 10 });
  const evening = await open('lyZMBargainirg');
  const price = Number(evening.textOf('now'));
  expect(price).toBeLessThan(250);
  expect(evening.textOf('who')).toMatch(/^1\.\w/);
  await arrange((player) => void (player.data.userInfo.xianYu = 0));
  await wait(1);
  await evening.tap('btnMain');
  expect(alert.text).toBe(`Buy the treasure for ${price}?`);
  await alert.cancel();
  await arrange((player) => void give(player, [[EResourceId.XIAN_YU, 1000]]));
  await evening.tap('btnMain');
  await whileDelayed(ZongMenProto.BUYBARGAIN, () => alert.confirm());
  expect(jade()).toBe(1000 - price);
  expect(layer('lyShowReward').text).toContain('Star soul');
  expect(hasDot(SectDot.BARGAIN)).toBe(false);

  await skip({ hours: 6 });
  expect(hasDot(SectDot.BARGAIN)).toBe(true);
});

it('does not say that nobody has bargained before the server has answered', async () => {
  await enter('rich');
  await whileDelayed(ZongMenProto.GET_BATGAINLIST, async () =>
    expect((await open('lyZMBargainirg')).text).not.toMatch(/Nobody|0 of/),
  );
  expect(layer('lyZMBargainirg').text).toMatch(/\d of \d+ have bargained/);
});

it('knows after a lost reply that the player has bargained, and announces the treasure on the next login', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
      give(player, [[EResourceId.XIAN_YU, 1000]]);
    },
  });
  const market = await open('lyZMBargainirg');
  loseNextReply(ZongMenProto.BARGAIN);
  await market.tap('btnMain');
  await wait(15);
  takeTips();
  expect(market.textOf('btnMain')).toBe('Buy');
  await market.tap('btnMain');
  await alert.confirm();
  expect(hasDot(SectDot.BARGAIN)).toBe(false);
  await cutConnection(() => me().realm.moveClock(me().realm.now() + DAY_MS));
  await relogin();
  expect(hasDot(SectDot.BARGAIN)).toBe(true);
});

it('sells one treasure a day, also to who has changed sects', async () => {
  await enter('new', {
    arrange(player) {
      startAtLevel(player, 30);
      joinSect(player);
      give(player, [[EResourceId.XIAN_YU, 1000]]);
    },
  });
  const market = await open('lyZMBargainirg');
  await market.tap('btnMain');
  await market.tap('btnMain');
  await alert.confirm();
  const left = jade();
  await arrange((player) => {
    expel(player);
    admit(player, sectsOn(player.realm, player.sid).ids[2]!);
  });
  closeAll();
  const other = await open('lyZMBargainirg');
  expect(other.textOf('btnMain')).toBe('Bargain');
  await other.tap('btnMain');
  expect([other.textOf('btnMain'), jade()]).toEqual(['Bought', left]);
});
