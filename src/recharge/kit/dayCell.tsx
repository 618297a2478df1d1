import { type Goods, sprintf_g } from '@/game';
import { fill, part, type TileNode } from '@/ui';
import { full, ink, ItemCell, Note, Sprite } from '@/ui/kit';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { Ribbon } from '../screens/ribbon';

interface Day {
  day: number;
  goods: Goods;
  /** Lights the cell: its reward waits. */
  isLit: boolean;
  isDimmed: boolean;
  isTicked: boolean;
  /** Marks a reward that can be had a second time. */
  isDouble?: boolean;
  onTap: () => void;
}

export function drawDayCell(
  cell: TileNode,
  { day, goods: [id, num], isLit, isDimmed, isTicked, isDouble = false, onTap }: Day,
): void {
  setItemInfo({ item: part(cell, 'pfItem'), id, num, cb: onTap });
  fill(cell, {
    '.': { frame: isLit ? 'ui:row-on' : 'ui:row' },
    title: { text: sprintf_g('sameless_130', day), color: isLit ? ink.gold : ink.faint },
    mask: isDimmed,
    sel: isTicked,
    anim: isLit,
    double: isDouble,
  });
}

/** One day of a calendar of rewards; five fit side by side. `drawDayCell` fills it. */
export const DayCell = () => (
  <node name="day" width={124} height={152}>
    <Sprite frame="ui:row" />
    <Note name="title" top={4} width={112} height={32} />
    <ItemCell y={-16} scale={0.88}>
      <node name="mask" {...full}>
        <Sprite frame="ui:cell-shade" />
      </node>
      <node name="sel" width={56} height={56}>
        <Sprite frame="ui:mark-picked" />
      </node>
      <node name="anim" width={128} height={128}>
        <Sprite frame="ui:select-frame" />
      </node>
    </ItemCell>
    <Ribbon name="double" tid="LYFLQIANDAO_DOUBLE" width={124} y={-8} />
  </node>
);
