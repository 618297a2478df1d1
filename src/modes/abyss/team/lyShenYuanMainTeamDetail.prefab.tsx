import {
  Backdrop,
  Enter,
  full,
  ink,
  Motes,
  outlined,
  Panel,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyShenYuanMainTeamDetail } from './lyShenYuanMainTeamDetail';
import { TeamMember } from './pfShenYuanMainTeamItem.prefab';

/** The team stands around the light that comes up from below. */
export default (
  <node name="lyShenYuanMainTeamDetail" {...full}>
    <LyShenYuanMainTeamDetail />
    <Backdrop scene="abyss" />
    <Motes y={-40} color="#b8fff0" />
    <node name="header" top={TITLE_BAR} width={720} height={130} safe>
      <Title name="team" y={36} width={680} height={46} />
      <Text name="rank" x={-24} y={-16} align="right" size={size.small} width={310} height={32} {...outlined} />
      <Text name="score" x={24} y={-16} align="left" size={size.small} width={310} height={32} {...outlined} />
    </node>
    <node name="ring" top={TITLE_BAR + 110} bottom={130} left={0} right={0} safe>
      <node name="members">
        <TeamMember />
      </node>
      <node name="free">
        <node name="place" width={300} height={260}>
          <node y={20} width={92} height={131} opacity={150}>
            <Sprite frame="sprite/abyss/lantern" color="#4f6a72" />
          </node>
          <Text tid="ABYSS_FREE_PLACE" y={-76} color={ink.faint} width={280} height={38} {...outlined} />
        </node>
      </node>
    </node>
    <Panel bottom={8} width={704} height={112} safe>
      <Enter delay={0.1} />
      <TextButton name="btnTeam" tid="ABYSS_TEAM_SETTING" metal="jade" x={-236} width={210} />
      <TextButton name="btnInfo" tid="ABYSS_TEAM_RESULTS" metal="jade" x={-8} width={210} />
      <TextButton name="btnStart" tid="ABYSS_EXPLORE" x={228} width={222} height={76} />
    </Panel>
    <TitleBar />
  </node>
);
