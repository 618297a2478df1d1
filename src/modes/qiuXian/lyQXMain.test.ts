import { describe, expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  cutConnection,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  refuseNext,
  relogin,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  until,
  wait,
} from '#play';
import { beginRun, enterFloor, finishRow, recordOf, runOf } from '#realm/modes/qiuXian/run';
import { amountOf, give } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { EFormationAssistType } from '@/cards/cardTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { EStatusCode, gui, gxls } from '@/game';
import { ROAD_DOT } from './qiuXianMgr';
import { QiuXianProto } from './qiuXianProto';
import { ERelicDifficulty, type RoadEvent } from './qiuXianTypes';

const Event = { EXIT: 2, HIRE: 4, REVIVE: 5, RECOVER: 6, SHOP: 7, FIGHT: 11, LORD: 14, BOX: 15 };
const TOKEN = 209;
const wick = () => gxls.getter.getGlobalParamById('qiuXianFuHuo')![0];
const run = () => me().view.qiuXian.run!;

/** A team that a beginner beats. */
const weak = (eventId: number): RoadEvent => ({ eventId, monsterTeam: [2050101, 1, 1, 1000] });
/** One that beats a beginner. */
const strong = (eventId: number): RoadEvent => ({ eventId, monsterTeam: [2050101, 90, 9, 10_000] });

/** Opens the map of a run whose first rows offer these events. */
async function openMap(rows: RoadEvent[][], more?: (player: Player) => void) {
  const prepare = (player: Player) => {
    startAtLevel(player, 45);
    beginRun(player, ERelicDifficulty.NORMAL);
    rows.forEach((events, index) => (runOf(player).rowList[index + 1]!.events = events));
    more?.(player);
  };
  await enter('new', { arrange: prepare });
  const map = await open('lyQXMain');
  await wait(1);
  return map;
}

/** Takes the first relic on offer. */
async function takeRelic() {
  await layer('lyBuffSelect').tap('btnConfirm');
  await wait(1);
}

describe('a run', () => {
  it('begins with a choice of the way, and leads from a fight to a relic', async () => {
    await enter('new', { arrange: (player) => startAtLevel(player, 44) });
    // The road has just opened, so the login brought no run.
    await arrange((player) => void (player.data.userInfo.lv = 45));
    const map = await open('lyQXMain');
    await layer('lyQXDifficulty').tap('way2 btnChoose');
    expect(takeTips()).toEqual(['The hard way opens once you have reached the third floor']);
    await layer('lyQXDifficulty').tap('way1 btnChoose');
    expect(isOpen('lyQXDifficulty')).toBe(false);
    expect(run()).toMatchObject({ difficulty: 1, curFloor: 1, curRow: 0 });
    expect(amountOf(me(), wick())).toBe(1);
    await wait(1);
    expect(map.text).toContain('Floor 1');
  });

  it('leads from a won fight to a relic, and on to the next row', async () => {
    const map = await openMap([[weak(Event.FIGHT), { eventId: Event.BOX }], [weak(Event.FIGHT)]]);
    await map.tap('place2_0');
    expect(isOpen('lyMonsterInfo')).toBe(false);
    await map.tap('place1_0');
    refuseNext(QiuXianProto.XUAN_ZE, EStatusCode.DATA_CHANGE);
    await layer('lyMonsterInfo').tap('nTiaoZhan');
    expect(requestsTo(QiuXianProto.QING_QIU_SHU_JU)).toHaveLength(1);

    await map.tap('place1_0');
    await layer('lyMonsterInfo').tap('nTiaoZhan');
    await (await finishBattle()).tap('btnClose');
    expect(run()).toMatchObject({ starNum: 1, curRow: 0, rowList: { 1: { eventIdx: 0, isFinish: true } } });
    await takeRelic();
    expect(run()).toMatchObject({ curRow: 1, optionalBuffs: [] });
    expect(run().buffs).toHaveLength(1);
    await map.tap('lyQXShengYiWu');
    expect(layer('lyQXShengYiWu').has('relic')).toBe(true);
  });

  it('keeps the wounds of both sides after a defeat, and revives the fallen', async () => {
    const map = await openMap([[strong(Event.FIGHT)]], (player) => {
      // One that can only just be scratched.
      runOf(player).rowList[1]!.events[0]!.monsterTeam = [2050101, 45, 5, 3000];
    });
    await map.tap('place1_0');
    await layer('lyMonsterInfo').tap('nTiaoZhan');
    await (await finishBattle()).tap('btnClose');
    const [enemy] = run().rowList[1]!.events;
    expect(enemy!.monsterHpMpList).toHaveLength(6);
    expect(run().cardHpMpList.map(({ curHp }) => curHp)).toEqual([0, 0, 0]);

    // Nobody is left to fight with.
    await map.tap('place1_0');
    await layer('lyMonsterInfo').tap('nTiaoZhan');
    await alert.cancel();
    await map.tap('lyQXFuSheng');
    expect(layer('lyQXFuSheng').parts('pfItem')).toHaveLength(3);
    await layer('lyQXFuSheng').tap('costButton button');
    expect(run().cardHpMpList.every(({ curHp = 0 }) => curHp > 0)).toBe(true);
    await layer('lyQXFuSheng').tap('costButton button');
    expect(isOpen('lyItemSource')).toBe(true);
  });

  it('rests overnight, and makes way for a new run after two days', async () => {
    const map = await openMap([[{ eventId: Event.HIRE }]], (player) => {
      const [card] = player.data.cards;
      runOf(player).cardHpMpList = [{ uniqueId: String(card!.uniqueId), curHp: 0 }];
      runOf(player).assistList = [{ uniqueId: 'hired-1', id: 4201, lv: 45, star: 5 }];
    });
    expect(cardStorage.getCardByUid('hired-1', EFormationAssistType.ROBOT)).toBeDefined();
    const { refreshTs } = run();
    await map.tap('place1_0');
    await skip({ days: 1 });
    const isSameRun = run().refreshTs === refreshTs;
    if (isSameRun) {
      expect(run().cardHpMpList[0]!.curHp).toBeGreaterThan(0);
      await skip({ days: 1 });
    }
    await until(() => isOpen('lyQXDifficulty'));
    expect(isOpen('lyQXZhaoXian')).toBe(false);
    expect(run()).toMatchObject({ difficulty: 0, curRow: 0, assistList: [] });
    expect(cardStorage.getCardByUid('hired-1', EFormationAssistType.ROBOT)).toBeUndefined();
    expect(map.has('place1_0')).toBe(true);
  });
});

it('its red dot tells of a fight ahead until the road is opened', async () => {
  await openMap([[weak(Event.FIGHT)]]);
  await relogin();
  const lit = [hasDot(ROAD_DOT), hasDot(ROAD_DOT)];
  await open('lyQXMain');
  expect([...lit, hasDot(ROAD_DOT)]).toEqual([true, true, false]);
});

it('pays for a battle that outlasts its run, before the new one asks for its way', async () => {
  const map = await openMap([[weak(Event.FIGHT)]]);
  const tokens = amountOf(me(), TOKEN);
  await map.tap('place1_0');
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  await skip({ days: 2 });
  expect([run().difficulty, isOpen('lyQXDifficulty')]).toEqual([0, false]);
  await until(() => isOpen('lyQXDifficulty'), 120);
  expect(amountOf(me(), TOKEN)).toBeGreaterThan(tokens);
  expect(run()).toMatchObject({ starNum: 0, cardHpMpList: [] });
});

it('keeps a dialog open over a lost connection until its step is done', async () => {
  const map = await openMap([[weak(Event.FIGHT), { eventId: Event.RECOVER }]]);
  await map.tap('place1_0');
  await cutConnection();
  expect(isOpen('lyMonsterInfo')).toBe(true);
  gui.closeLayer('lyMonsterInfo');
  await map.tap('place1_1');
  await cutConnection();
  expect(isOpen('lyQXZhiYu')).toBe(true);
  await cutConnection(() => realm().transact(() => finishRow(me(), runOf(me()).rowList[1]!)));
  await until(() => isOpen('lyBuffSelect'), 20);
  expect(isOpen('lyQXZhiYu')).toBe(false);
});

describe('stations', () => {
  it('hires a card that then fights in this formation only', async () => {
    const hired = { uniqueId: 'hired-1', id: 4201, lv: 45, star: 5 };
    const map = await openMap([[{ eventId: Event.HIRE, hireList: [{ ...hired, uniqueId: 'x', lv: 1 }, hired] }]]);
    await map.tap('place1_0');
    await layer('lyQXZhaoXian').tap('btnUse');
    expect(isOpen('lyQXZhaoXian')).toBe(false);
    expect(run().assistList).toEqual([hired]);
    await takeRelic();
    await map.tap('pfBtnFormation btn');
    await layer('lyFormationMain').tap('btnQuickSet');
    await layer('lyFormationMain').tap('btnSave');
    expect(me().view.formations[EFormationType.QIU_XIAN]).toContainEqual(
      expect.objectContaining({ uniqueId: 'hired-1', type: EFormationAssistType.ROBOT }),
    );
  });

  it.each([
    [Event.REVIVE, 'lyQXFuHuo', [0.6, 0.1]],
    [Event.RECOVER, 'lyQXZhiYu', [0, 0.7]],
  ] as const)('event %i helps through %s', async (eventId, name, shares) => {
    const map = await openMap([[{ eventId }]], (player) => {
      const [one, other] = player.data.cards.map(({ uniqueId }) => String(uniqueId));
      runOf(player).cardHpMpList = [
        { uniqueId: one!, curHp: 0 },
        { uniqueId: other!, curHp: 1 },
      ];
    });
    await map.tap('place1_0');
    await layer(name).tap('btnUse');
    const [one, other] = run().cardHpMpList.map(({ curHp }) => curHp! > 1);
    expect([one, other]).toEqual([shares[0] > 0, shares[1] > 0.5]);
    await takeRelic();
    expect(run().curRow).toBe(1);
  });

  it('a market sells what it has, and is left for good', async () => {
    const [wicks] = gxls.getter.getGlobalParamById('qiuXianGoods')!;
    const map = await openMap([[{ eventId: Event.SHOP, shopItems: [wicks!], shopBuyItems: [] }]], (player) =>
      give(player, [[TOKEN, 100]]),
    );
    await map.tap('place1_0');
    const market = layer('lyQXFangShi');
    await market.tap('btn');
    expect(takeTips()).toEqual(['Enter the market first']);
    await market.tap('btnEnter');
    await market.tap('btn');
    loseNextReply(QiuXianProto.GOU_MAI);
    await market.tap('btn');
    await until(() => market.has('soldOut'), 20);
    expect([amountOf(me(), wick()), amountOf(me(), TOKEN)]).toEqual([3, 20]);
    await market.tap('btnLeave');
    await alert.confirm();
    expect(isOpen('lyQXFangShi')).toBe(false);
    await takeRelic();
    expect(run().curRow).toBe(1);
  });

  it('a chest pays at once, and stars open the chests beside the map', async () => {
    const map = await openMap([[{ eventId: Event.BOX }]], (player) => (runOf(player).starNum = 5));
    const before = amountOf(me(), 202);
    await map.tap('place1_0');
    expect(amountOf(me(), 202)).toBeGreaterThan(before);
    // The choice of a relic waits below the reward.
    await cutConnection();
    await until(() => isOpen('lyBuffSelect'), 20);
    await layer('lyShowReward').tap('ribbon');
    await takeRelic();
    await map.tap('chest', -1);
    await layer('lyShowReward').tap('ribbon');
    expect(run().starRewardIds).toEqual([1]);
    await map.tap('chest', -1);
    expect(takeTips().length).toBeGreaterThan(0);
  });
});

it('doors lead from floor to floor, and the last gate ends the road', async () => {
  const toEnd = (player: Player) => {
    const { rowList } = runOf(player);
    for (const row of rowList.slice(1, -1)) Object.assign(row, { eventIdx: 0, isFinish: true });
    runOf(player).curRow = rowList.length - 2;
  };
  const map = await openMap([], (player) => {
    enterFloor(player, 2, ERelicDifficulty.NORMAL);
    toEnd(player);
  });
  await map.tap('door2');
  expect(takeTips()).toEqual(['The hard way opens once you have reached the third floor']);
  await map.tap('door1');
  await layer('lyQXDifficultyPop').tap('btnOk');
  expect(run()).toMatchObject({ curFloor: 3, curRow: 0, difficulty: 1 });

  await closeAll();
  await arrange((player) => {
    toEnd(player);
    player.notify({ fuBen: { qiuXian: recordOf(player) } });
  });
  const last = await open('lyQXMain');
  await wait(1);
  loseNextReply(QiuXianProto.XUAN_ZE);
  await last.tap(`place${run().rowList.length - 1}_0`);
  await until(() => isOpen('lyQXPass') && layer('lyQXPass').has('btnOk'), 20);
  await layer('lyQXPass').tap('btnOk');
  expect(isOpen('lyQXMain')).toBe(false);
});
