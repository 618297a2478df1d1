import { Component, type Node } from '@/ui';
import { edgeAfter } from '../warRules';

/** Half the diagonal of a tile's diamond for each tile of distance. */
const ACROSS = 148 * Math.SQRT1_2;
const UP = 104 * Math.SQRT1_2;
/** Where the pictures' edge lies, as a part of their half width. */
const PICTURE_EDGE = 0.16;

/** Shows how far the land has burnt down, and what of it burns tonight. */
export class WarEdge extends Component {
  ash!: Node;
  embers!: Node;

  show(fallen: number, burnsTonight: boolean): void {
    place(this.ash, fallen > 0, fallen);
    place(this.embers, burnsTonight, fallen + 1);
  }
}

function place(node: Node, isShown: boolean, nights: number): void {
  node.active = isShown;
  const radius = (2 * edgeAfter(nights)) / PICTURE_EDGE;
  node.size = { width: radius * ACROSS, height: radius * UP };
}
