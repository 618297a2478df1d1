import { gui, gutil_char } from '@/game';
import type { Node } from '@/ui';
import { assets } from '@/engine/assets/assets';
import { guiLocate, type LocateError } from './locator';

const LOCATE_FAIL = 'LYGUIDE_LOCATE_FAIL';
/** On a slow connection the target's screen takes its time. */
const MOST_TRIES = 5;
/** Seconds after which the player need not choose any more. */
const CHOICE_TIME = 10;

/** Looks for what a guide points at. When it does not come, the player looks again, or goes on without. */
export class TargetSearch {
  constructor(
    /** The alert has to lie over the guide, which takes all touches. */
    private readonly priority: number,
    private readonly goOn: () => void,
  ) {}

  find(buttonID: number, found: (node: Node) => void, tries = MOST_TRIES): void {
    guiLocate.locateNode(buttonID, (error, node) => {
      if (node) found(node);
      else if (assets.loading && tries > 1) this.find(buttonID, found, tries - 1);
      else this.locateNodeFailHandler(error, buttonID, found);
    });
  }

  private locateNodeFailHandler(error: LocateError | null, buttonID: number, found: (node: Node) => void): void {
    console.warn('a guide finds no target:', error);
    const again = { text: gutil_char('LYGUIDE_10'), cb: () => this.find(buttonID, found) };
    const leave = { text: gutil_char('LYGUIDE_11'), ts: CHOICE_TIME, cb: this.goOn };
    gui.alert({ content: gutil_char('LYGUIDE_9'), ok: leave, cancel: again }, this.priority, LOCATE_FAIL);
  }

  /** For a check of all paths: targets that are missing are only told. */
  check(buttonID: number, done: () => void): void {
    guiLocate.locateNodeForCheck(buttonID, (error) => {
      if (error) console.warn('a guide finds no target:', error);
      done();
    });
  }

  stop(): void {
    guiLocate.stopLocating();
    gui.closeAlert(LOCATE_FAIL);
  }
}
