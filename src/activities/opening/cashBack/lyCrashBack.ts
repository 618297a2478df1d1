import { gui, gutil_char, sprintf_g } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { GoodsRowView } from '@/items/kit';
import { RechargeUtils } from '@/recharge/rechargeUtils';
import { ActivityEvent } from '../../activityEvents';
import { activityMgr } from '../../activityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCrashBack: void;
  }
}

/** The goddess of the Luo river. */
const CARD = 5401;

/** What the player gets back for the money spent during the test. */
export class LyCrashBack extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    const { reward = [], money = 0 } = activityMgr.fanLi ?? {};
    part(this, 'art', FigureView).show(CARD);
    part(this, 'rewards', GoodsRowView).show(reward);
    fill(this, { lb_content: RechargeUtils.localizedPrice(sprintf_g('LYCRASHBACK_2', money)) });
    this.on(ActivityEvent.FANLI_REWARD, this.showButton);
    this.showButton();
  }

  private showButton(): void {
    const isClaimed = !!activityMgr.fanLi?.isReceived;
    fill(this, {
      btn_get: {
        text: gutil_char<string[]>('LYCRASHBACK_5')[Number(isClaimed)],
        grey: isClaimed,
        dot: !isClaimed,
        click: () => (isClaimed ? gui.tidTip('LYCRASHBACK_3') : gui.openLayer('lyCreashBackReward')),
      },
    });
  }
}
