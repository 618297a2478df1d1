/*
 * Lays out the header of the item details: the cell with its glow on the left, name, type, score
 * and count beside it, and the button to the item's sources on the right.
 */
import { IconButton, ink, ItemCell, Label, Layout, Note, ref, size, Sprite, Text, Title } from '@/ui/kit';
import { PfItemDetailBase } from './pfItemDetailBase';

/**
 * PfItemDetailBase fills qBg, qNum and btnSource by these names. It hides the count by switching
 * off the parent of "num", so that label must stay directly inside "txt", where the caption
 * vanishes with it.
 */
export default (
  <node name="pfItemDetailBase" width={560} height={136}>
    <PfItemDetailBase
      nameL={ref('./name', Label)}
      typeL={ref('./type', Label)}
      scoreL={ref('./score', Label)}
      numL={ref('./txt/num', Label)}
      cell={ref('./bagItem')}
      light={ref('./light', Sprite)}
    />
    <node name="light" x={-216} width={300} height={260}>
      <Sprite frame="ui:glow" alpha={70} />
    </node>
    <ItemCell name="bagItem" x={-216}>
      <node name="qBg" x={42} y={42} width={36} height={30} active={false}>
        <Sprite frame="ui:shop-tag" />
        <Text name="qNum" size={size.note} bold color={ink.rim} />
      </node>
    </ItemCell>
    <Title name="name" x={-140} y={36} align="left" size={size.heading} width={330} height={44} />
    <Note name="type" x={-140} y={-6} align="left" />
    <Text name="score" x={40} y={-6} align="left" size={size.small} color={ink.gold} />
    <node name="txt" x={-140} y={-42} anchorX={0}>
      <Layout spacingX={4} />
      <Note tid="PFITEMDETAILBASE_0" align="left" />
      <Text name="num" align="left" size={size.small} color={ink.text} />
    </node>
    <IconButton name="btnSource" icon="ui:sign-search" tid="PFITEMDETAILBASE_1" x={236} y={12} scale={0.85} />
  </node>
);
