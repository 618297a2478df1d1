import { gnet, gui } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  ink,
  type Layers,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { ITEM_DETAIL_TYPE } from '@/items/itemTypes';
import { SMCARD_PROTO } from '../../cardProto';
import type { ENeiDanType } from '../gearTypes';
import { drawWearRow, EWearAction } from '../kit';
import { type BagPill, bagPills } from './ownPills';
import { isOnTab, mainLines, positionName, setNeiDanItemInfo, suitTabs } from './pillTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNeiDanSelect: { cardUid: string; pos: ENeiDanType };
  }
}

/** Picks the pill for one position of a card. */
export class LyNeiDanSelect extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<BagPill>;

  private _place!: Layers['lyNeiDanSelect'];
  private _tab = 0;

  override init(place: Layers['lyNeiDanSelect']): void {
    this._place = place;
    createDialog({ content: this.content, host: this, tid: 'LYNEIDAN_6', rows: this.list });
    this.on(BagEvent.BAG_CHANGE, this.refresh);
    this.tabs.setTabs(suitTabs(), (tab) => {
      this._tab = tab;
      this.refresh();
    });
  }

  private refresh(): void {
    const pills = bagPills().filter((pill) => pill.type === this._place.pos && isOnTab(pill, this._tab));
    this.list.setRows(
      pills.sort((one, other) => other.star - one.star || (other.lv ?? 0) - (one.lv ?? 0)),
      this.drawRow,
    );
  }

  private drawRow(cell: TileNode, pill: BagPill): void {
    const onTap = () => {
      gnet.send(SMCARD_PROTO.NEIDAN_WEAR, { uniqueId: this._place.cardUid, _id: pill._id, type: pill.type });
      gui.closeLayer(this);
    };
    const lines = [positionName(pill), ...mainLines(pill, ink.darkGood)];
    drawWearRow(cell, { piece: pill, lines, action: EWearAction.WEAR, isPrimary: true, onTap });
    setNeiDanItemInfo(part(cell, 'pfItem'), pill, () => showItemDetail(pill, ITEM_DETAIL_TYPE.BAG, pill.num));
  }
}
