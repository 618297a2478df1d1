import type { PacksView } from '../../kit/packs';
import { packsOfPart } from '../templateLists';
import { CeremonyPage } from './ceremonyPage';
import { wear } from './dressed';
import { part } from '@/ui';

/** The boxes of the ceremony, shown by somebody in its finest robe. */
export class PfActivityCeremonyGiftShop extends CeremonyPage {
  packs!: PacksView;

  override init(): void {
    const [look] = this.row?.modelShow ?? [];
    if (look) wear(part(this, 'dressed'), look);
    const { activityId, subId } = this.ids;
    this.packs.show(() => packsOfPart(activityId, subId));
    super.init();
  }

  protected override refresh(): void {
    this.packs.refresh();
  }
}
