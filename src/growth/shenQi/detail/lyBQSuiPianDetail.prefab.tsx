import { AttrList, Bar, ink, ItemCell, Layout, Panel, Rich, size, Text, TextButton } from '@/ui/kit';
import { LyBQSuiPianDetail } from './lyBQSuiPianDetail';

export default (
  <node name="lyBQSuiPianDetail">
    <LyBQSuiPianDetail />
    <node name="content" width={620} height={620}>
      <ItemCell name="showItem" x={-236} y={240} />
      <Text
        name="itemName"
        x={-160}
        y={266}
        align="left"
        size={size.large}
        bold
        color={ink.darkTitle}
        width={450}
        height={42}
      />
      <Bar name="barS" look="gold" text="" x={66} y={214} width={452} />
      <AttrList y={164} width={592} onPaper />
      <Panel ground="dialog" y={-128} width={592} height={150}>
        <Rich name="desTxt" x={-268} align="left" width={536} height={126} size={24} />
      </Panel>
      <node y={-260}>
        <Layout spacingX={24} />
        <TextButton name="btnSource" tid="LYBQSUIPIAN_1" metal="jade" width={230} />
        <TextButton name="btnGo" tid="PFSQDETAIL_1" width={230} />
      </node>
    </node>
  </node>
);
