import { CampTabs, CampTabsView, CellName, PickCell } from '@/cards/kit';
import { ETileListView, Grid, ink, LittleCard, Note, Panel, ref, Rich, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyXFCBChooseShenmo } from './lyXFCBChooseShenmo';

export default (
  <node name="lyXFCBChooseShenmo">
    <LyXFCBChooseShenmo
      content={ref('content')}
      tabs={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
    />
    <node name="content" width={640} height={880}>
      <Rich name="desc" color={ink.dark} size={size.small} x={-70} top={4} width={460} height={110} />
      <node name="preview" right={16} top={0} width={120} height={120}>
        <Sprite frame="ui:paper-inset" />
        <Note text="?" size={size.name} color={ink.darkFaint} />
        <LittleCard name="pfCardLittleSmiple" active={false} />
      </node>
      <Text name="chosenName" color={ink.darkTitle} size={size.small} right={0} top={122} width={152} height={32} />
      <CampTabs top={164} />
      <Panel ground="inset" top={236} bottom={92} left={4} right={4}>
        <Grid
          top={8}
          bottom={8}
          left={4}
          right={4}
          empty="LYCARDSELECTSPEND_4"
          layout={{ column: 5, gap_x: 10, gap_y: 58, padding_begin: 10, padding_end: 58 }}
        >
          <PickCell>
            <CellName />
          </PickCell>
        </Grid>
      </Panel>
      <TextButton name="btnSure" tid="OK" bottom={8} />
    </node>
  </node>
);
