/** What each mode pays whoever wins everything on its best day, such as the last of a season, for the economy's tests. */
import { gxls } from '@/config/gxls';
import { goodsOf, rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { MONSTERS } from '@/modes/dyzs/dyzsRules';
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

const { BATTLE_TASK, DYZS_BASE, JZFY_CHALLENGE, WMZB_REWARD, XKRQ_CHALLENGE } = EXlsName;

/** Everything that the rows of a table pay, as if all of them were claimed on one day. */
const claimed = (table: typeof BATTLE_TASK | typeof JZFY_CHALLENGE | typeof XKRQ_CHALLENGE): Goods[] =>
  rowsOf(table).flatMap(({ reward }) => goodsOf(reward));

/** The whole flood in one run, with every monster of each floor. */
const drainedFlood = (): Goods[] =>
  rowsOf(DYZS_BASE).flatMap(({ killReward = [], reward = [] }) => [...times(MONSTERS.length, killReward), ...reward]);

/** The highest prize for what the whole server has done to the evil god. */
const serverPrize = (): Goods[] =>
  goodsOf(getter.getByIdAndName(EXlsName.TXT_LOG, ELogId.MAIL_XSRQ_HARM)?.rankingReward?.at(-1)?.[0]);

export const bestDays = (): Record<string, Goods[]> => ({
  tournament: [...wonBets(), ...firstPlace(ELogId.MAIL_XDZD)],
  duels: [
    ...wonDuels(),
    ...firstPlace(ELogId.MAIL_LL_DAILY_REWARD, ELogId.MAIL_LL_SEASON_REWARD, ELogId.MAIL_LL_KUA_FU_SEASON_REWARD),
  ],
  'ladder of three teams': [...wonMatches(), ...firstPlace(ELogId.MAIL_XLDC)],
  'invasion of the void': claimed(XKRQ_CHALLENGE),
  'nine seals': claimed(JZFY_CHALLENGE),
  'evil god': [...firstPlace(ELogId.MAIL_XSRQ_RANKING), ...serverPrize()],
  flood: drainedFlood(),
  abyss: firstPlace(ELogId.MAIL_SYMY_SELF, ELogId.MAIL_SYMY_TEAM),
  'sect duels': [...claimed(BATTLE_TASK), ...firstPlace(ELogId.MAIL_GUILD_BATTLE_PERSONAL, ELogId.MAIL_GUILD_BATTLE)],
  'sect war': firstPlace(ELogId.MAIL_JMZZ_USER_REWARD, ELogId.MAIL_JMZZ_TOP_REWARD),
  'alliance war': [
    ...rowsOf(WMZB_REWARD).flatMap(({ reward }) => reward),
    ...firstPlace(ELogId.MAIL_WMZB_PERSON, ELogId.MAIL_WMZB_JM),
  ],
  'ladder of places': [...wonSteps(), ...firstPlace(ELogId.MAIL_JZJX, ELogId.MAIL_JZJX_DAY)],
});
