import { GoodsRow } from '@/items/kit';
import { ClaimButton, CountdownView, ETileListView, full, ink, List, ref, Rich, size, Sprite, Title } from '@/ui/kit';
import { PageHead } from './pageHead';
import { PfActivityCeremonyTask } from './pfActivityCeremonyTask';

const HEAD = 84;

/** A scroll of silk hangs down the left side, with a lantern at each length and its reward beside it. */
export default (
  <node name="pfActivityCeremonyTask" {...full}>
    <PfActivityCeremonyTask timeL={ref('timeL', CountdownView)} list={ref('list', ETileListView)} />
    <PageHead height={HEAD}>
      <Title
        name="woven"
        align="left"
        size={size.heading}
        color={ink.gold}
        left={24}
        top={14}
        width={400}
        height={48}
      />
    </PageHead>
    <List top={HEAD} bottom={14} left={16} right={16} gap={0} empty="sameless_33">
      <node name="stage" width={688} height={160}>
        <node name="strip" left={8} width={104} height={160}>
          <Sprite />
        </node>
        <node name="lantern" x={-284} width={72} height={100}>
          <Sprite />
        </node>
        <node name="plate" right={0} width={556} height={148}>
          <Sprite frame="ui:plate" />
        </node>
        <Rich name="text" align="left" size={size.body} color={ink.text} left={152} top={14} width={500} height={40} />
        <GoodsRow left={150} right={170} bottom={14} cell={84} />
        <ClaimButton right={16} bottom={26} />
      </node>
    </List>
  </node>
);
