import { EBtnShow, EXlsName, gui, gutil_char, gxls, isShowActiv, sprintf_g } from '@/game';
import { type ETapButtonGroup, type ETileListView, fill, type TileNode, UIBase, UIType } from '@/ui';
import { getShenBinForgeTimeByLv } from '@/cards/gear/hunQi/hunQiRules';
import { RedPointEvent, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { EBagType } from '@/core/constants/bagTypes';
import { AccountEvent } from '@/startup/account/accountEvents';
import { setItemInfo } from '../cells/setItemInfo';
import { showItemDetail } from '../cells/showItemDetail';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';
import { isRecipeLearned } from '../playerStanding';
import { BagEvent, type BagItem } from './bagData';
import { bagMgr } from './bagMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Index of the tab to open. */
    lyBag: number | void;
    lyItemDetailMix: { id: number };
  }
}

const TABS = [
  EBagType.PROP,
  EBagType.EQUIPMENT,
  EBagType.JADE,
  EBagType.WEAPON,
  EBagType.MATERIAL,
  EBagType.FA_QI,
  EBagType.XI_RANG,
  EBagType.GOU_YU,
  EBagType.NEI_DAN,
] as const;
type Tab = (typeof TABS)[number];

/** The picture of an empty tab, and the key of the text that says where its items come from. */
const EMPTY_TABS: Record<Tab, [icon: string, source: string]> = {
  [EBagType.PROP]: ['ui:icon-knapsack', 'BAG_FROM_TASKS'],
  [EBagType.EQUIPMENT]: ['ui:icon-breastplate', 'BAG_FROM_STORE'],
  [EBagType.JADE]: ['ui:icon-gem-pendant', 'BAG_FROM_STORE'],
  [EBagType.WEAPON]: ['ui:icon-katana', 'BAG_FROM_RARITIES'],
  [EBagType.MATERIAL]: ['ui:icon-crystal-cluster', 'BAG_FROM_TASKS'],
  [EBagType.FA_QI]: ['ui:icon-ringing-bell', 'BAG_FROM_RARITIES'],
  [EBagType.XI_RANG]: ['ui:icon-ground-sprout', 'BAG_FROM_RARITIES'],
  [EBagType.GOU_YU]: ['ui:icon-magatama', 'BAG_FROM_TREASURY'],
  [EBagType.NEI_DAN]: ['ui:icon-concentration-orb', 'BAG_FROM_TREASURY'],
};
const DOT_EVENTS = ([1, 2, 3, 4, 6, 10, 11] as const).map((type) => RedPointEvent[`lyBag_${type}`]);

const nameOf = (type: EBagType) => gutil_char<string[]>('LYBAG_5')[type] ?? '';

/** Shows the player's items, one tab for each bag type. Tapping an item opens its details. */
export class LyBag extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  grid!: ETileListView<BagItem>;

  private _type: Tab = EBagType.PROP;
  /** The tabs shown since the bag was opened. Only the first visit to a tab scrolls to the top. */
  private readonly _shown = new Set<EBagType>();

  override onInit(): void {
    this.on([BagEvent.BAG_CHANGE, AccountEvent.LOGIN], this.refresh);
    this.on(DOT_EVENTS, (_dot, name) => {
      if (name === `REDPOINT_lyBag_${this._type}`) this.refresh();
    });
  }

  override init(tab?: number): void {
    const hasSoils = isShowActiv(EBtnShow.PFSMCARDDETAILXIRANG) && isShowActiv(EBtnShow.PFSMCARDDETAILFAQI);
    const types = TABS.filter((type) => type !== EBagType.XI_RANG || hasSoils);
    const tabs = types.map((type) => ({ text: nameOf(type), dot: `lyBag_${type}` }));
    this.tabs.setTabs(tabs, (index) => this.showTab(types[index]!), tab);
  }

  private showTab(type: Tab): void {
    this._type = type;
    this.refresh();
  }

  private refresh(): void {
    const type = this._type;
    this.grid.setRows(bagMgr.getBagList(type), this.drawItem, { keepPos: this._shown.has(type) });
    const [frame, tid] = EMPTY_TABS[type];
    fill(this, { emptyIcon: { frame }, emptyTitle: sprintf_g('LYBAG_8', nameOf(type)), emptySource: { tid } });
    this._shown.add(type);
  }

  private drawItem(cell: TileNode, item: BagItem): void {
    const type = this._type;
    const { id, num, lv = 0, idx = 0 } = item;
    const recipe = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.tuZhiType;
    setItemInfo({
      item: cell,
      id,
      num,
      lv: type === EBagType.NEI_DAN ? lv : undefined,
      bagInfo: item,
      cb: () => this.openItem(item),
    });
    fill(cell, {
      tab: !!recipe && isRecipeLearned(recipe, id),
      forge: type === EBagType.WEAPON && lv > 50 ? `+${getShenBinForgeTimeByLv(lv)}` : '',
      '.': { dot: !!bagMgr.getBagItemRedPoint(type, idx) },
    });
  }

  private openItem(item: BagItem): void {
    const { id, num } = item;
    this.markSeen(item);
    if (gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.effect === EBagUseType.ITEM_MIX)
      gui.openLayer('lyItemDetailMix', { id });
    else showItemDetail(item, ITEM_DETAIL_TYPE.BAG, num);
  }

  private markSeen({ id, idx = 0 }: BagItem): void {
    const type = this._type;
    const dot = `lyBag_${type}`;
    if (!redPointMgr.getIsShow(dot)) return;
    if (!bagMgr.isBagRedPointIds(id)) {
      bagMgr.cancelLocalGiftRed(id);
      bagMgr.delClothesRed(id);
      bagMgr.delPlatsRed(id);
      bagMgr.setBagItemRedPoint(type, idx, false);
    }
    redPointMgr.refresh(dot);
  }
}
