/*
 * Lays out the list of a run's effects, each row with an icon, name, description and a mark for
 * the picked one, above a button that removes an effect.
 */
import { ETileListView, ink, List, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyBuildingEventDebuff } from './lyBuildingEventDebuff';

/**
 * The list ends 104 above the bottom edge to leave room for btnRemove. When the layer only
 * displays effects, its component hides that button and lowers this margin to 8.
 */
export default (
  <node name="lyBuildingEventDebuff">
    <LyBuildingEventDebuff content={ref('content')} list={ref('list', ETileListView)} />
    <node name="content" width={600} height={540}>
      <List top={8} bottom={104} left={12} right={12} empty="sameless_33">
        <Panel name="effect" ground="rowPaper" width={576} height={132}>
          <node name="icon" left={18} width={96} height={96}>
            <Sprite />
          </node>
          <Text name="name" align="left" left={132} top={14} width={360} height={40} size={size.large} bold />
          <Rich
            name="desc"
            align="left"
            left={132}
            top={58}
            width={370}
            height={62}
            size={size.small}
            color={ink.dark}
          />
          <node name="selected" right={16} width={48} height={48}>
            <Sprite frame="ui:mark-picked" />
          </node>
        </Panel>
      </List>
      <TextButton name="btnRemove" tid="BUILDING_LIFT" bottom={20} width={260} />
    </node>
  </node>
);
