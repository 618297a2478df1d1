import { Picture } from '@/cards/recruit/reveal/revealPieces';
import { ETileListView, ItemCell, Layout, List, Panel, ref, Sprite, TextButton } from '@/ui/kit';
import { LyOptionalGiftSelect } from './lyOptionalGiftSelect';

export default (
  <node name="lyOptionalGiftSelect">
    <LyOptionalGiftSelect content={ref('content')} grid={ref('grid', ETileListView)} slots={ref('slots')} />
    <node name="content" width={600} height={560}>
      <node name="slots" top={0} height={140}>
        <Layout spacingX={40} />
        <node name="slot" width={128} height={128}>
          <Sprite frame="ui:paper-inset" />
          <Picture name="plus" frame="ui:sign-plus" color="#644e3d" width={52} />
          <ItemCell />
          <node name="select" width={136} height={136}>
            <Sprite frame="ui:select-frame" />
          </node>
        </node>
      </node>
      <Panel ground="inset" top={156} width={600} height={300}>
        <List name="grid" width={584} height={284} gap={10} layout={{ column: 5 }}>
          <node name="good" width={108} height={112}>
            <ItemCell />
            <node name="mask" width={112} height={112}>
              <Sprite frame="ui:select-frame" />
            </node>
          </node>
        </List>
      </Panel>
      <TextButton name="btnSure" tid="OK" bottom={8} width={240} />
    </node>
  </node>
);
