import { part } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import { PfTemplateActivityShangHui } from '../shopPanel/pfTemplateActivityShangHui';
import { CeremonyPage } from './ceremonyPage';

/** The embroiderers, who take golden needles. */
export class PfActivityCeremonyShop extends CeremonyPage {
  override init(): void {
    part(this, 'pfTemplateActivityShangHui', PfTemplateActivityShangHui).init(
      ETemplateActivity.QING_DIAN,
      this.node.name,
    );
    super.init();
  }

  /** The shop follows its record by itself. */
  protected override refresh(): void {}
}
