import type { PacksView } from '../../kit/packs';
import { packsOfPart } from '../templateLists';
import { CeremonyPage } from './ceremonyPage';

/** The boxes of the ceremony, shown by somebody in its finest robe. */
export class PfActivityCeremonyGiftShop extends CeremonyPage {
  packs!: PacksView;

  override init(): void {
    this.dress();
    const { activityId, subId } = this.ids;
    this.packs.show(() => packsOfPart(activityId, subId));
    super.init();
  }

  protected override refresh(): void {
    this.packs.refresh();
  }
}
