import { type Goods, gui, gxls, isItemsEnough, sprintf_g } from '@/game';
import { AttrListView, fill, part, TapPage, type TileNode } from '@/ui';
import { AdditionalEvent } from '@/growth/additional/additionalTypes';
import { gainLines } from '@/growth/additional/gainLines';
import type { SkinRow } from '@/growth/additional/lookRows';
import { skinLevelSpend, topSkinLevel } from '@/growth/additional/lookRules';
import { hasSkinDot, markSkinSeen } from '@/growth/additional/newMarks';
import { BagEvent } from '@/items/bag/bagData';
import { CostLineView } from '@/items/kit';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { EListView } from '@/ui/controls/list/eListView';
import type { PfPlayerModelBig } from '../head';
import { UserEvent } from '../userEvents';
import type { SkinKind, SkinRequest } from './skinKinds';

/** A page that lists clothes or plats, shows the selected one on the figure, and unlocks, raises and wears it. */
export abstract class SkinPage<Row extends SkinRow> extends TapPage {
  list!: EListView<Row>;
  sPlayer!: PfPlayerModelBig;

  protected abstract readonly kind: SkinKind<Row>;
  protected abstract drawPicture(cell: TileNode, row: Row): void;
  protected abstract showFigure(id: number): void;

  protected _items: Row[] = [];
  protected _selectedId = 0;

  override init(): void {
    this._items = this.kind.rows();
    this.on([AdditionalEvent.UPDATE, BagEvent.BAG_CHANGE], () => this.scheduleOnce(this.refresh));
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes('gender')) this.showFigure(this._selectedId);
      this.refresh();
    });
    this.onTap();
  }

  override onTap(): void {
    this.select(this.kind.wornId());
  }

  protected select(id: number): void {
    this._selectedId = id;
    this.refresh();
    this.showFigure(id);
  }

  protected onCellTap(id: number): void {
    if (this.kind.owned(id)) {
      markSkinSeen(this.kind.key, id);
      redPointMgr.refresh(this.kind.dot);
    }
    if (id === this._selectedId) this.refresh();
    else this.select(id);
  }

  private refresh(): void {
    this.list.setRows(this._items, this.drawCell, { keepPos: true, effect: false });
    const row = this._items.find(({ id }) => id === this._selectedId);
    fill(this, { details: !!row });
    if (row) this.showDetails(row);
  }

  private drawCell(cell: TileNode, row: Row): void {
    const { kind } = this;
    const { id, unlock } = row;
    const skin = kind.owned(id);
    const maxLv = topSkinLevel(kind.key, id);
    this.drawPicture(cell, row);
    fill(cell, {
      mask: !skin && !!unlock?.length,
      use: id === kind.wornId(),
      select: id === this._selectedId,
      lv: skin && maxLv ? sprintf_g('PFSETTINGSKIN_0', skin.lv, maxLv) : '',
      '.': { dot: hasSkinDot(kind.key, row, skin), click: () => this.onCellTap(id) },
    });
  }

  private showDetails(row: Row): void {
    const { kind } = this;
    const { id, unlock = [] } = row;
    const skin = kind.owned(id);
    const isLocked = !skin && unlock.length > 0;
    const price = (skin ? skinLevelSpend(kind.key, skin) : unlock) ?? [];
    const lines = gainLines(gxls.getter.getAdditionalKeyLvInfo(id, skin?.lv ?? 0, kind.key).attr);
    const showAttr = { maxLv: topSkinLevel(kind.key, id) };
    const isWorn = id === kind.wornId();
    // A worn starting skin has no buttons, so the note moves to the middle of the panel.
    part(this, 'noTips').y = isWorn ? -28 : 20;
    part(this, 'attrs', AttrListView).show(lines);
    part(this, 'spend', CostLineView).show(price);
    fill(this, {
      nameL: kind.nameOf(row),
      noTips: !unlock.length,
      worn: isWorn,
      btnShow: () => gui.openLayer('lySettingResult', { id, type: kind.resultType, showAttr }),
      btnWear: { show: !isLocked && !isWorn, click: () => kind.wear(id) },
      btnUnlock: { show: isLocked, click: () => this.buy(price, () => kind.unlock(id)) },
      btnUp: { show: !!skin && price.length > 0, click: () => this.buy(price, () => kind.levelUp(id)) },
    });
  }

  private buy(price: readonly Goods[], send: () => SkinRequest): void {
    if (!this.isWaiting && isItemsEnough(price, true)) this.waitFor(send(), this.refresh);
  }
}
