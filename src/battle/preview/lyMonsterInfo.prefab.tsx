/*
 * Lays out the dialog that `LyMonsterInfo` fills: the enemy's leader and power, both teams, the
 * rewards, a notice and the buttons. The controller reaches the skeleton and the goods row through
 * the two `ref` paths and the other nodes by name, so renaming or moving a node here has to be
 * matched there. The column layout of `content` stacks the blocks from top to bottom. Blocks such
 * as `rewards`, `btns` and `foot` are separate nodes because the controller shows or hides each as
 * a whole.
 */
import {
  Bar,
  CheckBox,
  CloseButton,
  full,
  Glow,
  Heading,
  IconButton,
  ink,
  Layout,
  LittleCard,
  Mask,
  Note,
} from '@/ui/kit';
import { Panel, type Place, ref, Rich, SignButton, size, Skeleton, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { FormationLength } from '@/cards/formation/formationTypes';
import { GoodsRow, GoodsRowView } from '@/items/kit';
import { LyMonsterInfo } from './lyMonsterInfo';

/**
 * One row of card cells, used for the enemy and for the player. All cells exist from the start but
 * are inactive; `showTeam` goes through the children of `cells` by index and switches on those
 * that have a card, so nothing else may be placed among them. `mask` holds the tombstone of a
 * fallen card, and `pgBar` shows its hit points. The caller's `place` is spread last and overrides
 * the defaults: the enemy's row is 128 high, not 112.
 */
const Team = (place: Place) => (
  <node height={112} width={640} {...place}>
    <node name="cells" height={112}>
      <Layout spacingX={7} />
      {Array.from({ length: FormationLength }, () => (
        <LittleCard name="pfCardItem" scale={0.9} active={false}>
          <node name="mask" {...full}>
            <Sprite frame="ui:cell-shade" />
            <node name="zW" width={64} height={64}>
              <Sprite frame="ui:icon-tombstone.iron" />
            </node>
          </node>
          <Bar name="pgBar" width={108} y={-68} />
        </LittleCard>
      ))}
    </node>
  </node>
);

/**
 * The name goes to the text and not to the outer node, so that the controller can write the figure
 * straight into `lbCe1` or `lbCe2`. The rest of the place moves icon and figure together.
 */
const Power = ({ name, ...place }: Place) => (
  <node {...place}>
    <node x={16} width={32} height={32}>
      <Sprite frame="ui:icon-crossed-swords.ember" />
    </node>
    <Text name={name} x={42} align="left" bold size={size.large} color={ink.gold} />
  </node>
);

/** The enemy's leader over their team, the player's team, and what the battle pays. */
export default (
  <node name="lyMonsterInfo">
    <LyMonsterInfo
      cardSpine={ref('content/top/scene/cardSpine', Skeleton)}
      rewardSv={ref('content/rewards/goods', GoodsRowView)}
    />
    <Panel name="content" ground="dialog" width={684}>
      <Layout type="column" paddingTop={8} paddingBottom={28} spacingY={12} />
      <node name="top" width={668} height={320}>
        <node name="scene" {...full}>
          <Mask />
          <Sprite frame="sprite/result/lair" />
          <Glow color="#ff8a5c" width={460} x={150} />
          <node name="cardSpine" x={150} y={-176} scale={0.46}>
            <Skeleton />
          </node>
        </node>
        <Text name="lbTitle" x={-304} y={118} align="left" color={ink.faint} width={330} height={40} />
        <Title name="lbName" x={-304} y={34} align="left" size={size.title} width={320} height={120} />
        <Power name="lbCe1" x={-304} y={-62} />
        <Rich name="fight_tip" x={-304} y={-112} align="left" size={size.small} width={320} />
        <SignButton name="btnClose" sign="close" x={296} y={122}>
          <CloseButton />
        </SignButton>
      </node>
      <Team name="panelMonster" height={128} />
      <node name="ownHead" width={640} height={56}>
        <Heading tid="LYMONSTERINFO_OWN" width={300} />
        <Power name="lbCe2" x={-310} />
        <TextButton name="btnFormation" tid="LYMONSTERINFO_FORMATION" metal="jade" small x={246} />
      </node>
      <node width={640} height={128}>
        <Team name="panelSelf" />
        <Note name="lblTip" tid="LYMONSTERINFO_EMPTY" />
      </node>
      <node name="rewards" width={640} height={176}>
        <Heading tid="LYMONSTERINFO_REWARDS" width={300} y={60} />
        <GoodsRow width={630} cell={96} align="center" y={-32}>
          <node name="firstRwdBg" width={84} height={32} x={-14} y={42}>
            <Sprite frame="ui:button-red-small" />
            <Text name="firstRwdTip" tid="LYMONSTERINFO_FIRST" size={24} bold color={ink.onRed} />
          </node>
        </GoodsRow>
      </node>
      <Note name="lb_end" width={620} />
      <node name="btns" height={80}>
        <Layout spacingX={24} />
        <IconButton name="btnP" icon="ui:icon-crossed-swords" active={false} />
      </node>
      <node name="foot" width={640} height={80}>
        <TextButton name="nTiaoZhan" tid="LYMONSTERINFO_FIGHT" width={240} height={76} />
        <node name="btnSkip" x={226} width={180} height={60}>
          <CheckBox x={-66} mark="skipMark" width={36} />
          <Note tid="LYMONSTERINFO_SKIP" x={-40} align="left" width={130} height={56} />
        </node>
      </node>
    </Panel>
  </node>
);
