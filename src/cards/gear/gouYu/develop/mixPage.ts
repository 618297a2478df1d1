import { gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { BagEvent } from '@/items/bag/bagData';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { productStars2 } from '@/ui/frame/helpers/stars';
import type { SMCARD_PROTO } from '../../../cardProto';
import type { GouYuItem } from '../../gearTypes';
import { GearSlotView, type Stored, tapOrHold } from '../../kit';
import { gouYuRowOf, starOf } from '../gouYuRules';
import { bagMagatama } from '../ownMagatama';

type Piece = Stored<GouYuItem>;

export interface MixSettings {
  route: (typeof SMCARD_PROTO)['GOUYU_STARUP' | 'GOUYU_TRANSFORM'];
  /** How many stars the result has more than its materials. */
  gain: number;
  /** The index of its verb in LYGOUYUDEVELOP_0. */
  verb: number;
  /** Text keys. */
  description: string;
  tooFew: string;
  noneFound: string;
}

export const byKind = (one: Piece, other: Piece): number =>
  (gouYuRowOf(one.id)?.type ?? 0) - (gouYuRowOf(other.id)?.type ?? 0) || one.id - other.id;

/** Turns several magatama of one star into one at random. The star-up and the transformation differ in their settings. */
export class MixPage extends TapPage<object> {
  settings!: MixSettings;
  grid!: ETileListView<Piece>;
  places!: Node;

  private _items: Piece[] = [];
  private _chosen: (Piece | undefined)[] = [];

  override init(): void {
    this.on(BagEvent.BAG_CHANGE, ({ keys }) => keys.includes(bagKeyOf(EBagType.GOU_YU)) && this.reload());
    fill(this, {
      tDesc: gutil_char(this.settings.description),
      btnAdd: () => this.fillPlaces(),
      btnSure: () => this.confirm(),
    });
    this.reload();
  }

  private reload(): void {
    const { starMax } = gxls.getter.getGouYuParam();
    this._items = bagMagatama().filter((piece) => starOf(piece) + this.settings.gain <= starMax);
    this._items.sort((one, other) => starOf(one) - starOf(other) || byKind(one, other));
    this._chosen = this.places.children.map(() => undefined);
    this.draw();
  }

  private draw(keepPos: true | number = true): void {
    const empty = sprintf_g('LYGOUYUDEVELOP_1', gutil_char<string[]>('LYGOUYUDEVELOP_0')[this.settings.verb]);
    this.grid.setRows(this._items, this.drawCell, { keepPos, empty });
    this._chosen.forEach((piece, index) => {
      const place = this.places.children[index];
      const onTap = () => (piece ? this.toggle(piece) : gui.tidTip('LYGOUYUDEVELOP_2'));
      part(place, '.', GearSlotView).show({ piece, onTap });
      // A filled place lies below its item's cell, which takes the touches.
      tapOrHold(piece ? part(place, 'pfItem') : place, onTap, () => piece && showItemDetail(piece), 1);
    });
    const first = this._chosen.find(Boolean);
    productStars2(part(this, 'preview'), first ? starOf(first) + this.settings.gain : 0);
  }

  private drawCell(cell: TileNode, piece: Piece): void {
    const item = part(cell, 'pfItem');
    setItemInfo({ item, id: piece.id, bagInfo: piece, cb: false });
    fill(item, { mask: this._chosen.includes(piece) });
    tapOrHold(
      item,
      () => this.toggle(piece),
      () => showItemDetail(piece),
    );
  }

  private toggle(piece: Piece): void {
    const { _chosen: chosen } = this;
    const first = chosen.find(Boolean);
    if (chosen.includes(piece)) chosen[chosen.indexOf(piece)] = undefined;
    else if (!chosen.includes(undefined)) gui.tidTip('PFGOUYUDEVELOPUPSTAR_4');
    else if (first && starOf(first) !== starOf(piece)) gui.tidTip('PFGOUYUDEVELOPUPSTAR_3');
    else chosen[chosen.indexOf(undefined)] = piece;
    this.draw();
  }

  /** Takes the first pieces of the lowest star of which there are enough. */
  private fillPlaces(): void {
    const {
      _items: items,
      _chosen: { length },
    } = this;
    const start = items.findIndex(
      (piece, index) => index + length <= items.length && starOf(items[index + length - 1]) === starOf(piece),
    );
    if (start < 0) return gui.tidTip(this.settings.noneFound);
    this._chosen = items.slice(start, start + length);
    this.draw(start);
  }

  private confirm(): void {
    const _ids = this._chosen.flatMap((piece) => piece?._id ?? []);
    if (_ids.length < this._chosen.length) return gui.tidTip(this.settings.tooFew);
    if (this.isWaiting) return;
    this.waitFor(gnet.request(this.settings.route, { _ids }), () => part(this, 'success', PfShengJi).show());
  }
}
