import { PlayerHead } from '@/player/head';
import { ETileListView, full, ink, List, Panel, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { PfGuildFightRank } from './pfGuildFightRank';

const RankRow = ({ ground, ...place }: Place & { ground: 'rowPaper' | 'inset' }) => (
  <Panel ground={ground} name="place" width={580} height={104} {...place}>
    <node name="medal" x={-248} width={64} height={64}>
      <Sprite />
    </node>
    <Text name="rank" x={-248} bold color={ink.darkTitle} width={72} height={44} />
    <PlayerHead x={-162} scale={0.7} />
    <node name="crest" x={-162} width={78} height={78}>
      <Sprite />
    </node>
    <Text name="name" x={-108} y={18} align="left" color={ink.dark} width={250} height={38} />
    <Text name="server" x={-108} y={-20} align="left" size={size.note} color={ink.darkFaint} width={250} height={30} />
    <Text name="score" right={24} align="right" bold color={ink.darkTitle} width={130} height={40} />
  </Panel>
);

export default (
  <node name="pfGuildFightRank" {...full}>
    <PfGuildFightRank list={ref('list', ETileListView)} own={ref('own')} />
    <List top={8} bottom={120} width={580} gap={8} empty="DUEL_NOBODY">
      <RankRow ground="rowPaper" />
    </List>
    <RankRow ground="inset" name="own" bottom={6} />
  </node>
);
