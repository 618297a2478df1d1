import { describe, expect, it } from 'vitest';
import {
  alert,
  enter,
  finishBattle,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  until,
  type View,
  wait,
} from '#play';
import { runOf } from '#realm/modes/dyzs/run';
import { seatMainTeam } from '#realm/modes/trials/runs';
import { amountOf } from '#realm/server/goods';
import type { Player } from '#realm/server/player';
import { ask } from '#realm/server/testing';
import { placeOf } from '#realm/social/rankings';
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { EResourceId, EStatusCode, gui } from '@/game';
import { payAtCashier, payWithVouchers } from '@/recharge/testing';
import { part } from '@/ui';
import { liLianMgr } from './liLianMgr';
import { LiLianProto } from './liLianProto';
import { levelsOf } from './resource/resourceRules';
import { mountainFloors } from './runs/runFloors';

const CORE = 3001;
const BUFF = 1900001;

const jade = () => amountOf(me(), EResourceId.XIAN_YU);

async function closeRewards(): Promise<void> {
  expect(isOpen('lyShowReward')).toBe(true);
  gui.closeLayer('lyShowReward');
  await wait();
}

/** The rich account outgrows every floor, so a run that has to fail is fought with a new account's cards. */
const enterUntrained = (formation: EFormationType, more?: (player: Player) => void) =>
  enter('new', {
    arrange(player) {
      startAtLevel(player, 40);
      seatMainTeam(player, formation);
      more?.(player);
    },
  });

/** Skips through a run, takes the first buff of every offer and closes the rounds' pop-ups. */
async function playRun(): Promise<void> {
  for (let step = 0; step < 400 && !fightMgr.hasResultLayer; step++) {
    if (isOpen('lyBuffSelect')) await layer('lyBuffSelect').tap('btnConfirm');
    else if (isOpen('lyShowReward')) await closeRewards();
    else playback.director?.over(false);
    await wait(1);
  }
  await wait(3);
}

it('the hub locks a mode until its level, and leads to it afterwards', async () => {
  await enter('new', { arrange: ({ data }) => void (data.userInfo.lv = 8) });
  const hub = await open('lyLLMain');
  expect(hub.textOf('lyLLClimbingTower desc')).toBe('Floor 1');
  await hub.tap('lyXinMoChallenge');
  expect([isOpen('lyXinMoChallenge'), takeTips().length]).toEqual([false, 1]);
  await hub.tap('lyLLClimbingTower');
  await layer('lyLLClimbingTower').tap('btnTZ');
  await (await finishBattle()).tap('btnClose');
  expect([me().data.towerFloors[7], placeOf(me(), ERankingType.CAMP_TOWER).score]).toEqual([2, 1]);
});

it('a resource dungeon is fought, swept with free and bought runs, and renewed the next day', async () => {
  await enter('rich');
  const screen = await open('lyLLZiYuanFuBen');
  await screen.tap('btnTZ');
  await (await finishBattle()).tap('btnClose');
  expect([me().data.resourceLevels[1], screen.textOf('tFreeTime')]).toEqual([6, 'Free: 1']);

  const [before, { buy }] = [jade(), liLianMgr.runsLeftOf(1)];
  await screen.tap('btnSD');
  await layer('lyLLZiYuanFuBenSaoDangTips').tap('btnYes');
  await closeRewards();
  expect(before - jade()).toBe(20 * buy + 5 * buy * (buy - 1));
  takeTips();
  await screen.tap('btnSD');
  expect(takeTips().join()).toMatch(/No runs are left/);
  await skip({ days: 1 });
  expect(screen.textOf('tFreeTime')).toBe('Free: 2');
});

it('a mirage is won for free if its run was swept away meanwhile, and else for the agreed price', async () => {
  await enter('rich');
  const screen = await open('lyLLZiYuanFuBen');
  await screen.tap('btnTZ');
  ask(me(), LiLianProto.FUBEN_RES_QUICK_SAODANG, { id: levelsOf(1)[0]!.id });
  const before = jade();
  await (await finishBattle()).tap('btnClose');
  expect([me().data.resourceLevels[1], jade()]).toEqual([6, before]);

  await screen.tap('btnTZ');
  await alert.confirm();
  await (await finishBattle()).tap('btnClose');
  expect([me().data.resourceLevels[1], before - jade()]).toEqual([7, 20]);
});

describe('the towers', () => {
  it('keeps fighting until a floor is refused, and sums the rewards', async () => {
    await enter('rich');
    const tower = await open('lyLLClimbingTower');
    await tower.tap('btnToggle');
    await tower.tap('btnTZ');
    await until(() => (playback.director?.over(false), requestsTo(FightProto.DATA).length === 2), 60);
    await wait();
    refuseNext(FightProto.DATA, EStatusCode.NOT_OPEN);
    const result = await finishBattle();
    const reached = me().data.towerFloors[7]!;
    expect(reached).toBeGreaterThanOrEqual(40);
    // Floors 38 and 39 pay ten jade each.
    expect(result.texts).toEqual(expect.arrayContaining([`You have reached floor ${reached}`, '20']));
    await result.tap('btnClose');
    expect(tower.text).toContain(`Floor ${reached + 1}`);
  });

  it('tags the hub while a battle is hung up, and climbs when it ends in the background', async () => {
    await enter('rich');
    const hub = await open('lyLLMain');
    const tag = part(hub.node, 'lyLLClimbingTower/fight');
    await hub.tap('lyLLClimbingTower');
    await layer('lyLLClimbingTower').tap('btnTZ');
    fightMgr.setHangUpState(EFightType.CAMP_TOWER, EFightSubType.CAMP_TOWER, true);
    expect(tag.active).toBe(true);
    await until(() => fightMgr.hasResultLayer, 300);
    await (await finishBattle()).tap('btnClose');
    expect(tag.active).toBe(false);
    await layer('lyLLClimbingTower').tap('btn_sd');
    expect(requestsTo(LiLianProto.CAMP_TOWER_SAODANG)).toMatchObject([{ id: 7038 }]);
  });

  it('sweeps for free, then asks for the price', async () => {
    await enter('rich');
    const tower = await open('lyLLClimbingTower');
    while (tower.textOf('sdNumL') !== '0 left') {
      await tower.tap('btn_sd');
      await closeRewards();
    }
    const before = jade();
    await tower.tap('btn_sd');
    await alert.confirm();
    await closeRewards();
    expect(before - jade()).toBe(20);
    await tower.tap('btnBuy');
    await alert.confirm();
    expect(tower.textOf('sdNumL')).toBe('1 left');
  });

  it('claims the first stages in order', async () => {
    await enter('rich');
    await (await open('lyLLClimbingTower')).tap('pfStageRewardItem');
    for (let stage = 0; stage < 3; stage++) {
      await layer('lyTowerReward').tap('btnClaim');
      await closeRewards();
    }
    await layer('lyTowerReward').tap('btnClaim');
    expect(takeTips()).toContain('Claimed');
  });

  it('opens a spirit tower on its weekdays only', async () => {
    await enter('rich');
    const spirits = await open('lySLMJMain', { idx: 1 });
    await spirits.tap('btnTZ');
    expect(takeTips().join()).toMatch(/closed today/);
    await skip({ days: 1 });
    await spirits.tap('btnTZ');
    await (await finishBattle()).tap('btnClose');
    expect(spirits.textOf('lbFloor')).toBe('Floor 4');
  });
});

it('the heart demons go on until all cards fall, and start again after a reset', async () => {
  await enterUntrained(EFormationType.XIN_MO);
  const screen = await open('lyXinMoChallenge');
  await screen.tap('btnTZ');
  await playRun();
  await layer('lyFightSuccess').tap('btnClose');
  const { curFloor, maxFloor, cardHpMpList } = me().data.xinMo;
  expect([curFloor, cardHpMpList.some(({ curHp }) => curHp)]).toEqual([maxFloor, false]);
  expect(curFloor).toBeGreaterThan(2);

  await screen.tap('btnTZ');
  await alert.confirm();
  expect([me().data.xinMo.curFloor, isOpen('lyBuffSelect')]).toEqual([1, true]);
});

it('offers the new run when midnight falls during the choice of a buff', async () => {
  await enterUntrained(EFormationType.XIN_MO);
  const screen = await open('lyXinMoChallenge');
  await screen.tap('btnTZ');
  await skip({ days: 1 });
  takeTips();
  await layer('lyBuffSelect').doubleClick('btnConfirm');
  expect([takeTips(), isOpen('lyBuffSelect'), fightMgr.fighting]).toEqual([
    ['A new run has begun. Please choose again'],
    true,
    false,
  ]);
  await layer('lyBuffSelect').tap('btnConfirm');
  expect(fightMgr.fighting).toBe(true);
});

it('counts a heart demon that falls after midnight, and goes on with the new run', async () => {
  // Both runs begin at the same floor, with the same buff on offer.
  const run = { curFloor: 46, maxFloor: 46, optionalBuffs: [BUFF] };
  const arrange = ({ data }: Player) => void Object.assign(data.xinMo, run);
  await enter('rich', { at: '2027-03-03T23:59:50', arrange });
  await (await open('lyXinMoChallenge')).tap('btnTZ');
  await layer('lyBuffSelect').tap('btnConfirm');
  await skip({ hours: 1 });
  me().data.xinMo.optionalBuffs = [BUFF];
  playback.director?.over(false);
  await until(() => isOpen('lyBuffSelect'));
  expect(me().data.xinMo).toMatchObject({ ...run, maxFloor: 47, cardHpMpList: [] });
});

it('the heart demon ranking pays by mail at the end of the day, and an open page shows the new day’s', async () => {
  await enter('rich');
  const page = await open('lyXinMoChallenge');
  await (await open('lyStageRewardsXInMo')).tapText('Claim');
  await closeRewards();
  gui.closeLayer('lyStageRewardsXInMo');
  const rankMails = () =>
    me().data.mails.filter(({ mailId, _id }) => mailId === ELogId.MAIL_XIN_MO_RANK && !_id.startsWith('sample')).length;
  const before = rankMails();
  await skip({ days: 1 });
  expect([before, rankMails()]).toEqual([0, 1]);
  expect(page.textOf('rankL')).toBe(`Your rank: ${placeOf(me(), ERankingType.XIN_MO).rank}`);
});

it('a round of Mount Buzhou is one run, whose first rewards are claimed once', async () => {
  await enter('rich');
  const mountain = await open('lyBZSMain');
  await mountain.tap('btnFight');
  await alert.confirm();
  await playRun();
  expect(layer('lyFightSuccess').text).toContain('12/12');
  await layer('lyFightSuccess').tap('btnClose');
  expect(mountain.textOf('roundL')).toBe('Level 4');
  expect(mountain.text).toContain('Level 4 1/12');

  await mountain.tap('btnReward');
  await layer('lyBZSRewards').tap('items pfItem');
  await closeRewards();
  expect(requestsTo(LiLianProto.GET_BU_ZHOU_SHAN_FIRST_REWARD)).toEqual([{ ids: [6, 9, 12] }]);
  expect(layer('lyBZSRewards').textOf('state', 0)).toBe('Claimed');
});

it('a defeat on Mount Buzhou ends the run and returns to the first bout', async () => {
  await enterUntrained(EFormationType.BU_ZHOU_SHAN, ({ data }) => {
    Object.assign(data.buZhouShan, { initFloor: 169, curFloor: 171, maxFloor: 171, passNum: 2 });
  });
  await (await open('lyBZSMain')).tap('btnFight');
  await playRun();
  expect(layer('lyFightSuccess').text).toContain('2/12');
  expect(me().data.buZhouShan).toMatchObject({ curFloor: 169, maxFloor: 171, cardHpMpList: [] });
});

it('whoever had climbed far before the later enemies became stronger meets those of lower rounds', async () => {
  await enterUntrained(EFormationType.BU_ZHOU_SHAN, ({ data }) => {
    Object.assign(data.buZhouShan, { initFloor: 337, curFloor: 337, maxFloor: 343, lead: 96 });
  });
  const mountain = await open('lyBZSMain');
  await mountain.tap('btnFight');
  await playRun();
  expect(requestsTo(FightProto.DATA)).toMatchObject([
    { id: 337, monsterTeam: mountainFloors.at(337 - 96)!.monsterTeam },
  ]);
  expect(me().data.buZhouShan).toMatchObject({ curFloor: 337, maxFloor: 343, lead: 96 });
});

describe('a pass that is bought inside its mode', () => {
  async function buyPass(screen: View, passLayer: Parameters<typeof layer>[0], promise: string): Promise<void> {
    await screen.tap('btnBattlePass');
    expect(layer(passLayer).text).toContain(promise);
    await layer(passLayer).tap('btnUnlock');
    await layer('lyBattlePassBuy').tap('btn_buy');
    await (isOpen('lyVoucher') ? payWithVouchers() : payAtCashier());
    gui.closeLayer(passLayer);
    await wait();
  }

  it('adds a free sweep of the tower', async () => {
    await enter('rich');
    const tower = await open('lyLLClimbingTower');
    const sweeps = parseInt(tower.textOf('sdNumL')) + 1;
    await buyPass(tower, 'lyBattlePassCampTower', 'Free sweeps a day +1');
    const before = jade();
    for (let left = sweeps; left > 0; left--) {
      expect(tower.textOf('sdNumL')).toBe(`${left} left`);
      await tower.tap('btn_sd');
      await closeRewards();
    }
    expect(jade()).toBe(before);
  });

  it('adds a tenth to what the bouts of Mount Buzhou pay', async () => {
    await enter('rich', {
      arrange: ({ data }) => void Object.assign(data.buZhouShan, { curFloor: 36, maxFloor: 36 }),
    });
    const mountain = await open('lyBZSMain');
    await buyPass(mountain, 'lyBattlePassBuZhouShan', 'Mountain rewards +10%');
    const before = amountOf(me(), EResourceId.XIAN_SHI);
    await mountain.tap('btnFight');
    await playRun();
    expect(amountOf(me(), EResourceId.XIAN_SHI) - before).toBe(16_500);
  });

  it('adds a tenth to the reward of a floor of the flood, as shown and as paid', async () => {
    await enter('rich', {
      arrange: (player) => void Object.assign(runOf(player), { monsterHps: [0, 0, 0, 0, 0], events: [] }),
    });
    const map = await open('lyDYZSMain');
    await buyPass(map, 'lyBattlePassDaYuZhiShui', 'Flood rewards +10%');
    const before = amountOf(me(), CORE);
    await map.tap('cell0_0');
    // Floor 7 pays 120 cores.
    expect(amountOf(me(), CORE) - before).toBe(132);
    expect(layer('lyShowReward').texts).toContain('132');
  });
});
