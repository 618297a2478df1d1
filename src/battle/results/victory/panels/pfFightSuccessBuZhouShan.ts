import { EXlsName, gxls } from '@/game';
import { fill } from '@/ui';
import { ResultPanel } from '../../resultPanel';
import { roundAndBout } from './floorRow';

const { BU_ZHOU_SHAN } = EXlsName;

/** How many bouts of the round were cleared, and what they paid. */
export class PfFightSuccessBuZhouShan extends ResultPanel {
  protected override showDes(): void {
    const { round, bout } = roundAndBout(BU_ZHOU_SHAN, this._result.bout || 1);
    const floors = Object.keys(gxls.getter.getConfigByName(BU_ZHOU_SHAN) ?? {});
    const ofRound = floors.map((id) => roundAndBout(BU_ZHOU_SHAN, id)).filter((floor) => floor.round === round);
    const most = Math.max(bout, ...ofRound.map((floor) => floor.bout));
    const cleared = this._result.bout === 0 ? 0 : bout;
    fill(this, {
      progressN: { progress: cleared / most, text: `${cleared}/${most}` },
      panelReward: this.rewards.length > 0,
      noReward: !this.rewards.length,
    });
  }
}
