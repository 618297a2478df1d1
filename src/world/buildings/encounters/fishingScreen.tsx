import { Particles } from '@/engine/draw/particles';
import { CostLine } from '@/items/kit';
import {
  Backdrop,
  Enter,
  Float,
  full,
  ink,
  Layout,
  Motes,
  Panel,
  type PrefabElement,
  Rich,
  size,
  Sprite,
  Text,
  TextButton,
  Title,
  TITLE_BAR,
  TitleBar,
} from '@/ui/kit';

/** The screen of a `FishingLayer`, which is passed as its child. */
export const FishingScreen = ({ name, scene, children }: { name: string; scene: string; children: PrefabElement }) => (
  <node name={name} {...full}>
    {children}
    <Backdrop scene={scene} />
    <Motes y={160} color="#d8f4ff" />
    <node name="boat">
      <Float reach={4} seconds={5} />
      <node x={-140} y={-30} width={420} height={270}>
        <Sprite frame="sprite/fishing/angler" />
      </node>
      <node name="rod" x={-68} y={-52} anchorX={0.03} anchorY={0.03} width={240} height={180}>
        <Sprite frame="sprite/fishing/rod" />
      </node>
    </node>
    <node name="float" x={217} y={-112} active={false}>
      <node name="line" anchorY={0} width={2} height={124}>
        <Sprite frame="ui:white" color="#eafaff" alpha={150} />
      </node>
      <node name="rings" y={-8}>
        <Particles
          frame="sprite/fishing/ring"
          trail={false}
          glow={false}
          rate={1.4}
          life={2.4}
          lifeSpread={0}
          speed={0}
          speedSpread={0}
          scatter={0}
          size={24}
          sizeSpread={0}
          endSize={230}
        />
      </node>
      <node name="bob" width={24} height={24}>
        <Sprite frame="ui:badge" />
        <Float reach={4} seconds={2} />
      </node>
    </node>
    <node name="nTime" top={TITLE_BAR + 32} width={180} height={52} safe active={false}>
      <Sprite frame="ui:money" />
      <Text name="lbTime" size={size.large} bold color={ink.gold} />
    </node>
    <node name="nStatus" x={-120} y={140} width={380} height={84} active={false}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="txt" width={300} height={64} />
    </node>
    <Panel bottom={24} width={672} height={380} safe>
      <Enter />
      <Rich name="lbDesc" y={76} width={610} height={190} />
      <node name="nLayoutRiZhi" y={76} active={false}>
        <Layout type="column" spacingY={4} />
        {Array.from({ length: 4 }, () => (
          <Text name="line" width={620} height={44} />
        ))}
      </node>
      <CostLine y={-54} />
      <TextButton name="btnOk" tid="LYDYMAIN_0" bottom={24} width={320} height={80} />
    </Panel>
    <TitleBar tid="FISHING_TITLE" back="btnBack" />
  </node>
);
