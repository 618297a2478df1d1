import { expect, it, vi } from 'vitest';
import {
  arrange,
  enter,
  finishBattle,
  isOpen,
  join,
  layer,
  loseNextReply,
  me,
  open,
  realm,
  refuseNext,
  skip,
  takeTips,
  until,
  wait,
} from '#play';
import { addAttack, addScore, bestOf, duels } from '#realm/sect/duel/duelGroup';
import { changeState, startRun, stateOf } from '#realm/sect/duel/duelRun';
import { sectIdOf } from '#realm/sect/sectRecords';
import { admit, expel, leaveSect, sectOf } from '#realm/sect/sects';
import { charactersIn } from '#realm/sect/sectViews';
import { amountOf, give } from '#realm/server/goods';
import { placeOf, setScore } from '#realm/social/rankings';
import { activityNormal } from '@/activities/normal/activityNormal';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ERankingType } from '@/core/constants/rankings';
import { convertNum, EStatusCode, getNumById, gxls } from '@/game';
import { duelTimes, EGuildFightState, phaseAt } from './duelRules';
import { guildFightMgr } from './guildFightMgr';
import { GuildFightProto } from './guildFightProto';

const ENTRANCE = 3;
const { GUILD_BATTLE_PERSONAL } = ERankingType;
const honour = () => getNumById(gxls.getter.getGuildBattleParam().battleMerit1[0]![0]);

async function goToTheGate(): Promise<void> {
  const home = await open('lyGuildFight');
  await wait(ENTRANCE);
  await home.tap('btnMatch');
  await until(() => isOpen('lyGuildFightBuyState'));
  await layer('lyGuildFightBuyState').tap('btnBuy');
  await wait(2.5);
}

const beatOne = async () => {
  await layer('lyGuildFightChallenge').tap('btnFight');
  await (await finishBattle()).tap('btnClose');
};

it('finds a rival, fights until nobody is left, and sums up the run', async () => {
  await enter('rich');
  await goToTheGate();
  expect([activityNormal.battle?.idx, activityNormal.battle?.count]).toEqual([[0], 4]);
  await beatOne();
  const { winCount, energy, died, jf, sect } = stateOf(me());
  expect([winCount, energy, died.length, sect === sectIdOf(me())]).toEqual([1, 460, 1, false]);
  expect(guildFightMgr.curHpPer).toBeGreaterThan(0.3);
  expect(jf).toBe(gxls.getter.calcBattleScore(1, realm().character(died[0]!)!.view.userInfo.lv));

  // Whoever is tired goes home.
  await arrange((player) => void (changeState(player).energy = 40));
  const before = honour();
  await beatOne();
  expect([isOpen('lyGuildFightChallenge'), isOpen('lyGuildFightOver'), honour() - before]).toEqual([false, true, 28]);
  expect(layer('lyGuildFightOver').textOf('score')).toBe(`+${stateOf(me()).jf}`);
  expect(layer('lyGuildFightOver').textOf('sectScore')).toMatch(/-\d+$/);
  await layer('lyGuildFightOver').tap('btnClose');
  expect([guildFightMgr.isMatched, guildFightMgr.myScore]).toEqual([false, stateOf(me()).jf]);
});

it('opens the gate of a rival whose answer was lost', async () => {
  await enter('rich', { arrange: (player) => void (changeState(player).matches.count = 0) });
  const [[fee, price]] = gxls.getter.getGuildBattleParam().battleMatchSpent;
  const held = getNumById(fee);
  const home = await open('lyGuildFight');
  await wait(ENTRANCE);
  loseNextReply(GuildFightProto.MATCH);
  await home.tap('btnMatch');
  await until(() => stateOf(me()).sect > 0);
  expect(amountOf(me(), fee)).toBe(held - price);
  await until(() => isOpen('lyGuildFightChallenge'), 30);
  expect([guildFightMgr.isMatched, isOpen('lyGuildFightMate')]).toEqual([true, false]);
  // Once the player has left it, the hourly news doesn't open it again.
  await until(() => isOpen('lyGuildFightBuyState'));
  await layer('lyGuildFightBuyState').tap('btnBuy');
  await wait(2.5);
  await layer('lyGuildFightChallenge').tap('btnClose');
  await skip({ hours: 1, minutes: 1 });
  expect(isOpen('lyGuildFightChallenge')).toBe(false);
});

it('sweeps a sect for who has the score, and takes revenge at a price', async () => {
  await enter('rich');
  await goToTheGate();
  const gate = layer('lyGuildFightChallenge');
  await gate.tap('btnSweep');
  expect(takeTips()).toEqual(['Opens at a personal score of 5000']);
  await arrange((player) => setScore(player, GUILD_BATTLE_PERSONAL, 6000));
  guildFightMgr.myScore = 6000;
  // Signs in a name are no markup.
  guildFightMgr.matchGuildInfo.name = 'Sky <u>';
  refuseNext(GuildFightProto.SWEEP, EStatusCode.DATA_CHANGE);
  await gate.tap('btnSweep');
  await gate.tap('btnSweep');
  expect(layer('lyGuildFightOver').text).toMatch(/Sky <u> lost \d+ of its members/);
  await layer('lyGuildFightOver').tap('btnClose');

  const goals = await open('lyGuildFightAchieveMain');
  const before = honour();
  await goals.tapText('Claim');
  await layer('lyShowReward').tap('ribbon');
  expect(honour() - before).toBe(15);

  const { battleRevengeSpent } = gxls.getter.getGuildBattleParam();
  await arrange((player) => give(player, [[battleRevengeSpent, 5]]));
  const held = getNumById(battleRevengeSpent);
  const log = await open('lyGuildFightLogMain', { idx: 1 });
  await log.tap('btnRevenge');
  await layer('lyOperatorResource').tap('btnOK');
  expect([getNumById(battleRevengeSpent), isOpen('lyGuildFightMate')]).toEqual([held - 1, true]);
  await until(() => isOpen('lyGuildFightChallenge'));
});

it("fights another player's sect, whose members see it, until the fights of the week are over", async () => {
  await enter('rich');
  const bo = await join('Bo');
  const [own, other] = [me(), bo.player].map((player) => sectOf(player)!);
  await arrange(() => void startRun(bo.player, own!));
  const { enemies } = (await bo.send(GuildFightProto.GET_INTO, {})).data!;
  await arrange(() => void (changeState(bo.player).energy = 40));
  const ext = JSON.stringify({ uid: enemies![0]!.uid });
  await bo.send('main.fightHandler.prepareAndReward', { type: EFightType.GUILD_BATTLE, ext });

  await arrange((player) => {
    startRun(player, other!);
    Object.assign(changeState(player), { idx: [0], died: [bo.uid], jf: 900 });
  });
  await open('lyGuildFight');
  await until(() => isOpen('lyGuildFightChallenge'));
  expect(layer('lyGuildFightChallenge').textOf('sectName')).toBe(other!.name);
  const log = await open('lyGuildFightLogMain');
  expect(log.texts).toEqual(expect.arrayContaining(['Bo', `Attacked ${own!.name}`]));
  await log.tap('btnClose');
  await skip({ days: 3, hours: 14, minutes: 1 });
  expect(isOpen('lyGuildFightChallenge')).toBe(false);
  // The run has ended with the week, and brings what a finished one does.
  expect(duels.read(me()).attacks.find(({ uid }) => uid === me().uid)).toMatchObject({
    to: other!.id,
    count: 1,
    lost: 270,
  });
  expect(placeOf(me(), GUILD_BATTLE_PERSONAL).score).toBe(50);
});

it('shows what others have done while the home was open', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const home = await open('lyGuildFight');
  await wait(ENTRANCE);
  await arrange((player) => addAttack(bo.player, sectIdOf(player), 3, 400));
  await home.tap('btnLog');
  const log = layer('lyGuildFightLogMain');
  expect(log.texts).toEqual(expect.arrayContaining(['Bo', 'Beat 3']));
  await log.tap('btnClose');

  await arrange((player) => {
    const mate = charactersIn(player.realm, sectOf(player)!).find(({ standIn }) => standIn)!;
    addScore(mate, 700);
  });
  await home.tap('btnAchieve');
  const goals = layer('lyGuildFightAchieveMain');
  await goals.tap('tab', 1);
  expect(goals.text).toContain(` ${convertNum(bestOf(me()))}/`);
});

it('pays the ranks on Sunday, and begins anew on Monday', async () => {
  await enter('rich');
  await until(() => guildFightMgr.sids.length > 0);
  await arrange((player) => setScore(player, GUILD_BATTLE_PERSONAL, 99_999));
  await skip({ days: 4 });
  const mails = me().data.mails.map(({ mailId }) => mailId);
  expect(mails).toEqual(expect.arrayContaining([110_001, 110_002]));
  expect(guildFightMgr.getCurrentState()).toBe(EGuildFightState.Reward);
  const home = await open('lyGuildFight');
  await skip({ days: 1 });
  expect(home.textOf('btnMatch')).toBe('Getting ready');
  const { attacks, best } = duels.read(me());
  expect([attacks, best, stateOf(me()).matches.count]).toEqual([[], undefined, 5]);
});

it('leaves nothing open for a player who is removed from the sect at the gate', async () => {
  await enter('rich');
  const bo = await join('Bo');
  await arrange((player) => void startRun(player, sectOf(bo.player)!));
  await open('lyGuildFight');
  await until(() => isOpen('lyGuildFightBuyState'));
  await arrange(expel);
  expect(isOpen('lyGuildFightBuyState')).toBe(false);
});

it('counts for a newcomer only what his sect reaches with him', async () => {
  await enter('rich');
  const bo = await join('Bo');
  const highest = await arrange((player) => {
    addScore(player, 500);
    leaveSect(bo.player);
    bo.player.data.sectLeaveTs = 0;
    expect(admit(bo.player, sectIdOf(player))).toBeUndefined();
    return bestOf(player);
  });
  expect([highest >= 500, bestOf(bo.player)]).toEqual([true, 0]);
  await arrange((player) => addScore(player, highest));
  expect(bestOf(bo.player)).toBeGreaterThan(highest);
});

it('knows the phases, the scores and the bonus', async () => {
  await enter('new');
  // In this week, Sunday has 23 hours.
  vi.stubEnv('TZ', 'Europe/Berlin');
  const at = (hour: number) => new Date(2027, 2, 22, hour).getTime();
  const times = duelTimes({ startTs: at(8), endTs: at(168) });
  const phases = [7, 8, 24, 143, 144, 168].map((hour) => EGuildFightState[phaseAt(times, at(hour), false)]);
  vi.unstubAllEnvs();
  expect(phases).toEqual(['NoStart', 'Readying', 'Fight', 'Fight', 'Reward', 'NoStart']);
  const { getter } = gxls;
  expect([getter.calcBattleScore(1, 40), getter.calcBattleScore(3, 60), getter.calcBattleScore(0, 60)]).toEqual([
    116, 163, 0,
  ]);
  expect(getter.calcBattleTotalScore(900)).toEqual({ getScore: 950, loseScore: 270 });
  expect([getter.calcBattleAttr(0, [1]), getter.calcBattleAttr(250, [0])]).toEqual([1200, 300]);
});

it('gives a free letter of challenge a day', async () => {
  await enter('rich');
  const gifts = await open('lyGuildFightGift');
  const letter = gxls.getter.getGuildBattleParam().battleRevengeSpent;
  const before = getNumById(letter);
  await gifts.part('gift', 'A letter a day').tap('btnBuy');
  expect(getNumById(letter)).toBe(before + 1);
});
