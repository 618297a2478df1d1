import { convertNum, gd } from '@/game';
import { fill } from '@/ui';
import type { FightResult } from '@/battle/flow/flowTypes';
import { fightDataMgr } from '@/battle/flow/fightDataMgr';
import { ResultPanel, subTypeName } from '@/battle/results/resultPanel';
import { getFightTypeKey } from '@/battle/sim/kinds/fightProto';

/** The damage of the last battle in the abyss, which the explore screen then shows. */
export const SYMY_HARM = 'symy_harm';

/** The damage of a battle in the abyss, on the victory and on the defeat layer. */
export class PfFightSymyResult extends ResultPanel {
  override init(result: FightResult): void {
    this._result = result;
    const isWin = !!result.result;
    const name = subTypeName(result.subFightType);
    const harm = this.harmOf(result);
    gd.val(SYMY_HARM, harm);
    fill(this, {
      attack: convertNum(harm),
      tips: isWin,
      successBg: isWin,
      failBg: !isWin,
      panelReward: this.rewards.length > 0,
      desc1: !!name,
      'desc1/tag': isWin,
      'desc1/failTag': !isWin,
      'desc1/txt': { text: name, color: isWin ? '#E9C56A' : '#DDDDE0' },
    });
  }

  private harmOf({ ext, fightType, subFightType = 0 }: FightResult): number {
    if (!ext) return 0;
    try {
      return Number((JSON.parse(String(ext)) as { harm?: number }).harm ?? 0);
    } catch (error) {
      console.error('[pfFightSymyResult]', error);
      return fightDataMgr.getItem(getFightTypeKey(fightType, subFightType))?.getCurInfo()?.selfHarm ?? 0;
    }
  }
}
