// These functions handle a tap on the exit or on an open event.
import { gnet, gui, gutil_char, type PendingRequest, showRewardsByLY } from '@/game';
import { parseJsonList } from '@/core/data/json';
import { liLianMgr } from '../../trials/liLianMgr';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../../trials/liLianProto';
import type { DyzsEvent, DyzsRecord } from '../../trials/trialTypes';
import { eventRowOf, floorRowOf } from '../dyzsRules';
import { EDyzsEventType, type MerchantGood } from '../dyzsTypes';

/** Returns the request, if the event sends one at once. */
export function visitEvent({ _id: eId, id: eventId, param }: DyzsEvent): PendingRequest | undefined {
  const { type, reward: rewards = [] } = eventRowOf(eventId) ?? {};
  if (type === EDyzsEventType.KEY) return gnet.request(DaYuZhiShuiProto.DYZS_DO_EVENT, { _id: eId });
  if (type === EDyzsEventType.BOX) gui.openLayer('lyDYZSSpecialBox', { eId, eventId });
  else if (type === EDyzsEventType.DICE) gui.openLayer('lyDYZSGuess', { id: eventId, eId });
  else if (!parseJsonList(param).length) return undefined;
  else if (type === EDyzsEventType.SHOP) {
    gui.openLayer('lyDYZSSpecialMerchant', { eId, shopItems: parseJsonList<MerchantGood>(param) });
  } else if (type === EDyzsEventType.ANSWER) {
    gui.openLayer('lyDYZSQuestions', {
      questionsArr: parseJsonList<number>(param),
      rewards,
      cb: (params) => gnet.request(DaYuZhiShuiProto.DYZS_DO_EVENT, { _id: eId, params }),
      onEventName: DaYuZhiShuiEvent.DYZS_DO_EVENT,
    });
  }
  return undefined;
}

/** The floor's reward is shown only once the server has paid it. */
export function enterNextFloor({ curFloor = 1, events = [], reward }: DyzsRecord): void {
  const leave = () => liLianMgr.getNextDYZSFloor().onEnd(() => reward?.length && showRewardsByLY(reward));
  if (!floorRowOf(curFloor + 1)) gui.tidTip('LYDYZSMAIN_12');
  else if (!events.length) leave();
  else gui.confirm(gutil_char('LYDYZSMAIN_8'), leave);
}
