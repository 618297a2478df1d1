import { Component } from '@/engine/component';
import { Label } from '@/engine/text/label';

/** What stands in the place of an empty list; `EmptyNote` of the kit is its look. */
export class PfEmpty extends Component {
  /** The child "lb_tip", when empty. */
  lb_tip: Label | null = null;

  /** Without a tip, that of the prefab stays. */
  init({ tip }: { tip?: string }): void {
    const label = this.lb_tip ?? this.node.childByName('lb_tip')?.getComponent(Label);
    if (tip && label) label.text = tip;
  }
}
