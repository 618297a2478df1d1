import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { BUILDER } from '@/core/constants/assetNames';
import { getTxt } from '@/config/lookups/tableRows';
import { eventDispatcher, type Listener } from '@/core/events/eventDispatcher';
import { isShowActiv } from '@/core/start/featureSwitches';
import { UIBase } from '@/ui/frame/base/uiBase';
import { createFrame, LayerFrame } from '@/ui/frame/dialogs/frames';
import { getMoneyList2, globalLayerInfo, MoneyList } from '@/ui/frame/dialogs/layerInfo';
import { PfLayerOther } from '@/ui/frame/dialogs/pfLayerOther';
import { gui } from '@/ui/frame/gui';
import { grayNodeState } from '@/ui/frame/helpers/grey';
import { setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import { isAlive } from '@/engine/component';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { reportError } from '@/engine/report';
import { Label } from '@/engine/text/label';
import { tween } from '@/engine/tween';
import { Align } from '@/engine/widgets/align';
import { ETapButtonGroup } from '../buttons/eTapButtonGroup';
import { textOfTid } from '@/ui/kit/text/tidLabel';
import type { TapLayerInfo, TapParams } from './tapLayerInfo';
import { TapRow, type TapRowStyle } from './tapRow';
import { tapServices } from './tapServices';

declare module '@/ui/frame/dialogs/frames' {
  interface Frames {
    pfTapGroupLayer: PfTapGroupLayer;
  }
}

export interface TapGroupOptions {
  /**
   * The layer, whose table row holds each tab's link and money bar. Its `onTapChange` runs at once on a tab change,
   * possibly before the page has loaded.
   */
  host: UIBase & { onTapChange?(index: number): void };
  /** The parent of the pages. */
  content: Node | null;
  tapInfos: TapLayerInfo[];
  params?: TapParams | null | void;
  title?: boolean;
  /** Whether the bars slide in. */
  effect?: boolean;
  /** If false, the frame has only the title, money bar and back button, and the layer shows its own content. */
  isTap?: boolean;
  /** 1: small round buttons, for many tabs; 2: wide ones. */
  btnType?: 1 | 2;
}

/** A tab is absent while it is switched off, or while its link is locked and not meant to show yet. */
type TapState = 'open' | 'locked' | 'absent';

/** Raised when a point counter, on which unlock conditions depend, has changed. */
const POINT_CHANGE = 'point-data-change';

const ROUND: TapRowStyle = { tapWidth: 90, spacex: 20, padding: 28 };

/** The hooks that a page's component may have. */
interface Page {
  init(data: unknown, index: number, ext: unknown): void;
  onTap?(data: unknown, index: number, ext: unknown): void;
}

/**
 * The frame of a tabbed layer: title, help, money bar, back button and a row of tab buttons. Tabs are always identified
 * by their index in the layer's list. A page is loaded when it is first opened and is then kept.
 */
export class PfTapGroupLayer extends LayerFrame implements Listener {
  btnBack!: Node;
  panelTitle!: Node;
  /** The parent of the money bar; defaults to the layer's node. */
  moneyBar: Node | null = null;
  /** The bar that holds the row. */
  panel_btm!: Node;
  row!: TapRow;
  tapButtonGroup!: ETapButtonGroup;
  /** The button templates, one for each `btnType`. */
  pfTapItems: Node[] = [];
  btnType: 1 | 2 = 2;

  /** The layer's list of tabs. */
  tapInfos: TapLayerInfo[] = [];
  content: Node | null = null;
  readonly events: string[] = [];

  private _host!: TapGroupOptions['host'];
  private _hasInited = false;
  private _isRowHidden = false;
  private _tapIdx = -1;
  private _states: TapState[] = [];
  /** Names of the pages that have had their `init`. */
  private readonly _hasInit = new Set<string>();
  /** The page that is being loaded, and the data to pass to it. */
  private _loading: { info: TapLayerInfo; data: unknown } | null = null;

  get hasInited(): boolean {
    return this._hasInited;
  }

  /** The open tab; -1 while there is none. */
  get tapIdx(): number {
    return this._tapIdx;
  }

  /** The buttons by tab; those of tabs that are not in the row are inactive. */
  get panelTaps(): readonly Node[] {
    return this.tapButtonGroup.content.children;
  }

  /** The component that shows the title, help and money bar. */
  get layerInfoJs(): PfLayerOther {
    return this.node.getComponentInChildren(PfLayerOther)!;
  }

  init({
    host,
    content,
    tapInfos,
    params,
    title = true,
    effect = true,
    isTap = true,
    btnType = this.btnType,
  }: TapGroupOptions): void {
    if (this._hasInited) return;
    this._hasInited = true;
    this._host = host;
    this.content = content;
    this.tapInfos = tapInfos;
    this.btnType = btnType;
    const { layerInfoJs } = this;
    layerInfoJs.lyName = host.node.name;
    layerInfoJs.moneyBar = this.moneyBar ?? host.node;
    this.activePanelTitle(title);
    gui.onclick(this.btnBack, () => gui.closeLayer(host), true);
    if (effect) this.effectShow();
    if (!isTap) {
      this.hideTapPanel();
      return;
    }
    this.makeRow();
    this.openFirst(params?.idx, params?.data);
  }

  // --- For layers and pages

  /** Opens a tab, unless it is the open one already. */
  openPanle(index: number, data?: unknown): void {
    const info = this.tapInfos[index];
    if (!info || this._states[index] === 'absent') return;
    const isThere = this.getLyNode(index) ?? this._loading?.info === info;
    if (index === this._tapIdx && isThere) return;
    if (!tapServices.uiLink.check(this._host.node.name, true, index)) return;
    this._tapIdx = index;
    this.refreshTitle(index);
    this.showTapLayer(index, data);
    this.markTap();
    this._host.onTapChange?.(index);
  }

  /** Reopens a tab with new data for its page. The list is usually the frame's own `tapInfos`. */
  resetTapinfo(tapInfos: TapLayerInfo[], index = 0, data?: unknown): void {
    const isNew = tapInfos !== this.tapInfos;
    const before = isNew ? -1 : this._tapIdx;
    this._tapIdx = -1;
    this.tapInfos = tapInfos;
    if (isNew) this.makeRow();
    else this.refreshRow();
    this.openFirst(index, data);
    if (this._tapIdx < 0) this._tapIdx = before;
  }

  /** Shows or hides a tab's button. */
  setTapActive(index: number, active: boolean): void {
    const info = this.tapInfos[index];
    if (!info) return;
    info.active = active;
    this.refreshRow();
  }

  /** The tab of a link; -1 when it is not in the row. */
  getBtnShowList(link: number): number {
    return this._states.findIndex((state, index) => state !== 'absent' && this.linkOf(index) === link);
  }

  getLyNode(index: number): Node | null {
    return this.content?.childByName(this.tapInfos[index]?.layerName ?? '') ?? null;
  }

  /** Permanently hides the tab row, and with it the bottom bar. */
  hideTapPanel(): void {
    this._isRowHidden = true;
    this.activePanelBtm(false);
  }
  activePanelBtm(active: boolean): void {
    this.panel_btm.active = active && !this._isRowHidden;
  }
  activePanelTitle(active: boolean): void {
    this.panelTitle.active = active;
  }

  /** Replaces the tab's money bar with the one in this table row. An unknown row shows none. */
  setMoneyGroup(monitorId: number | undefined, create = true): void {
    const row = gxls.getter.getByIdAndName(EXlsName.ITEM_MONITOR, monitorId);
    const name = BUILDER.PFMONEYLIST;
    const parent = this.moneyBar ?? this._host.node;
    const bar = parent.childByName(name);
    if (bar) bar.active = !!row;
    if (!row) return;
    const ids = gxls.getter.xlxItem2Array(row.items);
    const list = this.layerInfoJs.pfMoneyList ?? bar?.getComponent(MoneyList);
    if (list) list.resetIds(ids);
    else if (create) getMoneyList2(ids, parent, !!row.isLeft, row.pos?.[0]);
  }

  showMoneyGroup(index: number): void {
    this.setMoneyGroup(globalLayerInfo(this._host.node.name, 'itemMonitor', index));
  }

  // --- The row

  private linkOf(index: number): number | undefined {
    return globalLayerInfo(this._host.node.name, 'linkIds', index);
  }

  private _checkState({ layerName, active = true }: TapLayerInfo, index: number): TapState {
    if (!active || !isShowActiv(layerName)) return 'absent';
    const link = this.linkOf(index);
    const { uiLink } = tapServices;
    if (!link) return 'open';
    if (uiLink.checkLink_strict(link)) return uiLink.checkLink(link) ? 'open' : 'locked';
    return gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.showLocked ? 'locked' : 'absent';
  }

  private makeRow(): void {
    const group = this.tapButtonGroup;
    this._states = [];
    group.init({
      host: this,
      count: this.tapInfos.length,
      content: group.node,
      item: this.pfTapItems[this.btnType - 1],
      spriteFrames: this.tapInfos.map(({ btnSpf = [] }) => btnSpf),
      _onStateChange: (index) => this.press(index),
      _onBtnInitialized: (button, index) => this.dress(button, index),
    });
    group.onSelect(-1);
    if (this.btnType === 1) this.row.style = ROUND;
    this.refreshRow();
  }

  private dress(button: Node, index: number): void {
    const { tid, btnSpf } = this.tapInfos[index]!;
    const link = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, this.linkOf(index));
    button.childByName('txt')!.getComponent(Label)!.text = tid
      ? textOfTid(tid)
      : getTxt(EXlsName.TXT_DESC, link?.txtDesc);
    button.childByName('icon')!.active = !!btnSpf?.length;
    setNodeRedPoint(button, false);
    const hint = button.find('lock/txt')?.getComponent(Label);
    if (hint) hint.text = inTwoLines(getTxt(EXlsName.TXT_DESC, link?.txtDesc, 'desc'));
  }

  /** Updates the row to match the tabs that are currently unlocked. */
  private refreshRow(): void {
    const before = this._states;
    this._states = this.tapInfos.map((info, index) => this._checkState(info, index));
    this.watchPoints(this._states.some((state) => state !== 'open'));
    if (this._states.join() === before.join()) return;
    this._states.forEach((state, index) => state !== before[index] && this.showState(index, state));
    this.row.arrange();
    // Leave the page if its tab has disappeared.
    if (this._states[this._tapIdx] === 'absent') this.openFirst();
    // A tab that appears may push the open one out of view.
    else if (this._tapIdx >= 0) this.row.reveal(this.panelTaps[this._tapIdx]!);
  }

  private showState(index: number, state: TapState): void {
    const button = this.panelTaps[index]!;
    const isLocked = state === 'locked';
    button.active = state !== 'absent';
    button.childByName('lock')!.active = isLocked;
    grayNodeState(button.childByName('icon'), isLocked);
    const { redKey } = this.tapInfos[index]!;
    if (state === 'open' && redKey) tapServices.redPointMgr.setRedPointNode(redKey, button);
  }

  private watchPoints(watches: boolean): void {
    if (watches === this.events.includes(POINT_CHANGE)) return;
    if (watches) {
      eventDispatcher.addListener(POINT_CHANGE, this);
      return;
    }
    eventDispatcher.remove(this, POINT_CHANGE);
    this.events.length = 0;
  }

  onEvents(name: string): void {
    if (name === POINT_CHANGE) this.refreshRow();
  }

  override onDestroy(): void {
    this.watchPoints(false);
  }

  /** Handles a tap on a tab. Returns false if the tab didn't open, so that the current one stays selected. */
  private press(index: number, data?: unknown): boolean {
    if (this._states[index] === 'open') this.openPanle(index, data);
    else tapServices.uiLink.checkLink(this.linkOf(index)!, true);
    return this._tapIdx === index;
  }

  /**
   * Presses the requested tab or, if that is absent, the first open one. A locked tab stays closed and says why, so the
   * first of those is pressed only if none is open.
   */
  private openFirst(index = -1, data?: unknown): void {
    const isThere = (this._states[index] ?? 'absent') !== 'absent';
    const firstOpen = this._states.indexOf('open');
    const first = isThere ? index : firstOpen < 0 ? this._states.indexOf('locked') : firstOpen;
    if (first >= 0) this.press(first, data);
  }

  private markTap(): void {
    this.tapButtonGroup.onSelect(this._tapIdx);
    this.row.reveal(this.panelTaps[this._tapIdx]!);
  }

  // --- The pages

  private showTapLayer(index: number, data: unknown): void {
    const info = this.tapInfos[index]!;
    const page = this.getLyNode(index) ?? this.createTapLayer(info);
    for (const child of this.content!.children) child.active = child === page;
    if (!page) {
      this.loadPf(info, data);
      return;
    }
    this._loading = null;
    const component: Page | null = page.getComponent(UIBase);
    const isNew = !this._hasInit.has(info.layerName);
    this._hasInit.add(info.layerName);
    const given = data ?? info.linkParam ?? this.paramOfLink(index);
    try {
      if (isNew) component?.init(given ?? {}, index, info.ext);
      else component?.onTap?.(given, index, info.ext);
    } catch (error) {
      reportError(`page ${info.layerName}`, error);
    }
  }

  private createTapLayer({ asset, layerName }: TapLayerInfo): Node | null {
    if (!asset) return null;
    const page = instantiate(asset);
    page.name = layerName;
    this.content!.addChild(page);
    return page;
  }

  /**
   * Loads a page and shows it if its tab is still selected. The layer owns the load, so closing the layer cancels it.
   */
  private loadPf(info: TapLayerInfo, data: unknown): void {
    this._loading = { info, data };
    this._host.load(`prefab/node/${info.layerName}`, 'prefab', null, (error, prefab) => {
      if (prefab) info.asset = prefab;
      else console.error(`[tabs] ${info.layerName}`, error);
      if (this._loading?.info !== info) return;
      const waiting = this._loading;
      this._loading = null;
      if (prefab) this.showTapLayer(this._tapIdx, waiting.data);
      else gui.tidTip('NET_UNSTABLE');
    });
  }

  private refreshTitle(index: number): void {
    const { layerInfoJs } = this;
    layerInfoJs.idx = index;
    layerInfoJs.refresh(index);
    const { tid } = this.tapInfos[index]!;
    if (tid && !layerInfoJs.titleL?.text) layerInfoJs.refreshLinkTableInfo(textOfTid(tid));
    if (layerInfoJs.pfMoneyList) layerInfoJs.pfMoneyList.node.active = true;
  }

  /** The parameter that the tab's link passes to its page. */
  private paramOfLink(index: number): unknown {
    const text = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, this.linkOf(index))?.param;
    // "?" is a placeholder for a caller's parameter, and there is no caller here.
    if (!text?.startsWith('{')) return undefined;
    return (JSON.parse(text) as { data?: unknown }).data;
  }

  /** Slides the bars in from beyond the edges that they are aligned to. */
  private effectShow(): void {
    for (const [node, from] of [
      [this.panelTitle, 100],
      [this.btnBack, 100],
      [this.panel_btm, -100],
    ] as const) {
      const place = ({ way }: { way: number }) => {
        if (!isAlive(node)) return;
        node.getComponent(Align)?.apply();
        node.y += way;
      };
      const start = { way: from };
      place(start);
      tween(start).to(0.5, { way: 0 }, { easing: 'smooth', onUpdate: place }).start();
    }
  }
}

/** Chinese hints are short and get explicit line breaks. Other languages wrap automatically. */
const inTwoLines = (text: string): string =>
  /\s/.test(text) || text.length < 3 ? text : `${text.slice(0, -2)}\n${text.slice(-2)}`;

/** Puts the frame of a layer with tabs around its content. */
export const createTapGroupLayer = (options: TapGroupOptions): PfTapGroupLayer =>
  createFrame(BUILDER.PFTAPGROUPLAYER, options);
