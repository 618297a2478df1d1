import {
  Backdrop,
  ETileListView,
  full,
  ink,
  List,
  Motes,
  Note,
  ref,
  size,
  Sprite,
  Text,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyLvShow } from './lyLvShow';

const Sign = ({ name, frame }: { name: string; frame: string }) => (
  <node name={name} width={46} height={46}>
    <Sprite frame={frame} />
  </node>
);

export default (
  <node name="lyLvShow" {...full}>
    <LyLvShow list={ref('list', ETileListView)} />
    <Backdrop scene="meditation" />
    <Motes color="#cfeaf2" />
    <TitleBar tid="LYDZXLMAIN_15" />
    <List top={TITLE_BAR + 12} bottom={12} left={24} right={24} gap={0} safe>
      <node name="realm" width={672} height={200}>
        <node x={-296} width={3} height={200} opacity={170}>
          <Sprite frame="ui:white" color={ink.gold} />
        </node>
        <node name="orb" x={-296} y={56} width={76} height={76}>
          <Sprite />
          <Sign name="passed" frame="ui:mark-done" />
          <Sign name="here" frame="ui:icon-meditation.ink" />
          <Sign name="lock" frame="ui:sign-lock" />
        </node>
        <node name="plate" right={0} width={580} height={186}>
          <Sprite />
          <Title name="name" left={24} top={8} align="left" size={size.heading} width={340} height={44} />
          <Note name="levels" right={24} top={14} align="right" width={180} height={32} />
          <Text name="limits" left={24} top={68} align="left" size={size.small} width={532} height={32} />
          <Note name="speed" left={24} top={102} align="left" width={532} height={32} />
          <Note name="opens" left={24} top={136} align="left" color={ink.gold} width={532} height={44} />
        </node>
      </node>
    </List>
  </node>
);
