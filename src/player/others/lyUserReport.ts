/*
 * Turns the checked reasons and the typed text into one line of feedback. `init` keeps the
 * reported uid in the button's handler, and `submit` checks the input before it posts.
 */
import { gui, gutil_char } from '@/game';
import { type EditBox, fill, type Layers, type Node, part, Toggle } from '@/ui';
import { FeedbackDialog } from '../settings/feedbackDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyUserReport: { uid: string };
  }
}

/** The reason that needs an explanation. */
const OTHER = 5;

/** Collects the reasons for a report about a player, and sends them as feedback. */
export class LyUserReport extends FeedbackDialog {
  tabs!: Node;
  editBox!: EditBox;

  override init({ uid }: Layers['lyUserReport']): void {
    this.showFrame('LYUSERREPORT_0');
    // The texts are matched to the toggles by index, so the list needs one entry for each toggle.
    const reasons = gutil_char<string[]>('LYUSERREPORT_1');
    this.tabs.children.forEach((toggle, index) => fill(toggle, { txt: reasons[index]! }));
    this.editBox.placeholder = gutil_char('LYUSERREPORT_7');
    fill(this, { btnOK: () => this.submit(uid) });
  }

  private submit(uid: string): void {
    // Keeps the indexes of the checked toggles: with the first and the last checked it gives [0,
    // 5], which is posted as "reasons 0 5".
    const checked = this.tabs.children.flatMap((node, index) => (part(node, '.', Toggle).isChecked ? [index] : []));
    const text = this.editBox.text.trim();
    if (!checked.length) gui.tidTip('LYUSERREPORT_4');
    else if (checked.includes(OTHER) && !text) gui.tidTip('LYUSERREPORT_5');
    else this.post(`[report ${uid}, reasons ${checked.join(' ')}] ${text}`, 'LYUSERREPORT_6');
  }
}
