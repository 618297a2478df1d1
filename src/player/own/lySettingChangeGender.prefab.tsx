/*
 * Lays out the gender dialog: two panels with a figure each, a cost line and two buttons. Each
 * panel carries both of its marks, `selectNode` for the current pick and `txt1` for the gender the
 * player has now, and the component shows or hides them.
 */
import { full, ink, Mask, Panel, ref, Rich, size, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { PlayerFigure } from '../head';
import { LySettingChangeGender } from './lySettingChangeGender';

/**
 * `name` becomes the node's name, by which the component finds the panel, so it must match an
 * entry of `choices` there. `cost` is rich text with the items atlas because the price text is
 * built with an item's icon name.
 */
const Choice = ({ name, x }: { name: string; x: number }) => (
  <Panel ground="dialog" name={name} x={x} top={10} width={264} height={440}>
    <node top={6} bottom={6} left={6} right={6}>
      <Mask />
      <PlayerFigure y={-158} scale={0.39} />
    </node>
    <Title name="txt" bottom={12} size={size.heading} width={200} height={46} />
    <node name="txt1" left={14} top={14} width={100} height={34}>
      <Sprite frame="ui:button-jade-small" />
      <Text tid="LYSETTINGCHANGEGENDER_3" size={size.note} y={1} />
    </node>
    <node name="selectNode" {...full}>
      <Sprite frame="ui:select-frame" />
      <node right={14} top={14} width={44} height={44}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </node>
  </Panel>
);

export default (
  <node name="lySettingChangeGender">
    <LySettingChangeGender content={ref('content')} />
    <node name="content" width={600} height={630}>
      <Choice name="male" x={-142} />
      <Choice name="female" x={142} />
      <Rich name="cost" y={-180} color={ink.dark} imageAtlas="items" />
      <TextButton name="btnCancle" tid="CANCLE" metal="jade" x={-124} bottom={16} width={220} />
      <TextButton name="btnSure" tid="OK" x={124} bottom={16} width={220} />
    </node>
  </node>
);
