import type { Goods } from '@/config/tables';
import { formatColor } from '@/core/text/richText';
import { convertNum } from '@/core/text/shortNumber';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { Label } from '@/engine/text/label';
import { Layout } from '@/engine/widgets/layout';
import { UserEvent } from '@/player/userEvents';
import { part, showRows } from '@/ui';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { gui } from '@/ui/frame/gui';
import { getNumById } from '@/ui/frame/helpers/holdings';
import { ink, ItemCell, Rich, size, type Place } from '@/ui/kit';
import { BagEvent } from '../bag/bagData';
import { getItemSpriteFrameById } from '../cells/itemLooks';
import { setItemInfo } from '../cells/setItemInfo';
import { gotoItemSource, showItemDetail } from '../cells/showItemDetail';

const isShort = ([id, num]: Goods) => getNumById(id) < num;

/** Shows costs against what the player holds, and keeps that up to date by itself. */
export class CostLineView extends UIComponentBase {
  onPaper = false;

  private _costs: readonly Goods[] = [];

  /** The first cost that the player can't pay. */
  get missing(): Goods | undefined {
    return this._costs.find(isShort);
  }

  override onLoad(): void {
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this._draw);
  }

  show(costs: readonly Goods[]): void {
    this._costs = costs;
    this._draw();
  }

  /** Whether the player can pay. If not, `onShort` gets the first missing item; by default its sources open. */
  check(onShort: (missing: { id: number; num: number }) => void = gotoItemSource): boolean {
    const { missing } = this;
    if (missing) onShort({ id: missing[0], num: missing[1] });
    return !missing;
  }

  private _draw(): void {
    const { node, _costs: costs } = this;
    showRows(node, costs, (entry, cost) => this._fill(entry, cost));
  }

  private _fill(entry: Node, cost: Goods): void {
    const [id, num] = cost;
    const onTap = () => (isShort(cost) ? gotoItemSource({ id }) : showItemDetail(id));
    const held = formatColor(num, getNumById(id), this.onPaper ? 1 : 2);
    entry.childByName('amount')!.getComponent(Label)!.text = `${held}/${convertNum(num)}`;
    part(entry, 'short').active = isShort(cost);
    const cell = entry.childByName('pfItem');
    if (cell) return setItemInfo({ item: cell, id, cb: onTap });
    entry.childByName('icon')!.getComponent(Sprite)!.frame = getItemSpriteFrameById(id);
    gui.onclick(entry, onTap, false);
  }
}

/** Marks what the player lacks, on the corner of its picture: not everybody can tell red from green. */
export const ShortMark = (place: Place) => (
  <node name="short" width={30} height={30} active={false} {...place}>
    <Sprite frame="ui:round" />
    <node width={24} height={24}>
      <Sprite frame="ui:sign-plus" />
    </node>
  </node>
);

interface CostLineProps extends Place {
  /** Item cells with the amounts below them, in place of small icons. */
  cells?: boolean;
  onPaper?: boolean;
}

/** Costs as "held/needed", red and with a plus when short. A tap on a missing item opens its sources. It is as wide as its content. */
export function CostLine({ cells = false, onPaper = false, ...place }: CostLineProps) {
  const color = onPaper ? ink.dark : ink.text;
  return (
    <node name="cost" height={cells ? 136 : 40} {...place}>
      <CostLineView onPaper={onPaper} />
      <Layout spacingX={cells ? 8 : 24} />
      {cells ? (
        <node name="entry" width={136} height={136} active={false}>
          <ItemCell scale={0.86} y={18} />
          <Rich name="amount" size={size.small} color={color} y={-52} width={136} height={30} />
          <ShortMark x={44} y={58} scale={1.2} />
        </node>
      ) : (
        <node name="entry" height={40} active={false}>
          <Layout spacingX={4} />
          <node name="icon" width={40} height={40}>
            <Sprite />
            <ShortMark x={9} y={13} scale={0.84} />
          </node>
          <Rich name="amount" size={24} color={color} />
        </node>
      )}
    </node>
  );
}
