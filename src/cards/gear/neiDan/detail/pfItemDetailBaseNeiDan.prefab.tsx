/*
 * Lays out the header: a glow and the item cell on the left, the name above the position, and the
 * padlock on the right. The padlock starts open until the class sets its frame.
 */
import { IconButton, ItemCell, Note, size, Sprite, Title } from '@/ui/kit';
import { PfItemDetailBaseNeiDan } from './pfItemDetailBaseNeiDan';

export default (
  <node name="pfItemDetailBaseNeiDan" width={560} height={116}>
    <PfItemDetailBaseNeiDan />
    <node name="light" x={-216} width={300} height={260}>
      <Sprite frame="ui:glow" alpha={70} />
    </node>
    <ItemCell name="bagItem" x={-216} />
    <Title name="lbName" x={-140} y={22} align="left" size={size.heading} width={330} height={44} />
    <Note name="lbPos" x={-140} y={-24} align="left" />
    <IconButton name="btnLock" icon="ui:icon-padlock-open" x={236} />
  </node>
);
