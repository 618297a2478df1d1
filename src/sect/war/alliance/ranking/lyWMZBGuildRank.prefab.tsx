import { ETileListView, ink, List, Note, Panel, type Place, ref, size, Sprite, Text } from '@/ui/kit';
import { LyWMZBGuildRank } from './lyWMZBGuildRank';

const Entrant = ({ own = false, ...place }: Place & { own?: boolean }) => (
  <Panel ground={own ? 'inset' : 'rowPaper'} name="entrant" width={584} height={108} {...place}>
    <node name="details" width={584} height={108}>
      <node name="imgRank" x={-250} width={64} height={64}>
        <Sprite />
      </node>
      <Text name="lbRank" x={-250} bold color={ink.darkTitle} width={76} height={44} />
      <node name="icon" x={-164} width={84} height={84}>
        <Sprite />
      </node>
      <Text name="lbName" left={184} y={30} align="left" bold color={ink.dark} width={240} height={34} />
      <Text name="lbLeader" left={184} align="left" size={size.note} color={ink.dark} width={240} height={28} />
      <Text
        name="lbServer"
        left={184}
        y={-30}
        align="left"
        size={size.note}
        color={ink.darkFaint}
        width={240}
        height={28}
      />
      <node right={22} y={22} width={30} height={30}>
        <Sprite frame="ui:icon-swords-emblem" color={ink.darkTitle} />
      </node>
      <Text name="lbCe" right={22} y={-14} align="right" bold color={ink.darkTitle} width={130} height={38} />
    </node>
    {own && <Text name="noJm" tid="LYWMZB_NO_SECT" color={ink.darkFaint} width={540} height={40} />}
  </Panel>
);

export default (
  <node name="lyWMZBGuildRank">
    <LyWMZBGuildRank content={ref('content')} list={ref('list', ETileListView)} own={ref('own')} />
    <node name="content" width={600} height={880}>
      <Note name="lbTip" top={4} color={ink.darkFaint} width={570} height={56} />
      <List top={68} bottom={128} width={592} gap={10} empty="LYWMZB_NO_RANK">
        <Entrant />
      </List>
      <Entrant own name="own" bottom={8} active={false} />
    </node>
  </node>
);
