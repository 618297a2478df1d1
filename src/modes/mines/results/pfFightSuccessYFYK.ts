import { sprintf_g } from '@/game';
import { fill } from '@/ui';
import { ResultPanel } from '@/battle/results/resultPanel';
import { isHugeSlot, mineKind } from '../mineRules';
import { getNameColor, getYuKuangSpf } from '../pfYFYKPulicAsset';
import { yiYuZhanChangMgr } from '../yiYuZhanChangMgr';

/** The slot that a victory has won. */
export class PfFightSuccessYFYK extends ResultPanel {
  protected override showDes(): void {
    this.remarkOnReplay();
    const { ksId, kcId } = this._result;
    const row = mineKind(ksId);
    fill(this, { mine: !!row && !!kcId });
    if (!row || !kcId) return;
    const isHuge = isHugeSlot(row, kcId, yiYuZhanChangMgr.getYFYKEventToId(row.id));
    fill(this, {
      bgSp: { frame: getYuKuangSpf(row.id, true, isHuge) },
      txtL: { text: sprintf_g('LYYFYKMAIN_0', row.level), color: getNameColor(row.id) },
    });
  }
}
