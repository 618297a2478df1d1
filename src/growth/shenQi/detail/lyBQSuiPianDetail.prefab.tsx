import { AttrList, Bar, ink, ItemCell, Layout, Rich, size, Text, TextButton } from '@/ui/kit';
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
      <Rich name="desTxt" x={-290} y={-128} align="left" width={580} height={150} size={24} color={ink.dark} />
      <node y={-260}>
        <Layout spacingX={24} />
        <TextButton name="btnSource" tid="LYBQSUIPIAN_1" metal="jade" width={230} />
        <TextButton name="btnGo" tid="PFSQDETAIL_1" width={230} />
      </node>
    </node>
  </node>
);
