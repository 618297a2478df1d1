/*
 * Shows one winner at a time from a public list, with arrows to the one before and after. The
 * arrows and the first draw are set in `init`, so a list that is given later shows up only after
 * `init` runs again, which also goes back to the first winner.
 */
import { gutil_char, sprintf_g } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { type HeadInfo, PfHeadInfo, PfPlayerModelBig } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { serverNameOf } from '@/ranks/rankTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLTDJPassWin: void;
  }
}

interface Winner extends HeadInfo {
  name: string;
  lv?: number;
  sid?: number;
  clothes?: number;
  gender?: number;
}

/** The winners of past rites, one at a time. */
export class LyLTDJPassWin extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  winners: Winner[] = [];

  private index = 0;

  override init(): void {
    fill(this, { btnl: () => this.show(this.index - 1), btnr: () => this.show(this.index + 1) });
    this.show(0);
  }

  private show(index: number): void {
    this.index = index;
    const winner = this.winners[index];
    // Hiding the arrows is what keeps the index in range. With two winners, index 0 shows only
    // `btnr` and index 1 only `btnl`.
    fill(this, { btnl: index > 0, btnr: index + 1 < this.winners.length, winner: !!winner, empty: !winner });
    if (!winner) return;
    part(this, 'pfHeadInfo', PfHeadInfo).init(winner);
    part(this, 'pfPlayerModelBig', PfPlayerModelBig).init(winner);
    fill(this, {
      userName: winner.name,
      lv: sprintf_g('PFLTDJFENGSHEN_1', winner.lv ?? gutil_char('LTDJ_NO_DATA')),
      jingjie: winner.lv ? levelNameOf(winner.lv) : '',
      serverName: winner.sid ? serverNameOf(winner.sid) : '',
    });
  }
}
