import type { Goods } from '@/config/tables';
import { Component } from '@/engine/component';
import { Mask } from '@/engine/draw/mask';
import { Sprite } from '@/engine/draw/sprite';
import type { Node } from '@/engine/node';
import { ref, type PrefabChildren } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { ScrollFade } from '@/engine/widgets/scrollFade';
import { ScrollView } from '@/engine/widgets/scrollView';
import { showRows } from '@/ui';
import { full, ITEM_CELL, ItemCell, type Place } from '@/ui/kit';
import { setItemInfo } from '../cells/setItemInfo';

/** Goods as tables write them, or as the server sends them. */
export type GoodsList = readonly (Readonly<Goods> | { id: number; num?: number })[];

export interface GoodsOptions {
  /** Dims the cells and puts a tick on each. */
  received?: boolean;
  /** Replaces the item's details as the action of a tap. */
  onTap?: (index: number) => void;
}

export class GoodsRowView extends Component {
  /** Holds the cells. The first one is the template of the others. */
  layout!: Layout;
  align: 'left' | 'center' = 'left';

  /** The cells in use, in the order of the goods. */
  get cells(): Node[] {
    return this.layout.node.children.filter(({ active }) => active);
  }

  override onEnable(): void {
    this.node.on('size-changed', this._arrange, this);
    this._arrange();
  }

  override onDisable(): void {
    this.node.off('size-changed', this._arrange, this);
  }

  show(goods: GoodsList, { received = false, onTap }: GoodsOptions = {}): void {
    const content = this.layout.node;
    showRows(content, goods, (cell, entry, index) => {
      const [id, num] = 'id' in entry ? [entry.id, entry.num] : entry;
      setItemInfo({ item: cell, id, num, cb: onTap && (() => onTap(index)) });
      cell.childByName('received')!.active = received;
    });
    this._arrange();
  }

  private _arrange(): void {
    const { node, layout } = this;
    const content = layout.node;
    const isGrid = layout.type === 'grid';
    if (isGrid) content.width = node.width / content.scaleX;
    layout.apply();
    if (isGrid) node.height = content.height * content.scaleY;

    const spare = node.width - content.width * content.scaleX;
    // A mask breaks the draw batch, so only a row that overflows has one.
    const scrolls = spare < -1;
    const scroll = this.getComponent(ScrollView)!;
    scroll.stopAutoScroll();
    scroll.enabled = this.getComponent(Mask)!.enabled = this.getComponent(ScrollFade)!.enabled = scrolls;
    content.x = -node.width * node.anchorX + (this.align === 'center' && !scrolls ? spare / 2 : 0);
    content.y = node.height * (0.5 - node.anchorY);
  }
}

interface GoodsRowProps extends Place {
  /** The side of a cell, and the distance between two. */
  cell?: number;
  gap?: number;
  align?: 'left' | 'center';
  /** Continues on further lines in place of scrolling; the node takes their height. */
  wrap?: boolean;
  /** Room below each cell of a wrapped row, for a caption among the children. */
  caption?: number;
  /** Added to every cell. */
  children?: PrefabChildren;
}

/** A row of item cells, filled by `GoodsRowView.show`. It reuses its cells and scrolls when they don't fit. */
export function GoodsRow({
  cell = 88,
  gap = 10,
  align = 'left',
  wrap = false,
  caption = 0,
  children,
  ...place
}: GoodsRowProps) {
  const scale = cell / ITEM_CELL;
  return (
    <node name="goods" width={480} height={cell + 8} {...place}>
      <GoodsRowView layout={ref('./cells', Layout)} align={align} />
      <Mask enabled={false} />
      <ScrollView enabled={false} content={ref('./cells')} horizontal vertical={false} />
      <ScrollFade enabled={false} />
      <node name="cells" anchorX={0} height={ITEM_CELL} scale={scale}>
        <Layout
          type={wrap ? 'grid' : 'row'}
          align={align === 'left' ? 'start' : 'center'}
          spacingX={gap / scale}
          spacingY={(caption ? caption + 10 : gap) / scale}
          paddingBottom={caption / scale}
        />
        <ItemCell shown={cell} active={false}>
          <node name="received" {...full} active={false}>
            <Sprite frame="ui:cell-shade" />
            <node width={52} height={52}>
              <Sprite frame="ui:mark-picked" />
            </node>
          </node>
          {children}
        </ItemCell>
      </node>
    </node>
  );
}
