import { gnet, gxls } from '@/game';
import type { LayerExamples } from '@/ui/frame/base/layers';
import { liLianMgr } from '../trials/liLianMgr';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../trials/liLianProto';
import { eventRowOf } from './dyzsRules';
import { EMedicine } from './supplies/medicine';

const eId = 'example';

export default {
  lyDYZSShenMoChanllenge: () => {
    const cards = liLianMgr.getDaYuZhiShuiCards();
    return { mIdx: 2, selectCard: cards[1]!, cards, chooseCb() {}, fightCb() {} };
  },
  lyDYZSGuess: { id: 6, eId },
  lyDYZSSpecialBox: { eventId: 4, eId },
  lyDYZSSpecialMerchant: () => {
    const ids = gxls.getter.getGlobalParamById('dyzsGoods') ?? [];
    return { eId, shopItems: ids.slice(0, 3).map((id, num) => ({ id, num: 2 - num })) };
  },
  lyDYZSQuestions: () => ({
    questionsArr: [1977001, 1977002, 1977009],
    rewards: eventRowOf(7)?.reward ?? [],
    cb: (params) => gnet.request(DaYuZhiShuiProto.DYZS_DO_EVENT, { _id: eId, params }),
    onEventName: DaYuZhiShuiEvent.DYZS_DO_EVENT,
  }),
  lyDYZSMedicine: { type: EMedicine.CURE },
} satisfies LayerExamples;
