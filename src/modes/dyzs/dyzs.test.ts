import { describe, expect, it } from 'vitest';
import {
  alert,
  enter,
  finishBattle,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  until,
  wait,
  whileDelayed,
} from '#play';
import { runOf } from '#realm/modes/dyzs/run';
import { amountOf } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { FormationProto } from '@/cards/formation/formationTypes';
import { EResourceId, EStatusCode, gui } from '@/game';
import { liLianMgr } from '../trials/liLianMgr';
import { DaYuZhiShuiProto } from '../trials/liLianProto';
import { EDYZSType } from '../trials/trialTypes';
import { hpRatioOf } from './dyzsRules';
import { diceFaces } from './events/dice';
import { CELL_PLACES, cellDataOf } from './floor/floorModel';

const HERB = 1977001;
const Event = { BOX: 4, KEY: 5, DICE: 6, QUIZ: 7, MERCHANT: 8, BLESSING: 10 };

const run = () => me().view.dyzs.run!;
const jade = () => amountOf(me(), EResourceId.XIAN_YU);

/** Opens the map with these events in rows 8, 6 and 4. The rich account has killed the guards of rows 8 and 6. */
async function openMap(events: [id: number, param?: unknown][] = [], more?: (player: Player) => void) {
  const arrange = (player: Player) => {
    runOf(player).events = events.map(([id, param], index) => ({
      _id: `e${index}`,
      id,
      pos: [8 - 2 * Math.floor(index / 2), 2 * (index % 2)],
      param: JSON.stringify(param ?? []),
    }));
    more?.(player);
  };
  await enter('rich', { arrange });
  return open('lyDYZSMain');
}

it.each([
  [[5, 5, 5, 5, 5], { type: EDYZSType.TRANFOR, isFinish: false }],
  [[0, -3, 0, 0, 5], { type: EDYZSType.BOSS, posIdx: 4 }],
  [[0, 0, 0, 0, -1], { type: EDYZSType.TRANFOR, isFinish: true }],
  [[], { type: EDYZSType.TRANFOR, isFinish: false }],
])('the top cell with hit points %j', async (monsterHps, cell) => {
  await enter('new');
  expect(cellDataOf({ monsterHps }, CELL_PLACES[0]!)).toMatchObject(cell);
});

it.each([true, false])('the dice show their side (big: %s)', (isBig) => {
  for (const [a, b] of Array.from({ length: 200 }, () => diceFaces(isBig))) {
    expect([a + b >= 7, Math.min(a, b) >= 1, Math.max(a, b) <= 6]).toEqual([isBig, true, true]);
  }
});

describe('a run', () => {
  it('clears a floor by a watched battle and skipped ones, and leaves it', async () => {
    const map = await openMap([[Event.KEY], [Event.KEY], [Event.KEY], [Event.KEY], [Event.BLESSING]]);
    const blessings = run().skillIds.length;
    const power = map.textOf('curPower');
    await map.tap('cards pfItem', 1);
    expect(map.textOf('curPower')).not.toBe(power);
    await map.tap('cards pfItem', 0);
    await map.tap('cell0_0');
    expect(takeTips()).toEqual(['Defeat the boss of this floor first']);

    await map.tap('cell4_1');
    refuseNext(FormationProto.SET, EStatusCode.DATA_CHANGE);
    await layer('lyDYZSShenMoChanllenge').tap('btnFight');
    expect(requestsTo(FightProto.DATA)).toEqual([]);
    await layer('lyDYZSShenMoChanllenge').tap('btnFight');
    await (await finishBattle()).tap('btnClose');
    expect(run().skillIds).toHaveLength(blessings + 1);
    expect(takeTips().join()).toContain('+2%');

    await map.tap('skip');
    await map.tap('cell2_1');
    await wait(1);
    await map.tap('cell0_0');
    await wait(1);
    expect(run()).toMatchObject({ monsterHps: [0, 0, 0, 0, 0], killNum: 35 });
    await map.tap('cell0_0');
    await alert.confirm();
    expect(liLianMgr.getDaYuZhiShui()).toMatchObject({ curFloor: 8, events: run().events });
  });

  it('keeps the wounds of both sides after a defeat', async () => {
    const map = await openMap([], (player) => {
      Object.assign(runOf(player), { curFloor: 50, monsterHps: [0, 0, 5000, 1, 1] });
      const { role, cards } = runOf(player).side!;
      Object.assign(role, { baseAttr: {}, skillConfigs: [], shenQi: [] });
      Object.assign(cards[0]!, {
        baseAttr: { hp: 10, attack: 500, hitPer: 10_000 },
        skillConfigs: cards[0]!.skillConfigs.slice(0, 1),
      });
      cards[0]!.opts.curHp = 10;
    });
    await map.tap('cell4_1');
    await layer('lyDYZSShenMoChanllenge').tap('btnFight');
    await finishBattle();
    expect(run().monsterHps[2]).toBeGreaterThan(0);
    expect(run().monsterHps[2]).toBeLessThan(5000);
    expect(hpRatioOf(liLianMgr.getDaYuZhiShuiCards()[0]!)).toBe(0);
  });

  it('starts anew after its cycle, with a choice of cards and a sweep', async () => {
    const map = await openMap();
    await map.tap('cell4_1');
    await skip({ days: 3 });
    await until(() => map.has('btnStart'));
    expect(isOpen('lyDYZSShenMoChanllenge')).toBe(false);
    await map.tap('btnStart');
    await layer('lyDYZSShenMoChoose').tap('btnRisk');
    expect(takeTips()).toContain('Choose at least one card');
    // A second tap takes the card out of the party again.
    for (const size of [1, 0]) {
      await layer('lyDYZSShenMoChoose').tap('grid pfItem', 0);
      expect(layer('lyDYZSShenMoChoose').parts('panelChoose card')).toHaveLength(size);
    }
    await layer('lyDYZSShenMoChoose').tap('btnQuick');
    await layer('lyDYZSShenMoChoose').tap('btnRisk');
    expect(liLianMgr.getDaYuZhiShuiCards().map(hpRatioOf)).toEqual([1, 1, 1, 1, 1]);
    await map.tap('btnSweep');
    await alert.confirm();
    expect(liLianMgr.getDaYuZhiShui()).toMatchObject({ curFloor: 10, killNum: 45, events: run().events });
  });

  it('pays for a victory that comes after the end of the run', async () => {
    const map = await openMap();
    await skip({ days: 1, hours: 13, minutes: 59 });
    await map.tap('cell4_1');
    await layer('lyDYZSShenMoChanllenge').tap('btnFight');
    await skip({ minutes: 2 });
    expect((await finishBattle()).text).toContain('Your rewards');
    expect(run()).toMatchObject({ curFloor: 1, killNum: 0 });
  });

  it('pays a target and moves it to the end', async () => {
    await (await openMap()).tap('btnReward');
    const [targets, before] = [layer('lyDYZSTargetRewards'), amountOf(me(), HERB)];
    await targets.tap('btnClaim');
    expect([amountOf(me(), HERB) - before, targets.textOf('task text')]).toEqual([1, 'Defeat 20 monsters']);
    expect(liLianMgr.getDaYuZhiShui()?.rankIds).toHaveLength(1);
  });
});

describe('events', () => {
  it('a key opens a box, and a guarded event does nothing', async () => {
    const events = [Event.BOX, Event.KEY, Event.KEY, Event.KEY, Event.KEY].map((id): [number] => [id]);
    const map = await openMap(events, (player) => (runOf(player).key = 0));
    const before = jade();
    await map.tap('cell4_0');
    await map.tap('cell8_0');
    await layer('lyDYZSSpecialBox').tap('btnOpen');
    expect(takeTips()).toEqual(['You have no key']);
    await layer('lyDYZSSpecialBox').tap('btnClose');
    await map.tap('cell8_2');
    await map.tap('cell8_2');
    await map.tap('cell8_0');
    await layer('lyDYZSSpecialBox').tap('btnOpen');
    expect([jade() - before, run().key, requestsTo(DaYuZhiShuiProto.DYZS_DO_EVENT).length]).toEqual([10, 0, 2]);
  });

  it('a quiz pays for each right answer, and can be sent again after a refusal', async () => {
    const map = await openMap([[Event.QUIZ, [1977001, 1977002, 1977003]]]);
    const before = jade();
    await map.tap('cell8_0');
    const quiz = layer('lyDYZSQuestions');
    refuseNext(DaYuZhiShuiProto.DYZS_DO_EVENT, EStatusCode.DATA_CHANGE);
    // A double click answers one question.
    for (const answer of ['answer2', 'answer1', 'answer1']) await quiz.doubleClick(answer);
    await quiz.tap('btnNext');
    expect([jade() - before, isOpen('lyDYZSQuestions')]).toEqual([6, false]);
  });

  it('the dice agree with what the stake brought', async () => {
    await (await openMap([[Event.DICE]])).tap('cell8_0');
    const [game, before] = [layer('lyDYZSGuess'), jade()];
    await game.tap('pfItem', 2);
    await game.tap('btnBig');
    await wait(0.5);
    expect(jade() - before).toBe(game.textOf('result') === 'Big' ? 12 : -10);
    await until(() => !isOpen('lyDYZSGuess'));
  });

  it('a merchant sells his stock and leaves', async () => {
    await (await openMap([[Event.MERCHANT, [{ id: 1977001, num: 1 }]]])).tap('cell8_0');
    const [merchant, before] = [layer('lyDYZSSpecialMerchant'), jade()];
    await merchant.tap('btn');
    await alert.confirm();
    await merchant.tap('btn');
    expect([before - jade(), takeTips().at(-1)]).toEqual([160, 'Sold out']);
    await merchant.tap('btnClose');
    expect(liLianMgr.getDaYuZhiShui()?.events).toEqual([]);
  });

  it('names a good that arrives after the player has left the merchant', async () => {
    await (await openMap([[Event.MERCHANT, [{ id: 1977001, num: 1 }]]])).tap('cell8_0');
    await layer('lyDYZSSpecialMerchant').tap('btn');
    await whileDelayed(DaYuZhiShuiProto.DYZS_DO_EVENT, async () => {
      await alert.confirm();
      gui.closeLayer('lyDYZSSpecialMerchant');
    });
    expect(takeTips().join()).toMatch(/\*\d/);
  });

  it('names a blessing whose push was lost', async () => {
    const map = await openMap([[Event.KEY], [Event.KEY], [Event.KEY], [Event.KEY], [Event.BLESSING]]);
    await map.tap('cell4_1');
    loseNextReply(FightProto.RESULT);
    await layer('lyDYZSShenMoChanllenge').tap('btnFight');
    await (await finishBattle()).tap('btnClose');
    expect(takeTips().join()).toContain('+2%');
  });

  it("a merchant's stock is right after a lost reply", async () => {
    await (await openMap([[Event.MERCHANT, [{ id: 1977001, num: 2 }]]])).tap('cell8_0');
    const merchant = layer('lyDYZSSpecialMerchant');
    await merchant.tap('btn');
    loseNextReply(DaYuZhiShuiProto.DYZS_DO_EVENT);
    await alert.confirm();
    await until(() => merchant.text.includes('1 left'), 20);
  });
});

it('supplies revive a card, poison the monsters in sight and stock the shop', async () => {
  const map = await openMap([], (player) => {
    runOf(player).monsterHps[2] = 1;
  });
  const [, , , third, boss] = run().monsterHps;
  await map.tap('btnCure');
  await layer('lyDYZSMedicine').tap('cards pfItem', 4);
  await layer('lyDYZSMedicine').tapText('Use');
  expect(hpRatioOf(liLianMgr.getDaYuZhiShuiCards()[4]!)).toBeCloseTo(0.5);
  gui.closeLayer('lyDYZSMedicine');

  await map.tap('btnShop');
  await layer('lyDYZSSpecialShop').tapText('Restock');
  await layer('lyDYZSSpecialShop').tap('btn');
  await alert.confirm();
  expect(requestsTo(DaYuZhiShuiProto.DYZS_BUY_SHOPITEM)).toHaveLength(1);
  expect(run().shopItems.reduce((sum, { num }) => sum + num, 0)).toBe(4);
  gui.closeLayer('lyDYZSSpecialShop');

  await map.tap('btnToxic');
  const before = jade();
  await layer('lyDYZSMedicine').tap('btnBuy');
  await layer('lyShangHuiSelect').tap('btnGo');
  expect([before - jade(), run().poisonBought]).toEqual([30, 1]);
  gui.closeLayer('lyShowReward');
  await layer('lyDYZSMedicine').tapText('Use');
  expect(run()).toMatchObject({ monsterHps: [0, 0, 0, third! - Math.ceil(third! * 0.3), boss], useTimes: [1, 0, 1] });
});
