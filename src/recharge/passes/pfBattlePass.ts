import { sprintf_g } from '@/game';
import { fill, part } from '@/ui';
import { pointMgr } from '@/shell/points/pointMgr';
import type { BattlePassRow } from '../rechargeRows';
import { EBattlePassType } from '../rechargeTypes';
import { PassPage } from './passPage';

type Params = { type?: EBattlePassType };

/** The name of each type's emblem, which is also that of its scene's node. */
const LOOKS: Partial<Record<EBattlePassType, string>> = {
  [EBattlePassType.CAMPTOWER]: 'flTower',
  [EBattlePassType.BUZHOUSHAN]: 'flMountain',
  [EBattlePassType.DAYUZHISHUI]: 'flWave',
};

/** Mount Buzhou's point counts bouts, while its pass shows heights. */
const BOUTS_PER_HEIGHT = 12;

/** The passes of a trial. The tabs of a host share this page, and each names its type. */
export class PfBattlePass extends PassPage<Params, EBattlePassType | undefined> {
  override init(params: Params, index?: number, type?: EBattlePassType): void {
    this.onTap(params, index, type);
  }

  override onTap(params: Params | undefined, _index?: number, tabType?: EBattlePassType): void {
    const type = params?.type ?? tabType;
    if (!type) return;
    const look = LOOKS[type] ?? 'flTower';
    fill(this, { 'hero/emblem/figure': { frame: `sprite/emblem/${look}` } });
    for (const scene of part(this, 'scenes').children) scene.active = scene.name === look;
    this.showType(type);
  }

  protected override goalOf(pass: BattlePassRow, para: number) {
    if (pass.type !== EBattlePassType.BUZHOUSHAN) return super.goalOf(pass, para);
    const height = para / BOUTS_PER_HEIGHT;
    return {
      goal: sprintf_g('LYBATTLEPASS_ROUND', height),
      progress: sprintf_g('LYBATTLEPASS_CLIMBING', Math.ceil(pointMgr.get(pass.point) / BOUTS_PER_HEIGHT), height),
    };
  }
}
