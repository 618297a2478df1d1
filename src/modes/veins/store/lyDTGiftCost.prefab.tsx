import { GiftRow } from '@/items/kit';
import { Countdown, ETileListView, Float, Glow, List, Motes, Panel, ref, size, Sprite, Text } from '@/ui/kit';
import { LyDTGiftCost } from './lyDTGiftCost';

export default (
  <node name="lyDTGiftCost">
    <LyDTGiftCost content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={640} height={882}>
      <Panel ground="dialog" top={0} width={624} height={160}>
        <Glow x={-210} color="#ffe08a" width={230} />
        <node x={-210} width={124} height={124}>
          <Sprite frame="veins:squirrel" />
          <Float reach={4} />
        </node>
        <Motes x={-210} reach={80} />
        <Text tid="DONGTIAN_GIFT_TEXT" x={60} y={24} size={size.large} bold width={340} height={42} />
        <Countdown name="countdown" x={60} y={-28} />
      </Panel>
      <List width={632} top={172} bottom={4} gap={5}>
        <GiftRow width={624} />
      </List>
    </node>
  </node>
);
