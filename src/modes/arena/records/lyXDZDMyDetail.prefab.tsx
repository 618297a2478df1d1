import { PlayerHead } from '@/player/head';
import { ETileListView, ink, List, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyXDZDMyDetail } from './lyXDZDMyDetail';

export default (
  <node name="lyXDZDMyDetail">
    <LyXDZDMyDetail content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <List top={8} bottom={8} width={612} gap={10} empty="sameless_33">
        <Panel name="battle" ground="rowPaper" width={604} height={124}>
          <PlayerHead x={-236} scale={0.86} canTouch />
          <node name="seal" x={-150} width={60} height={60} angle={8}>
            <Sprite frame="ui:seal" />
            <Text name="txt" size={size.note} bold color={ink.onRed} width={52} height={44} />
          </node>
          <Text name="round" x={-104} y={20} align="left" bold color={ink.dark} width={230} height={36} />
          <Text
            name="time"
            x={-104}
            y={-20}
            align="left"
            size={size.small}
            color={ink.darkFaint}
            width={250}
            height={32}
          />
          <TextButton small name="btnReplay" tid="PFLLARENANORMALDATA_3" x={226} width={130} />
        </Panel>
      </List>
    </node>
  </node>
);
