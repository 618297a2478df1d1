import { EBtnShow, EXlsName, gui, gutil_char, gxls, isShowActiv, type Reply, showRewardsByLY, sprintf_g } from '@/game';
import {
  type ETapButtonGroup,
  type ETileListView,
  Label,
  type Node,
  setNodeRedPoint,
  type TileNode,
  UIBase,
  UIType,
} from '@/ui';
import { getShenBinForgeTimeByLv } from '@/cards/gear/hunQi';
import { RedPointEvent, redPointMgr } from '@/shell/redPoints/redPointMgr';
import { EBagType } from '@/core/constants/bagTypes';
import { setItemInfo } from '../cells/setItemInfo';
import { showItemDetail } from '../cells/showItemDetail';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';
import { isRecipeLearned } from '../neighbours';
import { BagEvent, type BagItem } from './bagData';
import { bagMgr } from './bagMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The tab to begin with. */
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
const DOT_EVENTS = ([1, 2, 3, 4, 6, 10, 11] as const).map((type) => RedPointEvent[`lyBag_${type}`]);

/** What the player has, by kind. A tap on a thing tells about it and offers what can be done with it. */
export class LyBag extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  btnClose!: Node;
  tabs!: ETapButtonGroup;
  grid!: ETileListView<BagItem>;
  /** Says that there is nothing of a kind. */
  empty!: Label;

  private _types: EBagType[] = [];
  private _tab = 0;
  /** The kinds that have been shown since the bag was opened: they stay where the player has scrolled to. */
  private readonly _shown = new Set<EBagType>();

  override onInit(): void {
    this.on(BagEvent.BAG_CHANGE, this.refresh);
    this.on(BagEvent.ITEM_SELL, ({ data }) => showRewardsByLY(data?.reward?.items));
    this.on(DOT_EVENTS, (_dot, name) => {
      if (name === `REDPOINT_lyBag_${this.type}`) this.refresh();
    });
    gui.onclick(this.btnClose, () => gui.closeLayer(this), true);
  }

  override init(tab?: number): void {
    const hasSoils = isShowActiv(EBtnShow.PFSMCARDDETAILXIRANG) && isShowActiv(EBtnShow.PFSMCARDDETAILFAQI);
    this._types = TABS.filter((type) => type !== EBagType.XI_RANG || hasSoils);
    this.tabs.init({
      host: this,
      count: this._types.length,
      _onBtnInitialized: this.drawTab,
      _onStateChange: this.selectTab,
    });
    this.tabs.onSelect(tab ?? 0);
  }

  private get type(): EBagType {
    return this._types[this._tab] ?? EBagType.PROP;
  }

  private tabName(type: EBagType): string {
    return gutil_char<string[]>('LYBAG_5')[type] ?? '';
  }

  private drawTab(tab: Node, index: number): void {
    const type = this._types[index]!;
    tab.childByName('txt')!.getComponent(Label)!.text = this.tabName(type);
    redPointMgr.setRedPointNode(`lyBag_${type}`, tab);
  }

  private selectTab(index: number): boolean {
    this._tab = index;
    this.refresh();
    return true;
  }

  private refresh(): void {
    const { type } = this;
    const items = bagMgr.getBagList(type);
    this.grid.setValue({
      data: items,
      keepPos: this._shown.has(type),
      params: { cb_host: this, item_setter: this.drawItem },
    });
    this._shown.add(type);
    this.empty.node.parent!.active = !items.length;
    this.empty.text = sprintf_g('LYBAG_8', this.tabName(type));
  }

  private drawItem(cell: TileNode, item: BagItem): void {
    const { type } = this;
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
    cell.setActive(!!recipe && isRecipeLearned(recipe, id), 'tab');
    cell.link('forge', Label)!.text = type === EBagType.WEAPON && lv > 50 ? `+${getShenBinForgeTimeByLv(lv)}` : '';
    setNodeRedPoint(cell, !!bagMgr.getBagItemRedPoint(type, idx));
  }

  private openItem(item: BagItem): void {
    const { id, num } = item;
    this.markSeen(item);
    if (gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.effect === EBagUseType.ITEM_MIX)
      gui.openLayer('lyItemDetailMix', { id });
    else showItemDetail(item, ITEM_DETAIL_TYPE.BAG, num);
  }

  private markSeen({ id, idx = 0 }: BagItem): void {
    const { type } = this;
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
