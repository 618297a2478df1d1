import { gui, gutil_char } from '@/game';
import type { Node } from '@/ui';
import { assets } from '@/engine/assets/assets';
import { guiLocate, type LocateError } from './locator';

const LOCATE_FAIL = 'LYGUIDE_LOCATE_FAIL';
/** The number of searches for a target, whose screen may load slowly. */
const MOST_TRIES = 5;
/** Seconds after which the prompt makes its choice automatically. */
const CHOICE_TIME = 10;

/** Searches for a guide's target. If it doesn't appear, the player can retry or continue without it. */
export class TargetSearch {
  constructor(
    /** The alert must be above the guide, which captures all touches. */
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

  /** The search for path checks, which only reports missing targets. */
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
