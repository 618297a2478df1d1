import { Figure } from '@/cards/kit';
import {
  ActivityHeader,
  Backdrop,
  Bar,
  CheckButton,
  ETileListView,
  full,
  ink,
  List,
  Panel,
  ref,
  Rich,
  Sprite,
  TextButton,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';
import { LyMissionsMain } from './lyMissionsMain';
import { MissionRow } from './missionRow';

export default (
  <node name="lyMissionsMain" {...full}>
    <LyMissionsMain tabSV={ref('list', ETileListView)} />
    <Backdrop scene="dispatch" />
    <ActivityHeader tid="LYMISSIONSMAIN_0" color="#f4f0b8" top={TITLE_BAR + 16} safe>
      <Figure name="portrait" y={-124} scale={0.42} />
    </ActivityHeader>
    <Bar look="gold" name="dispatchProgress" text="" width={320} x={-168} top={TITLE_BAR + 208} safe />
    <TextButton
      name="btnPrivilege"
      tid="LYMISSIONSMAIN_PRIVILEGE"
      metal="jade"
      small
      width={200}
      x={-228}
      top={TITLE_BAR + 262}
      safe
    />
    <List top={TITLE_BAR + 350} bottom={192} width={672} empty="LYMISSIONSMAIN_EMPTY" safe>
      <MissionRow />
    </List>
    <Panel name="bottom" bottom={16} width={672} height={164} safe>
      <CheckButton name="autoPick" tid="LYMISSIONSMAIN_AUTO_PICK" top={12} x={-152} width={300} />
      <node name="btnReflash" bottom={18} width={284} height={68}>
        <Sprite frame="ui:button-jade" />
        <Rich name="lb" imageAtlas="items" bold color={ink.onJade} y={2} width={260} height={52} />
      </node>
      <CheckButton name="autoDispatch" tid="LYMISSIONSMAIN_AUTO_DISPATCH" top={12} x={168} width={300} />
      <TextButton name="btnGetRewards" tid="GETALL" bottom={18} x={160} width={284} />
    </Panel>
    <TitleBar />
  </node>
);
