/*
 * Lays out the standings tab: the settlement time, a list of ranked players and the player's own
 * place at the bottom. The same row component serves the list and the own place on different
 * grounds, so one set of node names fits both.
 */
import { PlayerHead } from '@/player/head';
import { ETileListView, full, ink, List, Note, Panel, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { PfXLDCRankSingle } from './pfXLDCRankSingle';

/**
 * The medal, the rank and the unranked note share one spot on the left, so only one of them can
 * show without overlap. The place is spread last and can override the row's size.
 */
const RankRow = ({ ground, ...place }: Place & { ground: 'rowPaper' | 'inset' }) => (
  <Panel ground={ground} name="place" width={584} height={116} {...place}>
    <node name="medal" x={-250} width={64} height={64}>
      <Sprite />
    </node>
    <Text name="rank" x={-250} bold color={ink.darkTitle} width={76} height={44} />
    <Note name="unranked" tid="sameless_163" x={-246} size={size.note} color={ink.darkFaint} width={88} height={60} />
    <PlayerHead x={-164} scale={0.78} />
    <Text name="playerName" x={-104} y={32} align="left" bold color={ink.dark} width={200} height={34} wrap={false} />
    <Text name="lv" x={-104} y={0} align="left" size={size.note} color={ink.dark} width={224} height={28} />
    <Text name="server" x={-104} y={-30} align="left" size={size.note} color={ink.darkFaint} width={224} height={28} />
    <Text
      name="score"
      x={278}
      y={18}
      align="right"
      size={size.small}
      bold
      color={ink.darkTitle}
      width={150}
      height={36}
    />
    <Text name="sect" x={278} y={-18} align="right" size={size.note} color={ink.darkFaint} width={150} height={28} />
  </Panel>
);

/**
 * The own row starts switched off. Its top is at 124 from the bottom, 12 below the list's end.
 */
export default (
  <node name="pfXLDCRankSingle" {...full}>
    <PfXLDCRankSingle list={ref('list', ETileListView)} own={ref('own')} />
    <Note name="settlement" top={4} color={ink.darkFaint} width={570} height={32} />
    <List top={44} bottom={136} width={592} gap={10} empty="LYSJRANKING_5">
      <RankRow ground="rowPaper" />
    </List>
    <node name="own" bottom={8} width={584} height={116} active={false}>
      <RankRow ground="inset" />
    </node>
  </node>
);
