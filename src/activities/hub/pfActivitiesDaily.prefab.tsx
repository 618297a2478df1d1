import {
  ActivityHeader,
  Countdown,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  Motes,
  Note,
  ref,
  Rich,
  size,
  Sprite,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { CARD, PfActivitiesDaily } from './pfActivitiesDaily';

export default (
  <node name="pfActivitiesDaily" {...full}>
    <PfActivitiesDaily list={ref('shelf/list', ETileListView)} />
    <Motes color="#ffc890" top={260} />
    <ActivityHeader top={90} art="activities" color="#ffb070" />
    <node name="shelf" top={420} bottom={12} width={672}>
      <List {...full} empty="LYACTIVITIES_4">
        <node name="card" {...CARD}>
          <Sprite frame="ui:plate-gift" />
          <Glow x={232} y={-28} width={300} />
          <node name="picture" x={232} y={-28} width={150} height={150}>
            <Sprite />
          </node>
          <Title name="title" align="left" left={24} top={4} size={size.heading} width={470} height={52} />
          <Note name="crossServer" tid="LYACTIVITIES_5" align="right" right={76} top={16} color={ink.good} />
          <Rich name="desc" align="left" left={24} y={24} size={size.small} width={440} height={64} />
          <Countdown anchorX={0} x={-312} y={24} />
          <GoodsRow left={22} bottom={14} cell={80} width={440} />
        </node>
      </List>
    </node>
  </node>
);
