import { gutil_char } from '@/game';
import { type CountdownView, TapPage } from '@/ui';
import type { PacksView } from '@/activities/kit/packs';
import type { FigureView } from '@/cards/kit';
import { TemplateActivityEvent } from '../../templateEvents';
import { packsOfPart } from '../../templateLists';
import { wishOf } from '../../wishes/wishRules';
import { godCardInfo, godCardPart } from '../godCardMgr';

/** The event's packs, beside the god whom the player wishes for. */
export class PfShenKaShop extends TapPage {
  figure!: FigureView;
  packs!: PacksView;
  timeLeft!: CountdownView;

  override init(): void {
    const { BEREADY, CHANGE, CHANGE_INFO } = TemplateActivityEvent;
    this.on([BEREADY, CHANGE], this.showTurn);
    this.on(CHANGE_INFO, () => this.packs.refresh());
    this.packs.show(() => packsOfPart(godCardInfo().activityId, godCardPart(this.node.name)?.id ?? 0));
    this.showTurn();
    this.onTap();
  }

  /** The wish may have changed on its own page. */
  override onTap(): void {
    const { activityId, xinYuan } = godCardInfo();
    this.figure.show(wishOf(activityId, xinYuan?.id)?.cId);
  }

  private showTurn(): void {
    this.timeLeft.until(godCardInfo().endTs ?? 0, {
      template: gutil_char('PFSHENKASHOPTIME'),
      ended: gutil_char('LYJZFYMAIN_23'),
    });
  }
}
