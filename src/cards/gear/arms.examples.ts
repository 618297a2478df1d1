import type { LayerExamples } from '@/ui/frame/base/layers';
import { CARDEQUIPTYPE } from '../cardTypes';
import { teamCards } from '../redPoints/hubDots';
import { wornIn } from './equipment/slotRules';
import { recycleFee, recycleReturn } from './hunQi/hunQiRules';

const { EQUIP1, FUBAO1, SHENQI } = CARDEQUIPTYPE;

/** The rich account's team wears everything. */
const card = () => teamCards()[0];
const worn = (slot: CARDEQUIPTYPE) => wornIn(card().equipment, slot) ?? { id: 0 };
const jade = () => ({ cardUid: card().uniqueId, eType: FUBAO1 - 1 });

export default {
  lySMCardEquipList: () => ({ type: FUBAO1, cUid: card().uniqueId }),
  lySMCardFuBaoUp: () => ({ fbId: worn(EQUIP1).id, cUid: card().uniqueId }),
  lyFuBaoChongZhu: jade,
  lyFuBaoChongZhuSelect: () => ({ ...jade(), id: worn(FUBAO1).id, _id: worn(FUBAO1)._id ?? '', locks: [] }),
  lyFuBaoSkillYuLan: { tuJianType: 1 },
  lyFuBaoQuench: jade,
  lyFubaoQuenchYuLan: () => ({ jadeId: worn(FUBAO1).id }),
  lySMSBUp: () => ({ idx: 0, data: { cardUid: card().uniqueId } }),
  lySMSBDetail: () => ({ cUid: card().uniqueId }),
  lySQForgeResult: () => ({
    ext: { oldWeaponInfo: { ...worn(SHENQI), lv: 50 }, curWeaponInfo: { ...worn(SHENQI), lv: 51 } },
  }),
  lyHunQiRecycle: () => ({
    title: 'LYHUNQIRECYCLE_0',
    des: 'LYHUNQIRECYCLE_1',
    spendDes: 'LYHUNQIRECYCLE_2',
    rewards: recycleReturn(worn(SHENQI)),
    spend: recycleFee(worn(SHENQI))[0],
    ok: { cb() {} },
  }),
  lyFaQiActivate: () => ({ cardUid: card().uniqueId, idx: card().faQi.length }),
  lyFaQiUpLv: () => ({ cardUid: card().uniqueId, idx: 0 }),
  lySMNewFaqi: () => ({ ext: card().faQi[0] ?? {} }),
} satisfies LayerExamples;
