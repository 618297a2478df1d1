/*
 * Lays out the full-screen view where artifacts are put into slots: the slots float in a lit area
 * above, and a panel below holds the grid of artifacts and the two buttons. The component
 * LyBQPeiZhi gets the grid and the slot row by reference and finds other nodes by name, so a node
 * renamed here must be renamed in its code too.
 */
import {
  Backdrop,
  Enter,
  ETileListView,
  Float,
  full,
  Glow,
  Grid,
  ink,
  Layout,
  Motes,
  Note,
  Panel,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyBQPeiZhi } from './lyBQPeiZhi';

/**
 * The upper area ends at 780 + 24 = 804, the panel's height plus its bottom margin, so the two
 * meet without overlapping.
 */
const SHELF = 780;

/**
 * Shared by slots and grid cells, so that one drawSkill can fill both; its callers look for the
 * name root in either.
 */
const Skill = () => (
  <node name="root" width={140} height={150}>
    <node name="icon" y={20} width={104} height={104}>
      <Sprite />
    </node>
    <Text
      name="name"
      y={-66}
      width={146}
      height={50}
      size={size.note}
      lineHeight={23}
      verticalAlign="top"
      outline={2}
      outlineColor={ink.rim}
    />
  </node>
);

/**
 * The lock and the plus sign lie on the same spot, since a slot shows at most one of them.
 */
const Socket = ({ name, sign }: { name: string; sign: string }) => (
  <node name={name} y={20} width={104} height={104}>
    <Sprite frame="ui:round" />
    <node width={44} height={44}>
      <Sprite frame={`ui:sign-${sign}`} />
    </node>
  </node>
);

/**
 * The row holds a single slot, the template that init copies until there is one for each
 * condition.
 */
export default (
  <node name="lyBQPeiZhi" {...full}>
    <LyBQPeiZhi list={ref('grid', ETileListView)} deploy={ref('deploy')} />
    <Backdrop scene="artifacts" />
    <node name="altar" top={TITLE_BAR} bottom={SHELF + 24} left={0} right={0} safe>
      <Glow y={10} width={900} height={420} color="#ffd9a0" />
      <node y={-84} scale={1.15}>
        <Skeleton path="spine/fx/ground.gold" />
      </node>
      <Motes color="#ffd9a0" />
      <node name="deploy" y={4}>
        <Float reach={5} />
        <Layout spacingX={8} />
        <node name="slot" width={160} height={240}>
          <node y={26} width={160} height={256}>
            <Sprite frame="ui:tip" alpha={225} />
          </node>
          <Glow y={20} width={220} />
          <node y={20} width={132} height={132}>
            <Sprite frame="ui:ring-gold" />
          </node>
          <Title name="title" y={118} size={size.large} width={140} height={44} />
          <Socket name="lock" sign="lock" />
          <Socket name="free" sign="plus" />
          <Skill />
        </node>
      </node>
    </node>
    <Panel height={SHELF} bottom={24} left={24} right={24} safe>
      <Enter />
      <Note name="eTip" tid="LYBQPEIZHI_9" top={22} width={620} height={32} />
      <Grid top={68} bottom={112} left={16} right={16} gap={8}>
        <node name="artifact" width={150} height={184}>
          <Skill />
          <node name="picked" x={40} y={56} width={40} height={40}>
            <Sprite frame="ui:mark-picked" />
          </node>
        </node>
      </Grid>
      <TextButton name="btnSpace" tid="LYBQPEIZHI_2" metal="jade" x={-140} bottom={28} width={240} />
      <TextButton name="btnOK" tid="OK" x={140} bottom={28} width={240} />
    </Panel>
    <TitleBar />
  </node>
);
