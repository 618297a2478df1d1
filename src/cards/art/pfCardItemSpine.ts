import { sprintf_g } from '@/game';
import { type Label, type Node, UIBase } from '@/ui';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { cardRowOf } from '../cardValues';
import type { FigureView } from '../kit';

interface CardPicture {
  /** Null for an empty slot. */
  id: number | null;
  lv?: number;
  pos?: { x?: number; y?: number };
  /** Any value shrinks the figure to the cell's size. */
  scale?: { x?: number; y?: number };
}

const CELL_SCALE = 0.3;

/** A cell with a card's figure and level. */
export class PfCardItemSpine extends UIBase {
  cardSpine!: FigureView;
  /** Shown while there is no figure. */
  withoutSpf!: Node;
  lv!: Label;

  override setValue({ id, lv, pos, scale }: CardPicture): void {
    this.withoutSpf.active = true;
    this.lv.text = lv && cardRowOf(id ?? undefined) ? sprintf_g('LYWMZBCITYMAP_11', lv) : '';
    const { node } = this.cardSpine;
    if (pos) node.setPosition(pos.x ?? 0, pos.y ?? 0);
    if (scale) node.scale = CELL_SCALE;
    this.cardSpine.show(id, { folder: ECardSpineUrl.BIG, onShown: () => (this.withoutSpf.active = false) });
  }
}
