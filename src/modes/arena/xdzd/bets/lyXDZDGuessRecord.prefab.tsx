import { PlayerHead } from '@/player/head';
import { ETileListView, ink, List, Panel, type Place, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyXDZDGuessRecord } from './lyXDZDGuessRecord';

const Side = (place: Place) => (
  <node {...place}>
    <PlayerHead y={26} scale={0.8} />
    <Text name="name" y={-36} size={size.small} color={ink.dark} width={190} height={32} wrap={false} />
    <node name="result" y={-62}>
      <node name="icon" x={-34} width={30} height={30}>
        <Sprite />
      </node>
      <Text name="num" x={-14} align="left" size={size.small} bold color={ink.darkGood} width={90} height={30} />
    </node>
  </node>
);

export default (
  <node name="lyXDZDGuessRecord">
    <LyXDZDGuessRecord content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={620} height={860}>
      <List
        top={8}
        bottom={8}
        width={612}
        gap={12}
        layout={{ padding_begin: 20, padding_end: 20 }}
        empty="PFXDZDGUESS_28"
      >
        <Panel name="bet" ground="rowPaper" width={604} height={170}>
          <Side name="left" x={-200} />
          <Side name="right" x={200} />
          <Text name="round" y={40} bold color={ink.darkTitle} width={180} height={36} />
          <TextButton small name="btnReplay" tid="PFLLARENANORMALDATA_3" y={-24} width={150} />
        </Panel>
      </List>
    </node>
  </node>
);
