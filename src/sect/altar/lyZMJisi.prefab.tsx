import { GoodsRow } from '@/items/kit';
import { ETileListView, ink, List, Mask, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyZMJisi } from './lyZMJisi';
import { Smoke, SmokeView } from './smoke';

const LogRow = () => (
  <node name="row" width={576} height={44}>
    <Text name="txt" align="left" left={12} size={size.small} color={ink.dark} width={420} height={36} />
    <Text name="age" align="right" right={12} size={size.note} color={ink.darkFaint} width={130} height={32} />
  </node>
);

export default (
  <node name="lyZMJisi">
    <LyZMJisi content={ref('content')} list={ref('list', ETileListView)} smoke={ref('smokeOfDay', SmokeView)} />
    <node name="content" width={620} height={920}>
      <node name="altar" top={0} width={604} height={400}>
        <Mask />
        <node y={-250} width={760} height={1520}>
          <Sprite frame="sprite/landscape/sectAltar" />
        </node>
        <Smoke y={40} />
      </node>
      <Panel ground="inset" top={412} width={604} height={152}>
        <GoodsRow left={16} width={270} cell={104} />
        <node name="costIcon" x={96} y={42} width={36} height={36}>
          <Sprite />
        </node>
        <Rich name="cost" align="left" x={122} y={42} width={170} height={36} color={ink.dark} />
        <TextButton name="btnJiSi" tid="LYZMJISI_1" x={152} y={-24} width={230} />
      </Panel>
      <Panel ground="inset" top={576} bottom={8} width={604}>
        <List top={10} bottom={10} width={584} gap={0} empty="LYZMJISI_5">
          <LogRow />
        </List>
      </Panel>
    </node>
  </node>
);
