/*
 * Lays out the dialog for one spell: a head with picture, name and power, then the talents, and
 * below them a part whose content depends on whether the spell is learned. LyXianShuDetails gets
 * the two lists by reference, reaches other nodes by name and switches the variants of the lower
 * part.
 */
import { CostLine } from '@/items/kit';
import { AttrList, ETileListView, ink, List, Panel, ref, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { LyXianShuDetails } from './lyXianShuDetails';

/**
 * Keeps the two captions on one left edge and in one style.
 */
const caption = { x: -292, align: 'left', bold: true, color: ink.darkTitle } as const;

/**
 * Attributes and conditions share the space under the second caption, and btnUnlock and btnGo have
 * the same position, so the component must show only one set at a time. In a condition row, the
 * mark and btnJump overlap too: the mark is for a met condition, the button for an unmet one.
 */
export default (
  <node name="lyXianShuDetails">
    <LyXianShuDetails talents={ref('talents', ETileListView)} conditions={ref('conditions', ETileListView)} />
    <node name="content" width={620} height={860}>
      <Panel ground="dialog" y={336} width={600} height={180}>
        <node name="picture" x={-206} width={140} height={140}>
          <Sprite />
        </node>
        <Title name="spellName" x={-118} y={50} align="left" size={size.heading} width={400} height={48} />
        <Text name="decs" x={-118} y={-2} align="left" size={size.small} color={ink.faint} width={400} height={58} />
        <Text name="power" x={-118} y={-54} align="left" bold color={ink.gold} />
        <Text name="tag" x={276} y={-54} align="right" size={size.small} color={ink.stamp} />
      </Panel>
      <Text tid="LYXSDETAILS_1" y={218} {...caption} />
      <List name="talents" y={92} width={600} height={208} gap={6}>
        <Panel ground="inset" width={600} height={46}>
          <Text name="txt" x={-284} align="left" size={24} width={568} height={36} />
        </Panel>
      </List>
      <Text name="caption" y={-40} {...caption} />
      <AttrList y={-66} width={600} onPaper />
      <List name="conditions" y={-170} width={600} height={208} gap={6}>
        <Panel ground="inset" width={600} height={68}>
          <Text name="need" x={-284} align="left" size={24} width={350} height={60} />
          <Text name="count" x={170} align="right" size={24} width={96} height={36} />
          <node name="met" x={240} width={40} height={40}>
            <Sprite frame="ui:mark-picked" />
          </node>
          <TextButton name="btnJump" tid="LYXSDETAILS_10" metal="jade" small width={104} x={238} />
        </Panel>
      </List>
      <CostLine y={-312} onPaper />
      <TextButton name="btnUnlock" tid="LYXSDETAILS_2" y={-380} width={260} />
      <TextButton name="btnGo" tid="LYXSDETAILS_3" y={-380} width={260} />
    </node>
  </node>
);
