import { convertNum, sprintf_g } from '@/game';
import { fill, Layout, type Node, part, showRows } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import type { FightResult } from '@/battle/flow/flowTypes';
import { fadeIn, FADE, popIn, ResultPanel } from '@/battle/results/resultPanel';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { setInfoLittleCard } from '@/cards/cells';
import { formationMgr } from '@/cards/formation/formationMgr';
import { cardStorage } from '@/cards/store/cardStorage';
import { formationOfGroup } from '../building/garrisonRules';
import { groupOf } from './warMode';

/** What a group has gained in the sect war, and how its cards came out of it. */
export class WarResultPanel extends ResultPanel {
  panelReward!: Node;

  override init(result: FightResult): void {
    this._result = result;
    this.showDes();
  }

  override _uiIn(delay: number): number {
    fadeIn(part(this, 'desc1'), delay + FADE);
    return delay + FADE;
  }

  protected override showDes(): void {
    const { rount = 0, huFaZhi = 0, ext } = this._result;
    const { monsterCurRate } = (ext ?? {}) as { monsterCurRate?: string };
    const gained = sprintf_g('PFFIGHTSUCCESSWAR_1', convertNum(rount), convertNum(huFaZhi));
    fill(this, { desc: monsterCurRate ? `${gained}\n${sprintf_g('PFFIGHTSUCCESSWAR_2', monsterCurRate)}` : gained });
  }

  override showReward(): void {
    const formation = formationOfGroup(groupOf(this._result));
    const team = formation ? formationMgr.get(formation) : [];
    const { hmp = {} } = fightMgr.getFormationExt(EFightType.WAR);
    const cards = team.flatMap(({ uniqueId }) => {
      const card = cardStorage.getCardByUid(uniqueId);
      return card ? [{ card, health: hmp[uniqueId]?.hpPer ?? 1 }] : [];
    });
    showRows(this.panelReward, cards, (cell, { card, health }) => {
      const hasFallen = health <= 0;
      setInfoLittleCard(part(cell, 'pfLittleCard'), card);
      fill(cell, { pro: { progress: health }, zW: hasFallen, mask: hasFallen });
    });
    // The layout counts a cell without a scale as one without a width.
    this.panelReward.getComponent(Layout)!.apply();
    popIn(this.panelReward.children);
  }

  override _showPanel(): void {
    this.showReward();
  }
}
