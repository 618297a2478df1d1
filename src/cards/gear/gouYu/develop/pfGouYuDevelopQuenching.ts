import { colorStr, gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { type ETileListView, fill, ink, part, TapPage, type TileNode } from '@/ui';
import { attrLook } from '@/ui/kit';
import { listed } from '@/core/text/punctuation';
import { input } from '@/engine/input/input';
import { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { CostButtonView } from '@/items/kit';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { productStars2 } from '@/ui/frame/helpers/stars';
import { SMCardEvent } from '../../../cardEvents';
import { SMCARD_PROTO } from '../../../cardProto';
import { cardNameOf } from '../../../cardValues';
import type { SMCard } from '../../../store/smCard';
import type { GouYuItem } from '../../gearTypes';
import { asBagItem, attrText } from '../../kit';
import { teamFirst } from '../../kit/teamFirst';
import { quenchCost, quenchPool, starOf } from '../gouYuRules';
import { baseLines, bonusLine, gouYuAttrStr, typeName } from '../magatamaTexts';
import { bagMagatama } from '../ownMagatama';
import { byKind } from './mixPage';

interface Row {
  piece: GouYuItem;
  wearer?: SMCard;
}

const { YIN, YANG } = EGouYuType;

/** The pieces of the highest star: the worn ones, then those in the bag. */
function quenchable(): Row[] {
  const worn = teamFirst().flatMap(({ card }) =>
    gxls.getter.getEquipGouYus(card.gouYu).map((piece) => ({ piece, wearer: card })),
  );
  const { starMax } = gxls.getter.getGouYuParam();
  return [
    ...worn,
    ...bagMagatama()
      .sort(byKind)
      .map((piece) => ({ piece })),
  ].filter(({ piece }) => starOf(piece) === starMax);
}

/** Makes a magatama yin or yang, and rolls the attribute that this gives it. */
export class PfGouYuDevelopQuenching extends TapPage<object> {
  list!: ETileListView<Row>;

  private _selectedId: string | undefined;
  private _selected: Row | undefined;
  private _type = YANG;

  override init(): void {
    this.on([BagEvent.BAG_CHANGE, SMCardEvent.COMM_UPDATECARD], this.draw);
    fill(this, {
      btnYin: { text: typeName(YIN).trim(), click: () => this.setType(YIN) },
      btnYang: { text: typeName(YANG).trim(), click: () => this.setType(YANG) },
      btnTips: () => {
        input.cover();
        fill(this, { pool: true });
      },
      btnSave: () => this.save(),
    });
    gui.onclick(part(this, 'pool'), () => fill(this, { pool: false }), false);
    this.draw();
  }

  private setType(type: EGouYuType): void {
    this._type = type;
    this.draw();
  }

  private draw(): void {
    const rows = quenchable();
    this._selected = rows.find((row) => row.piece._id === this._selectedId);
    const { _type: type, _selected: { piece } = { piece: undefined } } = this;
    const empty = sprintf_g('LYGOUYUDEVELOP_1', gutil_char<string[]>('LYGOUYUDEVELOP_0')[3]);
    const pool = quenchPool(type).map(([attr, value]) => attrText(attr, value));
    this.list.setRows(rows, this.drawRow, { keepPos: true, empty });
    productStars2(part(this, 'pieceStars'), piece ? starOf(piece) : 0);
    fill(this, {
      'figure/piece': { frame: piece ? getItemSpriteFrameById(piece.id) : null },
      noPiece: !piece,
      'btnYin/on': type === YIN,
      'btnYang/on': type === YANG,
      poolLeft: pool.filter((_, index) => index % 2 === 0).join('\n'),
      poolRight: pool.filter((_, index) => index % 2).join('\n'),
      btnSave: !!piece?.nextAttr,
    });
    part(this, 'costButton', CostButtonView).show({
      costs: piece ? quenchCost(piece, type) : [],
      text: piece && !piece.type ? gutil_char('PFGOUYUDEVELOPQUENCHING_5') : gutil_char<string[]>('GOU_YU_DEVELOP')[2],
      onPay: () => this.quench(),
    });
    this.drawComparison(piece);
  }

  /** Without a piece, the two sides say which pieces qualify and what they can gain. */
  private drawComparison(piece: GouYuItem | undefined): void {
    const gains = listed([...new Set(quenchPool(this._type).map(([attr]) => attrLook(attr).name))]);
    fill(this, {
      'now/caption': { tid: 'PFGOUYUDEVELOPQUENCHING_3' },
      'now/lines': piece ? gouYuAttrStr(piece).join('\n') : gutil_char('PFGOUYUDEVELOPQUENCHING_1'),
      'next/caption': sprintf_g('PFGOUYUDEVELOPQUENCHING_2', typeName(piece?.nextType || this._type)),
      'next/lines': piece
        ? [...baseLines(piece), bonusLine(piece.nextType, piece.nextAttr)[0] ?? '? ? ?'].join('\n')
        : colorStr(gains, ink.faint),
    });
  }

  private drawRow(cell: TileNode, { piece, wearer }: Row): void {
    setItemInfo({ item: part(cell, 'pfItem'), id: piece.id, bagInfo: asBagItem(piece) });
    fill(cell, {
      select: piece._id === this._selectedId,
      tName: typeName(piece.type) + getItemNameByID(piece.id),
      lines: gouYuAttrStr(piece).join('\n'),
      wearer: wearer ? sprintf_g('PFGOUYUDEVELOPQUENCHING_11', cardNameOf(wearer.id)) : '',
      btnChoose: () => this.choose(piece),
    });
  }

  private choose({ _id }: GouYuItem): void {
    if (this._selected?.piece.nextAttr && _id !== this._selectedId) return gui.tidTip('PFGOUYUDEVELOPQUENCHING_12');
    this._selectedId = _id === this._selectedId ? undefined : _id;
    this.draw();
  }

  private quench(): void {
    if (!this._selected) return gui.tidTip('PFGOUYUDEVELOPQUENCHING_4');
    if (this.isWaiting) return;
    const {
      _selected: { piece, wearer },
      _type: type,
    } = this;
    const [route, tip] = piece.type
      ? [SMCARD_PROTO.GOUYU_REFINE, 'PFGOUYUDEVELOPQUENCHING_10']
      : [SMCARD_PROTO.GOUYU_AWAKE, 'PFGOUYUDEVELOPQUENCHING_6'];
    this.waitFor(gnet.request(route, { _id: piece._id, type, uniqueId: wearer?.uniqueId ?? '' }), () => {
      // The second click of a double click would roll again over a result that nobody has seen.
      input.cover();
      gui.tidTip(tip);
      part(this, type === YIN ? 'yinFlash' : 'yangFlash', PfShengJi).show();
    });
  }

  private save(): void {
    const body = { _id: this._selectedId, uniqueId: this._selected?.wearer?.uniqueId ?? '' };
    if (!this.isWaiting)
      this.waitFor(gnet.request(SMCARD_PROTO.GOUYU_REFINESAVE, body), () => gui.tidTip('PFGOUYUDEVELOPQUENCHING_9'));
  }
}
