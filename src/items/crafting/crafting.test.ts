/*
 * Plays the crafting pages from tap to result and compares the goods held afterwards with amounts
 * worked out beforehand. Every test starts through `enterWith`, which fixes the stock of stones,
 * so that costs can be read straight from the balance. Most steps go through the page; `ask` puts
 * a request straight to the server's handler where the test needs an answer that the page would
 * not ask for. Waiting times are passed with `skip`, and refused or lost replies are set up just
 * before the tap that they should hit.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { equipmentOf } from '#content/cards/gear/equipment';
import { jadeOf } from '#content/cards/gear/fuBao';
import { JADE_LOCK, JADE_MARROW } from '#content/cards/gear/materials';
import { attributePill } from '#content/growth/cultivation/pills';
import { scrollOf } from '#content/items/crafting/recipes';
import {
  alert,
  arrange,
  enter,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  relogin,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { ask } from '#realm/server/testing';
import type { EquipmentEntry } from '@/cards/gear/gearTypes';
import { EStatusCode } from '@/core/constants/statusCode';
import { type Goods, gui } from '@/game';
import { EMakeType, MakeProto } from './makeTypes';

const [STONES, POINTS, HERB, IRON, SAND] = [201, 214, 3104, 3101, 1201];
const ALCHEMY_DOT = 'lyDFMain_lyMakeMain_lianDan';
const held = (id: number) => amountOf(me(), id);
/**
 * Sums four ids, so that a test can count finished pills whichever of the four came out.
 */
const pills = () => [1001, 1002, 1003, 1004].reduce((sum, id) => sum + held(id), 0);

/** An ordinary player with 10,000 stones and these goods. */
const enterWith = (goods: Goods[], more?: (player: Player) => void) =>
  enter('new', {
    // The level start comes first and the stones are then paid away in full, so whatever that
    // start grants, the balance is exactly 10,000 before `goods` are considered. `more` runs last
    // and can rely on the goods being there.
    arrange(player) {
      startAtLevel(player, 30);
      pay(player, [[STONES, amountOf(player, STONES)]]);
      give(player, [[STONES, 10000], ...goods]);
      more?.(player);
    },
  });

async function closeRewards(): Promise<void> {
  // The hammer strikes first.
  await until(() => isOpen('lyShowReward'), 1);
  gui.closeLayer('lyShowReward');
  await wait(0.5);
}

// One jade test replaces `Math.random`; without this, the tests after it would keep drawing 0.25.
afterEach(() => void vi.restoreAllMocks());

describe('alchemy', () => {
  /** Learns the first recipe and starts three pills, which take a minute each. */
  async function startBatch() {
    // Seven herbs at two a pill allow three pills, so the fourth tap on `add` changes nothing.
    // Starting uses 3 * 2 = 6 herbs and 3 * 100 = 300 stones, which leaves 1 and 9,700; the other
    // tests count on from these figures.
    await enterWith([
      [scrollOf(1), 1],
      [HERB, 7],
      [SAND, 5],
    ]);
    expect(hasDot(ALCHEMY_DOT)).toBe(true);
    const page = await open('lyMakeMain');
    await page.tapText('1st grade');
    await page.tap('btnMake');
    await alert.confirm();
    // Making an unlearned recipe first asks to learn it. That uses up the scroll and puts out the
    // dot, and only the next tap gets as far as the materials.
    expect([held(scrollOf(1)), hasDot(ALCHEMY_DOT)]).toEqual([0, false]);
    await page.tap('btnMake');
    expect(takeTips()).toEqual(['Choose the materials first']);
    await page.tap('slots pfItem');
    await layer('lyLDLQList').tapText('Spirit herb');
    for (let tap = 0; tap < 4; tap++) await page.tap('add');
    expect([page.textOf('count'), page.textOf('slots amount')]).toEqual(['3', '7/6']);
    await page.tap('btnMake');
    expect([held(HERB), held(STONES)]).toEqual([1, 9700]);
    return page;
  }

  it('finishes while the player is away, and pays once', async () => {
    const page = await startBatch();
    await page.tapText('2nd grade');
    expect(takeTips()).toEqual(['Your pills are still in the furnace']);
    // Both requests go past the page, because the server must refuse an early collection and a
    // second start by itself.
    expect(ask(me(), MakeProto.RECEIVEMAKE, { type: 1 }).rc).toBe(EStatusCode.MAKE_BUSY);
    expect(ask(me(), MakeProto.STARTMAKE, { type: 1, id: 1, num: 1, idxArr: [0] }).rc).toBe(EStatusCode.MAKE_BUSY);
    gui.closeLayer('lyMakeMain');
    await skip({ hours: 1 });
    await relogin();
    expect(hasDot(ALCHEMY_DOT)).toBe(true);
    const before = pills();
    await (await open('lyMakeMain')).tap('btnReceive');
    expect([pills() - before, hasDot(ALCHEMY_DOT)]).toEqual([3, false]);
    // The batch is gone after the first collection, so asking again yields an error and no second
    // payment.
    expect(ask(me(), MakeProto.RECEIVEMAKE, { type: 1 }).rc).toBe(EStatusCode.DATA_CHANGE);
  });

  it('gives the finished pills and the materials of the rest when it is stopped', async () => {
    const page = await startBatch();
    const before = pills();
    // After one minute one pill is done. The other two give back 2 * 2 = 4 herbs and 200 stones,
    // hence 1 + 4 = 5 herbs and 9,700 + 200 = 9,900 stones.
    await skip({ minutes: 1 });
    await page.tap('btnStop');
    await alert.confirm();
    await closeRewards();
    expect([pills() - before, held(HERB), held(STONES), page.has('btnMake')]).toEqual([1, 5, 9900, true]);
  });

  it('takes no more speed-up items than the job needs', async () => {
    const page = await startBatch();
    await page.tap('btnSpeedUp');
    expect(layer('lySTRongLianAddSpeed').textOf('count')).toBe('1');
    await layer('lySTRongLianAddSpeed').tap('btnCancel');
    // The picker would offer just one item, so five are sent directly. One is enough for the
    // three-minute batch, and the server takes only that one: 5 - 1 = 4 remain.
    await arrange((player) => void ask(player, MakeProto.SPEEDUP, { type: 1, num: 5 }));
    await wait(1);
    expect([held(SAND), page.has('btnReceive'), hasDot(ALCHEMY_DOT)]).toEqual([4, true, true]);
  });

  it('asks before brewing a pill that the player can take no more of, and leads to a missing material', async () => {
    await enterWith([[attributePill(2), 20]], (player) => {
      // The recipe is entered as learned, and the pills are then used up on the server, so that
      // the player stands at the limit when the page opens. No herb is given, so confirming leads
      // to the item's source and no start request goes out.
      player.data.make.lianDan.tuZhiIds = [1001];
      ask(player, 'main.bagHandler.useBagItems', { items: [{ id: attributePill(2), num: 20 }] });
    });
    const page = await open('lyMakeMain');
    await page.tapText('1st grade');
    await page.tap('slots pfItem');
    await layer('lyLDLQList').tapText('Spirit herb');
    await page.tap('btnMake');
    expect(alert.text).toContain('anyway');
    await alert.confirm();
    expect([isOpen('lyItemSource'), requestsTo(MakeProto.STARTMAKE)]).toEqual([true, []]);
  });
});

// Three pieces make one of the next tier, so ten allow three compounds, and `sub` lowers that to
// two. They use 6 pieces and 600 stones, leaving 4, 2 and 9,400.
it('compounds one row, and then everything as the preview shows it', async () => {
  const [A, B, C] = [0, 1, 2].map((tier) => equipmentOf(1, tier));
  await enterWith([[A, 10]]);
  const page = await open('lyMakeMain', { idx: 1 });
  expect([page.textOf('count'), hasDot('lyDFMain_lyMakeMain_lianQi')]).toEqual(['3', true]);
  await page.tap('sub');
  await page.tap('btnCompound');
  await closeRewards();
  expect([A, B, STONES].map(held)).toEqual([4, 2, 9400]);
  // The cascade turns three of the four A into a third B, and the three B into one C. The stones
  // fall by the previewed 840, from 9,400 to 8,560, and the one A left over is too few for another
  // round.
  await page.tap('btnAllCompound');
  expect(layer('lyMakeTips').textOf('lbTxt')).toContain('840');
  await layer('lyMakeTips').tap('btnSure');
  await closeRewards();
  expect([A, B, C, STONES].map(held)).toEqual([1, 0, 1, 8560]);
  await page.tap('btnAllCompound');
  expect([takeTips(), hasDot('lyDFMain_lyMakeMain_lianQi')]).toEqual([['Not enough items'], false]);
});

describe('jade making', () => {
  const jades = (id: number) => (me().view.bag.jade ?? []).filter((jade) => jade?.id === id) as EquipmentEntry[];
  // Entries of `attrSkills` that carry a `num` are left out; the rest count as skills.
  const skillsOf = ({ attrSkills = [] }: EquipmentEntry) => attrSkills.filter(({ num }) => !num).map(({ id }) => id);

  it("passes on the locked jade's skill one level higher, and earns points to exchange", async () => {
    await enterWith(
      [
        [jadeOf(4), 5],
        [jadeOf(2), 1],
        [JADE_LOCK, 4],
        [STONES, 20000],
      ],
      ({ data }) => (data.jadePoints = 85),
    );
    const [skill] = skillsOf(jades(jadeOf(4))[2]);
    const page = await open('lyMakeMain', { idx: 2 });
    // The single jade of tier 2 is plainer but too few to fuse, so the button picks the five of
    // tier 4.
    await page.tap('btnAllAdd');
    await page.part('slot', 4).tap('lock');
    // The first attempt is refused. The chance must still read 100% afterwards, which shows that
    // the slots are kept and the second tap can send them again.
    refuseNext(MakeProto.MAKEJADE, EStatusCode.SERVER_ERROR);
    await page.tap('btnCompound');
    expect(page.textOf('percent')).toBe('Chance: 100%');
    await page.tap('btnCompound');
    await closeRewards();
    expect(skillsOf(jades(jadeOf(5))[0])).toEqual([skill + 1, expect.any(Number)]);
    expect([jadeOf(4), JADE_LOCK, STONES].map(held)).toEqual([0, 0, 7500]);

    expect(hasDot('lyDFMain_lyMakeMain_lianYu')).toBe(true);
    await page.tap('integral');
    await layer('lyMakeLianyuRewards').tap('btnGetRewards');
    await closeRewards();
    // The fusion lifts the points from 85 to 105, and the exchange takes 100 of them, leaving 5.
    expect([held(JADE_MARROW), page.textOf('integral num')]).toEqual([2, '5 / 100']);
    expect(isOpen('lyMakeLianyuRewards')).toBe(false);
  });

  it('empties the slots and shows the points after a lost reply', async () => {
    await enterWith([[jadeOf(3), 5]]);
    const page = await open('lyMakeMain', { idx: 2 });
    await page.tap('btnAllAdd');
    // The server still carries out the fusion; only its answer goes missing. The page therefore
    // has to learn of the spent jades and the 15 points in another way than by the reply event.
    loseNextReply(MakeProto.MAKEJADE);
    await page.tap('btnCompound');
    await wait(8);
    expect([jades(jadeOf(3)).length, jades(jadeOf(4)).length]).toEqual([0, 1]);
    expect([page.textOf('percent'), page.textOf('integral num')]).toEqual(['Chance: 0%', '15 / 100']);
  });

  it('keeps to one kind, returns the first jade of a failure, and counts no jade twice', async () => {
    await enterWith([
      [jadeOf(3), 2],
      [jadeOf(2), 1],
    ]);
    const [{ _id = '', attrSkills }] = jades(jadeOf(3));
    // Naming one jade twice must not pass for two jades.
    expect(ask(me(), MakeProto.MAKEJADE, { id: 2, _ids: [_id, _id] }).rc).toBe(EStatusCode.NOT_ENOUGH_ITEM);
    const page = await open('lyMakeMain', { idx: 2 });
    // The second tap hits the jade of the other kind and is turned down with a tip, so two equal
    // jades remain chosen, for a chance of 25%.
    for (const index of [0, 2, 1]) await page.tap('grid pfItem', index);
    expect([takeTips(), page.textOf('percent')]).toEqual([['All jades must be of one kind'], 'Chance: 25%']);
    // A draw of exactly 0.25 already fails at 25%. The first jade then comes back with its `_id`
    // and skills, and the second is lost.
    vi.spyOn(Math, 'random').mockReturnValue(0.25);
    await page.tap('btnCompound');
    expect([jades(jadeOf(3)), held(jadeOf(4))]).toMatchObject([[{ _id, attrSkills }], 0]);
  });
});

it('smelts items of two tabs together and collects the points by itself, or by a tap after a refusal', async () => {
  await enterWith([
    [IRON, 40],
    [SAND, 1],
  ]);
  await open('lyMakeMain');
  await (await open('lySTMain')).tap('btnSmelt');
  const page = layer('lySTRongLian');
  const before = held(POINTS);
  await page.tap('btnSmelt');
  const select = layer('lySTRongLianSelect');
  await select.tap('btnSmelt');
  expect(takeTips()).toEqual(['Choose something to smelt first']);
  // `sub` takes one piece off the full amount in each tab, which is why one iron and one pill are
  // left after smelting.
  for (const tab of ['Materials', 'Pills']) {
    await select.tapText(tab);
    await select.tap('pfItem');
    await layer('lyItemDetail2').tap('sub');
    await layer('lyItemDetail2').tap('selectBtn');
  }
  expect(select.textOf('gain')).toBe('Power points: 43');
  await select.tap('btnSmelt');
  await layer('lySTRongLianReConfirm').tap('btnOK');
  expect([isOpen('lySTRongLianSelect'), held(IRON), held(1001)]).toEqual([false, 1, 1]);
  expect(page.parts('thing')).toHaveLength(2);
  await page.tap('btnSpeedUp');
  await layer('lySTRongLianAddSpeed').tap('btnOK');
  expect(page.textOf('time')).toMatch(/^00:06:2/);

  // The page's own attempt to collect is refused. It must not try again by itself, so exactly one
  // request is counted, and the later tap on `btnSmelt` collects instead.
  refuseNext(MakeProto.RECEIVEMAKE, EStatusCode.SERVER_ERROR);
  await skip({ minutes: 7 });
  await wait(3);
  expect(requestsTo(MakeProto.RECEIVEMAKE)).toEqual([{ type: EMakeType.ITEM_SMELT }]);
  await page.tap('btnSmelt');
  // Both smelted items yield the same points, which should appear as one entry and not as two.
  const shown = layer('lyShowReward').texts.filter((text) => text === 'Power points');
  expect([held(POINTS) - before, shown.length]).toEqual([43, 1]);
});
