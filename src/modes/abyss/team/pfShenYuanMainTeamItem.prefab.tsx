import { PlayerFigure } from '@/player/head';
import { Glow, ink, Panel, type Place, size, Text, Title } from '@/ui/kit';
import { PfShenYuanMainTeamItem } from './pfShenYuanMainTeamItem';

/** A member of the team, with what he has brought up so far. */
export const TeamMember = (place: Place) => (
  <node name="pfShenYuanMainTeamItem" width={330} height={400} {...place}>
    <PfShenYuanMainTeamItem />
    <Glow y={60} width={330} color="#b8fff0" />
    <PlayerFigure y={-66} scale={0.29} />
    <Panel ground="row" name="lines" y={-126} width={300} height={132}>
      <Title name="name" y={44} size={size.body} width={280} height={34} />
      <Text name="ce" y={14} size={size.note} color={ink.gold} width={280} height={26} />
      <Text name="server" y={-14} size={size.note} width={280} height={26} />
      <Text name="num" y={-42} size={size.note} width={280} height={26} />
    </Panel>
  </node>
);

export default <TeamMember />;
