/*
 * Lays out the editor of the test battle: two equal panels, one for each side, above the cancel,
 * clear and start buttons. Each panel carries a `SideForm`, which finds its rows and boxes by the
 * names given here.
 */
import { Field, ink, Layout, ref, size, Text, TextButton } from '@/ui/kit';
import { LyFightTest } from './lyFightTest';
import { CARD_BOXES, POSITIONS, SideForm } from './sideForm';

const ROW = 50;

/**
 * The boxes share the width that the caption leaves. Four get 118.5 each and three get 160, and
 * with the gaps of 6 a row comes to 582 either way, within the panel's 590.
 */
const Row = ({ name, hints, ...caption }: { name: string; hints: string[]; tid?: string; text?: string }) => (
  <node name={name} height={ROW}>
    <Layout spacingX={6} />
    <Text {...caption} size={size.note} color={ink.darkTitle} width={84} height={30} />
    {hints.map((hint, index) => (
      <Field
        name={`box${index + 1}`}
        placeholder={hint}
        size={size.small}
        width={498 / hints.length - 6}
        height={ROW}
      />
    ))}
  </node>
);

/**
 * The command line takes 54, the eight rows 400 and the gaps 32, together 486, so the second panel
 * at 514 clears the first.
 */
const Side = ({ name, tid, top }: { name: string; tid: string; top: number }) => (
  <node name={name} top={top} width={590} anchorY={1}>
    <SideForm />
    <Layout type="column" spacingY={4} />
    <node name="os" height={ROW + 4}>
      <Layout spacingX={6} />
      <Text tid={tid} bold color={ink.dark} width={84} height={36} />
      <Field name="lbId" placeholder="1 | lv=30 | JSON" size={size.small} width={280} height={ROW} />
      <TextButton name="load" tid="DEBUG_LOAD" metal="jade" small width={100} />
      <TextButton name="save" tid="DEBUG_SAVE" metal="jade" small width={100} />
    </node>
    {POSITIONS.map((pos) => (
      <Row name={`card-00${pos}`} text={String(pos)} hints={CARD_BOXES} />
    ))}
    <Row name="actor" tid="DEBUG_ROLE" hints={['lv', 'name', 'kind']} />
    <Row name="artifacts" tid="LYOTHERUSERINFONEW_3" hints={['1&2', 'lv', 'star']} />
  </node>
);

/**
 * The order of `forms` is the order of the sides: `LyFightTest` picks a form by the side's index.
 */
export default (
  <node name="lyFightTest">
    <LyFightTest content={ref('content')} forms={[ref('panel_left', SideForm), ref('panel_right', SideForm)]} />
    <node name="content" width={600} height={1110}>
      <Side name="panel_left" tid="DEBUG_LEFT" top={0} />
      <Side name="panel_right" tid="DEBUG_RIGHT" top={514} />
      <TextButton name="btn_cancle" tid="CANCLE" metal="jade" x={-196} bottom={14} width={180} />
      <TextButton name="btn_clear" tid="DEBUG_CLEAR" metal="jade" bottom={14} width={180} />
      <TextButton name="btn_fight" tid="DEBUG_START" x={196} bottom={14} width={180} />
    </node>
  </node>
);
