import { gui } from '@/game';
import { fill, UIBase } from '@/ui';

/** The schedule of the rite's fights, whose pairs are not drawn yet. */
export class PfLTDJSaiCheng extends UIBase {
  override init(): void {
    fill(this, { btnGuess: () => gui.openLayer('lyLTDJGuess') });
  }
}
