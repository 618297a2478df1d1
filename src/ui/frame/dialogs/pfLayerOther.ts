import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { TidLabel } from '@/ui/kit/text/tidLabel';
import { gui } from '../gui';
import { getMoneyList2, globalLayerInfo, MoneyListStyle, type MoneyList } from './layerInfo';

/** Fills a layer's title, its help button and its money bar from the tables, for the page that is open. */
export class PfLayerOther extends Component {
  titleL: TidLabel | null = null;
  btnHelp: Node | null = null;
  /** The layer whose rows are read; without it, the name of `layerNode` tells. */
  lyName = '';
  layerNode: Node | null = null;
  /** The page that the layer begins with. */
  idx = 0;
  style = MoneyListStyle.default;
  /** Where the money bar is put; here, when empty. */
  moneyBar: Node | null = null;

  private _pfMoneyList: MoneyList | null = null;
  private _idx = -1;
  private _isSilent = false;

  get pfMoneyList(): MoneyList | null {
    return this._pfMoneyList;
  }

  override start(): void {
    this.applyFirstPage();
  }

  /** Goes ahead of whatever the layer chooses itself, and would take its place otherwise. */
  private applyFirstPage(): void {
    if (this._idx < 0) this.refresh(this.idx);
  }

  /** Each page is applied once. */
  refresh(page = 0): void {
    if (page === this._idx || this._isSilent) return;
    this._idx = page;
    const layer = this.lyName || (this.layerNode ?? this.node).name;
    const text = descriptionOfLink(globalLayerInfo(layer, 'linkIds', page));
    this.setTitle(text?.name ?? '');
    this.setHelp(text?.rule && { des: text.rule, title: text.ruleTitle ?? '' });
    this.showMoney(globalLayerInfo(layer, 'itemMonitor', page), this.style);
  }

  /** The same for a link and a money bar that the caller names. */
  refreshByLinkID(linkId = 0, monitorId?: number, title?: string): void {
    this.applyFirstPage();
    const text = descriptionOfLink(linkId);
    this.setTitle(title || text?.name || '');
    this.setHelp(text?.rule && { des: text.rule });
    this.showMoney(monitorId, MoneyListStyle.default);
  }

  /** Title and help alone. */
  refreshByTxtDesc(id: number, title?: string): void {
    this.applyFirstPage();
    const text = gxls.getter.getByIdAndName(EXlsName.TXT_DESC, id);
    this.setTitle(title || text?.name || '');
    this.setHelp(text?.rule && { des: text.rule });
  }

  refreshLinkTableInfo(title = ''): void {
    this.applyFirstPage();
    this.setTitle(title);
  }

  setStytle(style: MoneyListStyle): void {
    this.style = style;
    this._pfMoneyList?.setStytle(style);
  }

  /** From now on the title comes from elsewhere, and there is neither help nor money. */
  silence(): void {
    this._isSilent = true;
    this.setHelp(undefined);
  }

  private setTitle(title: string): void {
    if (this.titleL) this.titleL.text = title;
  }

  private setHelp(help: { des: string; title?: string } | '' | undefined): void {
    if (!this.btnHelp) return;
    this.btnHelp.active = !!help;
    if (help) gui.onclick(this.btnHelp, () => gui.openLayer('lyHelp', help), true);
  }

  private showMoney(monitorId: number | undefined, style: MoneyListStyle): void {
    if (!monitorId) {
      this._pfMoneyList?.resetIds([]);
      return;
    }
    const row = gxls.getter.getByIdAndName(EXlsName.ITEM_MONITOR, monitorId);
    const ids = gxls.getter.xlxItem2Array(row?.items);
    if (this._pfMoneyList) this._pfMoneyList.resetIds(ids);
    else this._pfMoneyList = getMoneyList2(ids, this.moneyBar ?? this.node, !!row?.isLeft, row?.pos?.[0], style);
  }
}

function descriptionOfLink(linkId: number | undefined) {
  const link = linkId && gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, linkId);
  return link ? gxls.getter.getByIdAndName(EXlsName.TXT_DESC, link.txtDesc) : undefined;
}
