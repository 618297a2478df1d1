import { EXlsName, gnet, gui, gutil_char, gxls, linkTextOf, sprintf_g } from '@/game';
import { type CountdownView, type ETapButtonGroup, fill, part, TapPage } from '@/ui';
import { labelled } from '@/core/text/punctuation';
import { input } from '@/engine/input/input';
import { Align } from '@/engine/widgets/align';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { AccountEvent } from '@/startup/account/accountEvents';
import { npcText } from '@/world/worldRules';
import type { ShopGridView } from '../../kit';
import { askToRefresh } from '../refreshShop';
import { showRefreshTime } from '../refreshTime';
import { shangHuiMgr } from '../shangHuiMgr';
import { freeRefreshesLeft, shNpcIDTranShopID, shopRowOf } from '../shopTerms';
import { ESHANGHUIENTER, EShopRefreshType, SHANGHUI_PROTO, ShangHuiEvent } from '../shopTypes';
import { membersOf, type ShopEntry, type ShopTab, tabReplaceNames } from './guildLayout';
import type { Keeper, Merchant } from './merchant';

export interface ShopPageEntry {
  type?: ESHANGHUIENTER;
  /** The top tabs of each bottom tab, and the bottom tab to show if the host has no row of its own. */
  btnShopIDs?: ShopTab[][];
  idx?: number;
  /** The shop to open first. */
  shopID?: number;
  /** The keeper of an NPC or city shop. */
  npcID?: number;
  /** Whoever keeps another shop than the guild's own. */
  keeper?: Keeper;
  hideTab?: boolean;
}

const [PANEL_RIM, BELOW_GRAND_TABS, ABOVE_FOOT] = [16, 80, 76];
const npcLinks: Partial<Record<ESHANGHUIENTER, number>> = { [ESHANGHUIENTER.NPC]: 3021, [ESHANGHUIENTER.CITY]: 2019 };

/** A world NPC sells in person. */
function keeperOf({ npcID, keeper }: ShopPageEntry): Keeper {
  const portrait = npcID && gxls.getter.getByIdAndName(EXlsName.CARD_NPC, npcID)?.cardSprite;
  if (portrait) return { figure: `spine/liHui/${portrait}`, greeting: npcText(npcID, 'source2') };
  return keeper ?? { figure: 'spine/shangHui/shangdian', greeting: gutil_char('SHOP_GREETING') };
}

const nameOf = ({ linkID }: ShopEntry) => linkTextOf(linkID);

function tabNameOf([first]: ShopEntry[]): string {
  const key = tabReplaceNames[first!.linkID];
  return key ? gutil_char(key) : nameOf(first!);
}

/** Shows one shop at a time: its merchant, goods, refresh button and daily gift, below the tabs of its group. */
export class PfShangHuiMain extends TapPage<ShopPageEntry> {
  tabs!: ETapButtonGroup;
  grandTabs!: ETapButtonGroup;
  goods!: ShopGridView;
  countdown!: CountdownView;
  merchant!: Merchant;

  private shopIDs: ShopEntry[][] = [];
  private shopId = 0;

  override init(entry: ShopPageEntry, index = 0): void {
    const { BUY, REFRESH, REFRESH_AUTO, RECEIVE_FREE_REWARD } = ShangHuiEvent;
    this.on([BUY, REFRESH, REFRESH_AUTO, RECEIVE_FREE_REWARD, AccountEvent.LOGIN], this.updateShopUI);
    this.on(ChongZhiEvent.REFRESH_DING_YUE, () => this.goods.redraw());
    fill(this, { btnRefresh: () => this.reFreshHandler(), btnGift: () => this.claimGift() });
    this.merchant.playAction(keeperOf(entry));
    this.onTap(entry, index);
  }

  override onTap(
    { type = ESHANGHUIENTER.SHANGHUI, btnShopIDs = [], idx, shopID, npcID = 0, hideTab }: ShopPageEntry = {},
    index = 0,
  ): void {
    const linkID = npcLinks[type];
    const tabs = linkID ? [{ shopID: shNpcIDTranShopID(npcID), linkID }] : (btnShopIDs[idx || index] ?? []);
    this.shopIDs = tabs.map(membersOf);
    if (!tabs.length) return console.warn('please check pfShangHuiMain onTap');
    const wanted = (entry: ShopEntry) => entry.shopID === shopID;
    const first = Math.max(
      0,
      this.shopIDs.findIndex((members) => members.some(wanted)),
    );
    let firstMember = Math.max(0, this.shopIDs[first]!.findIndex(wanted));
    const openTab = (tab: number) => {
      const members = this.shopIDs[tab]!;
      fill(this, { grandTabs: members.length > 1 });
      this.grandTabs.setTabs(
        members.map(nameOf),
        (member) => this.openShop(members[member]!, tabReplaceNames[members[0]!.linkID]),
        firstMember,
      );
      firstMember = 0;
    };
    this.tabs.setTabs(this.shopIDs.map(tabNameOf), openTab, first);
    const hasTabs = type === ESHANGHUIENTER.SHANGHUI && !hideTab;
    fill(this, { tabs: hasTabs, counter: hasTabs });
    this.updateShopUI();
  }

  private openShop({ shopID, linkID }: ShopEntry, name?: string): void {
    this.shopId = shopID;
    this.updateShopUI();
    this.goods.show(shopID);
    const data = { name, linkID, itemMonitorID: shopRowOf(shopID)?.moneyBarId };
    this.emit(ShangHuiEvent.REFRESH_TITLE, { page: this.node, data });
  }

  private updateShopUI(): void {
    const { shopId } = this;
    const { refreshType, refreshSpend, reward } = shopRowOf(shopId) ?? {};
    const hasGift = shangHuiMgr.hasGift(shopId);
    showRefreshTime(this.countdown, shopId);
    const hasFoot = this.countdown.node.active || refreshSpend || refreshType === EShopRefreshType.SELLOUT;
    const area = part(this, 'shop', Align);
    area.top = this.grandTabs.node.active ? BELOW_GRAND_TABS : PANEL_RIM;
    area.bottom = hasFoot ? ABOVE_FOOT : PANEL_RIM;
    area.apply();
    fill(this, {
      sellOut: refreshType === EShopRefreshType.SELLOUT,
      btnRefresh: !!refreshSpend,
      refreshCount: this.refreshCountText(),
      btnGift: { show: !!reward, dot: hasGift },
      finish: !hasGift,
      spine: hasGift,
    });
    this.tabs.foreach((_tab, index) =>
      this.tabs.setDot(index, !!this.shopIDs[index]?.some(({ shopID }) => shangHuiMgr.hasGift(shopID))),
    );
  }

  private refreshCountText(): string {
    const { refreshFree, refreshMax } = shopRowOf(this.shopId) ?? {};
    const shop = shangHuiMgr.getShop(this.shopId);
    const left = freeRefreshesLeft(this.shopId, shop);
    if (left) return labelled(gutil_char('LYSHANGHUISELECT_8'), `${left}/${refreshFree}`);
    return refreshMax ? sprintf_g('LYSHANGHUISELECT_16', shop.buy ?? 0, refreshMax) : '';
  }

  private reFreshHandler(): void {
    const { shopId } = this;
    if (this.isWaiting) return;
    askToRefresh(shopId, {
      noTipKey: `lyShangHuiMain${shopId}`,
      send: () => this.waitFor(shangHuiMgr.refresh({ shopId }), () => input.cover()),
    });
  }

  private claimGift(): void {
    if (!shangHuiMgr.hasGift(this.shopId)) return gui.tidTip('LYSHANGHUIMAIN_0');
    if (!this.isWaiting) this.waitFor(gnet.request(SHANGHUI_PROTO.RECEIVE_FREE_REWARD, { shopId: this.shopId }));
  }
}
