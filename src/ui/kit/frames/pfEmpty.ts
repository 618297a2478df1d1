import { Component } from '@/engine/component';
import { Label } from '@/engine/text/label';

/** Sets the message of an `EmptyNote`. */
export class PfEmpty extends Component {
  /** Defaults to the child "lb_tip". */
  lb_tip: Label | null = null;

  /** Without a tip, the prefab's text stays. */
  init({ tip }: { tip?: string }): void {
    const label = this.lb_tip ?? this.node.childByName('lb_tip')?.getComponent(Label);
    if (tip && label) label.text = tip;
  }
}
