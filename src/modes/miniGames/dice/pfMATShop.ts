import { TapPage } from '@/ui';
import type { PacksView } from '@/activities/kit/packs';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { packsOfPart } from '@/activities/template/templateLists';
import { MATPart, matPart } from './matMgr';

/** The shop beside the board. */
export class PfMATShop extends TapPage {
  packs!: PacksView;

  override init(): void {
    this.packs.show(() => {
      const { activityId, subId } = matPart(MATPart.SHOP);
      return packsOfPart(activityId, subId);
    });
    this.on([TemplateActivityEvent.BEREADY, TemplateActivityEvent.CHANGE_INFO], () => this.packs.refresh());
  }
}
