/*
 * Shows the packs of one part of the crossover in a shared list view. The view gets a function
 * rather than a finished list, and is refreshed when the crossover is among the changed
 * activities.
 */
import { UIBase, UIType } from '@/ui';
import type { PacksView } from '../../kit/packs';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { packsOfPart } from '../../template/templateLists';
import { ipLinkId } from '../ipLinkRecord';
import { ipLinkPart } from '../ipLinkRules';
import { IPLinkSub } from '../ipLinkTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkShop: void;
  }
}

/** The packs for those who write letters. */
export class LyIPLinkShop extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  packs!: PacksView;

  override init(): void {
    this.on(TemplateActivityEvent.CHANGE_INFO, ({ ids }) => ids.includes(ipLinkId()) && this.packs.refresh());
    // A part that isn't found gives the id 0.
    this.packs.show(() => packsOfPart(ipLinkId(), ipLinkPart(IPLinkSub.PACKS)?.id ?? 0));
  }
}
