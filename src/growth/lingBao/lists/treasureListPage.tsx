/*
 * Builds the layout that the owned treasures and the collection have in common. The page class
 * gets the list and the sort panel by reference and reaches the rest by name, so `scoreL`,
 * `btnSort`, `txt` and `slcNode` must keep the names used in `treasureLists.ts`.
 */
import { Enter, ETileListView, full, Layout, Panel, ref, Sprite, Text, TextButton, Title } from '@/ui/kit';
import { EmptyShelf } from '../../treasures/emptyShelf';
import { ShelfList } from '../../treasures/shelfList';
import type { PfLBTuJianList } from './treasureLists';

/**
 * The sort buttons must stay in the order of `lingBaoSortType`, because the page takes a button's
 * index for its sort.
 */
export const treasureListPage = (name: string, Page: new () => PfLBTuJianList) => (
  <node name={name} {...full}>
    <Page list={ref('list', ETileListView)} sortPlane={ref('sortPlane')} />
    <Enter from="pop" />
    <Title name="scoreL" left={36} top={22} align="left" width={400} height={52} />
    <TextButton name="btnSort" metal="jade" small width={190} right={28} top={22} />
    <ShelfList
      top={92}
      bottom={8}
      empty={<EmptyShelf art="firstTreasure" color="#c4f5ec" tid="PFLBLIST_2" hint="FIRST_TREASURE" />}
    />
    <Panel name="sortPlane" ground="dialog" right={20} top={80} anchorY={1} width={210} active={false}>
      <Layout type="column" paddingTop={12} paddingBottom={12} />
      {[0, 1, 2].map((type) => (
        <node name={`sort${type}`} width={186} height={60}>
          <node name="slcNode" {...full}>
            <Sprite frame="ui:row-on" />
          </node>
          <Text name="txt" width={170} height={40} />
        </node>
      ))}
    </Panel>
  </node>
);
