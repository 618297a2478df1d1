import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  finishBattle,
  isOpen,
  layer,
  loseNextReply,
  me,
  open,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { landmarkId } from '#content/world/story/landmarks';
import { amountOf, pay } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { changeNpc } from '#realm/world/npcs.system';
import { EStatusCode } from '@/game';
import { EFormationType } from '@/cards/formation/formationTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { WJCityProto } from '../worldProto';
import { runsOf, stepButtons } from './cityRules';
import { wjCity } from './wjCityMgr';

const [JADE, HERBS] = [202, 3104];

const openCity = (worldId: number) => open('lyZCMain', { npcId: landmarkId(worldId, 'city') });

function seatTeam({ data: { formations } }: ReturnType<typeof me>): void {
  formations[EFormationType.FMT] = structuredClone(formations[EFormationType.DEFAULT]!);
}

it('follows a bounty’s progress and pays it once', async () => {
  await enter('new');
  await (await openCity(1)).tap('btnXuanShang');
  await layer('lyZCXuanShang').tap('claim', 1);
  const detail = layer('lyZCXuanShangDetail');
  takeTips();
  await detail.tap('btnLingQu');
  expect(takeTips()).toEqual(['Complete all of its tasks first']);
  const { id } = wjCity.getItems(1)[1]!;
  expect(ask(me(), WJCityProto.LING_JIANG, { id }).rc).toBe(EStatusCode.CONDITION_NOT_MET);

  await arrange((player) => {
    count(player, EPointKey.SHOP_BUY, 5);
    count(player, EPointKey.GUA_JI_SPEED_UP);
  });
  expect(detail.texts).toEqual(expect.arrayContaining(['3/3', '1/1']));
  const before = amountOf(me(), 201);
  await detail.tap('btnLingQu');
  expect(amountOf(me(), 201)).toBe(before + 10000);
  expect(detail.part('btnLingQu').isEnabled).toBe(false);
  expect(ask(me(), WJCityProto.LING_JIANG, { id }).rc).toBe(EStatusCode.ALREADY_RECEIVED);
});

it('marks a bounty as claimed when the reply to the claim was lost', async () => {
  await enter('new', {
    arrange: (player) => [EPointKey.SHOP_BUY, EPointKey.GUA_JI_SPEED_UP].forEach((key) => count(player, key, 99)),
  });
  const board = await open('lyZCXuanShang', { cityId: 1 });
  await board.tapText('Claim');
  const detail = layer('lyZCXuanShangDetail');
  loseNextReply(WJCityProto.LING_JIANG);
  await detail.tap('btnLingQu');
  await until(() => board.texts.includes('Claimed'));
  expect(detail.part('btnLingQu').isEnabled).toBe(false);
});

it('refuses the bounties and runs of a world that has not been reached', async () => {
  await enter('new', {
    arrange: (player) => [EPointKey.SHOP_BUY, EPointKey.GUA_JI_SPEED_UP].forEach((key) => count(player, key, 99)),
  });
  const bounty = wjCity.getItems(2)[1]!;
  takeTips();
  await (await open('lyZCXuanShangDetail', bounty)).tap('btnLingQu');
  expect(takeTips()).toEqual(['You have not reached that world yet']);
  expect(ask(me(), WJCityProto.LING_JIANG, { id: bounty.id }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
  expect(ask(me(), WJCityProto.START_CITY_FMT, { id: runsOf(2)[0]!.id }).rc).toBe(EStatusCode.NOT_OPEN);
});

it('takes a push of tasks and run into a record that has neither', () => {
  wjCity.setWJCityInfo({});
  wjCity.notify('', { tasks: [{ id: 1, num: 2 }], fmt: { id: 7, free: 1 } });
  wjCity.notify('', { tasks: [{ id: 1, num: 3 }, { id: 2, num: 1 }], fmt: { id: 0 } }); // prettier-ignore
  expect(wjCity.getWJCityInfo()).toEqual({ tasks: [{ id: 1, num: 3 }, { id: 2, num: 1 }], fmt: { id: 0, free: 1 } }); // prettier-ignore
});

it('sells the goods of the city’s own treasure shop', async () => {
  await enter('rich');
  await (await openCity(2)).tap('btnBaoKu');
  expect(wjCity.getShopInfo(landmarkId(2, 'city')).id).toBe(812);
  expect(layer('lyZCBaoKu').texts).toEqual(
    expect.arrayContaining(['Treasure house', expect.stringMatching(/^A seal to enter/), '600']),
  );
});

it('walks a run of the second city to its end, which opens the next difficulty', async () => {
  await enter('rich', { arrange: (player) => void pay(player, [[HERBS, amountOf(player, HERBS)]]) });
  await (await openCity(2)).tap('btnFengMoTai');
  const run = layer('lyFMTMain');
  await run.tap('btnRight');
  expect([run.has('btnKS'), run.has('locked')]).toEqual([false, true]);
  await run.tap('btnLeft');
  await run.tap('btnKS');
  expect(me().data.cityRun.id).toBe(runsOf(2)[0]!.id);

  const formation = layer('lyFormationMain');
  await formation.tap('btnQuickSet');
  await formation.tap('btnSave');
  expect(isOpen('lyFormationMain')).toBe(false);
  takeTips();
  await run.tapText('Burn 3 herbs');
  expect(takeTips()).toEqual(['You need 3 spirit herbs']);
  await run.tapText('Go straight down');

  const [battle] = stepButtons(me().data.cityRun.events[0]);
  expect(ask(me(), WJCityProto.DO_CITY_FMT_EVENT, { buttonId: battle!.id }).rc).toBe(EStatusCode.CONDITION_NOT_MET);
  const fight = async () => {
    await run.tapText('Fight');
    await (await finishBattle()).tap('btnClose');
    await wait(1);
  };
  await fight();
  expect(run.textOf('lbStep')).toBe('Step 3 of 5');
  expect(wjCity.getFMTInfo()!.cardHpMpList).toHaveLength(6);
  await run.tapText('Walk on');
  await fight();
  const before = amountOf(me(), JADE);
  await fight();
  expect(amountOf(me(), JADE)).toBe(before + 30);
  expect([run.textOf('lbRule'), run.has('btnKS')]).toEqual(['The second seal', true]);
  expect(wjCity.getFMTInfo()!.lvMax).toEqual([1, 2, 1]);
});

it('keeps a run’s step through a lost reply and a defeat, and lets the player give up', async () => {
  await enter('new', {
    arrange(player) {
      count(player, EPointKey.MAIN_TASK, 2105);
      changeNpc(player, landmarkId(3, 'city'), { isUnlock: true });
      seatTeam(player);
    },
  });
  const run = await open('lyFMTMain', { cityId: 3 });
  await run.tap('btnKS');
  loseNextReply(WJCityProto.DO_CITY_FMT_EVENT);
  await run.tapText('Go straight down');
  await wait(20);
  expect(run.textOf('lbStep')).toBe('Step 2 of 5');

  await run.tapText('Fight');
  await (await finishBattle()).tap('btnClose');
  await wait(1);
  expect(run.textOf('lbStep')).toBe('Step 2 of 5');
  expect(wjCity.getFMTInfo()!.cardHpMpList!.map(({ curHp }) => curHp)).toEqual([0, 0, 0]);
  takeTips();
  await run.tapText('Fight');
  await wait(2);
  expect([isOpen('lyFight'), takeTips().length]).toEqual([false, 1]);

  await run.tap('btnBack');
  await alert.confirm();
  expect([run.has('btnKS'), me().data.cityRun.id]).toEqual([true, 0]);
});

it('answers one step of a run, not the next as well, at a double click', async () => {
  // From the second run on, two steps with a choice follow each other.
  const { id, events } = runsOf(1)[1]!;
  await enter('rich', {
    arrange(player) {
      seatTeam(player);
      Object.assign(player.data.cityRun, { id, events: events.slice(2) });
    },
  });
  const run = await open('lyFMTMain', { cityId: 1 });
  await run.doubleClick('btnAnswer', 1);
  expect(run.textOf('lbStep')).toBe('Step 4 of 6');
});

it('charges rising prices for further entries, and returns the entries the next day', async () => {
  await enter('rich', { arrange: seatTeam });
  const run = await open('lyFMTMain', { cityId: 1 });
  const leave = async () => {
    await run.tap('btnBack');
    await alert.confirm();
  };
  await run.tap('btnKS');
  await leave();
  for (const price of [60, 100]) {
    const before = amountOf(me(), JADE);
    await run.tap('btnKS');
    expect(alert.text).toContain(String(price));
    await alert.confirm();
    expect(amountOf(me(), JADE)).toBe(before - price);
    await leave();
  }
  takeTips();
  await run.tap('btnKS');
  expect(takeTips()).toEqual(['No purchases left today']);
  await skip({ days: 1 });
  expect(run.textOf('lbFree')).toBe('Free: 1');
});
