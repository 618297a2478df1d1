import { PlayerHead } from '@/player/head';
import { Bar, ETileListView, full, ink, List, Panel, type Place, ref, Rich, size, Sprite, Text } from '@/ui/kit';
import { CityStars } from '../cityStars';
import { PfWMZBDefendMember } from './pfWMZBDefendMember';

const Defender = ({ own = false, ...place }: Place & { own?: boolean }) => (
  <Panel ground={own ? 'inset' : 'rowPaper'} name="defender" width={584} height={108} {...place}>
    <PlayerHead x={-226} scale={0.78} />
    <Text name="name" left={124} y={24} align="left" bold color={ink.dark} width={240} height={36} wrap={false} />
    <node name="x" left={124} y={-22} width={28} height={28}>
      <Sprite frame="ui:icon-swords-emblem" color={ink.darkTitle} />
    </node>
    <Text name="ce" left={158} y={-22} align="left" color={ink.darkTitle} width={150} height={34} />
    <Bar name="ProgressBar" right={18} width={230} text="" />
    <Text name="empty" tid="LYWMZB_NOT_POSTED" right={24} align="right" color={ink.darkFaint} width={200} height={40} />
  </Panel>
);

/** Those who stand on the wall of the sect's city. */
export default (
  <node name="pfWMZBDefendMember" {...full}>
    <PfWMZBDefendMember list={ref('sv', ETileListView)} selfItem={ref('selfItem')} />
    <Panel ground="inset" name="top" top={8} width={584} height={124}>
      <CityStars y={36} />
      <node name="txt" y={-22} width={584} height={70}>
        <Text tid="LYWMZB_DEFENDERS" x={-196} y={14} size={size.note} color={ink.darkFaint} width={180} height={28} />
        <Text name="members" x={-196} y={-16} bold color={ink.darkTitle} width={180} height={36} />
        <Text tid="LYWMZB_POWER" x={-30} y={14} size={size.note} color={ink.darkFaint} width={150} height={28} />
        <Text name="hp" x={-30} y={-16} bold color={ink.darkTitle} width={150} height={36} />
        <Text tid="LYWMZB_CITY_HP" x={170} y={14} size={size.note} color={ink.darkFaint} width={220} height={28} />
        <Rich name="totalHp" x={170} y={-16} color={ink.darkTitle} width={230} height={36} />
      </node>
    </Panel>
    <List name="sv" top={144} bottom={128} width={592} gap={10} empty="LYWMZB_NO_GUARD">
      <Defender />
    </List>
    <Defender own name="selfItem" bottom={8} />
  </node>
);
