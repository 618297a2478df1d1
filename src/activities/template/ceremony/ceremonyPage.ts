import { EMgr, gmgr, gutil_char } from '@/game';
import { type CountdownView, part, TapPage } from '@/ui';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { TemplateActivityEvent } from '../templateEvents';
import { getTemplateSub, partRow } from '../templateRules';
import { wear } from './dressed';

const { QING_DIAN } = ETemplateActivity;

/** The part of the ceremony that a screen shows. */
export const ceremonyPart = (screen: string) => ({
  activityId: ETemplateActivityId.QING_DIAN as number,
  subId: getTemplateSub(ETemplateActivityId.QING_DIAN)[screen] ?? 0,
});

/** A tab of the ceremony. It redraws whenever the activity's record changes, also at midnight. */
export abstract class CeremonyPage extends TapPage {
  timeL!: CountdownView;

  override init(): void {
    const { BEREADY, CHANGE, CHANGE_INFO } = TemplateActivityEvent;
    this.on([BEREADY, CHANGE, CHANGE_INFO], () => this.redraw());
    this.redraw();
  }

  override onTap(): void {
    this.redraw();
  }

  protected get ids() {
    return ceremonyPart(this.node.name);
  }

  protected get row() {
    return partRow(this.ids.subId);
  }

  protected get isRunning(): boolean {
    return gmgr.get(EMgr.TEMPLATEACTIVITY).isRunning(QING_DIAN);
  }

  /** Shows the part's first robe on the figure above the list. */
  protected dress(): void {
    const [robe] = this.row?.modelShow ?? [];
    if (robe) wear(part(this, 'dressed'), robe);
  }

  /** Claims a task of the page's part. */
  protected claim(taskId: number): void {
    const { activityId, subId } = this.ids;
    if (!this.isWaiting)
      this.waitFor(gmgr.get(EMgr.TEMPLATEACTIVITY).receivedPointTask({ activityId, subActivityId: subId, taskId }));
  }

  private redraw(): void {
    const { endTs = 0 } = gmgr.get(EMgr.TEMPLATEACTIVITY).getInfoByType(QING_DIAN);
    this.timeL.until(endTs, { template: gutil_char('CEREMONY_LEFT'), ended: gutil_char('LYJZFYMAIN_23') });
    this.refresh();
  }

  protected abstract refresh(): void;
}
