/*
 * Lays out the artifact picker: a grid of cells, the description of the selected artifact below
 * it, and the OK button. LyArtifactSelect fills the nodes by name, so a node renamed here must be
 * renamed there too. Three cells of 186 with two gaps of 10 take 578, which fits the grid's width
 * of 584.
 */
import { ETileListView, ink, List, Panel, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { LyArtifactSelect } from './lyArtifactSelect';

export default (
  <node name="lyArtifactSelect">
    <LyArtifactSelect content={ref('content')} grid={ref('grid', ETileListView)} />
    <node name="content" width={600} height={780}>
      <Panel ground="inset" top={0} width={600} height={560}>
        <List name="grid" width={584} height={544} gap={10} layout={{ column: 3 }}>
          <node name="artifact" width={186} height={224}>
            <Sprite frame="ui:panel" />
            <node name="select2" width={194} height={232}>
              <Sprite frame="ui:select-frame" />
            </node>
            <node name="picture" y={30} width={140} height={140}>
              <Sprite />
            </node>
            <Title name="name" y={-74} size={24} width={170} height={52} lineHeight={26} />
          </node>
        </List>
      </Panel>
      <Rich name="desc" top={572} size={size.small} color={ink.dark} width={570} height={116} />
      <TextButton name="btnSure" tid="OK" bottom={4} width={240} />
    </node>
  </node>
);
