import { UIBase } from '@/ui/frame/base/uiBase';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';

const SMALL = 0.6;

/** A row of dots, one for each page, of which the current one is large. Lists with pages find it by the name "pfPageBreak". */
export class PfPageBreak extends UIBase {
  /** The dot template; defaults to the first child. */
  dian: Node | null = null;

  /** Without a count, the number of dots stays. */
  setData(page: number, count = 0): void {
    if (count) this._sizeChange(count);
    this.node.children.forEach((dot, index) => (dot.scale = index === page ? 1 : SMALL));
  }

  private _sizeChange(count: number): void {
    const { node } = this;
    const template = this.dian ?? node.children[0]!;
    while (node.children.length < count) node.addChild(copyNode(template));
    node.children.forEach((dot, index) => (dot.active = index < count));
  }
}
