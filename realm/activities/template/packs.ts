/** One seller for the packs of all template activities. */
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import { packGoods } from '@/activities/template/packs/packRules';
import { activityOfPack, contentsOf, partOfPack } from '@/activities/template/templateRules';
import type { TemplateParts } from '@/activities/template/templateTypes';
import { goodsOf } from '@/config/lookups/tableRows';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { purchasesOf } from '../../recharge/orders.system';
import type { Product } from '../../recharge/products';
import type { Player } from '../../server/player';
import { Refusal, refuse } from '../../server/system';
import { turnOf } from '../activities';
import { keyOfTemplate, notifyTemplate, openPart, type Part, templateKinds } from './template';

/** The types of RECHARGE rows that belong to template activities. */
const TYPES = [
  ERechargeType.TEMPLATE,
  ERechargeType.SHEN_KA,
  ERechargeType.SHEN_QI,
  ERechargeType.SHEN_QI_OPTION,
  ERechargeType.XJRHD_YDSH,
  ERechargeType.LDHD_STAR,
  ERechargeType.LDHD_LIBAO,
  ERechargeType.LDHD_PASS,
  ERechargeType.DXJRHD_QIYUAN_LIBAO,
  ERechargeType.DXJRHD_QXCS_LIBAO,
  ERechargeType.DXJRHD_LONGFU_PASS,
  ERechargeType.DXJRHD_HYSH,
  ERechargeType.YFDZ_PASS,
  ERechargeType.JRZX,
];

/** The running part that sells a pack. An order's `giftId` may be the activity or the pass, so the pack itself decides. */
function partSelling(player: Player, rechargeId: number): Part | Refusal {
  // The activity and its part are looked up from the pack's id alone, so a caller has nothing else
  // to pass.
  const activityId = activityOfPack(rechargeId);
  const row = partOfPack(activityId, rechargeId);
  const part = row && openPart(player, activityId, row);
  // A pack without a part, an activity that isn't running and a part that can't be opened all end
  // in the same SALE_CLOSED, whatever status `openPart` gave.
  return part && !(part instanceof Refusal) ? part : refuse(EStatusCode.SALE_CLOSED);
}

/**
 * One object serves all the types above. `offer` settles the goods or refuses, while `deliver`
 * only runs what the part does beside them and sends the new record.
 */
const pack: Product = {
  offer(player, purchase) {
    const part = partSelling(player, purchase.row.id);
    if (part instanceof Refusal) return part;
    // The kind's `pack` hook replaces the row's own reward, as for a task pass that adds rewards
    // already claimed. A Refusal from the hook isn't nullish, so it is returned and doesn't fall
    // back to the row's reward.
    return templateKinds[part.row.type]?.pack?.(player, part, purchase) ?? goodsOf(purchase.row.reward);
  },
  deliver(player, purchase) {
    const part = partSelling(player, purchase.row.id);
    if (part instanceof Refusal) return;
    // The hook has to run before the record is sent, or the client would get the state from before
    // the purchase.
    templateKinds[part.row.type]?.sold?.(player, part, purchase);
    notifyTemplate(player, part.activityId);
  },
  roundOf(player, { id }) {
    const key = keyOfTemplate(activityOfPack(id));
    // 0 stands for an activity that isn't registered as well as for one without a turn.
    return (key && turnOf(player, key)?.round) || 0;
  },
};
export const templatePacks = Object.fromEntries(TYPES.map((type) => [type, pack]));

/** How often the player has bought each of these packs in this turn. */
export function boughtOf(player: Player, packs: readonly number[]) {
  const record = purchasesOf(player);
  // Each id asked for gets an entry: with packs 5 and 7 of which only 5 was bought, 7 still
  // appears as `{ num: 0 }`.
  return { record: Object.fromEntries(packs.map((id) => [id, record[id] ?? { num: 0 }])) };
}

/**
 * Builds a kind that only reports purchases, under the given member. Several parts may fill the
 * same member, as `join` merges their entries by pack id.
 */
const shelf = (member: 'recharge' | 'rechargeOption') => ({
  record: (player: Player, { row }: { row: Parameters<typeof contentsOf>[0] }): TemplateParts => ({
    [member]: boughtOf(player, contentsOf(row)),
  }),
});
templateKinds[ETemplateSubActivity.RECHARGE] = shelf('recharge');
templateKinds[ETemplateSubActivity.RECHARGE_OPTION] = {
  ...shelf('rechargeOption'),
  // The goods depend on the choices in `idxArr`. Choices for which `packGoods` returns nothing
  // refuse the offer.
  pack: (_player, _part, { row, idxArr }) => packGoods(row.id, idxArr) ?? refuse(EStatusCode.INVALID_PARAM),
};
