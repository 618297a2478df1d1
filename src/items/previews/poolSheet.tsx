import { fill, part, type TileNode } from '@/ui';
import { ink, ItemCell, List, Panel, Rich, size, Text } from '@/ui/kit';
import { setItemInfo } from '../cells/setItemInfo';

export interface PoolEntry {
  id: number;
  num: number;
  /** Overrides the item's own quality. */
  quality?: number;
  /** The chance in percent; not shown when absent. */
  per?: number | string;
}

export function drawPoolEntry(cell: TileNode, { id, num, quality, per }: PoolEntry): void {
  setItemInfo({ item: part(cell, 'pfItem'), id, num });
  fill(cell, { per: per === undefined ? '' : `${per}%`, ...(quality && { bg: { frame: `items:q_${quality}` } }) });
}

/** The content of a dialog that shows a pool of rewards with their chances, above a description if there is one. */
export const PoolSheet = ({ hasText = true }) => (
  <node name="content" width={600} height={760}>
    <Panel name="pool" ground="inset" top={0} bottom={hasText ? 100 : 0} width={600}>
      <List name="grid" top={10} bottom={10} width={590} gap={12} layout={{ column: 4 }}>
        <node name="entry" width={132} height={150}>
          <ItemCell y={18} />
          <Text name="per" y={-58} size={size.small} bold color={ink.dark} />
        </node>
      </List>
    </Panel>
    {hasText && <Rich name="desc" bottom={8} width={560} height={92} size={size.small} color={ink.dark} />}
  </node>
);
