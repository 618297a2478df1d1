import { sprintf_g } from '@/game';
import { chongZhiMgr } from '../chongZhiMgr';
import type { BattlePassRow } from '../rechargeRows';
import { battlePassId, EBattlePassType } from '../rechargeTypes';
import { PassPage } from './passPage';

/** The level passes. Its host names the pass to begin with. */
export class PfActivityBattlePass extends PassPage<unknown, number> {
  override init(_data: unknown, _index?: number, passId: number = battlePassId.level): void {
    this.showType(EBattlePassType.JING_JIE, passId);
  }

  override onTap(): void {
    this.showType(EBattlePassType.JING_JIE);
  }

  /** The bonuses of all bought level passes add up. */
  protected override bonusOf(pass: BattlePassRow): string {
    const bought = this.passes.filter(({ id }) => chongZhiMgr.getBattlePassStateById(id));
    const sum = bought.reduce((total, { privilegePara = 0 }) => total + privilegePara, 0);
    return `${super.bonusOf(pass)}\n${sprintf_g('PFACTIVITYJJGJ_9', `+${sum / 100}%`)}`;
  }
}
