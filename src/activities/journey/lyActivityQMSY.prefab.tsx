import { GoodsRow } from '@/items/kit';
import {
  Badge,
  Bar,
  Countdown,
  CountdownView,
  Divider,
  ETileListView,
  full,
  ink,
  ItemCell,
  List,
  Note,
  ref,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyActivityQMSY } from './lyActivityQMSY';

const WIDTH = 616;

const Tier = () => (
  <node name="tier" width={WIDTH} height={176}>
    <Sprite frame="ui:row-paper" />
    <Text name="desc" align="left" color={ink.darkTitle} bold left={20} top={8} width={400} height={36} />
    <Note tid="QMSY_FREE" color={ink.darkFaint} x={-246} bottom={8} width={110} height={26} />
    <ItemCell x={-246} y={-6} scale={0.8}>
      <node name="mask" {...full}>
        <Sprite frame="ui:cell-shade" />
      </node>
      <node name="gou" width={56} height={56}>
        <Sprite frame="ui:mark-picked" />
      </node>
      <Badge name="dot" right={-4} top={-4} />
    </ItemCell>
    <Note tid="QMSY_PAID" color={ink.darkFaint} align="left" x={-164} bottom={8} width={250} height={26} />
    <GoodsRow name="reward" x={-26} y={-6} width={288} />
    <Stamp name="has" tid="sameless_1" right={26} y={-14} />
    <TextButton small name="btnBuy" tid="QMSY_BUY" metal="jade" right={16} y={-14} width={160} />
    <TextButton small name="btnGet" tid="sameless_2" right={16} y={-14} width={160}>
      <Badge right={-2} top={-6} />
    </TextButton>
    <TextButton small name="btnNo" tid="sameless_22" metal="off" right={16} y={-14} width={160} />
  </node>
);

/** A great bird carries the travellers along the road. It flies further with every token that somebody buys. */
export default (
  <node name="lyActivityQMSY">
    <LyActivityQMSY
      content={ref('content')}
      countdown={ref('countdown', CountdownView)}
      list={ref('list', ETileListView)}
    />
    <node name="content" width={640} height={980}>
      <node name="sky" top={0} width={624} height={230}>
        <Sprite frame="sprite/journey/sky" />
        <Title name="count" top={12} size={size.heading} width={580} height={50} />
        <Note tid="LYACTIVITYQMSY_2" top={60} color={ink.text} width={580} height={30} />
        <Bar name="road" look="gold" text="" bottom={22} width={500} />
        <node name="traveller" bottom={42} width={84} height={84}>
          <Sprite frame="ui:icon-eagle-emblem" />
        </node>
      </node>
      <Countdown top={240} color={ink.dark} />
      <Divider top={276} />
      <List top={290} bottom={0} width={WIDTH} gap={8}>
        <Tier />
      </List>
    </node>
  </node>
);
