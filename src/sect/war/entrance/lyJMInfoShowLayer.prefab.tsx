import { Backdrop, Enter, full, ink, Panel, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { LyJMInfoShowLayer } from './lyJMInfoShowLayer';

/** The signs beside the paragraphs. */
const SIGNS = ['ui:icon-watchtower', 'ui:icon-torch', 'ui:icon-earth-crack', 'ui:icon-healing'];

const Paragraph = ({ index }: { index: number }) => (
  <Panel ground="soft" name={`item${index + 1}`} top={200 * index} width={664} height={184}>
    <Enter delay={0.08 * index} />
    <node x={-270} width={92} height={92}>
      <Sprite frame={SIGNS[index]!} />
    </node>
    <Rich name="label_des" x={-206} align="left" size={size.body} color={ink.text} width={516} />
  </Panel>
);

/** The war on one page. */
export default (
  <node name="lyJMInfoShowLayer" {...full}>
    <LyJMInfoShowLayer content={ref('content')} />
    <Backdrop scene="warGate" />
    <node name="veil" {...full}>
      <Sprite frame="ui:white" color={ink.rim} alpha={130} />
    </node>
    <Title tid="ZMWAR_OVERVIEW" top={150} size={size.title} width={500} height={80} />
    <node name="content" top={260} width={664} height={790}>
      {[0, 1, 2, 3].map((index) => (
        <Paragraph index={index} />
      ))}
    </node>
    <node name="buttons" bottom={70} width={680} height={92}>
      <TextButton name="btnBack" tid="BACK" metal="jade" x={-230} width={200} height={84} />
      <TextButton name="btnPicture" tid="ZMWAR_PICTURES" x={0} width={200} height={84} />
      <TextButton name="btnInfo" tid="ZMWAR_RULES" metal="jade" x={230} width={200} height={84} />
    </node>
  </node>
);
