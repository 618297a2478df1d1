import { GoodsRow } from '@/items/kit';
import {
  Backdrop,
  Enter,
  full,
  Glow,
  ink,
  Motes,
  Panel,
  Rich,
  size,
  Sprite,
  TextButton,
  Title,
  type PrefabElement,
} from '@/ui/kit';

/** How the war has ended for a sect: its banner upright in the light, or torn down. */
export const WarOutcome = ({ tid, won, children }: { tid: string; won: boolean; children: PrefabElement }) => (
  <node name={won ? 'lyZMWarSuccess' : 'lyZMWarFailure'} {...full}>
    {children}
    <Backdrop scene="warGate" />
    <node name="veil" {...full}>
      <Sprite frame="ui:white" color={won ? '#2a1c08' : ink.rim} alpha={won ? 90 : 150} />
    </node>
    <node name="content" width={680} height={960}>
      <node name="scene" y={270}>
        {won && <Glow width={620} />}
        <node y={won ? 30 : -30} angle={won ? 0 : -68} width={192} height={300} opacity={won ? 255 : 170}>
          <Enter from={won ? 'pop' : 'above'} />
          <Sprite frame="sprite/sect/war-banner" />
        </node>
        <Motes color={won ? ink.gold : '#ff8a5c'} reach={260} />
      </node>
      <node y={70} width={600} height={104}>
        <Sprite frame={won ? 'ui:ink-stroke-gold' : 'ui:ink-stroke-red'} />
        <Title tid={tid} size={size.name} color={won ? ink.onGold : ink.onRed} width={460} height={58} />
      </node>
      <Panel ground="dialog" y={-180} width={660} height={330}>
        <Enter delay={0.2} />
        <Rich name="desc" top={26} size={size.body} width={600} height={76} />
        <Rich name="tip" top={112} size={size.small} color={ink.faint} width={600} height={32} />
        <GoodsRow name="panelReward" bottom={40} width={600} align="center" />
      </Panel>
      <TextButton name="btnClose" tid="OK" y={-420} x={150} width={250} height={84} />
      <TextButton name="btn" tid="LYZMWARRECORD_6" metal="jade" y={-420} x={-150} width={250} height={84} />
    </node>
  </node>
);
