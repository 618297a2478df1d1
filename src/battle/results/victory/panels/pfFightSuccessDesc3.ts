import { gutil_char, sprintf_g } from '@/game';
import { fill } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { convertIntNum } from '@/core/text/shortNumber';
import { ResultPanel } from '../../resultPanel';

const damageLine = (harm = 0) => sprintf_g(gutil_char('LYFIGHTSUCCESSZMDC_1'), convertIntNum(harm));

/** A victory panel with a third line for damage or a score, and a note. */
export class PfFightSuccessDesc3 extends ResultPanel {
  protected override showDes(): void {
    const { line = '', note = '' } = this.lines();
    fill(this, {
      desc3: { show: !!line, text: line },
      desc: { show: !!note, text: note },
      panelReward: this.rewards.length > 0,
    });
  }

  private lines(): { line?: string; note?: string } {
    const { harm, score = 0, isLate } = this.extOf<{ harm: number; score: number; isLate: boolean }>();
    switch (this._result.fightType) {
      case EFightType.JM_DC:
        return { line: damageLine(harm) };
      case EFightType.XSRQ:
        return { line: damageLine(this.score) };
      case EFightType.SHEN_KA_TRIAL: {
        const missed = isLate ? 'PFLEVELCHALLENGE_LATE' : 'PFLEVELCHALLENGE_7';
        const note = this.rewards.length ? '' : gutil_char(missed);
        return { line: sprintf_g(gutil_char('PFLEVELCHALLENGE_6'), score), note };
      }
      case EFightType.QIE_CUO:
        return { note: gutil_char('LYFIGHTSUCCESS_11') };
      default:
        return {};
    }
  }
}
