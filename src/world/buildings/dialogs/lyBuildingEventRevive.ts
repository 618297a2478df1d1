/*
 * Lets the player pick a fallen card of the running team and pay to revive it. Each refresh reads
 * the run and the team anew, then redraws the count, the price and the selection, so the dialog
 * follows the reply to a revive and new world data. The button checks the limit, the selection and
 * the cost in that order before it sends the request.
 */
import { gui, sprintf_g } from '@/game';
import { createDialog, fill, ink, type Layers, type Node, part, UIBase } from '@/ui';
import type { FightType } from '@/battle/flow/flowTypes';
import type { CostLineView } from '@/items/kit';
import { WanJieEvent } from '../../worldEvents';
import { buildingEventMgr } from '../buildingEventMgr';
import { BuildingEventEvent } from '../buildingProto';
import { revivePrices } from '../buildingRules';
import { drawTeam, runTeamOf, type TeamMember } from '../runTeam';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingEventRevive: { buildingId: number; type: FightType };
  }
}

/** Brings a fallen card back, for a price that rises with each revive of the run. */
export class LyBuildingEventRevive extends UIBase {
  content!: Node;
  cost!: CostLineView;

  private options!: Layers['lyBuildingEventRevive'];
  private selected: TeamMember | undefined;

  /**
   * Counts as 0 when the building has no run.
   */
  private get used(): number {
    return buildingEventMgr.getBuildingData(this.options.buildingId)?.reviveNum ?? 0;
  }

  override init(options: Layers['lyBuildingEventRevive']): void {
    this.options = options;
    createDialog({ content: this.content, host: this, tid: 'BUILDING_REVIVE' });
    fill(this, { btnRevive: () => this.revive() });
    this.on([BuildingEventEvent.REVIVE, WanJieEvent.WORLD_DATA], () => this.refresh());
    this.refresh();
  }

  /** Selects the card at a position, or else the first fallen one. */
  private refresh(position?: number): void {
    const { used } = this;
    const prices = revivePrices();
    const color = used < prices.length ? ink.darkGood : ink.darkBad;
    fill(this, { count: sprintf_g('LYBUILDINGEVENTREVIVE_0', color, used, prices.length) });
    // The number of revives used is the index of the next price: after two, slice(2, 3) shows the
    // third entry. Once all are used the slice is empty.
    this.cost.show(prices.slice(used, used + 1));

    const team = runTeamOf(this.options.type);
    // Without a position each member is compared with its own, so the first one with no health
    // wins. The result is undefined when nobody has fallen.
    this.selected = team.find((member) => !member.health && member.position === (position ?? member.position));
    drawTeam(part(this, 'team'), team, (slot, member) => {
      // A tap on an empty slot passes no position and so falls back to the first fallen card.
      const select = () => (member?.health ? gui.tidTip('LYBUILDINGEVENTREVIVE_2') : this.refresh(member?.position));
      fill(slot, { '.': select, selected: !!member && member === this.selected });
    });
  }

  private revive(): void {
    const { selected } = this;
    // Ignores taps while a request is pending, so one revive is not requested twice.
    if (this.isWaiting) return;
    if (this.used >= revivePrices().length) return gui.tidTip('LYBUILDINGEVENTREVIVE_3');
    if (!selected) return gui.tidTip('LYBUILDINGEVENTREVIVE_4');
    if (this.cost.missing) return gui.tidTip('sameless_121');
    const request = buildingEventMgr.reviveCard(this.options.buildingId, selected.card.uniqueId);
    this.waitFor(request, undefined, () => this.refresh());
  }
}
