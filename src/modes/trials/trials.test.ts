import { describe, expect, it } from 'vitest';
import {
  alert,
  arrange,
  enter,
  finishBattle,
  isOpen,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { amountOf } from '#realm/server/goods';
import { fightMgr } from '@/battle/flow/fightMgr';
import { playback } from '@/battle/flow/playback';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { ELogId } from '@/core/constants/logIds';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { EResourceId, EStatusCode, gui } from '@/game';
import { part } from '@/ui';
import { liLianMgr } from './liLianMgr';
import { LiLianProto } from './liLianProto';

const jade = () => amountOf(me(), EResourceId.XIAN_YU);

async function closeRewards(): Promise<void> {
  expect(isOpen('lyShowReward')).toBe(true);
  gui.closeLayer('lyShowReward');
  await wait();
}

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
  expect(me().data.towerFloors[7]).toBe(2);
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

it('the heart demons go on until all cards fall, and start again after a reset', { timeout: 60_000 }, async () => {
  await enter('rich', {
    arrange: ({ data }) => void Object.assign(data.xinMo, { initFloor: 166, curFloor: 166, maxFloor: 166 }),
  });
  const screen = await open('lyXinMoChallenge');
  await screen.tap('btnTZ');
  await playRun();
  await layer('lyFightSuccess').tap('btnClose');
  const { curFloor, maxFloor, cardHpMpList } = me().data.xinMo;
  expect([curFloor, cardHpMpList.some(({ curHp }) => curHp)]).toEqual([maxFloor, false]);

  await screen.tap('btnTZ');
  await alert.confirm();
  expect([me().data.xinMo.curFloor, isOpen('lyBuffSelect')]).toEqual([166, true]);
});

it('the heart demon ranking pays by mail at the end of the day', async () => {
  await enter('rich');
  const rankMails = () => me().data.mails.filter(({ mailId }) => mailId === ELogId.MAIL_XIN_MO_RANK).length;
  const before = rankMails();
  await skip({ days: 1 });
  expect([before, rankMails()]).toEqual([0, 1]);
});

it('a round of Mount Buzhou is one run, whose first rewards are claimed once', { timeout: 60_000 }, async () => {
  await enter('rich');
  const mountain = await open('lyBZSMain');
  await mountain.tap('btnFight');
  await alert.confirm();
  await playRun();
  expect(layer('lyFightSuccess').text).toContain('12/12');
  await layer('lyFightSuccess').tap('btnClose');
  expect(mountain.textOf('roundL')).toBe('Level 4');

  await mountain.tap('btnReward');
  await layer('lyBZSRewards').tap('items pfItem');
  await closeRewards();
  expect(requestsTo(LiLianProto.GET_BU_ZHOU_SHAN_FIRST_REWARD)).toEqual([{ ids: [6, 9, 12] }]);
  expect(layer('lyBZSRewards').textOf('state', 0)).toBe('Claimed');
});

it('a defeat on Mount Buzhou ends the run and returns to the first bout', async () => {
  const climb = { initFloor: 169, curFloor: 171, maxFloor: 171, passNum: 2 };
  await enter('rich', { arrange: ({ data }) => void Object.assign(data.buZhouShan, climb) });
  const wounded = me().data.formations[10]!.map(({ uniqueId }) => ({ uniqueId, curHp: 1, curMp: 0 }));
  await arrange((player) => {
    player.data.buZhouShan.cardHpMpList = wounded.map((card, index) => (index ? { ...card, curHp: 0 } : card));
    player.notify({ fuBen: { buZhouShan: player.data.buZhouShan } });
  });
  await (await open('lyBZSMain')).tap('btnFight');
  await playRun();
  expect(layer('lyFightSuccess').text).toContain('2/12');
  expect(me().data.buZhouShan).toMatchObject({ curFloor: 169, maxFloor: 171, cardHpMpList: [] });
});
