import { Figure } from '@/cards/kit';
import { SkillRow } from '@/cards/skills/skillRow';
import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Emblem,
  Enter,
  full,
  IconButton,
  ink,
  Mask,
  Panel,
  ref,
  ScrollView,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TitleBar,
} from '@/ui/kit';
import { LyFLJTMain } from './lyFLJTMain';

const Mark = ({ name, frame }: { name: string; frame: string }) => (
  <node name={name} {...full}>
    <Sprite frame="ui:cell-shade" />
    <node width={52} height={52}>
      <Sprite frame={frame} />
    </node>
  </node>
);

const BossCell = () => (
  <node name="boss" width={136} height={180}>
    <Sprite frame="halfCards:bg_4" />
    <node name="half" width={128} height={154} y={10}>
      <Sprite />
    </node>
    <Mark name="locked" frame="ui:sign-lock" />
    <Mark name="cleared" frame="ui:mark-picked" />
    <node name="selected" width={152} height={196}>
      <Sprite frame="ui:select-frame" />
    </node>
    <Text name="name" y={-52} width={132} height={70} size={size.body} outline={2} outlineColor={ink.rim} />
  </node>
);

export default (
  <node name="lyFLJTMain" {...full}>
    <LyFLJTMain row={ref('row', ScrollView)} />
    <Backdrop scene="spiritAltar" />
    <Emblem color="#d89aff" y={330} width={400} />
    <Figure name="bossFigure" y={150} scale={0.64} />
    <Text name="stage" y={566} color={ink.gold} outline={2} outlineColor={ink.rim} />
    <SignButton name="btnLeft" sign="left" x={-300} y={320} />
    <SignButton name="btnRight" sign="right" x={300} y={320} />
    <node y={90} width={460} height={72}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="bossName" width={380} height={56} />
    </node>
    <node name="row" y={-66} width={720} height={270}>
      <Mask />
      <ScrollView content={ref('./bosses')} horizontal vertical={false} />
      <node name="bosses" anchorX={0} x={-360} height={270}>
        <BossCell />
      </node>
    </node>
    <Panel y={-456} width={672} height={470}>
      <Enter />
      <Text name="power" top={28} color={ink.gold} bold />
      <SkillRow top={84} />
      <GoodsRow top={210} width={600} cell={100} align="center" />
      <TextButton name="btnChallenge" tid="BUILDING_FIGHT" bottom={40} width={300} height={80} />
      <IconButton name="btnFormation" icon="ui:icon-rally-the-troops" tid="BUILDING_TEAM" right={50} bottom={56} />
    </Panel>
    <TitleBar />
  </node>
);
