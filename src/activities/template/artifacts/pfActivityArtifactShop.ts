/*
 * Fills the list with the packs of the page's own part of the activity. CHANGE_INFO refreshes that
 * list, so a purchase or a new day shows without reopening the page.
 */
import { TapPage } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import type { PacksView } from '../../kit/packs';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { packsOfPart } from '../templateLists';

/** The packs of the coal seller. */
export class PfActivityArtifactShop extends TapPage {
  packs!: PacksView;

  override init(): void {
    this.on(TemplateActivityEvent.CHANGE_INFO, () => this.packs.refresh());
    // The ids are looked up inside the callback, so they are read when the list asks for its packs
    // and not fixed when the page opens.
    this.packs.show(() => {
      const { activityId, subId } = tempActivityMgr.getActivityIdsByName(
        ETemplateActivity.SHEN_QI,
        'pfActivityArtifactShop',
      );
      return packsOfPart(activityId, subId);
    });
  }
}
