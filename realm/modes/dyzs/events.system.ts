import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EResultStatus } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { parseJsonList } from '@/core/data/json';
import { diceRateOf, eventRowOf, guardOf, isSlain } from '@/modes/dyzs/dyzsRules';
import { type DyzsEventRow, EDyzsEventType, type MerchantGood } from '@/modes/dyzs/dyzsTypes';
import { DaYuZhiShuiProto } from '@/modes/trials/liLianProto';
import type { DyzsEvent } from '@/modes/trials/trialTypes';
import { give, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { Refusal, refuse, system } from '../../server/system';
import { notifyRun, type Run, runOf, scaled } from './run';
import { buyGood } from './stock';

interface Visit {
  player: Player;
  run: Run;
  event: DyzsEvent;
  row: DyzsEventRow;
  params: number[];
}

/** An event disappears after its visit, unless it `stays`. */
type Outcome = { goods?: Goods[]; results?: EResultStatus[]; stays?: boolean } | Refusal;

/** The share of the stake that a lost dice game returns. */
const CONSOLATION = 0.5;

const visits: Partial<Record<EDyzsEventType, (visit: Visit) => Outcome>> = {
  [EDyzsEventType.KEY]({ run }) {
    run.key++;
    return {};
  },

  [EDyzsEventType.BOX]({ run, row }) {
    if (run.key < 1) return refuse(EStatusCode.NOT_ENOUGH_ITEM);
    run.key--;
    return { goods: row.content };
  },

  [EDyzsEventType.DICE]({ player, row, params: [index = -1] }) {
    const stake = row.content?.[index];
    if (!stake) return refuse(EStatusCode.INVALID_PARAM);
    const isWin = Math.random() < 0.5;
    const goods = scaled([stake], isWin ? diceRateOf(row) : CONSOLATION);
    return pay(player, [stake]) ?? { goods, results: [isWin ? EResultStatus.WIN : EResultStatus.FAIL] };
  },

  /** Each right answer earns its share of the prize. */
  [EDyzsEventType.ANSWER]({ event, row, params }) {
    const questions = parseJsonList<number>(event.param);
    if (params.length !== questions.length) return refuse(EStatusCode.INVALID_PARAM);
    const right = questions.filter(
      (id, index) => gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, id)?.result === params[index],
    );
    return { goods: scaled(row.reward ?? [], right.length / questions.length) };
  },

  /** An empty choice sends the merchant away. */
  [EDyzsEventType.SHOP]({ player, event, params: [index] }) {
    if (index === undefined) return {};
    const offers = parseJsonList<MerchantGood>(event.param);
    const goods = buyGood(player, offers[index]);
    event.param = JSON.stringify(offers);
    return goods instanceof Refusal ? goods : { goods, stays: true };
  },
};

const isNumbers = (value: unknown): value is number[] => Array.isArray(value) && value.every(Number.isInteger);

export default system({
  routes: {
    [DaYuZhiShuiProto.DYZS_DO_EVENT](player, { _id, params = [] }) {
      const run = runOf(player);
      const event = run.events.find((each) => each._id === _id);
      const row = eventRowOf(event?.id);
      if (!event || !row) return refuse(EStatusCode.EVENT_NOT_EXIST);
      if (!isSlain(run.monsterHps, guardOf(event.pos[0]))) return refuse(EStatusCode.NOT_OPEN);
      const visit = visits[row.type];
      if (!visit || !isNumbers(params)) return refuse(EStatusCode.INVALID_PARAM);

      const outcome = visit({ player, run, event, row, params });
      if (outcome instanceof Refusal) return outcome;
      if (!outcome.stays) run.events = run.events.filter((each) => each !== event);
      notifyRun(player, outcome.stays ? [] : [event]);
      return { reward: give(player, outcome.goods ?? []).items, results: outcome.results };
    },
  },
});
