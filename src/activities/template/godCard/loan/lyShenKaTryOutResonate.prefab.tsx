import { ETileListView, ref, Sprite, TextButton } from '@/ui/kit';
import { CampTabsView } from '@/cards/kit';
import { HeadItem } from '../headItem';
import { CardShelf } from './cardShelf';
import { LyShenKaTryOutResonate } from './lyShenKaTryOutResonate';

export default (
  <node name="lyShenKaTryOutResonate">
    <LyShenKaTryOutResonate
      content={ref('content')}
      camps={ref('btnCampParent', CampTabsView)}
      grid={ref('grid', ETileListView)}
    />
    <node name="content" width={624} height={930}>
      <HeadItem name="god" x={-160} y={340} onPaper />
      <node y={360} width={64} height={64}>
        <Sprite frame="ui:icon-linked-rings" />
      </node>
      <HeadItem name="own" x={160} y={340} onPaper />
      <CardShelf top={250} bottom={92} width={616} empty="LYCARDSELECTSPEND_4" />
      <TextButton name="btnGongMing" tid="PFSHENKATRYOUT_0" bottom={8} width={260} />
    </node>
  </node>
);
