import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import type { PrivilegeRow } from '@/recharge/rechargeRows';
import { EBuyPayType } from '@/recharge/rechargeTypes';
import { idsOf } from '../ids';
import { table, type TableSource } from '../table';
import { rewards, sales } from './sale';

/** A privilege card that is bought once a period. Its `price` is an amount of money, or goods. */
export interface PrivilegeCard extends Omit<PrivilegeRow, 'priceType' | 'limit' | 'reward' | 'txtDesc'> {
  name: string;
  desc: string;
  goods: Goods[];
}

/** The id of a card's text, reward and sale. */
const idOf = (card: number) => idsOf('recharge')(card);

/** Privilege cards with their texts, rewards and sales. A mode adds its card when it applies the effect. */
export const privileges = (cards: readonly PrivilegeCard[]): TableSource[] => [
  table(
    EXlsName.PRIVILEGE,
    cards.map(({ name: _name, desc: _desc, goods: _goods, ...row }) => ({
      ...row,
      ...(Array.isArray(row.price)
        ? { priceType: EBuyPayType.COMMON }
        : { priceType: EBuyPayType.PAY, price: idOf(row.id) }),
      limit: 1,
      reward: idOf(row.id),
      txtDesc: idOf(row.id),
    })),
  ),
  table(
    EXlsName.TXT_DESC,
    cards.map(({ id, name, desc }) => ({ id: idOf(id), name, desc })),
  ),
  rewards(cards.map(({ id, goods }) => ({ id: idOf(id), goods }))),
  ...sales(
    cards.flatMap(({ id, name, price }) =>
      Array.isArray(price) ? [] : { id: idOf(id), type: ERechargeType.PRIVILEGE, name, money: price },
    ),
  ),
];
