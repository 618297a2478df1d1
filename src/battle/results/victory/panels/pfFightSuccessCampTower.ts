import { gutil_char, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { fightMgr } from '../../../flow/fightMgr';
import { ResultPanel } from '../../resultPanel';

/** A floor of a tower or a stage of an altar. The run goes on at a tap, or when the countdown ends. */
export class PfFightSuccessCampTower extends ResultPanel {
  override readonly goesOn = true;

  protected override showDes(): void {
    const text = sprintf_g(gutil_char('LYLLCLIMBINGTOWERSUCCESS_0'), this.score || 1);
    fill(this, { des3: { show: !!this._result.subFightType, text } });
    this.remarkOnReplay();
  }

  override showBtns(close: () => void): void {
    const click = () => fightMgr.isPreparing || this.close() || close();
    fill(this, { btnClose: close, btnContinue: { show: true, click } });
  }

  override close(): boolean {
    const { fightType, subFightType = 0 } = this._result;
    return fightMgr.keepFight(fightType, subFightType);
  }
}
