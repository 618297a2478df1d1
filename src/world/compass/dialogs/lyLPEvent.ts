/*
 * Shows one icon for each event cell and lets the player go to the events or close the dialog.
 * `init` places the icons and lets them pop up in turn. During automatic spinning it also offers a
 * countdown that closes the dialog, and that choice is stored in `gd.user` for later openings.
 */
import { gd, gui, gutil_char } from '@/game';
import { input } from '@/engine/input/input';
import type { Point } from '@/engine/math';
import { copyNode, fill, type Layers, type Node, type Skeleton, tween, UIBase, UIType } from '@/ui';
import { LuoPanEvent } from '../compassTypes';
import { cellFrame } from '../spin/wheel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `ids` has the cell index of each event. `ishover` is true during automatic spinning. */
    lyLPEvent: { ids: number[]; ishover: boolean };
  }
}

const AUTO_CLOSE_KEY = 'LUOPAN-AUTO';
const COLUMNS = 4;

/**
 * Rows are 118 high with gaps of 10, plus 20 for the margin: two rows take 236 + 10 + 20 = 266.
 */
const heightOf = (rows: number) => 118 * rows + 10 * (rows - 1) + 20;

/** Where an icon stands, from the top of the content. */
function eventPlace(index: number, count: number): Point {
  // Columns are 128 apart and centred on the widest row: 3 icons stand at -128, 0 and 128. Up to 4
  // icons share one row at -140, the middle region of the view. With more, row 1 is at 59 - 138 =
  // -79 and row 2 at 59 - 266 = -207.
  return {
    x: 128 * (index % COLUMNS) - 64 * (Math.min(count, COLUMNS) - 1),
    y: count <= COLUMNS ? -140 : 59 - heightOf(Math.ceil((index + 1) / COLUMNS)),
  };
}

/** Lists the events that spins have landed on, and sends the player to them. */
export class LyLPEvent extends UIBase {
  protected override _uiType = UIType.NORMAL;
  content!: Node;
  ceil!: Node;
  skt!: Skeleton;

  /**
   * Calls of `countDown` left, including the one that closes the dialog.
   */
  private _tsIdx = 0;

  override init({ ids, ishover }: Layers['lyLPEvent']): void {
    this.skt.play('chuxian|xunhuan');
    // Never lower than the view's 300, so two rows (266) stay at 300 and three rows (394) need
    // scrolling.
    this.content.height = Math.max(300, heightOf(Math.ceil(ids.length / COLUMNS)));
    ids.forEach((cell, index) => {
      const icon = copyNode(this.ceil);
      Object.assign(icon, { parent: this.content, active: true, scale: 0, position: eventPlace(index, ids.length) });
      fill(icon, { '.': { frame: cellFrame(cell) } });
      // Each icon starts 0.2 s after the one before it, so the third begins at 0.7 s.
      tween(icon)
        .delay(0.2 * index + 0.3)
        .to(0.5, { scale: 1 }, { easing: 'elasticOut' })
        .start();
    });
    fill(this, {
      btn: () => this.go(),
      autoClose: ishover,
      btnCheck: () => {
        input.cover();
        this.setAutoClose(!gd.user.get(AUTO_CLOSE_KEY, false));
      },
    });
    // Passing the stored choice back draws the mark and starts the countdown if it is on. Outside
    // automatic spinning a stored choice has no effect.
    if (ishover) this.setAutoClose(gd.user.get(AUTO_CLOSE_KEY, false));
  }

  private go(): void {
    this.emit(LuoPanEvent.GO_COMPASS_EVENT);
    this.emit(LuoPanEvent.CLOSE_LPMAIN);
    gui.closeLayer(this);
  }

  private setAutoClose(isOn: boolean): void {
    gd.user.set(AUTO_CLOSE_KEY, isOn);
    fill(this, { tag: isOn, lbTip: '' });
    // The old timer must stop first, or switching off and on again could leave a running countdown
    // behind.
    this.unschedule(this.countDown);
    if (!isOn) return;
    // The direct call below lowers this to 3 at once, so the tip reads 3, 2, 1 and the fourth call
    // closes the dialog.
    this._tsIdx = 4;
    this.countDown();
    this.schedule(this.countDown, 1, Infinity, 2);
  }

  private countDown(): void {
    if (--this._tsIdx > 0) fill(this, { lbTip: `${this._tsIdx}${gutil_char('LYLPEVENT_2')}` });
    else gui.closeLayer(this);
  }
}
