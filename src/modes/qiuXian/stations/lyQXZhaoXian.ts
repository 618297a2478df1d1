import { convertNum, EXlsName, getTxt, gui, sprintf_g } from '@/game';
import { type ETileListView, fill, part, type TileNode, UIBase, UIType } from '@/ui';
import { cardRowOf } from '@/cards/cardValues';
import { setInfoLittleCard } from '@/cards/cells';
import { FigureView } from '@/cards/kit';
import { SMCard } from '@/cards/store/smCard';
import type { RoadPlace } from '../map/roadModel';
import { qiuXianMgr } from '../qiuXianMgr';
import { QiuXianProto } from '../qiuXianProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXZhaoXian: RoadPlace;
  }
}

/** Cards that join the run for good. The player takes one of them along. */
export class LyQXZhaoXian extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;
  list!: ETileListView<SMCard>;

  private _place!: RoadPlace;
  private _cards: SMCard[] = [];
  private _chosen: string | undefined;

  override init(place: RoadPlace): void {
    this._place = place;
    this._cards = (place.hireList ?? []).map((card) => new SMCard(card)).sort((a, b) => b.ce - a.ce);
    this._chosen = place.bCanSel ? this._cards[0]?.uniqueId : undefined;
    fill(this, {
      heading: { tid: 'QX_HIRE' },
      btnUse: { show: place.bCanSel, click: () => this.hire() },
    });
    this.refresh();
  }

  private refresh(): void {
    const shown = this._cards.find(({ uniqueId }) => uniqueId === this._chosen) ?? this._cards[0];
    part(this, 'figure', FigureView).show(shown?.id);
    this.list.setRows(this._cards, (cell, card) => this.drawCard(cell, card), { keepPos: true });
  }

  private drawCard(cell: TileNode, card: SMCard): void {
    const { txtCard } = cardRowOf(card.id) ?? {};
    const career = getTxt(EXlsName.TXT_CARD, txtCard, 'career');
    setInfoLittleCard(part(cell, 'pfLittleCard'), card);
    fill(cell, {
      '.': () => this.choose(card.uniqueId),
      ground: { frame: card.uniqueId === this._chosen ? 'ui:row-on' : 'ui:row' },
      ce: convertNum(card.ce),
      title: sprintf_g('LYZHAOXIAN_2', getTxt(EXlsName.TXT_CARD, txtCard), career),
    });
  }

  private choose(uniqueId: string): void {
    if (!this._place.bCanSel) return gui.tidTip('LYQXMAIN_14');
    this._chosen = uniqueId;
    this.refresh();
  }

  private hire(): void {
    const { idx, eventId } = this._place;
    const request = { idx, eventId, uniqueId: this._chosen ?? '' };
    if (!this.isWaiting) this.waitFor(qiuXianMgr.ask(QiuXianProto.XUAN_ZE, request));
  }
}
