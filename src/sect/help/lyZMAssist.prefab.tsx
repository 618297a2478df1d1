import { BlockInput } from '@/engine/input/blockInput';
import { Chest } from '@/ui/controls/chests/chests';
import { PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import {
  Bar,
  EmptyNote,
  ETapButtonGroup,
  ETileListView,
  Float,
  ink,
  ItemCell,
  List,
  Mask,
  Panel,
  ref,
  Rich,
  size,
  Sprite,
  Stamp,
  TabRow,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { LyZMAssist } from './lyZMAssist';

const WIDTH = 604;
const PAGE = { top: 66, width: WIDTH, height: 776 };

/** A lantern for each help that opens the chest. It is lit once the help has been given. */
const Lantern = () => (
  <node name="lantern" width={84} height={96}>
    <node width={2} height={60} y={70}>
      <Sprite frame="ui:white" color="#d9b57a" alpha={150} />
    </node>
    <node name="light" width={170} height={170} y={-4}>
      <Sprite frame="ui:glow" color="#ffc070" blend="add" />
    </node>
    <node name="lamp" width={72} height={72}>
      <Sprite />
    </node>
  </node>
);

const Door = () => (
  <Panel ground="inset" top={0} width={WIDTH} height={322}>
    <node width={592} height={310}>
      <Mask />
      <node y={-190} width={720} height={1440}>
        <Sprite frame="sprite/landscape/sectHall" />
      </node>
      <node name="lanterns" x={-84} y={92}>
        <Lantern />
      </node>
      <node x={212} y={-18} scale={1.5}>
        <Chest name="chest" />
        <Float reach={3} />
      </node>
      <node width={592} height={52} bottom={0}>
        <Sprite frame="ui:white" color="#0d1512" alpha={150} />
      </node>
      <Text name="given" bottom={9} size={size.small} width={560} height={34} />
    </node>
  </Panel>
);

/** One of the player's two requests: what it asks for, or an invitation to ask. */
const Request = ({ name, x }: { name: string; x: number }) => (
  <Panel name={name} ground="inset" x={x} bottom={0} width={298} height={440}>
    <node name="free" width={298} height={440}>
      <node name="mask" width={150} height={150} y={40}>
        <Sprite frame="ui:icon-shaking-hands.ink" />
      </node>
      <Text tid="LYZMASSIST_2" color={ink.darkFaint} y={-100} width={250} height={64} />
    </node>
    <node name="asked" width={298} height={440}>
      <Title name="itemName" color={ink.darkTitle} size={size.large} y={170} width={266} height={44} />
      <ItemCell name="itemCell" y={58} width={132} />
      <Bar name="received" text="" look="gold" width={248} y={-56} />
      <TextButton name="btnClaim" tid="LYZMASSIST_11" y={-142} width={210} />
      <Stamp name="claimed" tid="sameless_1" y={-142} scale={1.2} />
    </node>
  </Panel>
);

const OtherRequest = () => (
  <Panel name="request" ground="rowPaper" width={596} height={128}>
    <ItemCell name="itemCell" x={-234} width={96} />
    <Text name="itemName" align="left" bold color={ink.darkTitle} x={-172} y={34} width={230} height={36} />
    <Text name="asker" align="left" size={size.small} color={ink.darkFaint} x={-172} y={2} width={230} height={30} />
    <Bar name="received" text="" look="jade" width={220} x={-62} y={-32} />
    <TextButton name="btnAssist" small x={204} width={156}>
      <Rich name="price" imageAtlas="items" color={ink.onGold} width={140} height={36} />
    </TextButton>
  </Panel>
);

export default (
  <node name="lyZMAssist">
    <LyZMAssist
      content={ref('content')}
      tabs={ref('tabs', ETapButtonGroup)}
      list={ref('list', ETileListView)}
      feed={ref('feed', PfTileScrollView)}
    />
    <node name="content" width={620} height={842}>
      <TabRow top={0} left={8} right={8} tabWidth={196} />
      <node name="own" {...PAGE}>
        <Door />
        <Request name="item1" x={-153} />
        <Request name="item2" x={153} />
      </node>
      <node name="others" {...PAGE}>
        <Rich name="left" align="left" top={10} left={22} color={ink.dark} width={300} height={36} />
        <Text name="gain" align="right" top={10} right={22} color={ink.dark} width={260} height={36} />
        <Panel ground="inset" top={56} bottom={0} width={WIDTH}>
          <List top={6} bottom={6} width={596} gap={10} empty="LYZMASSIST_28">
            <OtherRequest />
          </List>
        </Panel>
      </node>
      <node name="log" {...PAGE}>
        <Panel ground="inset" top={0} bottom={0} width={WIDTH}>
          {/* The templates of an entry and of a heading. */}
          <node name="entry" width={580} height={35} active={false}>
            <Rich
              name="des"
              align="left"
              left={10}
              top={4}
              anchorY={1}
              size={size.small}
              color={ink.dark}
              width={560}
            />
          </node>
          <node name="group" width={580} height={56} active={false}>
            <node width={330} height={44}>
              <Sprite frame="ui:ink-stroke" />
            </node>
            <Text name="des" bold size={size.small} color={ink.text} width={230} height={34} />
          </node>
          <node name="feed" top={8} bottom={8} width={580}>
            <PfTileScrollView itemPs={[ref('entry'), ref('group')]} />
          </node>
          <EmptyNote name="noLog" tid="LYZMASSIST_24" active={false} />
        </Panel>
      </node>
      {/* Takes all touches while a completed request slides out. */}
      <node name="block" width={WIDTH} height={842} active={false}>
        <BlockInput />
      </node>
    </node>
  </node>
);
