import { CostButton, CostButtonView } from '@/items/kit';
import { PfPlayerModel, PlayerModel } from '@/player/head';
import { Script } from '@/world/buildings/run/script';
import {
  CheckButton,
  Float,
  full,
  Glow,
  IconButton,
  ItemCell,
  outlined,
  Panel,
  ref,
  size,
  Sprite,
  Text,
  TextButton,
} from '@/ui/kit';
import { PfMATPlayGame, SLOTS } from './pfMATPlayGame';

const Grid = () => (
  <node name="grid" width={104} height={104}>
    <node name="lamp" width={64} height={64} active={false}>
      <Sprite frame="ui:glow-gold" />
    </node>
    <node name="stone" {...full}>
      <Sprite />
    </node>
    <node name="arrow" y={6} width={46} height={46} active={false}>
      <Sprite frame="dice:arrow" />
    </node>
    <node name="flash" width={170} height={170} active={false}>
      <Sprite frame="ui:glow-gold" />
    </node>
    <ItemCell name="prize" y={8} scale={0.62} active={false} />
  </node>
);

export default (
  <node name="pfMATPlayGame" {...full}>
    <PfMATPlayGame
      script={ref('', Script)}
      grids={ref('board/grids')}
      figure={ref('board/pfPlayerModel', PfPlayerModel)}
      slots={ref('floors/slots')}
      one={ref('foot/one', CostButtonView)}
      all={ref('foot/all', CostButtonView)}
    />
    <Script />
    <node name="floors" top={4} width={720} height={140}>
      <node name="slots">
        {SLOTS.map(({ x, scale }) => (
          <node name="slot" x={x} y={-4} scale={scale}>
            <Glow name="light" color="#fffbe0" width={190} />
            <ItemCell name="prize" y={12} scale={0.72} />
            <node name="taken" y={12} width={96} height={96}>
              <Sprite frame="ui:white" color="#0b1210" alpha={130} />
              <node width={52} height={52}>
                <Sprite frame="ui:mark-done" />
              </node>
            </node>
            <Text name="floor" y={-54} size={size.small} bold {...outlined} />
          </node>
        ))}
      </node>
      <IconButton name="btnPreview" icon="ui:icon-stairs-goal" tid="MAT_FLOORS" right={20} top={10} />
      <IconButton name="btnOdds" icon="ui:icon-perspective-dice-six-faces-random" tid="MAT_ODDS" left={20} top={10} />
    </node>
    <node name="board" y={12} width={660} height={660}>
      <node name="grids">
        <Grid />
      </node>
      <node name="portal" active={false}>
        <Glow color="#fffbe0" width={560} />
        <node width={300} height={340}>
          <Sprite frame="dice:gate" />
          <Float reach={6} />
        </node>
        <TextButton name="btnPortal" y={-224} width={280} />
      </node>
      <PlayerModel isShowName={false} isShowTitle={false} figureScale={0.42} />
      <node name="die" width={150} height={150} active={false}>
        <Glow color="#fffbe0" width={360} />
        <node {...full}>
          <Sprite frame="ui:icon-perspective-dice-six-faces-random" />
        </node>
      </node>
    </node>
    <Panel name="foot" ground="dialog" bottom={0} width={720} height={206}>
      <node name="task" x={-196} y={30} width={300} height={120}>
        <Sprite frame="ui:row" />
        <ItemCell name="prize" x={-92} scale={0.7} />
        <Text name="desc" x={48} y={24} width={180} height={56} size={size.small} />
        <Text name="progress" x={48} y={-34} width={180} height={32} size={size.body} bold />
        <node name="done" right={6} top={6} width={36} height={36}>
          <Sprite frame="ui:mark-done" />
        </node>
      </node>
      <CheckButton name="btnSkip" tid="MAT_SKIP" x={-196} y={-68} width={230} />
      <CostButton name="one" x={60} y={6} width={176} />
      <CostButton name="all" metal="jade" tid="MAT_ALL" x={252} y={6} width={176} />
    </Panel>
  </node>
);
