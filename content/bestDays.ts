/** What each mode pays whoever wins everything on its best day, such as the last of a season, for the economy's tests. */
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { exchangeOf, ROUNDS } from '@/modes/arena/xdzd/xdzdRules';

const { getter } = gxls;

const times = (num: number, goods: readonly Goods[] = []): Goods[] => goods.map(([id, amount]) => [id, num * amount]);

/** What the first place gets by these letters. */
const firstPlace = (...mails: ELogId[]): Goods[] =>
  mails.flatMap((mail) => goodsOf(getter.getByIdAndName(EXlsName.TXT_LOG, mail)?.rankingReward?.[0]?.[0]));

/** All coins go on each match, every bet is won, and the tasks are claimed before the first one. */
function wonBets(): Goods[] {
  const { xdzdGuessingFreeNumber, xdzdGuessingRedPacket, xdzdGuessingNumber } = getter.getXdzdPara();
  const tasks = rowsOf(EXlsName.XDZD_TASK).map(({ guessingReward }) => guessingReward);
  let coins = tasks.reduce((sum, reward) => sum + reward, xdzdGuessingFreeNumber);
  for (let round = 0; round < ROUNDS; round++) coins = (coins + xdzdGuessingRedPacket) * xdzdGuessingNumber;
  return exchangeOf(coins);
}

function wonMatches(): Goods[] {
  const goals = [getter.getArenaConfig('xldcSessionRewards'), getter.getArenaConfig('xldcWinTimeRewards')];
  const matches = getter.getArenaConfig('xldcChallCount')! + getter.getArenaConfig('xldcChallBuy')!;
  return [
    ...times(matches, getter.getArenaConfig('xldcWinReward')),
    ...goals.flatMap((list = []) => list.flatMap(([reward]) => goodsOf(reward))),
  ];
}

function wonDuels(): Goods[] {
  const duels = getter.getArenaConfig('liLianChallCount')! + getter.getArenaConfig('liLianChallBuy')!;
  return [
    ...times(duels, getter.getArenaConfig('liLianWinReward')),
    ...rowsOf(EXlsName.ARENA_REWARD).flatMap(({ reward = [] }) => reward),
  ];
}

function wonSteps(): Goods[] {
  const { jzjxFreeTime = 0, jzjxPayTime = 0, jzjxWinReward } = getter.getYyzcBaseConfig();
  return times(jzjxFreeTime + jzjxPayTime, jzjxWinReward);
}

export const bestDays = (): Record<string, Goods[]> => ({
  tournament: [...wonBets(), ...firstPlace(ELogId.MAIL_XDZD)],
  duels: [
    ...wonDuels(),
    ...firstPlace(ELogId.MAIL_LL_DAILY_REWARD, ELogId.MAIL_LL_SEASON_REWARD, ELogId.MAIL_LL_KUA_FU_SEASON_REWARD),
  ],
  'ladder of three teams': [...wonMatches(), ...firstPlace(ELogId.MAIL_XLDC)],
  'ladder of places': [...wonSteps(), ...firstPlace(ELogId.MAIL_JZJX, ELogId.MAIL_JZJX_DAY)],
});
