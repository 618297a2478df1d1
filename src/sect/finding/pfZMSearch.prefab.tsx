import {
  EditBox,
  Enter,
  ETileListView,
  Field,
  full,
  ink,
  List,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { PfZMSearch } from './pfZMSearch';

const FOOT = 160;

/** A sect behind its crest. The `own` one stands lit below the list. */
const SectRow = ({ own = false }: { own?: boolean }) => (
  <node name={own ? 'selfItem' : 'sect'} width={664} height={136} {...(own && { bottom: 12 })}>
    <Sprite frame={own ? 'ui:row-on' : 'ui:row'} />
    <node name="rankFrame" left={6} width={52} height={52}>
      <Sprite />
    </node>
    <Text name="rank" left={6} width={52} height={40} bold color={ink.gold} />
    <node name="logo" left={62} width={92} height={105}>
      <Sprite />
    </node>
    <Title name="name" align="left" left={172} y={38} size={size.heading} width={316} height={44} />
    <Text name="level" align="left" left={172} y={0} size={size.small} color={ink.gold} width={130} height={30} />
    <Text name="members" align="left" left={310} y={0} size={size.small} width={180} height={30} />
    <node left={172} y={-38} width={24} height={24}>
      <Sprite frame="ui:icon-swords-emblem" />
    </node>
    <Text name="ce" align="left" left={202} y={-38} size={size.small} width={100} height={30} />
    <node left={310} y={-38} width={24} height={24}>
      <Sprite frame="ui:icon-stone-stack" />
    </node>
    <Text name="built" align="left" left={340} y={-38} size={size.small} width={150} height={30} />
    <Text name="terms" align="right" right={16} y={40} size={size.note} color={ink.faint} width={160} height={28} />
    {!own && <TextButton name="btnJoin" small right={16} y={-16} width={150} height={60} />}
  </node>
);

/** The sects of a server, the strongest first, with a search by name. */
export default (
  <node name="pfZMSearch" {...full}>
    <PfZMSearch list={ref('list', ETileListView)} editName={ref('editName', EditBox)} />
    <node name="search" top={14} width={688} height={72}>
      <Enter />
      <Field name="editName" onPaper={false} left={0} width={520} height={68} maxLength={14} />
      <TextButton name="btnSearch" tid="PFZMSEARCH_14" metal="jade" right={0} width={152} height={64} />
    </node>
    <Panel name="board" top={100} bottom={FOOT} width={696}>
      <Enter delay={0.1} />
      <List top={14} bottom={14} left={16} right={16} gap={10} empty="PFZMSEARCH_16">
        <SectRow />
      </List>
    </Panel>
    <node name="foot" bottom={0} width={696} height={FOOT}>
      <Text name="found" tid="PFZMSEARCH_17" align="left" left={16} size={size.small} width={380} height={64} />
      <TextButton name="btnCreate" tid="LYZMCREATE_0" metal="jade" right={16} width={260} height={76} />
    </node>
    <SectRow own />
  </node>
);
