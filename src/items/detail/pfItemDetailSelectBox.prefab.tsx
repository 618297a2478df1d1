/*
 * Lays out a grid of choices under a caption.
 */
import { ink, ItemCell, Layout, Note, ref, SignButton, size, Sprite, Text } from '@/ui/kit';
import { PfItemDetailBox } from './pfItemDetailBox';

/**
 * PfItemDetailBox sets "picked", "taken" and "less" by name. The count and the minus button sit 78
 * below the cell's centre, outside the frame of 126, so the grid's row spacing and bottom padding
 * leave room for them.
 */
export default (
  <node name="pfItemDetailSelectBox" width={560} height={200}>
    <PfItemDetailBox cells={ref('./cells', Layout)} />
    <Note tid="PFITEMDETAILBOX_1" top={0} left={12} align="left" />
    <node name="cells" top={44} width={560}>
      <Layout type="grid" spacingX={32} spacingY={52} paddingBottom={42} align="center" />
      <ItemCell>
        <node name="picked" width={126} height={126}>
          <Sprite frame="ui:select-frame" />
        </node>
        <Text name="taken" y={-78} size={size.small} color={ink.gold} />
        <SignButton name="less" sign="minus" x={46} y={-78} scale={0.7} />
      </ItemCell>
    </node>
  </node>
);
