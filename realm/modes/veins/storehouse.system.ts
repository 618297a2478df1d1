import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { storeTier } from '@/modes/veins/veinRules';
import { VEINS_LINK } from '@/modes/veins/veinTypes';
import { isLinkOpen } from '../../server/links';
import { refuse, system } from '../../server/system';

export default system({
  rechargeParts: {
    // Also before the mountain opens, since nothing sends it when that happens.
    mountainRecharge: ({ view }) => ({ id: view.mountain.tier, jf: view.mountain.points }),
  },

  products: {
    [ERechargeType.SGLM]: {
      offer(player, { row, giftId }) {
        if (!isLinkOpen(player, VEINS_LINK)) return refuse(EStatusCode.SALE_CLOSED);
        const gift = gxls.getter.getByIdAndName(EXlsName.SHANG_GU_LING_MAI_GIFT, giftId);
        return gift?.pay === row.id ? goodsOf(row.reward) : refuse(EStatusCode.INVALID_PARAM);
      },
    },
    /** Each part of the storehouse is emptied once, when it is full. What it could not hold goes into the next one. */
    [ERechargeType.CORNUCOPIA]: {
      offer(player, { row, giftId }) {
        const { tier, points } = player.view.mountain;
        const wanted = storeTier(giftId);
        if (wanted?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
        return giftId === tier && points >= wanted.endPace
          ? goodsOf(row.reward)
          : refuse(EStatusCode.CONDITION_NOT_MET);
      },
      deliver({ data: { mountain } }, { giftId }) {
        mountain.points -= storeTier(giftId)!.endPace;
        mountain.tier++;
      },
    },
  },
});
