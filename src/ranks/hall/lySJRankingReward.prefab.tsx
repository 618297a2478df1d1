import { ETileListView, ink, List, Panel, ref, size, Stamp, Text, TextButton } from '@/ui/kit';
import { GoodsRow } from '@/items/kit';
import { PlayerHead } from '@/player/head';
import { LySJRankingReward } from './lySJRankingReward';

export default (
  <node name="lySJRankingReward">
    <LySJRankingReward content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={920}>
      <List top={8} width={580} height={806} gap={10} empty="sameless_33">
        <Panel ground="rowPaper" name="achievement" width={580} height={152}>
          <PlayerHead x={-214} y={18} scale={0.8} canTouch />
          <Text name="holder" x={-214} y={-52} size={size.note} color={ink.dark} width={136} height={30} />
          <Text name="title" x={-136} y={52} align="left" bold color={ink.darkTitle} width={410} height={36} />
          <Text
            name="desc"
            x={-136}
            y={22}
            align="left"
            size={size.note}
            color={ink.darkFaint}
            width={410}
            height={30}
          />
          <GoodsRow left={154} y={-34} cell={68} width={260} />
          <TextButton small name="btnClaim" tid="sameless_2" metal="jade" x={206} y={-34} />
          <Stamp tid="sameless_1" x={206} y={-34} />
          <Text
            name="unreached"
            tid="LYSJRANKINGREWARD_3"
            x={206}
            y={-34}
            size={size.small}
            color={ink.darkFaint}
            width={140}
            height={60}
          />
        </Panel>
      </List>
      <TextButton name="btnAll" tid="LYSJRANKINGREWARD_4" width={260} bottom={16} />
    </node>
  </node>
);
