/*
 * Shows the guests and the crossover's day pass. `refresh` finds the activity's part for the pass,
 * whose `preCondition` is the pass id and whose contents give the tiers, and hands them to the
 * shared day pass view with the token and start time. Claims go through `iPLinkMgr`, while buying
 * opens a separate dialog.
 */
import { EXlsName, gui, gxls } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { DayPassView } from '../../kit/dayPass';
import { tiersOfDayPass } from '../../kit/dayPassRules';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { contentsOf } from '../../template/templateRules';
import { iPLinkMgr } from '../iPLinkMgr';
import { ipLinkDay, ipLinkInfo } from '../ipLinkRecord';
import { ipLinkPart } from '../ipLinkRules';
import { IPLinkSub } from '../ipLinkTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyIPLinkXKJS: void;
  }
}

/** The crossover's pass. A claim takes all that is due. */
export class LyIPLinkXKJS extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  dayPass!: DayPassView;

  override init(): void {
    this.on([TemplateActivityEvent.CHANGE_INFO, TimeTriggerEvent.H_24], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const row = ipLinkPart(IPLinkSub.PASS);
    // Without that part neither the guests nor the pass are drawn anew.
    if (!row) return;
    const { preCondition: passId = 0, id: subActivityID } = row;
    const { token = {}, startTs = 0 } = ipLinkInfo();
    const day = ipLinkDay();
    // Index 0 belongs to day 1, hence `index < day`: on day 3 the guests 0 to 2 are lit and the
    // others dimmed. The layout has nodes for indexes 0 to 6, so the table may name seven guests
    // at most.
    (gxls.getter.getLimitActivityParam().choose ?? []).forEach(([guest], index) => {
      part(this, `guest${index}/figure`, FigureView).show(guest);
      part(this, `guest${index}`).opacity = index < day ? 255 : 120;
      fill(this, { [`guest${index}/light`]: index < day });
    });
    const payId = gxls.getter.getByIdAndName(EXlsName.BATTLE_PASS, passId)?.pay ?? 0;
    this.dayPass.show({
      tiers: tiersOfDayPass(contentsOf(row)),
      token,
      startTs,
      pay: payId,
      claim: () => iPLinkMgr.getBattlePassReward(passId),
      buy: () => gui.openLayer('lyIPLinkXKJSBuyZL', { payId, subActivityID }),
    });
  }
}
