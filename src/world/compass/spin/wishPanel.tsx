/*
 * Lets the player pick the cell to wish for, or take the wish back. `open` shows the panel and
 * draws the tiles, a tap on a tile sends a request, and bag or world events redraw the tiles and
 * the number of wish items held. The chosen mark is read from the manager on each redraw, so the
 * view keeps no choice of its own.
 */
import { getNumById, gui, gutil_char } from '@/game';
import { BagEvent } from '@/items/bag/bagData';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { fill, part, tween, UIBase } from '@/ui';
import { full, Glow, Heading, ItemCell, Note, Panel, Sprite, Text } from '@/ui/kit';
import { WanJieEvent } from '../../worldEvents';
import { wishCost } from '../compassRules';
import { luoPanMgr } from '../luoPanMgr';
import { CELL_INDEXES, cellFrame } from './wheel';

/** The choice of a cell to wish for. */
export class WishPanelView extends UIBase {
  override onInit(): void {
    this.on([BagEvent.BAG_CHANGE, WanJieEvent.WORLD_DATA], this._refreshWishTiles);
  }

  /** `onLeave` runs on a tap beside the tiles. */
  open(onLeave: () => void): void {
    this.node.active = true;
    gui.onclick(this.node, onLeave, false);
    this._refreshWishTiles();
    const sheet = part(this, 'sheet');
    // The step of zero seconds sets the starting look, so the sheet pops up afresh each time the
    // panel opens.
    tween(sheet).to(0, { opacity: 0, scale: 0.9 }).to(0.25, { opacity: 255, scale: 1 }, { easing: 'backOut' }).start();
  }

  private _refreshWishTiles(): void {
    const names = gutil_char<string[]>('LP_CELLS');
    for (const index of CELL_INDEXES) {
      fill(part(this, `tile${index}`), {
        '.': () => this._onBtnWishChangeClick(index),
        name: names[index]!,
        chosen: luoPanMgr.getWish().id === index + 1,
      });
    }
    const [id] = wishCost();
    setItemInfo({ item: part(this, 'moneyItem'), id, num: getNumById(id), cb: () => gotoItemSource({ id }) });
  }

  private _onBtnWishChangeClick(index: number): void {
    // Wish ids start at 1 because 0 stands for no wish. A tap on tile 3 sends 4, or 0 if 4 is
    // already the wish.
    const id = luoPanMgr.getWish().id === index + 1 ? 0 : index + 1;
    // Taps during a running request are ignored, so two choices cannot overlap.
    if (!this.isWaiting) this.waitFor(luoPanMgr.requestWish(id));
  }
}

/**
 * The tiles stand in two rows of four: index 5 has column 1 and so x = -78, in the lower row at y
 * = -36.
 */
export const WishPanel = () => (
  <node name="panelWish" {...full} active={false}>
    <WishPanelView />
    <Sprite frame="ui:white" color="#060818" alpha={130} />
    <Panel name="sheet" ground="dialog" y={-350} width={672} height={530}>
      <Heading tid="LP_WISH" y={214} />
      {CELL_INDEXES.map((index) => (
        <node name={`tile${index}`} x={156 * (index % 4) - 234} y={index < 4 ? 116 : -36} width={120} height={120}>
          <node name="chosen" width={142} height={142}>
            <Sprite frame="compass:orbit" />
            <Glow width={240} />
          </node>
          <node width={104} height={104}>
            <Sprite frame={cellFrame(index)} />
          </node>
          <Text name="name" y={-74} width={148} height={34} />
        </node>
      ))}
      <Note name="lbTips" tid="LP_WISH_HINT" align="left" x={-290} y={-192} width={470} height={64} />
      <ItemCell name="moneyItem" x={250} y={-192} scale={0.75} />
    </Panel>
  </node>
);
