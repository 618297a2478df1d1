import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';

/** Shows a curve's control points as nodes that can be moved while designing a path. Players don't see them. */
export class UIDrawBezier extends Component {
  p1: Node | null = null;
  c1: Node | null = null;
  c2: Node | null = null;
  p2: Node | null = null;

  override onLoad(): void {
    for (const marker of [this.p1, this.c1, this.c2, this.p2]) if (marker) marker.active = false;
  }
}
