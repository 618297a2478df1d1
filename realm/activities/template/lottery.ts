/** Draws from a pool for tickets or currency. A part's id is that of its pool. */
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { drawPricesOf, paidWith } from '@/activities/template/drawCosts';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { getRandomWeight } from '@/core/math/random';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { amountOf, give, pay } from '../../server/goods';
import { addCount, countsOf } from '../../server/limits';
import { writeLog } from '../../server/logs';
import type { Player } from '../../server/player';
import { count } from '../../server/points';
import { refuse } from '../../server/system';
import { type Part, partTally, templateKinds } from './template';

/** The counts of a pool. The free draws come back every day. */
const [DRAWS, CURRENCY, FREE] = [0, 1, 2];
const ofTurn = (player: Player, part: Part) => partTally(player, part, 'draws');
const ofDay = (player: Player, part: Part) => partTally(player, part, 'draws', EPointCycleType.DAILY);

function drawsOf(player: Player, part: Part) {
  const { [DRAWS]: count = 0, [CURRENCY]: currency = 0 } = countsOf(player, ofTurn(player, part));
  return { count, currency, free: countsOf(player, ofDay(player, part))[FREE] ?? 0 };
}

/** Counts what an activity with a game of its own draws, for the tasks without a point. */
export const addDraws = (player: Player, part: Part, num: number): void =>
  addCount(player, ofTurn(player, part), DRAWS, num);

/** All draws that the player has made from an activity's pools in this turn. */
export const drawsInTurn = (player: Player, parts: readonly Part[]): number =>
  parts
    .filter(({ row }) => row.type === ETemplateSubActivity.LOTTERY)
    .reduce((sum, part) => sum + drawsOf(player, part).count, 0);

templateKinds[ETemplateSubActivity.LOTTERY] = {
  record: (player, part) => ({ lottery: drawsOf(player, part) }),

  draw(player, part, { num, spendType }) {
    const prices = drawPricesOf(part.row.id);
    if (!prices || (num !== 1 && num !== 10)) return refuse(EStatusCode.INVALID_PARAM);
    const payment = paidWith(prices, drawsOf(player, part), num, spendType, amountOf(player, prices.items[0][0]));
    if (!payment) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
    const refusal = pay(player, payment.costs);
    if (refusal) return refusal;

    addCount(player, ofTurn(player, part), DRAWS, num);
    if (payment.paidDraws) addCount(player, ofTurn(player, part), CURRENCY, payment.paidDraws);
    if (!payment.costs.length) addCount(player, ofDay(player, part), FREE, num);
    const prizes = gxls.getter.getByIdAndName(EXlsName.TEMPLATE_LOTTERY, part.row.id)!.rewards;
    const drawn = getRandomWeight(
      prizes.map((prize) => ({ prize, weight: prize[2] ?? 0 })),
      num,
    ).map(({ prize: [id, number] }): Goods => [id, number]);
    give(player, drawn);
    for (const prize of drawn) writeLog(player, logKind(part.row.id), 0, [...prize]);
    count(player, EPointKey.LOTTERY, num);
    return drawn.map(([id, number]) => ({ id, num: number }));
  },
};

/** Where the draws of a pool are logged, apart from the kinds of other logs. */
const logKind = (poolId: number) => 270_000 + poolId;

/** The player's latest draws from a pool in this turn. */
export const drawLogOf = ({ view }: Player, { row, turn }: Part) =>
  (view.logs[logKind(row.id)] ?? []).filter(({ ts }) => ts >= turn.startTs);
