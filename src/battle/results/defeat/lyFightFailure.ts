import { part } from '@/ui';
import { battleModeOf } from '../../flow/battleModes';
import type { FightResult } from '../../flow/flowTypes';
import { ResultLayer } from '../resultLayer';
import { FADE, fadeIn } from '../resultPanel';

/** The defeat layer. It has no countdown, so the player can read the advice in peace. */
export class LyFightFailure extends ResultLayer {
  override init(result: FightResult): void {
    super.init(result);
    for (const name of ['bg', 'bg_btm']) fadeIn(part(this, name));
    this.bindStatistics();
  }

  protected panelName(): string {
    return battleModeOf(this._result.fightType).failurePanel ?? 'pfFightFailure';
  }

  protected onPanelReady(): void {
    const { _pfts: panel } = this;
    if (!panel) return;
    fadeIn(this.bottomNode, FADE / 2);
    this.scheduleOnce(() => panel._showPanel(), panel._uiIn(FADE / 2));
  }
}
