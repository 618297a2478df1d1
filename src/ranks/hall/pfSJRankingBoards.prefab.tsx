import {
  Emblem,
  Enter,
  ETileListView,
  full,
  Glow,
  IconButton,
  ink,
  List,
  Motes,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PlayerLine } from '@/player/head';
import { PfSJRankingBoards } from './pfSJRankingBoards';

export default (
  <node name="pfSJRankingBoards" {...full}>
    <PfSJRankingBoards list={ref('list', ETileListView)} />
    <node top={0} height={340}>
      <Motes color="#ffe6b0" />
      <Emblem art="ranks" color="#ffd98a" width={300}>
        <Enter from="pop" />
      </Emblem>
    </node>
    <IconButton name="btnXianGong" icon="ui:icon-pagoda" tid="LYXIANGONGMAIN_0" top={200} right={44} />
    <TextButton name="btnRetry" tid="LYSJRANKING_6" metal="jade" active={false} />
    <List top={340} bottom={12} width={672}>
      <node name="board" width={672} height={176}>
        <Sprite frame="ui:plate" />
        <Title name="title" align="left" left={24} top={4} size={size.heading} width={320} height={52} />
        <Text
          name="own"
          align="right"
          right={92}
          top={12}
          size={size.small}
          color={ink.faint}
          width={220}
          height={36}
        />
        <Glow name="light" x={-264} y={-28} width={190} />
        <node name="emblem" x={-264} y={-28} width={88} height={88}>
          <Sprite />
        </node>
        <PlayerLine name="leader" left={144} y={-28} width={420} canTouch={false} />
        <node x={284} y={-28} width={64} height={64}>
          <Sprite frame="ui:rank-1" />
        </node>
      </node>
    </List>
  </node>
);
