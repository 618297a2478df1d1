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
  /** The layer whose table row is read; defaults to the name of `layerNode`. */
  lyName = '';
  layerNode: Node | null = null;
  /** The initial page. */
  idx = 0;
  style = MoneyListStyle.default;
  /** The parent of the money bar; defaults to this node. */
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

  /** Runs before any override by the layer, which `start` would otherwise overwrite. */
  private applyFirstPage(): void {
    if (this._idx < 0) this.refresh(this.idx);
  }

  /** Shows a page's title, help and money bar. It does nothing if that page is already shown. */
  refresh(page = 0): void {
    if (page === this._idx || this._isSilent) return;
    this._idx = page;
    const layer = this.lyName || (this.layerNode ?? this.node).name;
    const text = descriptionOfLink(globalLayerInfo(layer, 'linkIds', page));
    this.setTitle(text?.name ?? '');
    this.setHelp(text?.rule && { des: text.rule, title: text.ruleTitle ?? '' });
    this.showMoney(globalLayerInfo(layer, 'itemMonitor', page), this.style);
  }

  /** Like `refresh`, for an explicit link and money bar. */
  refreshByLinkID(linkId = 0, monitorId?: number, title?: string): void {
    this.applyFirstPage();
    const text = descriptionOfLink(linkId);
    this.setTitle(title || text?.name || '');
    this.setHelp(text?.rule && { des: text.rule });
    this.showMoney(monitorId, MoneyListStyle.default);
  }

  /** Sets only the title and the help. */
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

  /** Hides the help and stops reading the tables; the caller sets the title. */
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
