import { gnet, gui, gutil_char, gxls } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  ink,
  type Node,
  type TileNode,
  UIBase,
} from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { uiLink } from '@/shell/links/uiLink';
import { cardMgr } from '../../cardMgr';
import { SMCARD_PROTO } from '../../cardProto';
import type { SMCard } from '../../store/smCard';
import type { XiRangEntry } from '../gearTypes';
import { drawWearRow, EWearAction } from '../kit';
import { bagSoils, type SoilPlace } from './ownSoils';
import { passiveNames, xiRangDesc } from './soilTexts';
import { bestSoilFirst, fitsCard, xiRangTypes } from './xiRangRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMCardXiRangList: SoilPlace;
  }
}

interface Row {
  soil: XiRangEntry;
  /** The soil's slot on the wearer, or else in the bag. */
  idx?: number;
  wearer?: SMCard;
  num?: number;
}

const kindOf = ({ id = 0 }: XiRangEntry) => gxls.getter.getXiRangIdSign(id);

const inBag = (): Row[] => bagSoils().map((soil) => ({ soil, idx: soil.idx, num: soil.num }));

const onCards = (): Row[] =>
  cardMgr.getCardUids().flatMap((uniqueId) => {
    const wearer = cardMgr.getCardByUuid(uniqueId);
    return wearer?.xiRang.flatMap((soil, idx) => (soil?.id ? { soil, idx, wearer } : [])) ?? [];
  });

/** Picks the soil for one slot, from the bag or from any card. */
export class LySMCardXiRangList extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<Row>;

  private _place!: SoilPlace;
  private _rows = inBag;
  /** The kinds in the card's other slots. */
  private _takenKinds: string[] = [];

  override init(place: SoilPlace): void {
    this._place = place;
    createDialog({ content: this.content, host: this, tid: 'PFITEMDETAILXIRANG_13' });
    this.on(BagEvent.BAG_CHANGE, () => this.refresh());
    fill(this, {
      btnMore: {
        tid: 'LYSMCARDXIRANGLIST_4',
        click: () => uiLink.goto(gxls.getter.getGlobalParamById('xiRangLink') ?? 0),
      },
    });
    this.tabs.setTabs(gutil_char<string[]>('LYSMCARDXIRANGLIST_2'), (index) => {
      this._rows = index ? onCards : inBag;
      this.refresh(false);
    });
  }

  private refresh(keepPos = true): void {
    const card = cardMgr.getCardByUuid(this._place.cUid);
    if (!card) return;
    const worn = card.xiRang[this._place.idx];
    this._takenKinds = xiRangTypes(card, this._place.idx);
    const rank = (row: Row) => (this.isTaken(row) ? 2 : worn?.id && kindOf(worn) === kindOf(row.soil) ? 0 : 1);
    const rows = this._rows().filter(({ soil }) => fitsCard(soil.id, card.id));
    this.list.setRows(
      rows.sort((one, other) => rank(one) - rank(other) || bestSoilFirst(one.soil, other.soil)),
      this.drawRow,
      { keepPos },
    );
  }

  private isTaken({ soil }: Row): boolean {
    return this._takenKinds.includes(kindOf(soil));
  }

  private drawRow(cell: TileNode, row: Row): void {
    const { soil, wearer, num } = row;
    drawWearRow(cell, {
      piece: soil,
      num,
      wearer,
      lines: [xiRangDesc(soil.id, ink.darkGood), passiveNames(soil)],
      action: wearer ? EWearAction.TAKE_OVER : EWearAction.WEAR,
      isPrimary: !this.isTaken(row),
      onTap: () => this.wear(row),
    });
  }

  private wear(row: Row): void {
    const {
      soil: { id, _id },
      wearer,
    } = row;
    const { cUid: uniqueId, idx } = this._place;
    if (this.isTaken(row)) return gui.tidTip('LYSMCARDXIRANGLIST_3');
    if (wearer?.uniqueId === uniqueId && row.idx === idx) return gui.tidTip('LYSMCARDXIRANGLIST_5');
    const source = wearer
      ? { srcCardUniqueId: wearer.uniqueId, srcIdx: row.idx }
      : { bagIdx: _id ? undefined : row.idx };
    gnet.send(SMCARD_PROTO.XIRANG_WEAR, { uniqueId, idx, id, _id, ...source });
    gui.closeLayer(this);
  }
}
