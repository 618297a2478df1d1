/*
 * Runs the page that takes a card's stars back. It keeps no state of its own: `showDetails` works
 * out the price, the goods and the returned copies afresh from the record of the card that
 * `StarPage` holds, and `go` sends only that card's id.
 */
import { fill, part } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { cardMgr } from '../../cardMgr';
import { CAMPTYPE } from '../../cardTypes';
import { setInfoLittleCard } from '../../cells';
import type { SMCard } from '../../store/smCard';
import { listReturns, starResetOf } from '../returns';
import { StarPage } from './starPage';

/** Takes a card's stars back, and returns what they cost. */
export class PfZSDResetStar extends StarPage {
  protected override isListed(card: SMCard): boolean {
    // Cards of the `SHENG` camp stay out of the list even when their star has a reset row.
    return card.camp !== CAMPTYPE.SHENG && !!starResetOf(card);
  }

  protected override showDetails(): void {
    const record = this.card?.originData;
    const { spend = [], goods = [], copies } = (record && starResetOf(record)) ?? {};
    this.cost.show(spend);
    // The goods from `starResetOf` leave the gear out, so the record goes in too and `listReturns`
    // adds what the card wears.
    part(this, 'goods', GoodsRowView).show(listReturns(goods, record ? [record] : []));
    fill(this, { costBg: !!record, txtNode: !!record, pfCurItem: !!copies, copies: `×${copies?.num ?? 0}` });
    if (copies) setInfoLittleCard(part(this, 'pfCurItem'), { id: record?.id, star: copies.star });
  }

  protected override go(card: SMCard): void {
    this.confirm(card, 'PFZSDRESETSTAR_2', () => cardMgr.resetStar(card.uniqueId));
  }
}
