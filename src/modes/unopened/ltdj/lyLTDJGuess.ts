import { EResourceId, gui, gutil_char } from '@/game';
import {
  createDialog,
  type ETapButtonGroup,
  type ETileListView,
  fill,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import type { EBezierListView } from '@/ui/controls/list/eBezierListView';
import { soon } from './ltdjDialogs';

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
  teamList!: ETileListView;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYLTDJGUESS_1' });
    const reward = part(this, 'pfItem');
    setItemInfo({ item: reward, id: EResourceId.XIAN_SHI, num: 0 });
    fill(reward, { finish: false });
    fill(this, { btnShop: soon, btnGuess: soon, btnResult: () => gui.openLayer('lyLTDJGuessResult') });
    this.teamList.setRows([], this.drawTeam);
    this.tabs.setTabs(gutil_char<string[]>('LYLTDJGUESS_0'), (index) =>
      fill(this, { teams: index !== FINAL, final: index === FINAL }),
    );
  }

  private drawTeam(cell: TileNode): void {
    fill(cell, { lb_name: '', power_num: '', cost_num: '', lb: '', btnGuess: soon });
  }
}

/** How many bets each list of results shows before there are any. */
const PLACEHOLDERS = 5;

/** The bets that were won, and below them those that were lost. */
export class LyLTDJGuessResult extends UIBase {
  content!: Node;
  winSv!: EBezierListView;
  failSv!: EBezierListView;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LTDJ_GUESS_RESULTS' });
    for (const list of [this.winSv, this.failSv]) list.setRows(Array.from({ length: PLACEHOLDERS }), () => {});
  }
}
