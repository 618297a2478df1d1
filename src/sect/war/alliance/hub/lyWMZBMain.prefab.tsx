import { PlayerFigure, TitleBadge } from '@/player/head';
import {
  Backdrop,
  full,
  Glow,
  IconButton,
  ink,
  Layout,
  Motes,
  Note,
  outlined,
  Panel,
  type Place,
  type PrefabChildren,
  ref,
  SignButton,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyWMZBMain } from './lyWMZBMain';

const FIRE = '#ffb070';

/** One of the three rounds: its beacon burns while there is fighting, and glows afterwards. */
const Beacon = ({ index }: { index: number }) => (
  <node name={`round${index}`} x={(index - 1) * 216} y={index === 1 ? 36 : 0} width={200} height={300}>
    <node name="fire" y={44}>
      <Glow color={FIRE} width={320} />
      <node scale={0.56} y={-20}>
        <Skeleton path="spine/fx/flames.ember" animation="daiji" />
      </node>
      <Motes color={FIRE} reach={50} y={40} />
    </node>
    <node name="brazier" width={124} height={124}>
      <Sprite frame="ui:icon-brasero.ember" />
    </node>
    <Title name="name" y={-88} size={size.large} width={200} height={40} />
    <Text name="date" y={-124} size={size.small} width={200} height={30} {...outlined} />
  </node>
);

const Winner = ({ place, x, y, width }: { place: number; x: number; y: number; width: number }) => (
  <node name={`rank${place}`} x={x} y={y} width={200} height={190}>
    <node name="logo" y={30} width={width} height={width}>
      <Sprite />
    </node>
    <node x={-width / 2} y={70} width={48} height={48}>
      <Sprite frame={`ui:rank-${place}`} />
    </node>
    <Text name="name" y={-58} size={size.body} bold width={200} height={36} {...outlined} />
  </node>
);

/** Buttons at the side, which close up when one is hidden. */
const Column = ({ children, ...place }: Place & { children: PrefabChildren }) => (
  <node top={0} anchorY={1} width={76} height={324} {...place}>
    <Layout type="column" spacingY={48} />
    {children}
  </node>
);

/** The home of the alliance war. Three beacons tell which round burns, and at the end the winners stand here. */
export default (
  <node name="lyWMZBMain" {...full}>
    <LyWMZBMain content={ref('content')} figure={ref('pfPlayerModelBig')} />
    <Backdrop scene="allianceCity" />
    <node name="awardScene" {...full} active={false}>
      <Backdrop scene="allianceAward" />
    </node>
    <node name="content" top={TITLE_BAR} bottom={0} left={0} right={0} safe>
      {/* The ground is dark enough for words before the moon. */}
      <node name="topNode" top={8} height={100} width={696}>
        <Sprite frame="ui:tip" />
        <Text name="lbTime" y={22} size={size.small} width={660} height={32} />
        <Text name="lbServer" x={-30} y={-20} size={size.small} color={ink.faint} width={580} height={32} />
        <SignButton name="btnMore" sign="right" right={4} />
      </node>

      <node name="skel" bottom={370} height={320}>
        {[0, 1, 2].map((index) => (
          <Beacon index={index} />
        ))}
      </node>

      <node name="awardNode" top={20} bottom={160} left={0} right={0}>
        <Glow color="#ffe0a8" width={700} y={60} />
        <Motes color="#ffe0a8" reach={300} />
        <PlayerFigure y={-190} scale={0.62} />
        <TitleBadge y={446} scale={1.2} />
        <node name="imgLevel" y={-232} width={420} height={92}>
          <Panel ground="soft" {...full} />
          <Text name="lb1" y={20} size={size.body} bold color={ink.gold} width={390} height={36} />
          <Text name="lb2" y={-20} size={size.small} width={390} height={32} />
        </node>
        <Winner place={1} x={0} y={-370} width={104} />
        <Winner place={2} x={-226} y={-350} width={88} />
        <Winner place={3} x={226} y={-350} width={88} />
      </node>

      <node name="sides" top={126} left={0} right={0} height={430}>
        <Column left={16}>
          <IconButton name="btnSchedule" icon="ui:icon-calendar" tid="WMZB_SCHEDULE" />
          <IconButton name="btnRank" icon="ui:icon-podium" tid="WMZB_RANKS" />
          <IconButton name="btnReward" icon="ui:icon-trophy-cup" tid="WMZB_REWARDS" />
        </Column>
        <Column right={16}>
          <IconButton name="btnQuiz" icon="ui:icon-uncertainty" tid="WMZB_QUIZ" />
          <IconButton name="btnYPT" icon="ui:icon-tree-branch" tid="WMZB_TREE" />
          <IconButton name="btnGift" icon="ui:icon-present" tid="WMZB_GIFTS" />
        </Column>
      </node>

      <Panel name="foot" bottom={16} width={688} height={330}>
        <node name="signNode" {...full}>
          <Title name="lbRank" top={30} size={size.heading} width={620} height={48} />
          <Text name="lbDesc" top={92} width={620} height={64} />
          <Text name="lbSign" top={166} size={size.small} color={ink.gold} width={620} height={32} />
          <TextButton name="btnDetail" tid="WMZB_ENTRANTS" metal="jade" bottom={32} width={320} height={76} />
        </node>
        <node name="enterNode" {...full}>
          <Title name="lbState" top={28} size={size.heading} width={640} height={48} />
          <node name="standing" top={84} width={640} height={72}>
            <node name="crest" left={20} width={64} height={64}>
              <Sprite />
            </node>
            <Text name="sect" align="left" left={100} top={2} bold width={300} height={34} />
            <Note name="group" align="left" left={100} top={38} width={300} height={30} />
            <Text
              name="health"
              align="right"
              right={20}
              size={size.large}
              bold
              color={ink.gold}
              width={220}
              height={40}
            />
          </node>
          <node name="noZG" top={84} width={640} height={72}>
            <Text tid="LYWMZB_58" color={ink.faint} width={620} height={64} />
          </node>
          <TextButton name="btnEnter" tid="WMZB_ENTER" bottom={40} width={320} height={92} />
        </node>
        <IconButton name="btnPrepare" icon="ui:icon-pagoda" tid="WMZB_PREPARE" left={36} bottom={56} />
        <IconButton name="btnHelp" icon="ui:icon-shaking-hands" tid="WMZB_ASSIST" right={36} bottom={56} />
      </Panel>
      <Panel name="lbAward" bottom={16} width={688} height={150}>
        <Title name="ownPlace" y={28} size={size.heading} width={640} height={50} />
        <Text name="lbAwardTime" y={-32} color={ink.faint} width={620} height={40} />
      </Panel>
    </node>
    <TitleBar back="btnBack" />
  </node>
);
