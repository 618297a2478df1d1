import { showRewardUnlessOpen } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import { uiLink } from '@/shell/links/uiLink';
import {
  FestivalActivityAlertEvent,
  FestivalActivityAlertProto,
  FestivalActivityBarrageEvent,
  FestivalActivityBarrageProto,
} from '../festivalProto';
import { alertIdOf, festivalInfo, isFestivalRunning } from '../festivalRecord';
import { FestivalLink, FestivalSub } from '../festivalTypes';

const links = new Map<string, number>([
  [FestivalSub.LETTER, FestivalLink.LETTER],
  [FestivalSub.BLESSING, FestivalLink.BLESSING],
]);

/** What the festival asks of each player once: to open its letter, and to write a blessing. */
export class FestivalActivityAlert extends EventProtoContract {
  static readonly instance = new FestivalActivityAlert();

  /** Set once the main screen has offered the letter. */
  isPopWindow = false;
  /** The player has closed the letter unread. It waits for the next login, or for a tap in the festival. */
  isPutOff = false;

  private constructor() {
    super();
    this.onSuccess(FestivalActivityAlertProto.GET_ALERT_STATUS, (reply) => {
      const { alertId = 0 } = reply.body;
      const screen = alertId === alertIdOf(FestivalSub.LETTER) ? FestivalSub.LETTER : FestivalSub.BLESSING;
      showRewardUnlessOpen(screen)(reply);
      this.emit(FestivalActivityAlertEvent.GET_ALERT_STATUS, { ...reply.data, alertId });
    });
    this.onSuccess(FestivalActivityBarrageProto.BARRAGE, ({ data }) =>
      this.emit(FestivalActivityBarrageEvent.BARRAGE, data),
    );
  }

  /** Whether the letter or the wall of blessings still waits for the player. */
  isShowPopWindow(page: string): boolean {
    const link = links.get(page);
    const id = alertIdOf(page);
    if (!link || !id || !isFestivalRunning() || !uiLink.checkLink(link)) return false;
    return !festivalInfo().alerts?.find(({ alertId }) => alertId === id)?.isAlert;
  }

  isBlessingRedPoint(): boolean {
    return this.isShowPopWindow(FestivalSub.BLESSING);
  }

  clear(): void {
    this.isPutOff = false;
  }
}
