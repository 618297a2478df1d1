import { gui, gutil_char, gxls, hasEnoughSpends } from '@/game';
import { createDialog, ETileListView, fill, type Layers, type Node, part, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { openCardSpendConfirmation } from '@/ui/frame/helpers/cardSpend';
import { SMCardEvent } from '../../cardEvents';
import { cardMgr } from '../../cardMgr';
import { cardNameOf } from '../../cardValues';
import { type CardCell, setInfoLittleCard, setInfoPowerFulCard } from '../../cells';
import type { ComposableCard } from '../../formulas/cardSpendAccessor';
import { CardFilter } from '../../spend/cardFilter';
import { universalItemOf } from '../../spend/spendRules';
import { itemSpendOf, requestItemOf, zsdMixGetAllCards } from './compositions';

interface Row {
  target: ComposableCard;
  picks: string[][];
  isSelected: boolean;
}

function drawMaterial(cell: CardCell, uniqueId: string): void {
  const item = universalItemOf(uniqueId);
  if (item) setInfoPowerFulCard(cell, { id: item });
  else setInfoLittleCard(cell, cardMgr.getCardByUuid(uniqueId) ?? {});
}

/** Every composition that the spare cards allow, each card used once. */
function possibleRows(star: number | undefined): Row[] {
  const filter = new CardFilter();
  const rows: Row[] = [];
  for (const target of zsdMixGetAllCards(star))
    for (let found = filter.compoundCard2(target); found.canCompound; found = filter.compoundCard2(target))
      rows.push({ target, picks: found.rcList, isSelected: true });
  return rows;
}

/** Composes several cards at once. */
export class LyZSDSelectAll extends UIBase {
  content!: Node;
  list!: ETileListView<Row>;

  private items: Row[] = [];

  override init(star: Layers['lyZSDSelectAll']): void {
    createDialog({ content: this.content, host: this, tid: 'REBIRTH_FUSE_ALL' });
    this.on(SMCardEvent.DFRECRUIT_MIX, () => gui.closeLayer(this));
    this.items = possibleRows(star || undefined);
    this.list.setRows(this.items, this.drawRow);
    fill(this, { btnSure: () => this.confirm() });
  }

  private drawRow(cell: TileNode, row: Row): void {
    const [first, ...others] = row.picks.flat();
    drawMaterial(part(cell, 'selfNode'), first);
    setInfoLittleCard(part(cell, 'compoundNode'), { ...row.target, lv: cardMgr.getCardByUuid(first)?.lv });
    part(cell, 'ScrollView', ETileListView<string>).setRows(others, drawMaterial, { effect: false });
    fill(cell, {
      tName: cardNameOf(row.target.id),
      selectIcon: row.isSelected,
      selectBtn: () => {
        input.cover();
        fill(cell, { selectIcon: (row.isSelected = !row.isSelected) });
      },
    });
  }

  private confirm(): void {
    const rows = this.items.filter(({ isSelected }) => isSelected);
    const costs = gxls.getter.addXlsGoods(...rows.map(({ target }) => itemSpendOf(target)));
    if (!rows.length) gui.tidTip('sameless_8');
    else if (!this.isWaiting && hasEnoughSpends(costs))
      openCardSpendConfirmation({
        cards: rows.flatMap(({ picks }) => picks.flat()),
        txt: gutil_char('LYCARDSPENDCONFIRMATION_1'),
        noTipKey: 'lyZSDSelectAll',
        cb: () => this.waitFor(cardMgr.mixCard(rows.map(({ target, picks }) => requestItemOf(target, picks)))),
      });
  }
}
