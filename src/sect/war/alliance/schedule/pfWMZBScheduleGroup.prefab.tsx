import { ETileListView, full, ink, List, Panel, ref, SignButton, size, Sprite, Text } from '@/ui/kit';
import { PfWMZBScheduleGroup } from './pfWMZBScheduleGroup';

/** The sects of a group in their order; a tap on the group's name offers the others. */
export default (
  <node name="pfWMZBScheduleGroup" {...full}>
    <PfWMZBScheduleGroup list={ref('sv', ETileListView)} groupPanel={ref('groupPanel')} />
    <List name="sv" top={76} bottom={8} width={592} gap={10} empty="LYWMZB_NO_RANK">
      <Panel ground="rowPaper" name="sect" width={584} height={108}>
        <node name="imgRank" x={-250} width={64} height={64}>
          <Sprite />
        </node>
        <Text name="lbRank" x={-250} bold color={ink.darkTitle} width={72} height={44} />
        <node name="flag" x={-164} width={84} height={84}>
          <Sprite />
        </node>
        <Text name="lb1" left={184} y={20} align="left" bold color={ink.dark} width={216} height={38} />
        <Text
          name="lb2"
          left={184}
          y={-20}
          align="left"
          size={size.note}
          color={ink.darkFaint}
          width={216}
          height={30}
        />
        <node name="arrow" right={20} y={22} width={150} height={34}>
          <node right={0} width={28} height={28}>
            <Sprite frame="ui:icon-team-upgrade" color={ink.darkGood} />
          </node>
          <Text
            name="lbRise"
            right={34}
            align="right"
            size={size.small}
            bold
            color={ink.darkGood}
            width={110}
            height={32}
          />
        </node>
        <Text name="lb3" right={22} y={-18} align="right" bold color={ink.darkTitle} width={150} height={38} />
      </Panel>
    </List>
    <node name="btnGroup" top={8} left={8} width={220} height={58}>
      <Sprite frame="ui:paper-inset" />
      <Text name="lbGroupName" x={-14} bold color={ink.darkTitle} width={150} height={40} />
      <node name="arrow" right={14} width={24} height={24}>
        <Sprite frame="ui:icon-plain-arrow" color={ink.darkTitle} />
      </node>
    </node>
    <SignButton name="btnInfo" sign="help" top={8} right={12} />
    <node name="groupPanel" top={70} left={8} width={220} height={67} anchorY={1} active={false}>
      <Sprite frame="ui:dialog" />
      <node name="group" y={-34} width={204} height={50}>
        <Text name="lb" color={ink.text} width={190} height={40} />
      </node>
    </node>
  </node>
);
