import { EResourceId, gui, gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, fill, type Node, part, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLTDJGuess: void;
    lyLTDJGuessResult: void;
  }
}

const FINAL = 2;

/** The bets on the teams of each realm group, and on the final. No teams stand for them yet. */
export class LyLTDJGuess extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYLTDJGUESS_1' });
    setItemInfo({ item: part(this, 'pfItem'), id: EResourceId.XIAN_SHI, num: 0 });
    const soon = () => gui.tidTip('LYSMCARDDETAIL_15');
    fill(this, { btnShop: soon, btnGuess: soon, btnResult: () => gui.openLayer('lyLTDJGuessResult') });
    this.tabs.setTabs(gutil_char<string[]>('LYLTDJGUESS_0'), (index) =>
      fill(this, { teams: index !== FINAL, final: index === FINAL }),
    );
  }
}

/** The bets that were won, and below them those that were lost. */
export class LyLTDJGuessResult extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LTDJ_GUESS_RESULTS' });
  }
}
