import {
  EXlsName,
  getItemIconByID,
  getTxt,
  gnet,
  gui,
  headIconFrameById,
  type RewardItem,
  showRewardsByLY,
  sprintf_g,
} from '@/game';
import { fill, part, showRows, tween, UIBase, UIType } from '@/ui';
import { Atlas } from '@/core/constants/assetNames';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { FestivalActivityAlert } from './festivalActivityAlert';
import { FestivalActivityAlertEvent, FestivalActivityAlertProto } from '../festivalProto';
import { alertIdOf, alertRowOf } from '../festivalRecord';
import { EPrize, FestivalSub } from '../festivalTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityPopWindow: void;
  }
}

/** Seconds until the letter arrives, and until it is unfolded. */
const ARRIVAL = 0.5;
const UNFOLDING = 1;

const pictureOf = (kind: EPrize, look: number, item: number) =>
  ({
    [EPrize.BUBBLE]: `${Atlas.BUBBLEFRAMES}:${look}`,
    [EPrize.HEAD_FRAME]: headIconFrameById(look),
    [EPrize.ITEM]: getItemIconByID(item),
  })[kind];

/** The festival's sealed letter. Its gifts are handed out when it closes. */
export class LyFestivalActivityPopWindow extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  private rewards: RewardItem[] = [];
  private isAnswered = false;

  override init(): void {
    this.on(FestivalActivityAlertEvent.GET_ALERT_STATUS, ({ alertId, reward = [] }) => {
      if (alertId !== alertIdOf(FestivalSub.LETTER)) return;
      this.isAnswered = true;
      this.rewards = reward.map(({ id = 0, num = 0 }) => ({ id, num }));
    });
    this.drawLetter();
    fill(this, {
      closed: { click: () => this.unseal() },
      btnTake: () => gui.closeLayer(this),
      btnClose: () => gui.closeLayer(this),
    });
    this.scheduleOnce(() => fill(this, { closed: true }), ARRIVAL);
  }

  private drawLetter(): void {
    const { encourageSpecial = [], txtOne, txtTwo } = alertRowOf(FestivalSub.LETTER) ?? {};
    showRows(part(this, 'prizes'), encourageSpecial, (prize, [kind, look, item, num, scale]) => {
      part(prize, 'icon').scale = scale / 100;
      fill(prize, {
        icon: { frame: pictureOf(kind, look, item) },
        corner: kind === EPrize.BUBBLE ? { show: true, frame: `${Atlas.BUBBLEFRAMES}:${look}_4` } : false,
        num: sprintf_g('LYFESTIVALACTIVITY_1', num),
        name: getItemNameByID(item),
      });
    });
    fill(this, {
      txtOne: getTxt(EXlsName.TXT_DESC, txtOne, 'desc'),
      txtTwo: getTxt(EXlsName.TXT_DESC, txtTwo, 'desc'),
    });
  }

  /** If the answer fails, the seal closes again, so that the player can try once more. */
  private unseal(): void {
    if (this.isWaiting) return;
    this.turn(true);
    // The reply to an earlier answer may have been lost.
    if (!FestivalActivityAlert.instance.isShowPopWindow(FestivalSub.LETTER)) return;
    const request = gnet.request(FestivalActivityAlertProto.GET_ALERT_STATUS, {
      alertId: alertIdOf(FestivalSub.LETTER),
    });
    this.waitFor(request, undefined, () => this.turn(false));
  }

  private turn(isOpen: boolean): void {
    fill(this, { closed: !isOpen, open: isOpen });
    const open = part(this, 'open');
    open.opacity = 0;
    if (isOpen) tween(open).to(UNFOLDING, { opacity: 255 }).start();
  }

  override onClose(): void {
    if (!this.isAnswered) FestivalActivityAlert.instance.isPutOff = true;
    else if (this.rewards.length) showRewardsByLY(this.rewards);
  }
}
