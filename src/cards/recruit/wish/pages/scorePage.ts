import { convertNum, gutil_char, sprintf_g } from '@/game';
import { type ActivityHeaderView, TapPage } from '@/ui';
import { wcDataMgr } from '../wcDataMgr';
import { WCCARDEvent } from '../wishProto';

/** A page of the wish event whose header shows the player's coins and the time left. */
export abstract class ScorePage extends TapPage {
  header!: ActivityHeaderView;

  override onInit(): void {
    this.on([WCCARDEvent.VIEW_REFRESH_SCORE, WCCARDEvent.VIEW_SHOW_LIHUI], this.showScore);
  }

  protected showScore(): void {
    const text = sprintf_g('LYWKWISHCARDTITLE11', convertNum(wcDataMgr.xinYuanScore));
    this.header.show({ text, endTs: wcDataMgr.endTs, ended: gutil_char('LYACTIVITYXFCB_1') });
  }
}
