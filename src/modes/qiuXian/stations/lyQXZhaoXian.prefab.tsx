import { ETileListView, ink, List, LittleCard, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { HostedSheet } from '../../dyzs/events/hostedSheet';
import { LyQXZhaoXian } from './lyQXZhaoXian';

const Candidate = () => (
  <node name="candidate" width={620} height={128}>
    <node name="ground" width={620} height={124}>
      <Sprite />
    </node>
    <LittleCard x={-244} scale={0.94} />
    <Text name="title" x={-170} y={22} align="left" width={460} height={40} bold />
    <node x={-156} y={-24} width={26} height={26}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="ce" x={-136} y={-24} align="left" size={size.small} color={ink.gold} />
  </node>
);

export default (
  <node name="lyQXZhaoXian">
    <LyQXZhaoXian list={ref('list', ETileListView)} />
    <HostedSheet height={640} light="#a8e0a0">
      <Text tid="LYZHAOXIAN_1" top={84} width={620} height={40} size={size.small} color={ink.faint} />
      <List top={134} width={632} height={410} gap={6}>
        <Candidate />
      </List>
      <TextButton name="btnUse" tid="QX_TAKE_ALONG" bottom={18} width={260} />
    </HostedSheet>
  </node>
);
