import { ETileListView, full, ref, TextButton, Title } from '@/ui/kit';
import { EmptyShelf } from '../../treasures/emptyShelf';
import { ShelfList } from '../../treasures/shelfList';
import type { PfBQTuJianList } from './artifactLists';

export const artifactListPage = (name: string, Page: new () => PfBQTuJianList) => (
  <node name={name} {...full}>
    <Page list={ref('list', ETileListView)} />
    <Title name="scoreL" left={36} top={22} align="left" width={400} height={52} />
    <TextButton name="btnAtrr" tid="LYSQATTR_0" metal="jade" small width={170} right={28} top={22} />
    <ShelfList
      top={92}
      bottom={8}
      empty={<EmptyShelf art="firstArtifact" color="#ffd9a0" tid="PFBQMAIN_2" hint="FIRST_ARTIFACT" />}
    />
  </node>
);
