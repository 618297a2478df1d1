/*
 * Runs the card screen, which shows one of three pages under shared camp buttons. Choosing a tab
 * or camp goes through showPage, which loads the page's prefab on first use, keeps it for later
 * and hides the others. Events from cards, bag, formation and red points refresh only the pages
 * they concern, and a hidden page waits until it is shown again. Parameters that open a card's
 * details are held back until the card page is ready.
 */
import { gui, gutil_char } from '@/game';
import { type ETapButtonGroup, fill, instantiate, type Layers, type Node, UIBase, UIType } from '@/ui';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { BagEvent } from '@/items/bag/bagData';
import { RedPointEvent, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { SMCardEvent } from '../cardEvents';
import { cardMgr } from '../cardMgr';
import { SMMAINSELECTTYPE } from '../cardTypes';
import { EFORMATIONSHOWTYPE, EFormationType, FormationEvent } from '../formation/formationTypes';
import type { CampTabsView } from '../kit';
import { CardDot, PAGE_DOTS } from '../redPoints/cardDots';
import { askToBuyCapacity } from './buyCapacity';
import { CardPage } from './cardPage';
import { PfSMMainCardList } from './pfSMMainCardList';

interface CardScreenParams {
  /** The tab; 0 counts as absent and shows the cards. */
  layer?: SMMAINSELECTTYPE;
  /** Index of the camp button. */
  camp?: number;
  /** 1 offers more capacity at once. */
  idx?: number;
  /** Index of a card whose details open at once, and the tab that they open on. */
  linkNum?: number;
  bottomIdx?: number;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySMMain: CardScreenParams | void;
  }
}

const { SUIPIAN, SHENMO, ZHUANJI } = SMMAINSELECTTYPE;
/**
 * The position is the tab's value: buttons are made in this order and loadPf reads TABS[tab], so
 * the order must match SMMAINSELECTTYPE.
 */
const TABS = [
  { page: 'pfSMMainSuiPian', title: 'LYSMMAIN_0', dot: CardDot.FRAGMENTS },
  { page: 'pfSMMainCardList', title: 'LYSMMAIN_1', dot: CardDot.CARDS },
  { page: 'pfSMMainCollectList', title: 'LYSMMAIN_2', dot: CardDot.COLLECTION },
] as const;

/** The card screen: the player's fragments, cards and collection, filtered by camp. */
export class LySMMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  tabs!: ETapButtonGroup;
  camps!: CampTabsView;

  private _tab = SHENMO;
  private _param: CardScreenParams = {};
  private readonly _pages = new Map<SMMAINSELECTTYPE, CardPage>();
  /**
   * Tabs whose prefab is on its way. Without this, a second tap during loading would add the same
   * page twice.
   */
  private readonly _loading = new Set<SMMAINSELECTTYPE>();

  override onInit(): void {
    // A card with a new unique id may also be new to the collection, so that page is refreshed as
    // well.
    this.on(SMCardEvent.COMM_CARD_DIRTY, ({ newuuids }) =>
      this.refresh(newuuids.length ? [SHENMO, ZHUANJI] : [SHENMO]),
    );
    // The cards carry red dots of their own, so a change of those dots redraws the list too.
    this.on([SMCardEvent.COMM_DELCARD, FormationEvent.SET, ...PAGE_DOTS.map((dot) => RedPointEvent[dot])], () =>
      this.refresh([SHENMO]),
    );
    this.on([SMCardEvent.CARD_ZHUANJI_GETREWARD, RedPointEvent[CardDot.COLLECTION]], () => this.refresh([ZHUANJI]));
    this.on(BagEvent.BAG_CHANGE, ({ keys }) => {
      // Changes in other parts of the bag leave the fragment list alone.
      if (keys.includes(bagKeyOf(EBagType.FRAGMENT))) this.refresh([SUIPIAN]);
    });
    this.on([SMCardEvent.DFRECRUIT_EXTENDCARDNUM, LayerStackEvent.UI_CLOSE], this.showControls);
    // Only sets up the buttons and marks the first one. No page is shown until init chooses a tab.
    this.camps.show(() => this.showPage());
    fill(this, {
      btnNumber: askToBuyCapacity,
      btnReward: () => this.claimRewards(),
      btnFormation: () =>
        gui.openLayer('lyFormationMain', {
          formationType: EFormationType.DEFAULT,
          showType: EFORMATIONSHOWTYPE.PEIZHIQI,
        }),
    });
  }

  override init(param: Layers['lySMMain']): void {
    this._param = param ?? {};
    const { layer = 0, camp = 0, idx } = this._param;
    const titles = TABS.map(({ title }) => gutil_char(title));
    // A value outside the table falls back to the cards just as 0 does: 7 is no index of TABS, so
    // SHENMO is chosen.
    this.tabs.setTabs(titles, (tab) => this.layerSelect(tab), layer in TABS && layer ? layer : SHENMO);
    TABS.forEach(({ dot }, tab) => redPointMgr.setRedPointNode(dot, this.tabs.getBtnByIdx(tab), [78, 16]));
    // Choosing a tab sets the camp back to 0, so the wanted camp has to be selected after the
    // tabs.
    if (camp) this.layerSelect(this._tab, camp);
    if (idx === 1) askToBuyCapacity();
  }

  override reset(param: Layers['lySMMain']): void {
    this.init(param);
  }

  /**
   * Catches up on refreshes that came while the screen was hidden; a page that is up to date isn't
   * rebuilt.
   */
  override onEnable(): void {
    this._pages.get(this._tab)?.onTop(this.camps.camp);
  }

  private layerSelect(tab: SMMAINSELECTTYPE, camp = 0): void {
    this._tab = tab;
    this.camps.select(camp);
    this.showPage();
  }

  private showPage(): void {
    for (const [tab, { node }] of this._pages) node.active = tab === this._tab;
    this.showControls();
    const page = this._pages.get(this._tab);
    if (!page) {
      this.loadPf(this._tab);
      return;
    }
    page.onTop(this.camps.camp);
    const { linkNum, bottomIdx } = this._param;
    // The parameters stay in place until the card page is there, since its list is needed to turn
    // linkNum into a card. The index counts within the camp shown.
    if (linkNum === undefined || !(page instanceof PfSMMainCardList)) return;
    // Cleared before opening, so that later changes of tab or camp don't open the details again.
    this._param = {};
    page.openDetail(page.items[linkNum], bottomIdx);
  }

  /** After a failed load, the next tap on the tab or a camp tries again. */
  private loadPf(tab: SMMAINSELECTTYPE): void {
    if (this._loading.has(tab)) return;
    this._loading.add(tab);
    this.load(`prefab/node/${TABS[tab].page}`, 'prefab', null, (error, prefab) => {
      this._loading.delete(tab);
      if (!prefab) {
        console.error(error);
        return;
      }
      const node = instantiate(prefab);
      this.content.addChild(node);
      this._pages.set(tab, node.getComponent(CardPage)!);
      // Shows the tab chosen now, which may no longer be the one that was loading; a page that
      // arrives late is then hidden.
      this.showPage();
    });
  }

  private refresh(tabs: readonly SMMAINSELECTTYPE[]): void {
    // Pages not loaded yet are skipped, as they build their list when first shown.
    for (const tab of tabs) this._pages.get(tab)?.refresh();
    this.showControls();
  }

  private showControls(): void {
    this.camps.setDots(cardMgr.redForCamp(this._tab));
    fill(this, {
      btnNumber: this._tab === SHENMO,
      tNumber: `<color=#65c363>${cardMgr.getCardCount()}</color>/${cardMgr.getCardMaxNum()}`,
      btnReward: { show: this._tab === ZHUANJI, grey: !redPointMgr.getIsShow(CardDot.COLLECTION) },
    });
  }

  private claimRewards(): void {
    // The grey button still takes taps and answers with a tip.
    if (!redPointMgr.getIsShow(CardDot.COLLECTION)) gui.tidTip('sameless_146');
    else if (!this.isWaiting) this.waitFor(cardMgr.getCardBiographyRewardReq());
  }
}
