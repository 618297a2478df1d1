import { GoodsRow } from '@/items/kit';
import { Badge, ETileListView, full, Glow, Grid, ink, Layout, ref, size, Sprite, Stamp, Text } from '@/ui/kit';
import { PfDXXBShop } from './pfDXXBShop';
import { HuntStyle } from './pfDXXBStyle';

export default (
  <node name="pfDXXBShop" {...full}>
    <PfDXXBShop list={ref('pfDXXBStyle/sv/grid', ETileListView)} />
    <HuntStyle>
      <Grid top={14} bottom={14} left={14} right={14} gap={10}>
        <node name="pack" width={208} height={300}>
          <Sprite frame="ui:shop-shelf" />
          <Glow y={66} width={210} height={170} color="#ffb52e" />
          <node name="icon" y={72} width={120} height={120}>
            <Sprite />
          </node>
          <GoodsRow y={-24} width={188} align="center" cell={64} gap={6} />
          <Text name="left" y={-72} size={size.note} color={ink.faint} width={190} height={28} />
          <node name="btn" y={-112} width={176} height={54}>
            <Sprite frame="ui:button-plain-small" />
            <node y={2} height={36}>
              <Layout spacingX={4} />
              <node name="coin" width={36} height={36}>
                <Sprite />
              </node>
              <Text name="price" bold color={ink.onJade} />
            </node>
          </node>
          <Badge name="dot" x={90} y={-88} />
          <Stamp name="soldOut" tid="sameless_96" filled y={66} active={false} />
        </node>
      </Grid>
    </HuntStyle>
  </node>
);
