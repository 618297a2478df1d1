/*
 * Ties the crossover into the game's managers, red dots, template activities and opening days. The
 * manager holds the helpers for the single pages, shows the rewards of claims and answers for the
 * pass and the merchant itself. Loading the module creates the one manager first and then
 * registers the rules that call on it, so that order must stay. When the record arrives, the
 * template's callback sets `isReady`, which tells the listeners.
 */
import { EMgr, gd, gnet, IManager, showRewardsByLY, today, UIEvent } from '@/game';
import { ETemplateActivity } from '@/core/constants/activities';
import { goodRowOf } from '@/items/shop/shopTerms';
import { linkRowOf } from '@/shell/links/linkTexts';
import { openDayOf, openDayRules } from '@/shell/links/openDays';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { isDayPassDue, tiersOfDayPass } from '../kit/dayPassRules';
import { joinTemplate } from '../template/templateJoins';
import { contentsOf } from '../template/templateRules';
import { IPLinkGift } from './ipLinkGift';
import { IPLinkRecruit } from './ipLinkRecruit';
import { ipLinkDay, ipLinkInfo, isPageOpen } from './ipLinkRecord';
import { ipLinkPart } from './ipLinkRules';
import { IPLinkSign } from './ipLinkSign';
import { IPLinkTSRQ } from './ipLinkTSRQ';
import {
  IpLinkActivityEvent,
  IpLinkActivityProto,
  IpLinkGiftProto,
  IPLinkLink,
  IpLinkSignProto,
  IPLinkSub,
  IpLinkXKJSProto,
} from './ipLinkTypes';
import { IPLinkYaoTa } from './ipLinkYaoTa';

declare module '@/core/registry' {
  interface Managers {
    iPLinkManager: IPLinkManager;
  }
}
declare module '@/shell/redPoints/redPointTreePlan' {
  interface MoreRedPoints {
    lyIPLinkMain_lyIPLinkXKJS: true;
  }
}

/** The crossover. Its record lies with the template activities, whose manager reports every change here. */
export class IPLinkManager extends IManager {
  readonly iPLinkYaoTa = IPLinkYaoTa.instance;
  readonly ipLinkTSRQ = IPLinkTSRQ.instance;
  readonly ipLinkSign = IPLinkSign.instance;
  readonly ipLinkGift = IPLinkGift.instance;
  readonly ipLinkRecruit = new IPLinkRecruit();
  private _isReady = false;

  constructor() {
    super(EMgr.IP_LINK);
    // The gift, sign-in and pass pages show no rewards themselves; successful replies to their
    // claims are caught here. A reply without rewards shows nothing.
    const rewarded = [
      IpLinkXKJSProto.BATTLE_PASS_REWARD,
      IpLinkGiftProto.RECEIVESTAR,
      IpLinkSignProto.SHENNVSIGN,
      IpLinkActivityProto.SAODANGFIGHTTOWER,
    ] as const;
    this.onSuccess(rewarded, ({ data }) => {
      if (data.reward?.length) showRewardsByLY(data.reward);
    });
    // Readiness ends when the player leaves the game, and the next arrival of the record sets it
    // again.
    this.on(UIEvent.GLOBAL_MSG_STATE, (isInGame) => isInGame || this.clear());
  }

  get isReady(): boolean {
    return this._isReady;
  }
  /** Set when the crossover's record has arrived. */
  set isReady(isReady: boolean) {
    // The field is written before the event goes out, so a listener that asks `isReady` already
    // gets true. Setting true a second time emits the event again.
    this._isReady = isReady;
    if (isReady) this.emit(IpLinkActivityEvent.READY);
  }

  /** Claims all that is due of the pass. */
  getBattlePassReward(passId: number) {
    return gnet.request(IpLinkXKJSProto.BATTLE_PASS_REWARD, { passId });
  }

  refreshRedPointXKJS(): boolean {
    const { token } = ipLinkInfo();
    // Without a token in the record there is no dot. The tiers are built in the same way as on the
    // page, so the dot and the page judge the same list.
    return !!token && isDayPassDue(tiersOfDayPass(contentsOf(ipLinkPart(IPLinkSub.PASS))), token, ipLinkDay());
  }

  /** Puts out the merchant's red dot until tomorrow. */
  noteVisit(): void {
    // The date needs no clearing, because it stops matching `today()` by itself on the next day. A
    // visit doesn't change the record, so the dot has to be refreshed by hand.
    gd.user.set(IPLinkSub.MERCHANT, today());
    redPointMgr.refresh('lyIPLinkMain_lyIPLinkShangHui');
  }

  /** Whether the merchant has goods left and hasn't been visited today. */
  refreshRedPointShangHui(): boolean {
    if (gd.user.get(IPLinkSub.MERCHANT, '') === today()) return false;
    // The first content of the merchant's part is the id of the shop, whose record lists the goods
    // and the purchases separately. If a good may be bought 5 times, it counts as left after 3
    // purchases but not after 5. A good without a row has a limit of 0 and can't light the dot,
    // and neither can a shop that the record lacks.
    const [shopId] = contentsOf(ipLinkPart(IPLinkSub.MERCHANT));
    const { items = [], buyItems = [] } = ipLinkInfo().shops?.find(({ id }) => id === shopId) ?? {};
    const boughtOf = (good: number) => buyItems.find(({ id }) => id === good)?.num ?? 0;
    return items.some((good) => boughtOf(good) < (goodRowOf(good)?.maxNum ?? 0));
  }

  clear(): void {
    this._isReady = false;
  }
}

export const iPLinkMgr = new IPLinkManager();

/**
 * Taken from the manager so that the rules ask the same objects that it holds; the manager must
 * exist by then.
 */
const { ipLinkGift, ipLinkSign, ipLinkRecruit, ipLinkTSRQ, iPLinkYaoTa } = iPLinkMgr;
/**
 * Asks first whether the page is open. The record is kept after the end, so a gift left unclaimed
 * in it would otherwise still light a dot.
 */
const dotOn = (link: number, isDue: () => boolean) => () => isPageOpen(link) && isDue();
addRedPointRules({
  lyIPLinkMain_lyIPLinkGift: dotOn(IPLinkLink.GIFT, () => ipLinkGift.isGiftPoint()),
  lyIPLinkMain_lyIPLinkSign: dotOn(IPLinkLink.SIGN, () => ipLinkSign.isSignRedPoint()),
  lyIPLinkMain_lyIPLinkXKJS: dotOn(IPLinkLink.PASS, () => iPLinkMgr.refreshRedPointXKJS()),
  lyIPLinkMain_lyIPLinkShangHui: dotOn(IPLinkLink.MERCHANT, () => iPLinkMgr.refreshRedPointShangHui()),
  lyIPLinkMain_lyIPLinkYaoTa_fight: dotOn(IPLinkLink.TOWER, () => iPLinkYaoTa.redFunc()),
  lyIPLinkMain_lyIpLinkMainTaiSuiInvade_fight: dotOn(IPLinkLink.BOSS, () => ipLinkTSRQ.refreshIpLinkTSRQFightNum()),
  lyIPLinkMain_lyIPLinkRecruit_free: dotOn(IPLinkLink.RECRUIT, () => ipLinkRecruit.refreshFree()),
  lyIPLinkMain_lyIPLinkRecruit_prop: dotOn(IPLinkLink.RECRUIT, () => ipLinkRecruit.refreshProp()),
  lyIPLinkMain_lyIPLinkRecruit_gift: dotOn(IPLinkLink.RECRUIT, () => ipLinkRecruit.refreshGift()),
});

// Each entry of `dots` names parts of the record and then the dots that go with them. A rule that
// comes to read another part needs that part listed here as well: `starUp`, for one, is what the
// gift's rule reads.
joinTemplate({
  type: ETemplateActivity.LDHD,
  isKept: true,
  dots: [
    [['starUp'], 'lyIPLinkMain_lyIPLinkGift'],
    [['shenNvSign'], 'lyIPLinkMain_lyIPLinkSign'],
    [['token'], 'lyIPLinkMain_lyIPLinkXKJS'],
    [['shops'], 'lyIPLinkMain_lyIPLinkShangHui'],
    [['fightTower'], 'lyIPLinkMain_lyIPLinkYaoTa_fight'],
    [['boss'], 'lyIPLinkMain_lyIpLinkMainTaiSuiInvade_fight'],
    [['xinYuan'], 'lyIPLinkMain_lyIPLinkRecruit_free', 'lyIPLinkMain_lyIPLinkRecruit_prop'],
    [['recharge'], 'lyIPLinkMain_lyIPLinkRecruit_gift'],
  ],
  layers: [...Object.values(IPLinkSub), 'lyIPLinkRecruit', 'lyIPLinkXKJSBuyZL', 'lyIPLinkYaotaSaoDangTips'],
  // Goes through the setter, so each arrival also emits READY.
  onArrival: () => (iPLinkMgr.isReady = true),
});

// The guests' pages are open as long as the gate is.
const pages: readonly number[] = Object.values(IPLinkLink).filter((link) => link !== IPLinkLink.HUB);
// Gives every page the opening day of the hub, and 0 to any other link. The hub itself isn't among
// `pages`, so asking for its day can't lead back here in a circle.
openDayRules.push(({ id }) => (pages.includes(id) ? openDayOf(linkRowOf(IPLinkLink.HUB)) : 0));
