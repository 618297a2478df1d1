import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { BUILDER } from '@/core/constants/assetNames';
import type { FrameAddress } from '@/engine/assets/frameSource';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { Label } from '@/engine/text/label';
import { fill } from '@/ui/frame/helpers/parts';
import { setNodeRedPoint } from '@/ui/frame/helpers/redPoint';
import { tapServices } from '../tabs/tapServices';
import { ETapButton } from './eTapButton';

/** Keeps a tab's red dot inside the mask of its row. */
const DOT_INSET = 13;
const dotPlaceOf = ({ width, height }: Node): [number, number] => [width / 2 - DOT_INSET, height / 2 - DOT_INSET];

/** A tab's text, or its text with the name of the red dot that it shows. */
export type TabInfo = string | { text: string; dot?: string };

export interface TapGroupSetup {
  count: number;
  /** The parent of the buttons. Defaults to the group's node. */
  content?: Node | null;
  /** The button template, in place of the group's `btnPre`. */
  item?: Node | null;
  /** The selected and unselected frame of each button. */
  spriteFrames?: readonly (readonly FrameAddress[])[];
  /** `this` of the two callbacks. */
  host?: object;
  /** Called when a button is tapped. It is selected only if this returns true. */
  _onStateChange?(index: number): boolean;
  _onBtnInitialized?(node: Node, index: number): void;
}

/** A row of tab buttons made from one template, of which one at most is selected. The owner may refuse a selection. */
export class ETapButtonGroup extends UIComponentBase {
  btnPre: Node | null = null;
  /** The parent of the buttons, or null for the group's node. */
  btnParent: Node | null = null;

  private _selectIdx = -1;
  private _content: Node | null = null;
  private _buttons: ETapButton[] = [];
  /** All buttons created so far, in order. Surplus ones are hidden. */
  private readonly _pool: Node[] = [];
  private _hasInit = false;
  private _setup: TapGroupSetup = { count: 0 };

  /** Index of the selected tab, or -1 if none is selected. */
  get selectIdx(): number {
    return this._selectIdx;
  }

  get content(): Node {
    return this._content ?? this.btnParent ?? this.node;
  }

  get hasInit(): boolean {
    return this._hasInit;
  }

  /** Shows these tabs and selects one, which calls `onSelect` at once. `onSelect` refuses a tab by returning false. */
  setTabs(tabs: readonly TabInfo[], onSelect: (index: number) => boolean | void, selected = 0): void {
    this.init({
      count: tabs.length,
      _onStateChange: (index) => onSelect(index) !== false,
      _onBtnInitialized: (node, index) => {
        const tab = tabs[index]!;
        const { text, dot } = typeof tab === 'string' ? { text: tab, dot: '' } : tab;
        fill(node, { txt: text });
        if (dot) tapServices.redPointMgr.setRedPointNode(dot, node, dotPlaceOf(node));
      },
    });
    this.onSelect(tabs[selected] === undefined ? 0 : selected, true);
  }

  /**
   * May be called again with another count. That unselects all buttons but keeps `selectIdx`, so select with `force`
   * afterwards.
   */
  init(setup: TapGroupSetup): void {
    this._setup = { ...setup, host: setup.host ?? this._setup.host };
    this._content = setup.content ?? null;
    this.btnPre = setup.item ?? this.btnPre;
    if (!this._hasInit) {
      this._hasInit = true;
      this._pool.push(...this.content.children);
    }
    this._pool.forEach((node, index) => (node.active = index < setup.count));
    this._buttons = Array.from({ length: setup.count }, (_, index) => this.initButton(index));
    Label.shrinkTogether(this._buttons.flatMap(({ node }) => node.childByName('txt')?.getComponent(Label) ?? []));
  }

  private initButton(index: number): ETapButton {
    const { host, spriteFrames, _onBtnInitialized } = this._setup;
    const node = (this._pool[index] ??= this.addNode(index));
    const button = node.getOrAddComponent(ETapButton);
    if (spriteFrames?.length) {
      button.isIcon = true;
      button.icons = spriteFrames[index] ?? [];
    }
    button.init(index, (tapped, at) => this.stateChangeEnable(tapped, at));
    button.selected = false;
    _onBtnInitialized?.call(host, node, index);
    return button;
  }

  private addNode(index: number): Node {
    if (!this.btnPre) throw new Error(`"${this.node.name}" has no template for its buttons`);
    const node = copyNode(this.btnPre);
    // The template may be the first tab, and show that tab's red dot.
    const dot = node.childByName(BUILDER.PFREDPOINT);
    if (dot) dot.active = false;
    node.active = true;
    this.content.addChild(node, index);
    return node;
  }

  /** Selects a tab as a tap would. The current tab is skipped unless `force` is set. -1 clears the index only. */
  onSelect(index: number, force = false): void {
    if (index < 0) this._selectIdx = -1;
    else if (force || index !== this._selectIdx) {
      const button = this._buttons[index];
      if (button) button.selected = true;
    }
  }

  /** The callback of every button. */
  stateChangeEnable(_node: Node, index: number): void {
    const before = this._selectIdx;
    this._selectIdx = index;
    const { host, _onStateChange } = this._setup;
    if (!_onStateChange?.call(host, index)) this._selectIdx = before;
    this._buttons.forEach((button, at) => {
      if (at !== this._selectIdx && button.selected) button.selected = false;
    });
  }

  /** Shows or hides a red dot that the screen works out itself. */
  setDot(index: number, isShown: boolean): void {
    const tab = this.getBtnByIdx(index);
    setNodeRedPoint(tab, isShown, ...dotPlaceOf(tab));
  }

  getBtnByIdx(index: number): Node {
    return this._buttons[index]!.node;
  }

  foreach(callback: (node: Node, index: number) => void): void {
    this._buttons.forEach(({ node }, index) => callback(node, index));
  }
}
