import { gui, sprintf_g } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Layers,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { SMCardEvent } from '../../../cardEvents';
import { nameColorOnPaper, tapOrHold } from '../../kit';
import { neiDanParam } from '../neiDanRules';
import { type BagPill, compoundCandidates, stillCandidates } from '../ownPills';
import { isOnTab, setNeiDanItemInfo, suitTabs } from '../pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `list` is what has been chosen so far. The answer is the event `NEIDAN_COMPOSE_SELECT`. */
    lyNeiDanComposeSelect: { list: readonly BagPill[] };
  }
}

/** Picks the pills to compound. */
export class LyNeiDanComposeSelect extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  grid!: ETileListView<BagPill>;

  private _candidates: BagPill[] = [];
  private _chosen: BagPill[] = [];
  private _tab = 0;

  override init({ list }: Layers['lyNeiDanComposeSelect']): void {
    createDialog({ content: this.content, host: this, tid: 'LYNEIDAN_6' });
    this.on(BagEvent.BAG_CHANGE, () => this.reload(this._chosen));
    this.reload(list);
    this.tabs.setTabs(suitTabs(), (tab) => {
      this._tab = tab;
      this.draw(false);
    });
    fill(this, {
      btnSure: () => {
        this.emit(SMCardEvent.NEIDAN_COMPOSE_SELECT, this._chosen);
        gui.closeLayer(this);
      },
    });
  }

  private reload(chosen: readonly BagPill[]): void {
    const pills = compoundCandidates();
    this._chosen = stillCandidates(chosen, pills);
    this._candidates = [...new Set([...this._chosen, ...pills])];
    this.draw();
  }

  private draw(keepPos = true): void {
    this.grid.setRows(
      this._candidates.filter((pill) => isOnTab(pill, this._tab)),
      this.drawPill,
      { keepPos },
    );
    fill(this, { lbCount: sprintf_g('LYNEIDAN_11', this._chosen.length, neiDanParam('compound')) });
  }

  private drawPill(cell: TileNode, pill: BagPill): void {
    const item = part(cell, 'pfItem');
    setNeiDanItemInfo(item, pill, false);
    fill(cell, {
      mask: this._chosen.includes(pill),
      tName: { text: getItemNameByID(pill.id), color: nameColorOnPaper(pill.id) },
    });
    tapOrHold(
      item,
      () => this.toggle(pill),
      () => showItemDetail(pill, ITEM_DETAIL_TYPE.BAG, pill.num),
    );
  }

  private toggle(pill: BagPill): void {
    const { _chosen: chosen } = this;
    if (chosen.includes(pill)) this._chosen = chosen.filter((each) => each !== pill);
    else if (chosen.length >= neiDanParam('compound')) gui.tidTip('LYNEIDAN_10');
    else if (chosen.length && chosen[0].id !== pill.id) gui.tidTip('LYNEIDAN_35');
    else chosen.push(pill);
    this.draw();
  }
}
