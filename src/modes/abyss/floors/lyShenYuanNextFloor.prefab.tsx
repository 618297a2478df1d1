import { ink, ItemCell, outlined, Panel, ref, Rich, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyShenYuanNextFloor } from './lyShenYuanNextFloor';
import { FloorWindow } from './window';

/** Two ways lead down: the price in items, or the guardian. */
export default (
  <node name="lyShenYuanNextFloor">
    <LyShenYuanNextFloor content={ref('content')} />
    <node name="content" width={600} height={640}>
      <FloorWindow top={4} width={584} height={210} />
      <node top={4} width={584} height={210}>
        <Sprite frame="ui:panel-line" />
      </node>
      <Title name="floorName" top={70} width={540} height={56} {...outlined} />
      <Text name="dwellers" top={136} size={size.small} width={560} height={34} {...outlined} />

      <Panel ground="rowPaper" name="byItem" top={226} width={584} height={190}>
        <Text
          name="caption"
          tid="LYSHENYUANNEXTFLOOR_0"
          left={20}
          y={62}
          align="left"
          bold
          color={ink.darkTitle}
          width={540}
          height={36}
        />
        <ItemCell left={20} y={-26} scale={0.86} />
        <Rich name="held" left={140} y={-26} align="left" size={size.small} color={ink.dark} width={260} />
        <TextButton name="btnPay" tid="ABYSS_GO_DOWN" small right={16} y={-26} width={150} />
      </Panel>

      <Panel ground="rowPaper" name="byEvent" top={428} width={584} height={196}>
        <Text name="goal" left={20} y={64} align="left" bold color={ink.darkTitle} width={540} height={36} />
        <node name="boss" left={20} y={-26} width={100} height={100}>
          <Sprite />
        </node>
        <Rich name="count" left={140} y={-26} align="left" size={size.small} color={ink.dark} width={260} />
        <TextButton name="btnGo" tid="ABYSS_GO_DOWN" small right={16} y={-26} width={150} />
        <TextButton name="btnFight" tid="ABYSS_TO_FIGHT" small metal="jade" right={16} y={-26} width={150} />
      </Panel>
    </node>
  </node>
);
