/** These tests cover the rules common to all gear. Each kind's own rules are tested in its folder. */
import { describe, expect, it } from 'vitest';
import { arrange, closeAll, enter, hasDot, isOpen, layer, loseNextReply, me, open, screen, takeTips } from '#play';
import { requestsTo, until, wait, whileDelayed } from '#play';
import type { Goods } from '@/config/tables';
import { gnet, gutil_char, gxls } from '@/game';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { equipmentOf } from '../../../content/cards/gear/equipment';
import { toolOf } from '../../../content/cards/gear/faQi';
import { jadeOf } from '../../../content/cards/gear/fuBao';
import { magatamaOf } from '../../../content/cards/gear/gouYu/magatama';
import { weapons } from '../../../content/cards/gear/hunQi';
import { SOUL_STONE, STONES } from '../../../content/cards/gear/materials';
import { ownCard } from '../../../realm/cards/ownCards';
import { amountOf, give, pay } from '../../../realm/server/goods';
import { cardMgr } from '../cardMgr';
import { SMCARD_PROTO } from '../cardProto';
import { CardDot } from '../redPoints/cardDots';
import { card, enterWith, HERO, heroInBattle, OTHER } from './armsTesting';
import { wornIn } from './equipment/slotRules';
import { gouYuLevelCost } from './gouYu/gouYuRules';
import { agreedPower, leader } from './kit/testing';
import { bagSoils } from './xiRang/ownSoils';
import { slotPrice } from './xiRang/xiRangRules';

const [RED_SOIL, SKILL_SOIL] = [1350601, 1350411];
const WEAPON = weapons.find(({ card }) => card.id === 2301)!.id;
const armed = { equipment: [null, null, null, null, null, null, { id: WEAPON, _id: 'worn' }] };

describe('a red dot follows the bag', () => {
  it.each([
    ['equipment', CardDot.EQUIPMENT, {}, (): Goods => [equipmentOf(1, 0), 1]],
    ['a jade', CardDot.EQUIPMENT, {}, (): Goods => [jadeOf(2), 1]],
    ['a weapon', CardDot.EQUIPMENT, {}, (): Goods => [WEAPON, 1]],
    ["a weapon's level", CardDot.EQUIPMENT, armed, (): Goods => [SOUL_STONE, 10]],
    ['a tool', CardDot.FA_QI, { id: 7201 }, (): Goods => [toolOf(0), 5]],
    ['a soil', CardDot.XI_RANG, {}, (): Goods => [RED_SOIL, 1]],
    ['a soil slot', CardDot.XI_RANG, { id: 7201, star: 12 }, slotPrice],
    [
      'a magatama',
      CardDot.GOU_YU,
      { gouYu: { lv: 1, slot1: {}, slot2: {}, slot3: {} } },
      (): Goods => [magatamaOf(1, 1), 1],
    ],
    ['a magatama level', CardDot.GOU_YU, {}, () => gouYuLevelCost(0)![0]],
  ])('for %s', async (_name, dot, hero, goods) => {
    await enterWith([[STONES, 5000]], hero);
    const lit = [hasDot(dot)];
    await arrange((player) => give(player, [goods()]));
    lit.push(hasDot(dot) && hasDot(CardDot.CARDS));
    await arrange((player) => pay(player, [goods()]));
    expect([...lit, hasDot(dot)]).toEqual([false, true, false]);
  });
});

it.each([
  ['a compounded pill', SMCARD_PROTO.NEIDAN_COMPOUND, 'lyNeiDanCompose', 'btnAdd', 'costButton button'],
  ["a recycled weapon's goods", SMCARD_PROTO.EQUIPMENT_RECYCLEWEAPON, 'lySMSBUp', 'btnRecycle', 'btnGo'],
] as const)('shows %s also to a player who has left before the answer', async (_, route, name, first, confirm) => {
  await enter('rich');
  await (await open(name)).tap(first);
  await whileDelayed(route, async () => {
    await screen.tap(confirm);
    closeAll();
  });
  expect(isOpen('lyShowReward')).toBe(true);
});

it.each([
  ['lyFuBaoChongZhu', 'btnRecast', SMCARD_PROTO.EQUIPMENT_RECASTJADE, SMCARD_PROTO.EQUIPMENT_SAVEJADEATTRSKILLS],
  ['lyNeiDanAwaken', 'costButton button', SMCARD_PROTO.NEIDAN_RECAST, SMCARD_PROTO.NEIDAN_SAVE_ATTR_SKILLS],
] as const)('a double click on %s rolls once, and saves nothing unseen', async (name, button, roll, save) => {
  await enter('rich');
  await (await open(name)).doubleClick(button);
  expect([requestsTo(roll).length, requestsTo(save).length]).toEqual([1, 0]);
});

it.each([
  ['lyNeiDanStrength', SMCARD_PROTO.NEIDAN_STRONG],
  ['lyNeiDanCompose', SMCARD_PROTO.NEIDAN_COMPOUND],
] as const)('a double click on %s fills in materials, and spends none unseen', async (name, spend) => {
  await enter('rich');
  const screen = await open(name);
  await screen.doubleClick('btnAdd');
  expect([screen.has('btnAdd'), requestsTo(spend)]).toEqual([false, []]);
});

describe('after a lost reply', () => {
  async function lose(route: Parameters<typeof loseNextReply>[0], tap: () => Promise<unknown>) {
    loseNextReply(route);
    await tap();
    await until(() => gnet.ready(), 15);
    await wait(1);
    takeTips();
  }

  it.each([
    ['lySMCardFuBaoUp', SMCARD_PROTO.DFRECRUIT_STRONGEQUIPMENT, 'btnOne'],
    ['lyFuBaoChongZhu', SMCARD_PROTO.EQUIPMENT_RECASTJADE, 'btnRecast'],
    ['lySMSBUp', SMCARD_PROTO.EQUIPMENT_LVUPWEAPON, 'btnUp'],
    ['lyFaQiUpLv', SMCARD_PROTO.FAQI_LVLUPFAQI, 'btnBaoLiu'],
    ['lySMCardXiRangXiLian', SMCARD_PROTO.XIRANGRECAST, 'costButton button'],
    ['lyGouYuMain', SMCARD_PROTO.GOUYU_LVUPSLOT, 'costButton button'],
    ['lyNeiDanAwaken', SMCARD_PROTO.NEIDAN_RECAST, 'costButton button'],
  ] as const)('%s shows what the realm did', async (name, route, button) => {
    await enter('rich');
    const view = await open(name);
    await lose(route, () => view.tap(button));
    const shown = view.text;
    closeAll();
    await wait(1);
    expect(shown).toBe((await open(name)).text);
    agreedPower();
  });

  it('the pills of a compounding are no longer chosen', async () => {
    await enter('rich');
    const view = await open('lyNeiDanCompose');
    await view.tap('btnAdd');
    await lose(SMCARD_PROTO.NEIDAN_COMPOUND, () => view.tap('costButton button'));
    expect(view.has('btnAdd')).toBe(true);
  });

  it('a recycled weapon is no longer offered for recycling', async () => {
    await enter('rich');
    await (await open('lySMSBUp')).tap('btnRecycle');
    await lose(SMCARD_PROTO.EQUIPMENT_RECYCLEWEAPON, () => layer('lyHunQiRecycle').tap('btnGo'));
    expect([isOpen('lySMSBUp'), isOpen('lyHunQiRecycle')]).toEqual([false, false]);
  });

  it('a soil shows what it has gained, and its material is gone', async () => {
    await enterWith([[RED_SOIL, 2]]);
    const view = await open('lySMCardXiRangXiLian', { idx: 0, data: { data: bagSoils()[0] } });
    await view.tap('material');
    await layer('lySMCardXiRangTunShiList').tap('btnWear');
    await lose(SMCARD_PROTO.XIRANGDEVOUR, () => view.tap('btnTunShi'));
    expect(view.text).toContain('Lv.1');
    await view.tap('btnTunShi');
    expect(takeTips()).toEqual([gutil_char('PFITEMDETAILXIRANG_9')]);
  });
});

it('a level reset puts all that a card wears into the bag, but for its tools', async () => {
  await enter('rich');
  const hero = leader();
  const { equipment, xiRang, gouYu, neiDan, faQi } = structuredClone(hero.originData);
  const ids = [...equipment, ...xiRang, ...gxls.getter.getEquipGouYus(gouYu), ...neiDan].flatMap(
    (piece) => piece?.id || [],
  );
  const expected = ids.map((id) => amountOf(me(), id) + ids.filter((each) => each === id).length);
  await arrange((player) => void (ownCard(player, hero.uniqueId)!.isLock = false));
  cardMgr.cardCardReset({ uniqueId: hero.uniqueId });
  await wait();
  expect(ids.map((id) => amountOf(me(), id))).toEqual(expected);
  expect([wornIn(hero.equipment, 1), gxls.getter.getEquipGouYus(hero.gouYu), hero.neiDan, hero.faQi]).toEqual([
    undefined,
    [],
    [],
    faQi,
  ]);
  agreedPower(hero);
});

it("a soil's skill moves with it from another card into battle, and only a new red soil counts", async () => {
  await enterWith([[RED_SOIL, 2]], {}, { xiRang: [{ id: SKILL_SOIL }] });
  const list = await open('lySMCardXiRangList', { cUid: HERO, idx: 0 });
  await list.tapText('Worn');
  await list.tap('btnWear');
  expect([heroInBattle().skills.includes(SKILL_SOIL), card(OTHER).xiRang[0]?.id]).toEqual([true, 0]);
  for (let round = 0; round < 2; round++)
    await (await open('lySMCardXiRangList', { cUid: HERO, idx: 0 })).tap('btnWear', 0);
  expect(pointMgr.get(gxls.getter.getPointType(EPointKey.SIX_XI_RANG_COUNT, EPointCycleType.FOREVER))).toBe(2);
});
