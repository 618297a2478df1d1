import {
  ActivityHeader,
  Backdrop,
  Badge,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  Note,
  ref,
  size,
  Sprite,
  Stamp,
  Text,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PriceButton } from '../priceButton';
import { Ribbon } from '../ribbon';
import { PfPrivilegeMain } from './pfPrivilegeMain';

export default (
  <node name="pfPrivilegeMain" {...full}>
    <PfPrivilegeMain list={ref('list', ETileListView)} />
    <Backdrop scene="czSeals" />
    <ActivityHeader top={20} tid="PFPRIVILEGEMAIN_0" art="czSeal" color="#d9b0ff" />
    <List top={350} bottom={12} width={672} gap={20} empty="LYCZMAIN_EMPTY">
      <node name="card" width={672} height={240}>
        <Sprite frame="ui:plate-gift" />
        <Title name="title" align="left" size={size.large} left={24} top={8} width={450} height={44} />
        <Ribbon name="period" right={12} top={8} />
        <node x={-256} y={-30} width={116} height={116}>
          <Glow width={190} color="#d9b0ff" />
          <node width={116} height={116}>
            <Sprite frame="ui:round" />
          </node>
          <node name="kind" width={78} height={78}>
            <Sprite />
          </node>
        </node>
        <Text name="desc" align="left" size={size.small} left={156} top={64} width={496} height={64} />
        <GoodsRow left={156} right={200} bottom={14} cell={80} />
        <Note name="term" right={16} bottom={78} size={size.note} color={ink.gold} width={180} height={28} />
        <PriceButton right={24} bottom={18} />
        <Badge name="dot" right={20} bottom={56} />
        <Stamp name="owned" tid="PFPRIVILEGEMAIN_OWNED" right={40} bottom={20} />
      </node>
    </List>
  </node>
);
