/*
 * Lays out the claim sheet: the accrued time on a banner, the grid of yields, the accrued goods,
 * the VIP strip and the claim button. The grid starts without cells, and the component adds one
 * for each yield from the template. The text `empty` lies in the goods' panel and starts hidden,
 * so it does not claim that there is nothing before the first reply.
 */
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { Bar, ink, Layout, Note, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LySYRewards } from './lySYRewards';
import { SkyBanner } from './skyBanner';

/**
 * Three cells of 188 with gaps of 2 take 568 of the grid's 572, so a fourth yield starts a second
 * row.
 */
const yieldCell = (
  <node name="item" width={188} height={44}>
    <node name="icon" left={4} width={40} height={40}>
      <Sprite frame="ui:round" />
      <node name="picture" width={32} height={32}>
        <Sprite />
      </node>
    </node>
    <Rich name="rate" align="left" x={-42} size={size.small} color={ink.dark} />
  </node>
);

/**
 * Two rows of yields take 44 + 6 + 44 = 94 of the grid's 96. `tipDesc` begins right below, at 318,
 * so a third row would run into it.
 */
export default (
  <node name="lySYRewards">
    <LySYRewards content={ref('content')} sv={ref('sv', GoodsRowView)} item={yieldCell} />
    <node name="content" width={600} height={830}>
      <SkyBanner art="travelChest">
        <Note tid="SY_ACCRUED" x={100} y={62} color={ink.text} />
        <Text name="spendNum" x={100} y={12} size={size.title} bold color={ink.gold} />
        <Bar look="gold" x={100} y={-38} width={320} />
        <Note name="cap" x={100} y={-70} size={size.note} color={ink.text} />
      </SkyBanner>
      <node name="panelReward" top={218} anchorY={1} width={572} height={96}>
        <Layout type="grid" align="start" spacingX={2} spacingY={6} />
      </node>
      <Text name="tipDesc" top={318} height={32} width={560} size={size.small} color={ink.darkFaint} />
      <Panel ground="inset" top={358} width={592} height={256}>
        <GoodsRow name="sv" wrap cell={98} gap={15} width={552} y={108} anchorY={1} />
        <Text name="empty" tid="LYSYREWARDS_0" width={520} color={ink.darkFaint} active={false} />
      </Panel>
      <node name="vip" top={626} width={592} height={84}>
        <Text name="addTip" align="left" left={12} y={18} width={420} height={34} bold color={ink.darkTitle} />
        <Text
          name="extTip"
          align="left"
          left={12}
          y={-18}
          width={420}
          height={30}
          size={size.small}
          color={ink.darkFaint}
        />
        <TextButton name="btn_go" tid="SY_VIP" metal="jade" small right={8} />
      </node>
      <TextButton name="btnOk" tid="sameless_21" bottom={24} width={280} />
    </node>
  </node>
);
