import { TaskRow } from '@/items/kit';
import {
  Backdrop,
  Countdown,
  Emblem,
  ETileListView,
  full,
  IconButton,
  List,
  ref,
  size,
  Sprite,
  Text,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyWMZBJMAssist } from './lyWMZBJMAssist';

/** The sect's common tasks before the city that they are for. */
export default (
  <node name="lyWMZBJMAssist" {...full}>
    <LyWMZBJMAssist list={ref('list', ETileListView)} />
    <Backdrop scene="warYard" />
    <node top={TITLE_BAR} width={720} height={320} safe>
      <Emblem art="wmzbHands" color="#ffc890" ring="waves" y={16} width={230} />
      <node y={-130} width={640} height={84}>
        <Sprite frame="ui:tip" alpha={170} />
      </node>
      <Text name="hint" size={size.small} y={-112} width={610} height={34} />
      <Countdown name="countdown" y={-146} />
      <IconButton name="btnMembers" icon="ui:icon-scroll-unfurled" tid="LYWMZBJMASSIST_MEMBERS" left={36} top={90} />
      <IconButton name="btnShop" icon="ui:icon-ribbon-medal" tid="LYWMZBJMASSIST_SHOP" right={36} top={90} />
    </node>
    <List top={TITLE_BAR + 332} bottom={20} width={680} gap={6} safe>
      <TaskRow width={660} />
    </List>
    <TitleBar />
  </node>
);
