/*
 * Shows the host and the shop part's packs, then refreshes the list whenever the activity is ready
 * or changes.
 */
import { TapPage } from '@/ui';
import type { FigureView } from '@/cards/kit';
import type { PacksView } from '@/activities/kit/packs';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { packsOfPart } from '@/activities/template/templateLists';
import { MATPart, matPart, showHost } from './matMgr';

/** The shop beside the board. */
export class PfMATShop extends TapPage {
  host!: FigureView;
  packs!: PacksView;

  override init(): void {
    showHost(this.host, 'storeShow');
    // Passed as a function, so the part's ids are looked up when the view asks.
    this.packs.show(() => {
      const { activityId, subId } = matPart(MATPart.SHOP);
      return packsOfPart(activityId, subId);
    });
    this.on([TemplateActivityEvent.BEREADY, TemplateActivityEvent.CHANGE_INFO], () => this.packs.refresh());
  }
}
