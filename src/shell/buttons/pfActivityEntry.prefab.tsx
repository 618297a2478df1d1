import { ink, Label, ref, size, Sprite, Text } from '@/ui/kit';
import { PfActivityEntry } from './pfActivityEntry';

export default (
  <node name="pfActivityEntry" width={100} height={128}>
    <PfActivityEntry icon={ref('icon', Sprite)} extra={ref('extra')} time={ref('time', Label)} />
    <node name="ring" top={2} width={72} height={72}>
      <Sprite frame="ui:round" />
    </node>
    <node name="icon" top={14} width={48} height={48} active={false}>
      <Sprite />
    </node>
    <Text name="caption" top={74} size={size.small} outline={2} outlineColor={ink.rim} width={104} height={28} />
    <node name="extra" bottom={2} width={100} height={26}>
      <Text name="time" size={size.note} color={ink.gold} outline={2} outlineColor={ink.rim} width={100} height={24} />
    </node>
  </node>
);
