/*
 * Lists the game's cards for the collection page from the config table, not from what the player
 * holds. A card counts as collected when cardMgr has a biography for it, which also decides its
 * shade and its dot.
 */
import { EXlsName, gui, rowsOf, sprintf_g } from '@/game';
import { fill, type TileNode } from '@/ui';
import { CARD_ITEM } from '../biography/biographyTypes';
import { cardMgr } from '../cardMgr';
import { setInfoBigCard } from '../cells';
import { hasBiographyReward } from '../redPoints/hubDots';
import { sortByKeys } from '../sortCard';
import { CardPage } from './cardPage';

/** Every card of the game, noblest first. Those that the player has never owned are shaded. */
export class PfSMMainCollectList extends CardPage<{ id: number }> {
  protected override listItems(camp: number): { id: number }[] {
    const all = rowsOf(EXlsName.CARD_BASE);
    const rows = all.filter(({ cardCamp }) => !camp || cardCamp === camp);
    const collected = rows.filter(({ id }) => cardMgr.getZhuanJiCardByID(id));
    // Both numbers follow the camp filter, so the line changes with the chosen camp.
    fill(this, { collected: sprintf_g('CARD_COLLECTED', collected.length, rows.length) });
    // Negated keys put high values first. Being collected weighs most: a collected card of quality
    // 3 stands before an uncollected one of quality 5.
    return sortByKeys(rows, (row) => [-Number(collected.includes(row)), -row.quality, -row.cardCamp, row.id]).map(
      ({ id }) => ({ id, type: CARD_ITEM }),
    );
  }

  protected override drawItem(cell: TileNode, { id }: { id: number }): void {
    const biography = cardMgr.getZhuanJiCardByID(id);
    setInfoBigCard(cell, { id });
    fill(cell, {
      mask: !biography,
      nRedNode: hasBiographyReward(biography),
      '.': () => gui.openLayer('lySMCardZhuanJi', { idx: 0, data: { cardID: id, items: this.items } }),
    });
  }
}
