import { CampTabs, CampTabsView, PickCell } from '@/cards/kit';
import { ETileListView, Grid, ink, Layout, LittleCard, Panel, ref, size, Sprite, Text, TextButton } from '@/ui/kit';
import { LyMissionsShenMo } from './lyMissionsShenMo';

/** The most cards and camps that a mission can ask for. */
const PLACES = Array.from({ length: 4 });

export default (
  <node name="lyMissionsShenMo">
    <LyMissionsShenMo tabSV={ref('grid', ETileListView)} btnCampParent={ref('btnCampParent', CampTabsView)} />
    <node name="content" width={624} height={900}>
      <node name="party" top={8} height={120}>
        <Layout spacingX={20} />
        {PLACES.map(() => (
          <LittleCard name="place" />
        ))}
      </node>
      <node name="demands" top={138} height={52}>
        <Layout spacingX={16} />
        <Text tid="LYMISSIONSSHENMO_1" color={ink.dark} />
        <Text name="starNeed" bold size={size.large} />
        <node name="camps" height={48}>
          <Layout spacingX={8} />
          {PLACES.map(() => (
            <node name="need" width={48} height={48}>
              <Sprite />
            </node>
          ))}
        </node>
      </node>
      <Panel ground="inset" top={204} bottom={176} left={4} right={4}>
        <Grid top={8} bottom={8} left={8} right={8} gap={8} empty="LYCARDSELECTSPEND_4">
          <PickCell />
        </Grid>
      </Panel>
      <CampTabs bottom={100} />
      <TextButton name="btnQuickDispatch" tid="LYMISSIONSSHENMO_4" metal="jade" x={-140} bottom={10} width={240} />
      <TextButton name="btnDispatch" tid="LYMISSIONSSHENMO_6" x={140} bottom={10} width={240} />
    </node>
  </node>
);
