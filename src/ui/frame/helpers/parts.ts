import { gutil_char } from '@/core/text/gutil';
import type { FrameAddress } from '@/engine/assets/frameSource';
import { Component, type ComponentClass } from '@/engine/component';
import { Renderer } from '@/engine/draw/renderer';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { Label } from '@/engine/text/label';
import { ProgressBar } from '@/engine/widgets/progressBar';
import { onclick, type ClickHandler } from '../press/click';
import { baseOf, type Target } from '../press/tile';
import { grayNodeState } from './grey';
import { setNodeRedPoint } from './redPoint';

/** Anything with named parts: a node, a list cell, or a component such as the screen itself. */
export type Whole = Target | Component;

/** The state that `fill` can set on one part. An omitted key changes nothing; a key set to `undefined` clears. */
export interface PartState {
  show?: boolean;
  /** Goes to the part's label, or to the label of its child "txt". */
  text?: string | number;
  /** The key of a shared text, in place of `text`. */
  tid?: string;
  /** Colours the text, or tints the sprite of a part without text. */
  color?: string;
  frame?: FrameAddress;
  /** From 0 to 1. */
  progress?: number;
  /** A red dot, or a red badge with a number. */
  dot?: boolean | number;
  /** Replaces the previous handler. */
  click?: ClickHandler;
  /** Greyed out but still tappable, so that the handler can say why. */
  grey?: boolean;
  /** Greyed out and not tappable. */
  disabled?: boolean;
}

/** A bare text stands for `text`, a boolean for `show` and a function for `click`. */
export type PartValue = string | number | boolean | ClickHandler | PartState;

/**
 * Finds a part, or its component, and throws if it is missing. `path` is a path such as "price/num", a bare name (the
 * shallowest match wins), or "." for the whole.
 */
export function part(whole: Whole, path: string): Node;
export function part<T extends Component>(whole: Whole, path: string, type: ComponentClass<T>): T;
export function part(whole: Whole, path: string, type?: ComponentClass): Node | Component {
  const root = whole instanceof Component ? whole.node : baseOf(whole)!;
  const node = path === '.' ? root : lookUp(root, path);
  const found = node && type ? node.getComponent(type) : node;
  if (!found) throw new Error(`"${root.name}" has no ${type ? `${type.name} at ` : ''}"${path}"`);
  return found;
}

function lookUp(root: Node, path: string): Node | null {
  const slash = path.indexOf('/');
  if (slash < 0) return root.search(path);
  return root.find(path) ?? root.search(path.slice(0, slash))?.find(path.slice(slash + 1)) ?? null;
}

/**
 * Writes, paints, shows and wires named parts:
 *
 *     fill(cell, {
 *       name: goods.name,
 *       icon: { frame: goods.icon },
 *       soldOut: !goods.left,
 *       btnBuy: { tid: 'BUY', grey: !goods.left, click: () => this.buy(goods) },
 *     });
 */
export function fill(whole: Whole, parts: Readonly<Record<string, PartValue>>): void {
  for (const [path, value] of Object.entries(parts)) {
    const node = part(whole, path);
    // A list cell has a button class of its own, which `onclick` only picks when it is given the cell.
    apply(node, stateOf(value), path === '.' && !(whole instanceof Component) ? whole : node);
  }
}

/**
 * Shows one child of `parent` for each row and hides the others. Missing children are copies of `template`. Children
 * are reused, so `draw` must set every part.
 */
export function showRows<Row>(
  parent: Node,
  rows: readonly Row[],
  draw: (node: Node, row: Row, index: number) => void,
  template = parent.children[0],
): void {
  while (parent.children.length < rows.length) parent.addChild(copyNode(template));
  parent.children.forEach((node, index) => {
    node.active = index < rows.length;
    if (node.active) draw(node, rows[index], index);
  });
}

function stateOf(value: PartValue): PartState {
  if (typeof value === 'object') return value;
  if (typeof value === 'boolean') return { show: value };
  return typeof value === 'function' ? { click: value } : { text: value };
}

function apply(node: Node, state: PartState, pressed: Target): void {
  if ('show' in state) node.active = !!state.show;
  if ('text' in state || 'tid' in state) {
    const label = labelOf(node) ?? part(node, '.', Label);
    label.text = state.tid ? gutil_char(state.tid) : (state.text ?? '');
  }
  if ('color' in state) (labelOf(node) ?? part(node, '.', Renderer)).color = state.color ?? '#ffffff';
  if ('frame' in state) part(node, '.', Sprite).frame = state.frame ?? null;
  if ('progress' in state) part(node, '.', ProgressBar).progress = state.progress ?? 0;
  if ('click' in state) onclick(pressed, state.click, true);
  if ('grey' in state || 'disabled' in state) {
    grayNodeState(node, !!state.disabled, false, 'disabled' in state);
    grayNodeState(node, !!(state.grey || state.disabled), true, false);
  }
  if ('dot' in state) setNodeRedPoint(node, state.dot);
}

const labelOf = (node: Node): Label | null | undefined =>
  node.getComponent(Label) ?? node.childByName('txt')?.getComponent(Label);
