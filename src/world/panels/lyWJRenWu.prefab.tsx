import { BtnFormation } from '@/cards/formation/pfBtnFormation';
import { CostLine, GoodsRow } from '@/items/kit';
import { Enter, IconButton, ink, Layout, Panel, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyWJRenWu } from './lyWJRenWu';
import { Sheet } from './sheet';
import { Speaker } from './speaker';

const onPaper = { color: ink.dark, size: size.small };

export default (
  <node name="lyWJRenWu">
    <LyWJRenWu />
    <Speaker y={90} figureScale={0.56} />
    <Sheet y={-210} height={660} title="tTile">
      <Enter />
      <node name="seal" x={-250} y={262} width={116} height={44}>
        <Sprite frame="ui:ink-stroke-red" />
        <Text name="kind" size={size.note} width={96} height={28} />
      </node>
      <Rich name="story" y={148} align="left" x={-288} width={576} height={150} color={ink.dark} />
      <Panel ground="inset" y={0} width={600} height={120}>
        <node name="goal">
          <Rich name="des" x={-280} align="left" width={460} height={64} color={ink.darkTitle} />
          <Rich name="lbTaskPro" x={280} align="right" color={ink.dark} />
        </node>
        <node name="ceAdvice" anchorX={0} x={-280} y={-30} height={40}>
          <Layout spacingX={12} />
          <Text tid="WJ_POWER" {...onPaper} />
          <Text name="num" {...onPaper} bold />
        </node>
        <node name="need" anchorX={0} x={-280} y={-30} height={40}>
          <Layout spacingX={12} />
          <Text name="lbNeed" tid="WJ_NEEDED" {...onPaper} />
          <CostLine onPaper />
        </node>
      </Panel>
      <GoodsRow name="panelReward" y={-132} width={600} cell={96} align="center" />
      <TextButton name="btn" y={-252} width={260} />
    </Sheet>
    <IconButton name="btnBiography" icon="ui:icon-scroll-quill" tid="WJ_BIOGRAPHY" x={-284} y={210} />
    <BtnFormation x={284} y={210} />
  </node>
);
