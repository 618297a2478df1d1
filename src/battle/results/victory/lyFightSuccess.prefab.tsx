import { full, Glow, ink, Motes, Note, ref, size, Spin, Sprite, Text, Title } from '@/ui/kit';
import { Figure, FigureView } from '@/cards/kit/figure';
import { PanelHolder, ResultBanner, ResultScene, SideButtons } from '../resultBanner';
import { LyFightSuccess } from './lyFightSuccess';

/** The verdict, the best card before a rising sun, and the mode's panel below. */
export default (
  <node name="lyFightSuccess" {...full}>
    <LyFightSuccess
      content={ref('content')}
      cardSpine={ref('content/mvp/figure', FigureView)}
      bottomNode={ref('content/bottomNode')}
    />
    <ResultScene scene="victory" />
    <node name="effect_bg" y={200}>
      <node width={1000} height={1000} opacity={120}>
        <Sprite frame="ui:rays" color="#ffd98a" blend="add" />
        <Spin speed={-5} />
      </node>
      <Glow width={700} />
      <Motes reach={380} />
    </node>
    <node name="content" {...full} active={false}>
      <node name="mvp" y={-132}>
        <Figure scale={0.61} />
      </node>
      <node name="bg_btm" left={0} right={0} bottom={0} height={900}>
        <Sprite frame="sprite/result/veil" />
      </node>
      <node name="mvpImg" x={-262} y={90} active={false}>
        <node width={104} height={104} y={40} angle={8}>
          <Sprite frame="ui:seal" />
          <Text text="MVP" size={size.large} bold color={ink.onRed} />
        </node>
        <Title name="mvpName" y={-48} size={size.heading} width={176} height={72} outline={2} outlineColor={ink.rim} />
      </node>
      <SideButtons replay y={90} />
      <PanelHolder />
      <Note name="count" y={-590} />
    </node>
    <ResultBanner tid="LYFIGHTSUCCESS_TITLE" isWin y={520} />
  </node>
);
