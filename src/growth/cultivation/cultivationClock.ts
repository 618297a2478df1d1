import { EMgr, eventDispatcher, gd, gmgr, gnet, gui, gxls } from '@/game';
import { addDays } from '@/core/time/days';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { AdditionalEvent, AdditionalProto } from '../additional/additionalTypes';
import { intervalSeconds } from './cultivationRules';

/** Ticks to skip after a request, so that a slow server is not asked every second. */
const BACK_OFF = 5;
const DEFAULT_GIFT_DAYS = 7;

/** The checks that `additionalMgr` runs once a second. */
export class CultivationClock {
  private _spanMs = 10_000;
  private _ticksToSkip = 0;

  reset(): void {
    this._spanMs = intervalSeconds() * 1000;
    this._ticksToSkip = 0;
  }

  /** Asks the server to credit cultivation, but only while the player can see it grow. */
  askForGains(calcTs = 0): void {
    if (gd.val('isGuiding')) return;
    if (gd.val('isCleanFirstLy') === false && !gui.getLayer('lyDZXLMain')) return;
    if (this._ticksToSkip-- > 0 || !calcTs || gd.sysTs - calcTs <= this._spanMs) return;
    gnet.send(AdditionalProto.CALC_XIULIAN, {});
    this._ticksToSkip = BACK_OFF;
  }

  /** Announces once that the gifts of a new server have ended. It waits until the server's opening time is known. */
  checkNewServerGift(): void {
    const { servId, openTs } = gmgr.get(EMgr.ACCOUNT);
    const days = gxls.getter.getActivityParam().fourteenDayCloseTime || DEFAULT_GIFT_DAYS;
    if (!openTs || gd.sysTs <= addDays(openTs, days)) return;
    const server = `${servId}_${openTs}`;
    if (gd.user.get<string>(LOCALSTORAGE_KEYS.NEW_SEVEN_GIFT_CLOSE, '') === server) return;
    gd.user.set(LOCALSTORAGE_KEYS.NEW_SEVEN_GIFT_CLOSE, server);
    eventDispatcher.dispatchEvent(AdditionalEvent.NEW_SEVEN_GIFT_CLOSE);
  }
}
