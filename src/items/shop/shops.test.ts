import { describe, expect, it } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  skip,
  takeTips,
  wait,
  until,
} from '#play';
import { setShopLevel } from '#realm/items/shops';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { EStatusCode } from '@/core/constants/statusCode';
import { gxls } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { bagMgr } from '../bag/bagMgr';
import { getItemNameByID } from '../cells/itemLooks';
import { offerGood } from './buy/offerGood';
import { openBuyDialog } from './buy/purchaseKinds';
import { shangHuiMgr } from './shangHuiMgr';
import { goodsOnSale } from './shopTerms';
import { EShopId, EShopType, SHANGHUI_PROTO } from './shopTypes';

const [STONES, JADE, LANTERN, CORE] = [201, 202, 1101, 3001];
/** Goods of the general store: three lanterns a day at 30 jade, and ten packs of cores at 4000 stones. */
const [LANTERN_GOOD, CORE_GOOD] = [1200100, 1200101];

const holding = (id: number, num: number) => (player: Player) => {
  pay(player, [[id, amountOf(player, id)]]);
  give(player, [[id, num]]);
};
const boughtOf = (shopId: number, id: number) =>
  shangHuiMgr.getShop(shopId).buyItems?.find((one) => one.id === id)?.num;

async function buyDialog(shopId: number, id: number) {
  openBuyDialog(shopId, id);
  await wait(0.5);
  return layer('lyShangHuiSelect');
}

async function codeOfBuying(shopId: number, id: number, num = 1) {
  let code: number | undefined;
  shangHuiMgr.buy({ shopId, id, num }).onEnd(
    () => (code = 0),
    (rc) => (code = rc),
  );
  await wait(0.5);
  return code;
}

describe('the merchant guild', () => {
  it('sells up to the limit for the exact price, remembers it, and sells again the next day', async () => {
    await enter('rich', { arrange: holding(JADE, 90) });
    const before = amountOf(me(), LANTERN);
    const guild = await open('lyShangHuiMain');
    expect(shangHuiMgr.hasGoodsCanBuy(EShopType.NORMAL, EShopId.SHOP1, LANTERN_GOOD)).toBe(true);
    await guild.tap('grid btn');
    await layer('lyShangHuiSelect').tap('max');
    expect(layer('lyShangHuiSelect').textOf('tTotalPrice')).toBe('90/90');
    await layer('lyShangHuiSelect').tap('btnGo');
    expect([amountOf(me(), LANTERN) - before, amountOf(me(), JADE)]).toEqual([3, 0]);
    expect(guild.textOf('sellTipTxt')).toBe('Daily: 3/3');
    await guild.tap('grid btn');
    expect(takeTips()).toEqual(['Bought', 'Sold out']);

    await cutConnection();
    expect(guild.textOf('sellTipTxt')).toBe('Daily: 3/3');
    await skip({ days: 1 });
    expect(guild.textOf('sellTipTxt')).toBe('Daily: 0/3');
  });

  it('gives each daily gift once and clears its red dot', async () => {
    await enter('rich');
    const guild = await open('lyShangHuiMain');
    for (const tab of ['Sundries', 'Treasury', 'Bargains']) {
      await until(() => redPointMgr.getIsShow('lyDFMain_lyShangHuiMain_gift'));
      await guild.tapText(tab);
      await guild.tap('btnGift');
      await layer('lyShowReward').tap('ribbon');
    }
    await guild.tap('btnGift');
    expect(takeTips()).toEqual(['You have claimed today’s gift']);
    await wait(0.5);
    expect(redPointMgr.getIsShow('lyDFMain_lyShangHuiMain_gift')).toBeFalsy();

    shangHuiMgr.refreshData('', { freeRewardShopIds: [EShopId.SHOP1] });
    expect(shangHuiMgr.getData().freeRewardShopIds).toEqual([EShopId.SHOP1]);
  });

  it('refreshes for free, then at a rising cost up to the limit, and keeps the drawn stock', async () => {
    await enter('rich', { arrange: holding(JADE, 1000) });
    const guild = await open('lyShangHuiMain', { data: { shopID: EShopId.SHOP2 } });
    // The login takes a second or two.
    expect(guild.textOf('countdown')).toMatch(/^New goods in (14:00:00|13:59:5\d)$/);
    await guild.doubleClick('btnRefresh');
    expect(alert.text).toBeUndefined();
    for (let paid = 0; paid < 5; paid++) {
      await guild.tap('btnRefresh');
      await alert.confirm();
    }
    await guild.tap('btnRefresh');
    expect(takeTips()).toEqual(['No refreshes left']);
    expect(amountOf(me(), JADE)).toBe(1000 - (20 + 30 + 40 + 50 + 60));

    const stock = shangHuiMgr.getShop(EShopId.SHOP2).items;
    await relogin();
    expect(shangHuiMgr.getShop(EShopId.SHOP2)).toMatchObject({ items: stock, free: 1, buy: 5 });
    expect(new Set(stock).size).toBe(9);
    await skip({ days: 1 });
    await relogin();
    expect(shangHuiMgr.getShop(EShopId.SHOP2)).toMatchObject({ free: 0, buy: 0 });
  });

  it('opens the shop that a link names, also when it is open already', async () => {
    await enter('rich');
    for (const [link, shopId] of [
      [3075, EShopId.SHOP20],
      [3025, EShopId.SHOP4],
      [3171, EShopId.SHOP31],
      [3102, EShopId.SHOP27],
    ] as const) {
      uiLink.open(link);
      await wait(1);
      const { row } = goodsOnSale(shangHuiMgr.getShop(shopId))[0]!;
      expect(layer('lyShangHuiMain').textOf('grid name')).toBe(getItemNameByID(row.items[0]![0]));
    }
  });

  it('asks before it sells a frame that the player has already', async () => {
    const [FRAME, FRAME_GOOD] = [1500203, 1600001];
    await enter('rich', { arrange: holding(FRAME, 1) });
    const good = goodsOnSale(shangHuiMgr.getShop(EShopId.SHOP11)).find(({ row }) => row.id === FRAME_GOOD)!;
    const offer = () => offerGood(good, () => openBuyDialog(EShopId.SHOP11, FRAME_GOOD));
    offer();
    expect(alert.text).toContain('already own');
    await alert.cancel();

    bagMgr.sendUse([{ id: FRAME, num: 1 }]);
    await wait(0.5);
    expect(amountOf(me(), FRAME)).toBe(0);
    offer();
    expect(alert.text).toContain('already own');
  });

  it('leaves the title of a shop beneath it alone', async () => {
    await enter();
    const pedlar = await open('lyNPCShop');
    await (await open('lyShangHuiMain')).tap('btnBack');
    expect(pedlar.textOf('titleBar title')).toBe('Pedlar');
  });

  it('changes nothing when the realm refuses', async () => {
    await enter('rich');
    const guild = await open('lyShangHuiMain');
    await guild.tap('grid btn');
    refuseNext(SHANGHUI_PROTO.BUY, EStatusCode.NOT_ENOUGH_ITEM);
    await layer('lyShangHuiSelect').tap('btnGo');
    expect(takeTips()).toEqual([expect.stringMatching(/enough/i)]);
    expect(guild.textOf('sellTipTxt')).toBe('Daily: 0/3');
  });
});

describe('the buy dialog', () => {
  it('steps only as far as the player can pay, and follows what arrives', async () => {
    await enter('rich', { arrange: holding(STONES, 8000) });
    const dialog = await buyDialog(EShopId.SHOP1, CORE_GOOD);
    for (let taps = 0; taps < 3; taps++) await dialog.tap('add');
    expect([dialog.textOf('slider num'), dialog.textOf('tKuCun')]).toEqual(['2', '10']);
    await arrange((player) => give(player, [[STONES, 8000]]));
    expect(dialog.textOf('slider num')).toBe('2');
    await dialog.tap('max');
    expect(dialog.textOf('slider num')).toBe('4');
  });

  it('leads to the sources of a missing currency and sends nothing', async () => {
    await enter('rich', { arrange: holding(STONES, 3999) });
    await (await buyDialog(EShopId.SHOP1, CORE_GOOD)).tap('btnGo');
    expect([isOpen('lyShangHuiSelect'), isOpen('lyItemSource')]).toEqual([false, true]);
    expect(requestsTo(SHANGHUI_PROTO.BUY)).toEqual([]);
  });

  it('sells a good without a price up to its stock', async () => {
    await enter('rich');
    const row = gxls.getter.getByIdAndName('shopItems', CORE_GOOD)!;
    const { price } = row;
    delete row.price;
    const before = amountOf(me(), CORE);
    const dialog = await buyDialog(EShopId.SHOP1, CORE_GOOD);
    await dialog.tap('max');
    await dialog.tap('btnGo');
    row.price = price;
    expect(amountOf(me(), CORE) - before).toBe(2000);
  });
});

it('returns the free refreshes of the house of rarities after their time', async () => {
  await enter('rich');
  const house = await open('lyQZGMain');
  for (let taps = 0; taps < 3; taps++) await house.tap('btnFresh');
  expect(house.textOf('lbSpendNum')).toBe('20');
  await skip({ hours: 2 });
  await wait(1);
  expect(house.textOf('lbFresh')).toBe('3/3');
  expect(requestsTo(SHANGHUI_PROTO.REFRESH_FREE)).toHaveLength(1);
});

describe('the realm', () => {
  it.each([
    ['a good of another shop', EShopId.SHOP4, CORE_GOOD, 1, EStatusCode.DATA_CHANGE],
    ['more than the limit', EShopId.SHOP1, CORE_GOOD, 11, EStatusCode.NO_TIMES_LEFT],
    ['a good above the level of its shop', EShopId.DT1, 1220108, 1, EStatusCode.CONDITION_NOT_MET],
    ["the subscribers' goods", EShopId.SHOP31, 1203100, 1, EStatusCode.NOT_OPEN],
  ])('refuses %s', async (_what, shopId, id, num, code) => {
    await enter('rich');
    expect(await codeOfBuying(shopId, id, num)).toBe(code);
  });

  it('refuses a shop that has not opened for the player, and a VIP good', async () => {
    await enter('new', { arrange: holding(JADE, 1000) });
    expect(await codeOfBuying(EShopId.SHOP1, LANTERN_GOOD)).toBe(EStatusCode.NOT_OPEN);
    await arrange(({ data }) => (data.userInfo.lv = 20));
    expect(await codeOfBuying(EShopId.SHOP11, 1201109)).toBe(EStatusCode.CONDITION_NOT_MET);
  });

  it('unlocks the goods of a FuDi shop with its level', async () => {
    await enter('rich', { arrange: holding(204, 5000) });
    expect(shangHuiMgr.canBuyMaxLevelFDGoods(EShopType.DONG_TIAN, EShopId.DT1)).toBe(false);
    await arrange((player) => setShopLevel(player, EShopId.DT1, 3));
    expect(shangHuiMgr.canBuyMaxLevelFDGoods(EShopType.DONG_TIAN, EShopId.DT1)).toBe(true);
    expect(await codeOfBuying(EShopId.DT1, 1220108)).toBe(0);
    await skip({ days: 1 });
    expect(boughtOf(EShopId.DT1, 1220108)).toBe(1);
    await skip({ days: 6 });
    expect(boughtOf(EShopId.DT1, 1220108)).toBeUndefined();
  });
});
