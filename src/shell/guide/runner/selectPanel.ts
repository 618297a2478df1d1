import { gui } from '@/game';
import { fill } from '@/ui';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { PlotTextRow } from '../script/guideRows';

const answerOf = (row: PlotTextRow, key: 'button' | 'story', number: number) =>
  row[`${key}${number}` as keyof PlotTextRow] as string | undefined;

/** Shows the answers of a choice. */
export class SelectPanel extends UIComponentBase {
  /** Returns whether a choice is accepted now. */
  mayChoose: () => boolean = () => true;

  override onLoad(): void {
    this.hide();
  }

  hide(): void {
    this.node.active = false;
  }

  /** Calls back with the story that the chosen answer leads to. Returns false if there are no answers. */
  show(row: PlotTextRow, choose: (story: string | undefined) => void): boolean {
    this.node.active = true;
    let shown = 0;
    this.node.children.forEach((option, index) => {
      const caption = answerOf(row, 'button', index + 1);
      option.active = !!caption;
      if (!caption) return;
      shown++;
      fill(option, { txt: caption });
      gui.onclick(option, () => this.mayChoose() && choose(answerOf(row, 'story', index + 1)), true);
    });
    return shown > 0;
  }
}
