/*
 * Runs the page of the four altars. One field, `curIdx`, decides the pool, the shop link, the
 * visible nodes and the prices. `turn` moves it on an arrow or a swipe and slides the new altar
 * in, `updateTab` switches the nodes, and `refresh` fills the draw panel, also when the bag or the
 * points change. A draw passes through `askToDraw` before `cardMgr` sends it.
 */
import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, part, stopTweens, TapPage, tween } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import type { DrawPanelView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { cardMgr } from '../../cardMgr';
import { askToDraw, drawsToday, shownCost } from '../askToDraw';
import { FIRST_ALTAR, poolOf } from '../drawRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDFGuanShenTai: TapParams | void;
  }
}

/** The link of each altar's shop. */
const SHOPS = [3076, 3074, 3075, 3073];
/** A longer horizontal move is a swipe. */
const SWIPE = 30;

/** The four altars, each of which calls the cards of one camp. */
export class PfDFGuanShenTai extends TapPage {
  panel!: DrawPanelView;
  centerNode!: Node;
  curIdx = 0;

  get recruitId(): number {
    return FIRST_ALTAR + this.curIdx;
  }

  override init(): void {
    this.on([BagEvent.BAG_CHANGE, PointEvent.CHANGE], this.refresh);
    fill(this, {
      btnl: () => this.turn(-1),
      btnr: () => this.turn(1),
      btnShop: () => uiLink.goto(SHOPS[this.curIdx]!),
      btnYuLan: () => gui.openLayer('lyDFGuanShenTaiYuLan', this.recruitId),
    });
    this.centerNode.on('touch-end', ({ start, location }) => {
      // Only the horizontal distance counts. A swipe to the left brings the next altar and one to
      // the right the previous, while a move of 30 or less does nothing.
      if (Math.abs(location.x - start.x) > SWIPE) this.turn(location.x < start.x ? 1 : -1);
    });
    this.updateTab(0);
  }

  private turn(step: number): void {
    // Adding the length keeps the index from turning negative: from altar 0, a step of -1 gives (0
    // - 1 + 4) % 4 = 3, the last altar.
    this.updateTab((this.curIdx + step + SHOPS.length) % SHOPS.length);
    const altar = part(this, `altar${this.curIdx}`);
    // Quick turns can come back to an altar that is still sliding, and the old tween would pull
    // against the new one.
    stopTweens(altar);
    // A step forward starts the altar 120 to the right of its place and a step back 120 to the
    // left, so it comes in from the side the player turned to.
    altar.x = 120 * step;
    altar.opacity = 0;
    tween(altar).to(0.3, { x: 0, opacity: 255 }, { easing: 'quadOut' }).start();
  }

  private updateTab(tab: number): void {
    // Must be set before `refresh`, which reads the pool id through `recruitId`.
    this.curIdx = tab;
    SHOPS.forEach((_, index) => {
      const isShown = index === tab;
      fill(this, { [`scene${index}`]: isShown, [`altar${index}`]: isShown, [`tag${index}/select`]: isShown });
    });
    fill(this, { altarName: gutil_char<string[]>('ALTAR_NAMES')[tab]! });
    this.refresh();
  }

  private refresh(): void {
    const id = this.recruitId;
    // An altar draws one or five, so a count other than 1 from the panel becomes 5, in line with
    // the cost given as `ten`.
    const draw = (count: number) => this.draw(count === 1 ? 1 : 5);
    this.panel.show({
      single: shownCost(id, 1),
      ten: shownCost(id, 5),
      note: sprintf_g('LYDFRECRUIT_6', `${drawsToday(id)}/${poolOf(id)?.max ?? 0}`),
      onDraw: draw,
      onShort: draw,
    });
  }

  private draw(num: number): void {
    // A draw is ignored while an earlier request is still running, so repeated taps don't send a
    // second one.
    if (!this.isWaiting) askToDraw({ id: this.recruitId, num }, (request) => this.waitFor(cardMgr.recurit(request)));
  }
}
