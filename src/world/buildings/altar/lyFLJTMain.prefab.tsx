/*
 * Lays out the altar screen: the chosen boss on top, a scrolling row of all bosses below it, and a
 * panel with the stage's details and buttons at the bottom. LyFLJTMain fills the parts by their
 * names, so a renamed node must be renamed there too. The row's content holds a single BossCell,
 * which the screen repeats for each stage.
 */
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
  ScrollFade,
  ScrollView,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyFLJTMain } from './lyFLJTMain';

/**
 * A shade over the whole cell with a sign in its middle. The screen shows or hides it by `name`.
 */
const Mark = ({ name, frame }: { name: string; frame: string }) => (
  <node name={name} {...full}>
    <Sprite frame="ui:cell-shade" />
    <node width={52} height={52}>
      <Sprite frame={frame} />
    </node>
  </node>
);

/**
 * The template of one stage. `half` has no frame here, as `showRow` sets it from the boss's card.
 */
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
    <Text name="name" y={-68} width={132} height={38} size={size.body} outline={2} outlineColor={ink.rim} />
  </node>
);

/**
 * `bosses` is anchored at its left end and starts at x -360, half of the row's 720, so that
 * unscrolled content begins at the view's left edge.
 */
export default (
  <node name="lyFLJTMain" {...full}>
    <LyFLJTMain row={ref('row', ScrollView)} />
    <Backdrop scene="spiritAltar" />
    <node top={TITLE_BAR} bottom={670} width={720} safe>
      <Emblem color="#d89aff" y={20} width={380} />
      <Figure name="bossFigure" y={-160} scale={0.6} />
      <SignButton name="btnLeft" sign="left" x={-300} y={20} />
      <SignButton name="btnRight" sign="right" x={300} y={20} />
      <node y={-206} width={460} height={72}>
        <Sprite frame="ui:ink-stroke-red" />
        <Title name="bossName" width={380} height={56} />
      </node>
    </node>
    <node name="row" bottom={432} width={720} height={270} safe>
      <Mask />
      <ScrollView content={ref('./bosses')} horizontal vertical={false} />
      <ScrollFade />
      <node name="bosses" anchorX={0} x={-360} height={270}>
        <BossCell />
      </node>
    </node>
    <Panel bottom={16} width={672} height={412} safe>
      <Enter />
      <Text name="stage" align="left" left={36} top={22} />
      <Text name="power" align="right" right={36} top={22} color={ink.gold} bold />
      <SkillRow top={70} />
      <GoodsRow top={186} width={600} cell={100} align="center" />
      <TextButton name="btnChallenge" tid="BUILDING_FIGHT" bottom={26} width={300} height={80} />
      <IconButton name="btnFormation" icon="ui:icon-rally-the-troops" tid="BUILDING_TEAM" right={50} bottom={48} />
    </Panel>
    <TitleBar />
  </node>
);
