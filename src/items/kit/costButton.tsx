import type { Goods } from '@/config/tables';
import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { ref } from '@/engine/prefab/element';
import { Label } from '@/engine/text/label';
import { gui } from '@/ui/frame/gui';
import { TextButton, type Metal, type Place } from '@/ui/kit';
import { CostLine, CostLineView } from './costLine';

export interface CostAction {
  costs: readonly Goods[];
  /** Replaces the prefab's caption. */
  text?: string;
  /** Called on a tap when the player can pay. */
  onPay: () => void;
  /** Called instead when something is missing. By default the item's sources open. */
  onShort?: (missing: { id: number; num: number }) => void;
}

export class CostButtonView extends Component {
  line!: CostLineView;
  button!: Node;
  label!: Label;

  show({ costs, text, onPay, onShort }: CostAction): void {
    this.line.show(costs);
    if (text !== undefined) this.label.text = text;
    const onTap = () => {
      if (this.line.check(onShort)) onPay();
    };
    gui.onclick(this.button, onTap, true);
  }
}

interface CostButtonProps extends Place {
  tid?: string;
  metal?: Metal;
  /** This is passed on to `CostLine`. */
  cells?: boolean;
  onPaper?: boolean;
  /** Puts the costs to the left of the button, where there is no height to spare. */
  beside?: boolean;
}

/** A button below its costs. It acts only when the player can pay them. */
export const CostButton = ({ tid, metal, cells = false, onPaper, beside, width = 260, ...place }: CostButtonProps) => {
  const height = cells ? 216 : 120;
  return (
    <node name="costButton" width={width} height={height} {...place}>
      <CostButtonView line={ref('./cost', CostLineView)} button={ref('./button')} label={ref('./button/txt', Label)} />
      <CostLine cells={cells} onPaper={onPaper} {...(beside ? { x: -140 } : { y: 40 })} />
      <TextButton tid={tid} metal={metal} width={width} {...(beside ? { x: 196 } : { y: 34 - height / 2 })} />
    </node>
  );
};
