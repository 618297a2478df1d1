import { EXlsName, gxls } from '@/game';
import { fill } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { ResultPanel } from '@/battle/results/resultPanel';
import { getChapterCurXlsItem } from '../godCardMgr';

/** The defeat panel of the path. Own growth doesn't help lent cards, so it recalls the law of the place instead. */
export class PfFightFailureShenKa extends ResultPanel {
  override showBtns(close: () => void): void {
    const { fightType, subFightType = 0 } = this._result;
    fill(this, {
      btnClose: close,
      btnContinue: { show: true, click: () => fightMgr.reFight(fightType, subFightType) },
    });
  }

  protected override showDes(): void {
    const law = gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, getChapterCurXlsItem()?.law);
    fill(this, { panelReward: false, law: !!law });
    if (law) fill(this, { lawIcon: { frame: `skill:${law.icon}` }, lawName: law.name, lawText: law._desc ?? '' });
  }
}
