import { Particles } from '@/engine/draw/particles';
import type { Node } from '@/engine/node';
import {
  Bar,
  Float,
  full,
  Glow,
  IconButton,
  ink,
  ItemCell,
  Layout,
  Mask,
  outlined,
  Panel,
  type Place,
  ref,
  Rich,
  SignButton,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
} from '@/ui/kit';
import { ButtonColumns } from './buttonColumns';
import { RandomBox } from './randomBox';
import { Shortcuts } from './shortcuts';
import { TaskPanel } from './taskPanel';
import { WorldHud } from './worldHud';

/** The main screen's tab bar lies below this. */
const FOOT = 140;

type Arrow = { arrow: Node };

const ProgressButton = ({ icon, tid, ...place }: Place & { icon: string; tid: string }) => (
  <IconButton icon={icon} tid={tid} {...place}>
    <Bar look="gold" y={-84} width={92} height={24} text="" />
    <node name="caption" y={-83} width={92} height={28}>
      <Mask />
      <Text name="num" size={size.note} {...outlined} />
    </node>
  </IconButton>
);

const MainTask = ({ arrow }: Arrow) => (
  <node name="panelTask" left={16} bottom={FOOT} width={520} height={112} safe>
    <TaskPanel actorDirction={arrow} />
    <Panel name="btnWJContent" {...full}>
      <node name="ring" left={16} width={76} height={76}>
        <Glow name="done" width={220} />
        <node width={76} height={76}>
          <Sprite frame="ui:round" />
        </node>
        <node width={48} height={48}>
          <Sprite frame="ui:icon-lantern-flame" />
        </node>
      </node>
      <Rich name="title" x={-154} y={28} align="left" size={size.body} width={394} height={34} />
      <Rich name="lbDesc" x={-154} y={-18} align="left" size={size.small} width={394} height={56} />
    </Panel>
    <node name="task" left={0} y={84} width={390} height={48}>
      <Sprite frame="ui:tip" />
      <node name="icon" left={10} width={44} height={44}>
        <Sprite />
      </node>
      <Rich name="dec" x={-133} align="left" size={size.note} color={ink.gold} width={316} height={30} />
    </node>
  </node>
);

const Cultivation = () => (
  <node name="btnDZXL" right={36} bottom={FOOT + 36} width={100} height={100} safe>
    <Glow name="light" color="#bfffe0" width={240} opacity={0} />
    <node width={100} height={100}>
      <Sprite frame="ui:round" />
    </node>
    <node name="icon" width={64} height={64}>
      <Sprite frame="ui:icon-meditation" />
      <Float />
    </node>
    <Bar y={-46} width={104} />
    <Text name="txt" y={-70} size={size.note} width={164} height={28} {...outlined} />
    <node name="float" active={false}>
      <Text name="num" x={80} y={-76} align="right" size={size.note} color={ink.good} {...outlined} />
    </node>
  </node>
);

const Columns = () => (
  <node name="columns" {...full}>
    <ButtonColumns template={ref('./template')} small_left={ref('./small_left')} small_right={ref('./small_right')} />
    <IconButton name="template" icon="ui:icon-compass" text=" " active={false} />
    <node name="small_left" anchorX={0} left={124} bottom={FOOT + 214} height={76} safe>
      <Layout spacingX={26} />
    </node>
    <node name="small_right" right={0} top={450} width={120} height={0} safe>
      <node name="mask" anchorY={1} width={120}>
        <Mask />
        <node name="content" y={-44} />
      </node>
      <node name="container" width={72} height={48}>
        <node name="tag" width={30} height={24}>
          <Sprite frame="ui:icon-plain-arrow" />
        </node>
      </node>
    </node>
  </node>
);

const Casket = () => (
  <node name="casket" x={110} bottom={FOOT + 410} width={220} height={250} safe>
    <RandomBox randomBox={ref('./randomBox')} />
    <Panel name="randomBox" ground="dialog" {...full} active={false}>
      <ItemCell y={52} scale={0.86} />
      <Text name="lbTitle" y={-22} size={size.small} width={196} height={30} />
      <TextButton name="btnOpen" small y={-76} width={164} />
      <SignButton name="btnClose" sign="close" x={84} y={100} scale={0.7} />
    </Panel>
  </node>
);

/** The map darkens towards its edges, so that the buttons there stand out from the names that scroll beneath them. */
const Shades = () => (
  <node name="shades" {...full}>
    {[
      { edge: 'top', top: 0, left: 0, right: 0, height: 300 },
      { edge: 'bottom', bottom: 0, left: 0, right: 0, height: 520 },
      { edge: 'left', left: 0, top: 0, bottom: 0, width: 200 },
      { edge: 'right', right: 0, top: 0, bottom: 0, width: 200 },
    ].map(({ edge, ...place }) => (
      <node {...place}>
        <Sprite frame={`worldHud:shade-${edge}`} />
      </node>
    ))}
  </node>
);

/** What lies over the map. The main screen's own buttons take the upper left edge. */
export const Hud = ({ arrow }: Arrow) => (
  <node name="hud" {...full}>
    <WorldHud taskPanel={ref('./panelTask', TaskPanel)} dirNode={ref('./dirNode')} />
    <Shades />
    <node name="plate" top={140} width={272} height={52} safe>
      <Sprite frame="ui:title-plate" />
      <Title name="lbMapName" size={size.heading} y={1} width={240} height={46} />
    </node>
    <ProgressButton name="lyWJMiniMap" icon="ui:icon-treasure-map" tid="WJ_MAP" right={22} top={150} safe />
    <ProgressButton name="btnExplore" icon="ui:icon-spyglass" tid="WJ_EXPLORE" right={22} top={302} safe />
    <IconButton name="lyWJLeiDa" icon="ui:icon-world" tid="WJ_RADAR" right={110} top={150} safe />
    <IconButton name="btnMissions" icon="ui:icon-horse-head" tid="WJ_MISSIONS" right={222} bottom={FOOT + 156} safe />
    <IconButton name="btnSYMain" icon="ui:icon-chest" text=" " right={118} bottom={FOOT + 156} safe>
      <Glow name="anim" width={180} />
      <Bar name="ProgressBar" look="gold" y={-34} width={84} />
    </IconButton>
    <Columns />
    <MainTask arrow={arrow} />
    <Cultivation />
    <IconButton name="dirNode" icon="ui:icon-person" active={false}>
      <node name="dir">
        <node y={-58} width={34} height={30}>
          <Sprite frame="ui:icon-plain-arrow" />
        </node>
      </node>
    </IconButton>
    <node name="particle">
      <Particles
        playing={false}
        rate={60}
        life={0.6}
        speed={60}
        size={30}
        scatter={16}
        color="#fff2c4"
        endColor="#e3a94c"
      />
    </node>
    <Shortcuts x={300} y={-250} />
    <Casket />
  </node>
);
