import { convertNum, gutil_char, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { EFightSubType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { ResultPanel } from '../../resultPanel';

/** The damage or points of an attack on a boss. */
export class PfFightSuccessBoss extends ResultPanel {
  protected override showDes(): void {
    const [key, value] = this.line();
    fill(this, { lbTipTxt: sprintf_g(gutil_char(key), value), panelReward: this.rewards.length > 0 });
  }

  private line(): [key: string, value: string | number] {
    const { fightType, subFightType } = this._result;
    const { harm = 0, jf = 0 } = this.extOf<{ harm: number; jf: number }>();
    if (fightType === EFightType.JZFY) return ['LYJZFYMAIN_11', harm];
    if (fightType === EFightType.TSRQ) return ['LYFIGHTSUCCESS_10', convertNum(harm)];
    return [subFightType === EFightSubType.XKRQ_BOSS ? 'LYFIGHTSUCCESS_4' : 'LYFIGHTSUCCESS_3', convertNum(jf)];
  }
}
