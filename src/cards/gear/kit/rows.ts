import { copyNode, type Node } from '@/ui';

/** Shows one child of `parent` for each row. The first child is the template of the others. */
export function showRows<Row>(
  parent: Node,
  rows: readonly Row[],
  draw: (node: Node, row: Row, index: number) => void,
): void {
  while (parent.children.length < rows.length) parent.addChild(copyNode(parent.children[0]));
  parent.children.forEach((node, index) => {
    node.active = index < rows.length;
    if (node.active) draw(node, rows[index], index);
  });
}
