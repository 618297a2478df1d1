import { GoodsRow } from '@/items/kit';
import {
  ClaimButton,
  CountdownView,
  ETileListView,
  full,
  IconButton,
  ink,
  List,
  Note,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PageHead } from './pageHead';
import { PfActivityCeremonyXDGift } from './pfActivityCeremonyXDGift';

const [HEAD, FOOT] = [178, 110];

/** A winding flight of steps; the lanterns burn as far as the festivity has risen. */
export default (
  <node name="pfActivityCeremonyXDGift" {...full}>
    <PfActivityCeremonyXDGift timeL={ref('timeL', CountdownView)} list={ref('list', ETileListView)} />
    <PageHead height={HEAD}>
      <Text tid="CEREMONY_HEAT" size={size.small} color={ink.faint} align="left" left={24} top={14} width={200} height={32} />
      <Title name="heat" align="left" size={52} color={ink.gold} left={24} top={46} width={200} height={62} />
      <IconButton name="btnDeeds" icon="ui:icon-scroll-quill" tid="CEREMONY_DEEDS" right={140} top={56} />
      <IconButton name="btnSteps" icon="ui:icon-present" tid="CEREMONY_ALL_STEPS" right={14} top={56} />
    </PageHead>
    <List top={HEAD} bottom={FOOT} left={16} right={16} empty="sameless_33">
      <node name="tier" width={688} height={196}>
        <node name="step" width={500} height={190}>
          <node name="stone" bottom={0} width={500} height={126}>
            <Sprite />
          </node>
          <node name="lantern" y={10} width={58} height={81}>
            <Sprite />
          </node>
          <Text name="text" bottom={10} size={size.small} bold outline={3} outlineColor={ink.rim} width={300} height={34} />
          <GoodsRow left={50} right={160} bottom={66} cell={92} />
          <ClaimButton right={6} bottom={76} />
        </node>
      </node>
    </List>
    <Panel bottom={14} left={16} right={16} height={84}>
      <Note name="invitation" align="left" left={20} width={430} height={64} />
      <TextButton name="btnPass" tid="CEREMONY_PASS_BUY" small right={16} width={200} />
    </Panel>
  </node>
); // prettier-ignore
