import { fill, type TileNode } from '@/ui';
import type { PlatRow } from '@/growth/additional/lookRows';
import { platArt } from '../head/roleFigure';
import { userMgr } from '../userMgr';
import type { Floating } from './floating';
import { clothesKind, platKind } from './skinKinds';
import { SkinPage } from './skinPage';

/** The plat page. Its list is curved, and keeps the selected plat in the middle. */
export class PfSettingTaiZi extends SkinPage<PlatRow> {
  taiNode!: Floating;

  protected readonly kind = platKind;

  private get selectedIndex(): number {
    return this._items.findIndex(({ id }) => id === this._selectedId);
  }

  protected override select(id: number): void {
    super.select(id);
    this.list.select_item(-1);
    this.list.select_item(this.selectedIndex);
    fill(this, { btnLeft: this.stepButton(-1), btnRight: this.stepButton(1) });
  }

  private stepButton(step: number) {
    const neighbour = this._items[this.selectedIndex + step];
    return { show: !!neighbour, click: () => neighbour && this.onCellTap(neighbour.id) };
  }

  protected drawPicture(cell: TileNode, { id }: PlatRow): void {
    fill(cell, { icon: { frame: platArt(id).board } });
  }

  protected showFigure(plat: number): void {
    this.sPlayer.init({ gender: userMgr.gender, clothes: clothesKind.wornId(), plat });
    this.taiNode.dip();
  }
}
