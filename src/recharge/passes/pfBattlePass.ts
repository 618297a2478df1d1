import { sprintf_g } from '@/game';
import { fill } from '@/ui';
import { pointMgr } from '@/shell/points/pointMgr';
import type { BattlePassRow } from '../rechargeRows';
import { EBattlePassType } from '../rechargeTypes';
import { PassPage } from './passPage';

type Params = { type?: EBattlePassType };

/** Mount Buzhou counts its bouts, and its pass the heights, each of so many bouts. */
const BOUTS_PER_HEIGHT = 12;

/** The passes of a trial. The tabs of a host share this page, and each names its type. */
export class PfBattlePass extends PassPage<Params, EBattlePassType | undefined> {
  override init(params: Params, index?: number, type?: EBattlePassType): void {
    this.onTap(params, index, type);
  }

  override onTap(params: Params | undefined, _index?: number, tabType?: EBattlePassType): void {
    const type = params?.type ?? tabType;
    if (!type) return;
    const isTower = type === EBattlePassType.CAMPTOWER;
    fill(this, {
      'hero/emblem/figure': { frame: `sprite/emblem/${isTower ? 'flTower' : 'flMountain'}` },
      towerScene: isTower,
      peakScene: !isTower,
    });
    this.showType(type);
  }

  protected override goalOf(pass: BattlePassRow, para: number) {
    if (pass.type !== EBattlePassType.BUZHOUSHAN) return super.goalOf(pass, para);
    const height = para / BOUTS_PER_HEIGHT;
    return {
      goal: sprintf_g('LYBATTLEPASS_ROUND', height),
      progress: sprintf_g('LYBATTLEPASSTIP', Math.ceil(pointMgr.get(pass.point) / BOUTS_PER_HEIGHT), height),
    };
  }
}
