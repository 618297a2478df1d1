/*
 * Joins the festival to the rest of the program. The manager hands out the instances of the
 * festival's parts, and loading the module also registers the entry button, a rule for opening
 * days and the join with the template activities. When the record arrives, onArrival sets
 * `isReady`, whose setter emits READY; leaving the game resets the flag through clear().
 */
import { EMgr, IManager, UIEvent } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import type { EFanPaiType, FlipParas } from '@/modes/miniGames/fanPai/fanPaiTypes';
import { addActivityEntry } from '@/shell/buttons/refreshers';
import { linkRowOf } from '@/shell/links/linkTexts';
import { openDayOf, openDayRules } from '@/shell/links/openDays';
import { SequenceLayerPriority } from '@/shell/popUps/popUp';
import { joinTemplate } from '../template/templateJoins';
import { FestivalActivityQXCH } from './exchange/festivalActivityQXCH';
import { FestivalActivityAlert } from './greetings/festivalActivityAlert';
import { FestivalActivityBattlePass } from './pass/festivalActivityBattlePass';
import { FestivalActivityPray } from './tower/festivalActivityPray';
import { festivalDots } from './festivalDots';
import { FestivalMiniGames } from './road/festivalMiniGames';
import { FestivalActivityEvent } from './festivalProto';
import { festivalId, festivalInfo, isFestivalRunning } from './festivalRecord';
import { festivalTaskRows } from './tasks/festivalTasks';
import { type EFestivalTask, FestivalLink, FestivalSub, type FestivalTaskRow } from './festivalTypes';

declare module '@/core/registry' {
  interface Managers {
    festivalActivityManager: FestivalActivityManager;
  }
}

/** The festival. Its record lies with the template activities, whose manager reports every change here. */
export class FestivalActivityManager extends IManager {
  readonly festivalActivityAlert = FestivalActivityAlert.instance;
  readonly festivalActivityBattlePass = FestivalActivityBattlePass.instance;
  readonly festivalActivityPray = FestivalActivityPray.instance;
  readonly festivalActivityQXCH = FestivalActivityQXCH.instance;
  /**
   * Kept private: callers reach the boards through the forwarding methods below.
   */
  private readonly miniGames = FestivalMiniGames.instance;
  private _isReady = false;

  constructor() {
    super(EMgr.FESTIVAL_ACTIVITY);
    // The right side runs when `isInGame` is false, so clear() is called on leaving the game, not
    // on entering it.
    this.on(UIEvent.GLOBAL_MSG_STATE, (isInGame) => isInGame || this.clear());
  }

  get isReady(): boolean {
    return this._isReady;
  }
  /** Set when the festival's record has arrived. */
  set isReady(isReady: boolean) {
    // Setting true emits READY each time, even if the flag was true already, so listeners must
    // bear repeated calls. Setting false is silent.
    this._isReady = isReady;
    if (isReady) this.emit(FestivalActivityEvent.READY);
  }

  isFestivalActivityOpen(): boolean {
    return isFestivalRunning();
  }

  getGreatFestiTaskByType(kind: EFestivalTask): FestivalTaskRow[] {
    return festivalTaskRows(kind);
  }

  // --- The boards

  getMiniGameInfo() {
    return this.miniGames.getMiniGameInfo();
  }
  getMiniGameLevelByTaskId(id: number) {
    return this.miniGames.getMiniGameLevelByTaskId(id);
  }
  getFanPaiData(type: EFanPaiType, id: number) {
    return this.miniGames.getFanPaiData(type, id);
  }
  fanPaiNext(type: EFanPaiType, eventParas: FlipParas, id: number) {
    return this.miniGames.fanPaiNext(type, eventParas, id);
  }

  /**
   * After this the flag stays false until a record arrives again. The alerts are cleared with it.
   */
  clear(): void {
    this._isReady = false;
    this.festivalActivityAlert.clear();
  }
}

/**
 * Created while the module loads, so its subscription exists from then on. The functions
 * registered below look it up when they are called.
 */
export const festivalActivityMgr = new FestivalActivityManager();

const HUB = 'lyFestivalActivityMain';
addActivityEntry({
  btnName: HUB,
  redPoint: HUB,
  uiLink: FestivalLink.HUB,
  frames: [{ frame: 'ui:icon-asian-lantern' }],
  // Without a festival id the button gets no span at all, rather than one from an empty record.
  span: () => (festivalId() ? festivalInfo() : undefined),
});
// The festival's pages are open as long as its street.
const pages: readonly number[] = Object.values(FestivalLink).filter(
  (link) => link !== FestivalLink.HUB && link !== FestivalLink.EVER_TREE,
);
// A page's link takes over the opening day of the hub: if the hub opens on day 50, so does the
// pass. Links outside the list get 0. The hub is left out because its own day is the one being
// looked up, and the ever tree because it has turns of its own.
openDayRules.push(({ id }) => (pages.includes(id) ? openDayOf(linkRowOf(FestivalLink.HUB)) : 0));

joinTemplate({
  type: ETemplateActivity.DXJRHD,
  dots: festivalDots,
  layers: [
    FestivalSub.PASS,
    FestivalSub.BLESSING,
    FestivalSub.LETTER,
    'lyActivityFestivalTask',
    'lyActivityFestivalRank',
    'lyFestivalActivityPrayPreview',
    FestivalSub.PRAY_GIFTS,
    FestivalSub.PRAY_TOWER,
    FestivalSub.EXCHANGE_GIFTS,
    FestivalSub.EXCHANGE_SHOP,
    'lyFestivalActivityQXCHRank',
    'lyFestivalActivityQXCHMain',
    'lyFestivalActivityYunYou',
  ],
  popUp: {
    layerName: FestivalSub.LETTER,
    priority: SequenceLayerPriority.LOGIN_FESTIVAL_ACTIVITY,
    // Asked when the pop-up is considered, so it reflects the alerts at that moment.
    isDue: () => festivalActivityMgr.festivalActivityAlert.isShowPopWindow(FestivalSub.LETTER),
  },
  // The assignment goes through the setter, which is what emits READY; writing the private field
  // would not.
  onArrival: () => (festivalActivityMgr.isReady = true),
});
