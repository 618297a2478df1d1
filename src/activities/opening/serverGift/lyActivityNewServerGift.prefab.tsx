import { Figure } from '@/cards/kit';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  Float,
  full,
  Glow,
  ink,
  ItemCell,
  Layout,
  Motes,
  Panel,
  type Place,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { Caption } from '../caption';
import { LyActivityNewServerGift } from './lyActivityNewServerGift';

const TabButton = ({ name, tid, ...place }: Place & { name: string; tid: string }) => (
  <node name={name} width={220} height={64} {...place}>
    <Sprite />
    <Title name="txt" tid={tid} size={size.body} width={190} height={40} shadow="#00000000" />
  </node>
);

/** The height of the shelf with its tabs; the sunrise has the rest. */
const SHELF = 636;

/** The sun rises stage by stage over a new world, and two gifts float in its light. */
export default (
  <node name="lyActivityNewServerGift" {...full}>
    <LyActivityNewServerGift />
    <Backdrop scene="dawn" />
    <Motes color="#ffe6b0" top={260} reach={340} />
    <node top={TITLE_BAR} bottom={SHELF + 16} width={720} safe>
      <node name="sky" width={720} height={500}>
        <node name="sun" x={150} width={420} height={420}>
          <Glow color="#ffdc9a" width={520} />
          <node width={190} height={190}>
            <Sprite frame="ui:glow-gold" blend="add" />
          </node>
        </node>
        <node x={150} y={-226}>
          <Enter from="pop" />
          <Figure name="art" scale={0.64} />
        </node>
        <Caption name="lb_stage" tid="SERVER_GIFT_TEXT" from="left" x={-170} y={130} />
        <node name="stages" x={-170} y={-70} height={70}>
          <Layout spacingX={12} />
          <node name="stage" width={54} height={54}>
            <Sprite frame="ui:round" />
            <Text name="num" bold />
          </node>
        </node>
      </node>
    </node>
    <node name="shelf" bottom={16} width={700} height={SHELF} safe>
      <TabButton name="btn_cur" tid="SERVER_GIFT_NOW" left={10} top={0} />
      <TabButton name="btn_last" tid="SERVER_GIFT_LEFT" left={240} top={0} />
      <Panel top={58} bottom={0} left={0} right={0}>
        <node name="panel_reward" top={20} height={460}>
          <Layout spacingX={24} />
          <node name="node_reward" width={322} height={460}>
            <Sprite frame="ui:panel-soft" />
            <Glow width={360} y={36} />
            <ItemCell name="pfItem" y={36} scale={1.8}>
              <Float reach={5} />
            </ItemCell>
            <Title name="lb_title" top={20} size={size.heading} width={290} height={52} />
            <node name="node_huoyue" y={-110} width={290} height={36}>
              <Text name="lb_huoyue" size={size.small} color={ink.gold} width={290} height={34} />
            </node>
            <TextButton small name="btn_get" text="" bottom={24} width={220} />
          </node>
        </node>
        <TextButton small name="btn_next" tid="SERVER_GIFT_NEXT" metal="jade" bottom={14} width={240} />
      </Panel>
    </node>
    <node name="panel_next" {...full} active={false}>
      <node {...full}>
        <Sprite frame="ui:white" color="#05080a" alpha={170} />
      </node>
      <node width={600} height={320}>
        <Sprite frame="ui:dialog" />
        <Title name="lb_next" top={24} size={size.name} width={540} height={60} />
        <GoodsRow name="next" width={540} align="center" gap={10} y={6} />
        <Rich name="lb_time" bottom={30} width={560} height={60} />
      </node>
    </node>
    <TitleBar />
  </node>
);
