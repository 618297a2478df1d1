/** Activating, raising, resetting and forgetting magic tools. */
import { SMCARD_PROTO } from '@/cards/cardProto';
import { faQiCandidates, faQiGoods, faQiSlotsOf, faQiUnlockCost } from '@/cards/gear/faQi/faQiRules';
import type { FaQiEntry } from '@/cards/gear/gearTypes';
import type { CardItem } from '@/cards/store/cardItem';
import { EStatusCode } from '@/core/constants/statusCode';
import { give, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { refuse, system } from '../../server/system';
import { changeCard, ownCard } from '../ownCards';
import { withSlot } from './pieces';

const { INVALID_PARAM } = EStatusCode;

const setTool = (player: Player, card: CardItem, idx: number, tool: FaQiEntry | null) =>
  changeCard(player, card, { faQi: withSlot(card.faQi, idx, tool) });

/**
 * Both actions differ only in the table fields they read and in what stays in the slot: a reset
 * leaves the tool at level 1, forgetting it leaves null.
 */
function undo(
  player: Player,
  action: 'reset' | 'forget',
  { uniqueId, idx = 0, id }: { uniqueId?: string; idx?: number; id?: number },
) {
  const card = ownCard(player, uniqueId);
  const tool = card?.faQi?.[idx];
  // The request must name the tool that is in the slot now, so one based on an outdated view
  // changes nothing.
  if (!card || !id || tool?.id !== id) return refuse(INVALID_PARAM);
  // For a reset these are `resetSpend` and `resetReturn`. Both must be read while `tool` still has
  // its old level, before the slot changes.
  const [cost, returns] = [faQiGoods(tool, `${action}Spend`), faQiGoods(tool, `${action}Return`)];
  if (!cost || !returns) return refuse(INVALID_PARAM);
  setTool(player, card, idx, action === 'reset' ? { id, lv: 1 } : null);
  return pay(player, cost) ?? { reward: give(player, returns) };
}

export default system({
  routes: {
    [SMCARD_PROTO.FAQI_UNLOCKFAQI](player, { uniqueId, idx = 0, id = 0 }) {
      const card = ownCard(player, uniqueId);
      // The star that opens this slot; an index beyond the card's slots gives undefined and is
      // refused below.
      const star = card && faQiSlotsOf(card)[idx];
      if (!card || !star || card.faQi?.[idx]?.id || !faQiCandidates(card).includes(id)) return refuse(INVALID_PARAM);
      if (card.star < star) return refuse(EStatusCode.CONDITION_NOT_MET);
      // `pay` returns a refusal or nothing, so the tool is set only after the cost has been paid.
      return pay(player, faQiUnlockCost(id)) ?? setTool(player, card, idx, { id, lv: 1 });
    },

    [SMCARD_PROTO.FAQI_LVLUPFAQI](player, { uniqueId, idx = 0 }) {
      const card = ownCard(player, uniqueId);
      const tool = card?.faQi?.[idx];
      if (!card || !tool?.id) return refuse(INVALID_PARAM);
      const cost = faQiGoods(tool, 'levelSpend');
      // A tool without a cost for its next level can't be raised any further.
      if (!cost) return refuse(EStatusCode.GEAR_AT_TOP);
      // A tool without a stored level counts as level 1, so its first raise stores 2.
      return pay(player, cost) ?? setTool(player, card, idx, { id: tool.id, lv: (tool.lv ?? 1) + 1 });
    },

    [SMCARD_PROTO.FAQI_RESETFAQI]: (player, request) => undo(player, 'reset', request),
    [SMCARD_PROTO.FAQI_FORGETFAQI]: (player, request) => undo(player, 'forget', request),
  },
});
