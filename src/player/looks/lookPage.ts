import { gd, type PendingRequest } from '@/game';
import { type ETileListView, fill, grayNodeState, type Node, part, type TileNode, UIBase } from '@/ui';
import type { NewMark } from '@/growth/additional/newMarks';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { UserEvent } from '../userEvents';
import type { EUserDataType } from '../userRecord';

/** A head icon, frame or bubble that a page offers. */
export interface Look {
  id: number;
  name: string;
  desc: string;
  isLocked: boolean;
  /** Leads to where it is obtained. */
  link?: number;
}

export const LOCKED_OPACITY = 178;

/** A page that lists looks of one kind, previews the selected one and wears it. Its prefab is a `LookSheet`. */
export abstract class LookPage extends UIBase {
  grid!: ETileListView<Look>;
  headNode!: Node;

  /** The member of the player's record that holds the worn look. */
  protected abstract readonly key: EUserDataType;
  /** The marks of new looks, and the red dot that they light. */
  protected abstract readonly news: { mark: NewMark; dot: string } | null;
  protected abstract get wornId(): number;
  protected abstract listLooks(): Look[];
  protected abstract drawPicture(picture: Node, id: number): void;
  protected abstract wear(id: number): PendingRequest | undefined;

  /** Looks that differ mostly in colour are only dimmed while they are locked. */
  protected readonly greysLocked: boolean = false;

  private _items: Look[] = [];
  private _selectId = 0;

  override init(): void {
    this._items = this.listLooks();
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes(this.key)) this.select(this.wornId);
    });
    this.select(
      this.wornId,
      Math.max(
        0,
        this._items.findIndex(({ id }) => this.isNew(id)),
      ),
    );
  }

  private isNew(id: number): boolean {
    return !!this.news && gd.user.get(this.news.mark + id, false);
  }

  /** The page opens at the first new look, which would otherwise be below many others. */
  protected select(id: number, keepPos: number | true = true): void {
    this._selectId = id;
    this.grid.setRows(this._items, this.drawCell, { keepPos, effect: false });
    const look = this._items.find((each) => each.id === id);
    fill(this, { buttons: !!look });
    if (!look) return;
    const { name, desc, isLocked, link } = look;
    this.drawPicture(part(this.headNode, 'picture'), id);
    fill(this.headNode, { name, desc });
    fill(this, {
      inUse: id === this.wornId,
      btnOK: { show: id !== this.wornId && !isLocked, click: () => this.putOn(id) },
      btnGo: { show: isLocked && !!link, click: () => link && uiLink.goto(link) },
    });
  }

  private putOn(id: number): void {
    if (!this.isWaiting) this.waitFor(this.wear(id), undefined, () => this.select(this.wornId));
  }

  private drawCell(cell: TileNode, { id, isLocked }: Look): void {
    const picture = part(cell, 'picture');
    this.drawPicture(picture, id);
    grayNodeState(picture, isLocked && this.greysLocked, true, false);
    picture.opacity = isLocked ? LOCKED_OPACITY : 255;
    fill(cell, {
      lock: isLocked,
      use: id === this.wornId,
      select: id === this._selectId,
      '.': { dot: this.isNew(id), click: () => this.onCellTap(id) },
    });
  }

  private onCellTap(id: number): void {
    if (this.news) {
      gd.user.set(this.news.mark + id, false);
      redPointMgr.refresh(this.news.dot);
    }
    this.select(id);
  }
}
