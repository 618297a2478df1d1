import { CostLine } from '@/items/kit';
import {
  Backdrop,
  Enter,
  Float,
  full,
  Glow,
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
    <node name="rod" x={-290} y={60} anchorX={0.1} anchorY={0.1} width={380} height={380}>
      <Sprite frame="sprite/emblem/fishingRod" />
    </node>
    <node name="float" x={-36} y={-8} active={false}>
      <Glow color="#d8f4ff" width={300} height={70} y={-20} />
      <node width={36} height={36}>
        <Sprite frame="ui:badge" />
        <Float reach={5} seconds={2} />
      </node>
    </node>
    <node name="nTime" top={TITLE_BAR + 32} width={180} height={52} safe active={false}>
      <Sprite frame="ui:money" />
      <Text name="lbTime" size={size.large} bold color={ink.gold} />
    </node>
    <node name="nStatus" y={-70} width={380} height={84} active={false}>
      <Sprite frame="ui:ink-stroke-red" />
      <Title name="txt" width={300} height={64} />
    </node>
    <Panel y={-390} width={672} height={480}>
      <Enter />
      <Rich name="lbDesc" y={60} width={590} height={260} size={size.large} />
      <node name="nLayoutRiZhi" y={60} active={false}>
        <Layout type="column" spacingY={8} />
        {Array.from({ length: 4 }, () => (
          <Text name="line" width={610} height={60} />
        ))}
      </node>
      <CostLine y={-88} />
      <TextButton name="btnOk" tid="LYDYMAIN_0" bottom={44} width={320} height={80} />
    </Panel>
    <TitleBar tid="FISHING_TITLE" back="btnBack" />
  </node>
);
