/*
 * Offers to reset or forget a magic tool. The config row for the tool's level supplies both the
 * cost and what comes back, and the dialog's OK callback sends the request only if the cost can be
 * paid at that moment. The result tells the caller whether a dialog was opened, not whether
 * anything was sent.
 */
import { EXlsName, gnet, gui, gxls, hasEnoughSpends } from '@/game';
import { SMCARD_PROTO } from '../cardProto';
import type { SkillDetailExt } from './skillTypes';

const ACTIONS = {
  reset: { route: SMCARD_PROTO.FAQI_RESETFAQI, texts: ['LYSKILLDETAIL_8', 'LYSKILLDETAIL_9', 'LYSKILLDETAIL_10'] },
  forget: { route: SMCARD_PROTO.FAQI_FORGETFAQI, texts: ['LYSKILLDETAIL_5', 'LYSKILLDETAIL_6', 'LYSKILLDETAIL_7'] },
} as const;

/** Shows what resetting or forgetting a magic tool costs and returns. False if its level doesn't allow that. */
export function offerFaQiReturn(action: keyof typeof ACTIONS, { cardUid, id = 0, idx, lv }: SkillDetailExt): boolean {
  const { getter } = gxls;
  const row = getter.getByIdAndName(EXlsName.FA_QI_RETURN, lv);
  // The action's key is also the column prefix: "reset" reads `resetSpend` and `resetReturn`. A
  // new key in `ACTIONS` therefore needs both columns in the table.
  const [costs, returns] = [row?.[`${action}Spend`], row?.[`${action}Return`]];
  if (!costs || !returns) return false;
  const { route, texts } = ACTIONS[action];
  const [title, des, spendDes] = texts;
  const spend = getter.getGoodsItemWithSelf(id, costs);
  const cb = () => {
    if (hasEnoughSpends(spend)) gnet.send(route, { uniqueId: cardUid, id, idx });
  };
  const rewards = getter.getGoodsItemWithSelf(id, returns);
  gui.openLayer('lyHunQiRecycle', { title, des, spendDes, rewards, spend: spend[0], ok: { cb } });
  return true;
}
