import { ETileListView, ink, List, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyWMZBQuizMain } from './lyWMZBQuizMain';
import { SectSlot } from './sectSlot';

const PLACES = [-194, 0, 194];

export default (
  <node name="lyWMZBQuizMain">
    <LyWMZBQuizMain content={ref('content')} slots={ref('slots')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={900}>
      <Text tid="LYWMZB_GUESS_HINT" top={4} size={size.small} color={ink.dark} width={580} height={60} />
      <node name="slots" top={74} width={592} height={188}>
        {PLACES.map((x) => (
          <SectSlot x={x} />
        ))}
      </node>
      <Panel ground="inset" top={278} bottom={132} width={592}>
        <List top={10} bottom={10} width={580} layout={{ column: 4, gap_x: 6, gap_y: 8 }} empty="LYWMZB_NO_RANK">
          <node name="candidate" width={138} height={168}>
            <Sprite frame="ui:row-paper" />
            <node name="select" width={138} height={168}>
              <Sprite frame="ui:select-frame" />
            </node>
            <node name="logo" y={40} width={86} height={86}>
              <Sprite />
            </node>
            <Text name="name" y={-30} size={size.small} bold color={ink.dark} width={130} height={54} />
            <Text name="num" y={-70} size={size.note} color={ink.darkFaint} width={130} height={28} />
            <node name="gou" right={4} top={4} width={36} height={36}>
              <Sprite frame="ui:mark-picked" />
            </node>
          </node>
        </List>
      </Panel>
      <Text name="lbTime" bottom={92} size={size.small} color={ink.darkFaint} width={560} height={32} />
      <TextButton name="btnReward" tid="LYWMZB_GUESS_REWARDS" metal="jade" x={-140} bottom={12} width={240} />
      <TextButton name="btnSave" x={140} bottom={12} width={240} />
    </node>
  </node>
);
