/*
 * Places a list of rank bands above a separate band for the player's own rank. The tabs and the
 * column headings share y 416, because the view shows just one of the two.
 */
import {
  ETapButtonGroup,
  ETileListView,
  ink,
  List,
  Panel,
  type Place,
  ref,
  size,
  Sprite,
  TabRow,
  Text,
} from '@/ui/kit';
import { GoodsRow } from '../kit';
import { ABOVE_OWN_RANK, LyRewardsPopup } from './lyRewardsPopup';

/**
 * One row, used both as the list's cell and as `myItem`, so the same drawing code fills either.
 * Medal and rank text share x -212, since the text is hidden whenever a medal shows. `place` is
 * spread last, so a `name` passed in replaces "band".
 */
const Band = ({ ground, ...place }: Place & { ground: 'rowPaper' | 'inset' }) => (
  <Panel ground={ground} name="band" width={580} height={112} {...place}>
    <node name="medal" x={-212} width={72} height={72}>
      <Sprite />
    </node>
    <Text name="rank" x={-212} size={size.large} bold color={ink.darkTitle} width={136} height={80} />
    <GoodsRow name="items" x={72} width={412} />
  </Panel>
);

export default (
  <node name="lyRewardsPopup">
    <LyRewardsPopup
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
      myItem={ref('myItem')}
    />
    <node name="content" width={600} height={900}>
      <TabRow y={416} left={10} right={10} tabWidth={188} />
      <node name="columns" y={416}>
        <Text tid="LYXFCBRANK_6" x={-212} color={ink.darkFaint} />
        <Text tid="sameless_45" x={72} color={ink.darkFaint} />
      </node>
      <List top={72} width={580} height={ABOVE_OWN_RANK} gap={8} empty="sameless_33">
        <Band ground="rowPaper" />
      </List>
      <node name="own" y={-384}>
        <Text tid="LYREWARDSPOPUP_0" x={-280} y={76} align="left" size={size.small} color={ink.darkFaint} />
        <Band ground="inset" name="myItem" />
      </node>
    </node>
  </node>
);
