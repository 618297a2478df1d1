import {
  ActivityHeader,
  Backdrop,
  Enter,
  full,
  Glow,
  ink,
  Panel,
  size,
  Sprite,
  Stamp,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { Ribbon } from '../ribbon';
import { PfDailyDeal } from './pfDailyDeal';

const GLOWS = ['#8fe0a8', '#8fc8ff', '#d0a0ff', '#ffb870'];

const deal = (color: string, index: number) => (
  <Panel name="deal" x={index % 2 ? 172 : -172} y={index < 2 ? 132 : -132} width={332} height={254}>
    <Glow color={color} x={-100} y={74} width={170} />
    <node name="picture" x={-100} y={74} width={84} height={84}>
      <Sprite frame={`sprite/emblem/czDeal${index}`} />
    </node>
    <Title name="title" x={-40} y={92} align="left" size={size.large} width={192} height={52} />
    <Text name="worth" x={-40} y={52} align="left" size={size.small} color={ink.good} width={192} height={30} />
    <GoodsRow y={-10} width={308} cell={70} gap={6} align="center" />
    <TextButton small name="btnBuy" metal="jade" bottom={16} width={190} height={56} />
    <Stamp name="received" tid="sameless_1" bottom={18} />
  </Panel>
);

export default (
  <node name="pfDailyDeal" {...full}>
    <PfDailyDeal />
    <Backdrop scene="czTeaHouse" />
    <ActivityHeader top={-22} tid="PFDAILYDEAL_0" art="czDeal0" color="#ffd890" />
    <node top={246} width={672} height={56}>
      <TextButton small name="btnShop" tid="PFDAILYDEAL_SHOP" metal="jade" right={16} width={260} />
    </node>
    <node name="deals" top={308} bottom={192} width={676}>
      <Enter />
      {GLOWS.map(deal)}
    </node>
    <node name="bundle" bottom={12} width={676} height={176}>
      <Sprite frame="ui:plate-gift" />
      <Enter delay={0.08} />
      <Title tid="PFDAILYDEAL_5" left={24} top={8} align="left" size={size.large} width={420} height={44} />
      <Ribbon name="worth" right={12} top={8} width={200} />
      <GoodsRow left={22} right={340} bottom={12} />
      <TextButton name="btnBundle" right={24} bottom={26} width={300} />
    </node>
  </node>
);
