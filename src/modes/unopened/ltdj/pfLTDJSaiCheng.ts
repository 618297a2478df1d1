import { gui, gutil_char } from '@/game';
import { type ETapButtonGroup, fill, type Node, UIBase } from '@/ui';
import { soon } from './ltdjDialogs';

/** The schedule of the rite's fights, whose pairs are not drawn yet in any group. */
export class PfLTDJSaiCheng extends UIBase {
  tabs!: ETapButtonGroup;
  slots!: Node;

  override init(): void {
    this.tabs.setTabs(gutil_char<string[]>('LTDJ_GROUPS'), () => {});
    for (const slot of this.slots.children) fill(slot, { btnDetail: soon });
    fill(this, { btnGuess: () => gui.openLayer('lyLTDJGuess') });
  }
}
