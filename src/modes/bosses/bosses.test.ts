import { describe, expect, it } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  finishBattle,
  hasDot,
  isOpen,
  join,
  layer,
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
  whileDelayed,
} from '#play';
import { amountOf } from '#realm/server/goods';
import { sectById, sectOf } from '#realm/sect/sects';
import { writeLog } from '#realm/server/logs';
import { linkOfLayer } from '#realm/social/prizes';
import { placeOf, setScore, standingsOf } from '#realm/social/rankings';
import { ActivityProto } from '@/activities/activityProto';
import { FightProto } from '@/battle/sim/kinds/fightProto';
import { EFormationType } from '@/cards/formation/formationTypes';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { EResourceId, EStatusCode, gui } from '@/game';
import { userMgr } from '@/player/userMgr';
import { SJRankingProto } from '@/ranks/rankTypes';
import { allBosses } from './jzfy/jzfyRules';
import { XkrqDot } from './xkrq/xkrqMgr';

const jade = () => amountOf(me(), EResourceId.XIAN_YU);
/** Leaves out the sample mails that the rich account starts with. */
const mailsOf = (id: ELogId) => me().view.mails.filter(({ mailId, _id }) => mailId === id && !_id.startsWith('sample'));

async function endBattle(): Promise<string> {
  const result = await finishBattle();
  const { text } = result;
  await result.tap('btnClose');
  return text;
}

async function closeRewards(): Promise<void> {
  gui.closeLayer('lyShowReward');
  await wait(1);
}

describe('the evil god', () => {
  it('is closed on its day off, opens by itself, and pays each rank once', async () => {
    await enter('rich');
    const god = await open('lyXSRQMain');
    await god.tap('btnChanllenge');
    expect(takeTips()).toEqual(['Open Tue, Thu, Sat, Sun, 10:00–23:00']);

    await skip({ days: 1, hours: 1 });
    expect([god.has('player'), god.textOf('name0')]).toEqual([false, expect.not.stringContaining('Vacant')]);
    await god.tap('btnSaoDang');
    expect(takeTips()).toEqual(['Fight once today before you sweep']);

    await god.tap('btnChanllenge');
    expect(await endBattle()).toMatch(/damage\D*[1-9]/i);
    const harm = me().view.xsrq.lastHarm;
    expect(harm).toBeGreaterThan(100_000);
    for (let sweeps = 0; sweeps < 2; sweeps++) {
      await god.tap('btnSaoDang');
      await alert.confirm();
      await closeRewards();
    }
    expect([god.textOf('getNumLb'), placeOf(me(), ERankingType.XSRQ).score]).toEqual(['Tries left: 0', 3 * harm]);

    const before = jade();
    await god.tap('btnChanllenge');
    refuseNext('main.xsrqHandler.buyNum', EStatusCode.NOT_OPEN);
    await layer('lyBuyTips').tap('btnOk');
    await layer('lyBuyTips').tap('btnOk');
    expect([isOpen('lyBuyTips'), god.textOf('getNumLb'), before - jade()]).toEqual([false, 'Tries left: 1', 50]);

    const { rank } = placeOf(me(), ERankingType.XSRQ);
    await skip({ days: 4 });
    expect(mailsOf(ELogId.MAIL_XSRQ_RANKING).map(({ param }) => param)).toEqual([[String(rank)]]);
    expect(mailsOf(ELogId.MAIL_XSRQ_HARM)).toHaveLength(1);
    expect([god.has('player'), god.textOf('getNumLb'), god.textOf('attack')]).toEqual([true, 'Tries left: 3', '0']);
  });

  it('claims no rank in the rewards dialog before the ranking has arrived', async () => {
    await enter('rich', { at: '2027-03-04T20:00' });
    await arrange((player) => setScore(player, ERankingType.XSRQ, 1));
    await whileDelayed(SJRankingProto.GET_RANKING, async () => {
      gui.openLayer('lyActivityXSRQRank');
      await until(() => isOpen('lyActivityXSRQRank'));
      expect((await open('lyXSRQRankReward')).text).not.toContain('Unranked');
    });
    expect(layer('lyXSRQRankReward').textOf('myItem desc')).toBe(String(placeOf(me(), ERankingType.XSRQ).rank));

    gui.closeLayer('lyXSRQRankReward');
    refuseNext(SJRankingProto.GET_RANKING, EStatusCode.NOT_OPEN);
    expect((await open('lyXSRQRankReward')).textOf('myItem desc')).toBe('Not available');
  });

  it('calls the player at login, and can be fought after a refused fight', async () => {
    await enter('rich', { at: '2027-03-04T11:00', home: true });
    await until(() => isOpen('lyXSRQTip'), 10);
    await layer('lyXSRQTip').tap('btnGo');
    const god = layer('lyXSRQMain');
    refuseNext(FightProto.CHAIN_FIGHT, EStatusCode.NOT_OPEN);
    await god.tap('btnChanllenge');
    await god.tap('btnChanllenge');
    await endBattle();
    expect(god.textOf('getNumLb')).toBe('Tries left: 2');
  });
});

it('have others to compete with for a player who unlocks them in mid-hour', async () => {
  await enter('new', { at: '2027-03-04T13:10' });
  await arrange((player) => startAtLevel(player, 60));
  await open('lyXSRQMain');
  const { XSRQ, XKRQ, JZFY } = ERankingType;
  const boards = [XSRQ, XKRQ, { type: JZFY, part: allBosses()[0]!.id }];
  expect(boards.filter((board) => !standingsOf(me(), board).length)).toEqual([]);
});

describe('the void invasion', () => {
  it('runs from its announcement over fights and goals to the rank mails', async () => {
    await enter('rich');
    const page = await open('lyActivityXKRQ');
    await page.tap('fightBtn');
    expect(takeTips()).toEqual(['The invader is not here now']);

    await skip({ hours: 3 });
    for (let fights = 0; fights < 3; fights++) {
      await page.tap('fightBtn');
      expect(await endBattle()).toMatch(/Points earned: [1-9]/);
    }
    await page.tap('fightBtn');
    expect([takeTips(), page.textOf('bossCount')]).toEqual([['You have no fights left'], 'Fights 3/3']);

    const before = jade();
    expect(hasDot(XkrqDot.PERSON)).toBe(true);
    await page.tap('btnChallenge');
    await layer('lyXKRQChallenge').tapText('Claim');
    expect([jade() > before, hasDot(XkrqDot.PERSON)]).toEqual([true, false]);

    const { rank } = placeOf(me(), ERankingType.XKRQ);
    await skip({ days: 3 });
    expect(mailsOf(ELogId.MAIL_XKRQ).map(({ param }) => param)).toEqual([[String(rank)]]);
  });

  it('is shown as running after a reconnection, if it began meanwhile', async () => {
    await enter('rich', { at: '2027-03-03T23:10' });
    const page = await open('lyActivityXKRQ');
    await cutConnection(() => skip({ hours: 14 }));
    await wait(2);
    expect(page.textOf('activityTimeLabel')).toMatch(/^Ends in/);
  });

  it('shows on the page of the sects what the player has just fought for', async () => {
    await enter('rich', { at: '2027-03-04T13:30' });
    const page = await open('lyActivityXKRQ', { idx: 1 });
    const before = page.textOf('ownRow lbScore');
    await page.tapText('Invader');
    await page.tap('fightBtn');
    await endBattle();
    await page.tapText('Sects');
    expect(page.textOf('ownRow lbScore')).not.toBe(before);
    expect(page.part('ownRow').texts).toContain(sectOf(me())!.name);
  });

  it('has the sects on a tab beside the players while the server is young', async () => {
    await enter('new', { at: '2027-03-04T13:30', arrange: (player) => startAtLevel(player, 60) });
    const page = await open('lyActivityXKRQ');
    await page.tapText('Sects');
    const [leader] = standingsOf(me(), ERankingType.XKRQ_JM);
    expect(page.texts).toContain(sectById(realm(), Number(leader!.id))!.name);
  });

  it('plunders only in the last stage, and only the player who was picked', async () => {
    await enter('rich');
    await skip({ hours: 3 });
    // Others have fought meanwhile.
    expect(hasDot(XkrqDot.SERVER)).toBe(true);
    const bo = await join('Bo');
    await arrange(() => {
      bo.player.data.formations[EFormationType.DEFAULT]!.splice(1);
      for (const type of [ERankingType.XKRQ, ERankingType.XKRQ_KF]) setScore(bo.player, type, 1e9);
    });
    const page = await open('lyActivityXKRQ');
    await page.tap('btnPlunder');
    expect(takeTips()).toEqual(['Plundering opens at 19:00']);

    await skip({ hours: 7 });
    userMgr.requestOtherUser(bo.uid, EFormationType.DEFAULT, false);
    await wait(2);
    expect(requestsTo(FightProto.DATA_RESULT)).toEqual([]);

    await page.tap('btnPlunder');
    expect(await endBattle()).toContain('Points taken: 100M');
    expect([me(), bo.player].map((each) => placeOf(each, ERankingType.XKRQ).score)).toEqual([1e8, 9e8]);
    expect(JSON.stringify(bo.pushes)).toContain('"xkrq":true');
    await page.tap('btnRecord');
    expect(layer('lyActivityXKRQRecord').textOf('line')).toBe('You defeated Bo and took 100000000 points.');
    await layer('lyActivityXKRQRecord').tap('btnClose');

    // Two defeats are all that anybody has to bear.
    await page.tap('btnPlunder');
    await endBattle();
    await page.tap('btnPlunder');
    expect(takeTips()).toEqual(['This player can’t be plundered again today']);
  });
});

it('tells of a plunder that happened while the line was down, until the player has read of it', async () => {
  await enter('rich', { at: '2027-03-03T20:00' });
  expect(hasDot(XkrqDot.RECORD)).toBe(false);
  await cutConnection(() =>
    arrange((player) => writeLog(player, ELogId.LOG_XKRQ_FIGHT, ELogId.LOG_XKRQ_ROBBED, ['Bo', 5])),
  );
  await wait(1);
  expect(hasDot(XkrqDot.RECORD)).toBe(true);
  const log = await open('lyActivityXKRQRecord');
  expect(log.textOf('line')).toContain('Bo');
  await log.tap('btnClose');
  await relogin();
  await wait(1);
  expect(hasDot(XkrqDot.RECORD)).toBe(false);
});

describe('the nine seals', () => {
  it('run from their announcement over a fight and its goals to the rank mail', async () => {
    await enter('rich');
    await (await open('lyJZFYMain')).tap('btnTaoFa');
    expect(takeTips()).toEqual(['The event has not started yet']);

    await skip({ hours: 2 });
    const beast = await open('lyJZFYFight', { id: 1 });
    await beast.tap('btnTaoFa');
    expect(await endBattle()).toMatch(/Damage dealt to the seal: [1-9]/);
    await beast.tap('btnTaoFa');
    expect([takeTips(), beast.textOf('numTxt')]).toEqual([
      ['You have already fought this beast today'],
      'Tries left: 1/2',
    ]);

    await beast.tap('btnStageReward');
    await layer('lyActivityJZFYRewards').tapText('Claim');
    await closeRewards();
    expect(layer('lyActivityJZFYRewards').textOf('task text')).toContain('200K');
    expect(requestsTo(ActivityProto.GET_JZFY_RECEIVEREWARD)).toHaveLength(1);
    for (const name of ['lyActivityJZFYRewards', 'lyJZFYFight']) gui.closeLayer(name);

    await skip({ hours: 11, minutes: 30 });
    const { rank } = placeOf(me(), { type: ERankingType.JZFY, part: 1 });
    const overview = layer('lyJZFYMain');
    while (overview.has('btnLeft')) await overview.tap('btnLeft');
    expect(overview.textOf('svSouLing lbRank')).toBe(`Rank ${rank}`);
    await skip({ days: 2 });
    expect(mailsOf(ELogId.MAIL_JZFY).map(({ param }) => param)).toEqual([[String(rank)]]);
    const link = String(linkOfLayer('lyJZFYMain'));
    expect(mailsOf(ELogId.MAIL_PRIZES).filter(({ param }) => param[0] === link)).toHaveLength(1);
    expect((await open('lyJZFYMain')).textOf('svSouLing lbRank'), 'an earlier result').toBe(`Rank ${rank}`);
  });

  it('show the ranking that was picked last on a slow line, with the servers and exact goals', async () => {
    await enter('rich', { at: '2027-03-03T12:00' });
    const overview = await open('lyJZFYMain');
    await whileDelayed(ActivityProto.GET_JZFY_GETRANKING, async () => {
      await overview.tapText('This server');
      await overview.tapText('All servers');
    });
    expect(overview.textOf('rankRow')).toMatch(/S\d+.*Power/);
    expect((await open('lyActivityJZFYRewards')).text).toContain('1.6M damage');
  });

  it.each([
    ['07:30', 'The event has not started yet'],
    ['23:30', 'It is over'],
  ])('say at %s why nobody can fight them', async (time, reason) => {
    await enter('rich', { at: `2027-03-03T${time}` });
    await (await open('lyJZFYMain')).tap('btnTaoFa');
    expect(takeTips()).toEqual([reason]);
  });

  it('ask the player to enter again when they go across servers', async () => {
    await enter('new', { arrange: (player) => startAtLevel(player, 30) });
    await skip({ days: 6, hours: 2 });
    expect((await open('lyJZFYMain')).text).not.toContain('All servers');
    await skip({ hours: 22 });
    await alert.confirm();
    expect(isOpen('lyJZFYMain')).toBe(false);
    expect((await open('lyJZFYMain')).text).toContain('All servers');
  });

  it('walk the player to the beast on the map', async () => {
    await enter('rich', { home: true });
    await skip({ hours: 2 });
    await (await open('lyJZFYMain')).tap('btnTaoFa');
    await until(() => isOpen('lyJZFYFight'), 60);
    expect(layer('lyJZFYFight').textOf('bossname')).toBe('Xuanming');
  });
});
