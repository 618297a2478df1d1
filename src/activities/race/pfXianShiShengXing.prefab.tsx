import { Figure } from '@/cards/kit';
import {
  Countdown,
  CountdownView,
  Enter,
  ETileListView,
  full,
  Glow,
  ink,
  List,
  LittleCard,
  Motes,
  Note,
  outlined,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfXianShiShengXing } from './pfXianShiShengXing';
import { StarGiftRowCell } from './starGift';

const HEADER = 300;

/** The chosen card stands under its own constellation, whose stars light up as it rises. */
export default (
  <node name="pfXianShiShengXing" {...full}>
    <PfXianShiShengXing countdown={ref('countdown', CountdownView)} list={ref('list', ETileListView)} />
    <Motes color="#ffe9b8" top={40} reach={300} />
    <node top={0} width={720} height={HEADER}>
      <Glow x={-190} y={10} width={420} color="#ffe1a0" />
      <node name="nobody" x={-190} y={-10} width={190} height={190} opacity={120}>
        <Sprite frame="ui:icon-star-formation" />
      </node>
      <node x={-190} y={-132}>
        <Enter from="pop" />
        <Figure name="art" scale={0.46} />
      </node>
      <node x={150}>
        <Enter from="right" />
        <Title name="cardName" y={96} size={size.name} width={380} height={60} />
        <Note name="cardStar" y={52} size={size.body} color={ink.gold} width={380} height={36} {...outlined} />
        <node name="choose" x={-110} y={-26} width={116} height={116}>
          <Sprite frame="ui:round" />
          <Text text="?" size={size.name} color={ink.faint} />
          <LittleCard name="pfCardLittleSmiple" active={false} />
        </node>
        <TextButton name="btnChoose" x={66} y={-26} width={190} />
        <Countdown y={-112} color={ink.gold} />
      </node>
    </node>
    <Panel top={HEADER} bottom={16} width={688}>
      <Enter delay={0.1} />
      <List top={14} bottom={14} left={16} right={16} gap={0}>
        <StarGiftRowCell />
      </List>
    </Panel>
  </node>
);
