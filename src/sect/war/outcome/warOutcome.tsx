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
  Spin,
  Sprite,
  TextButton,
  Title,
  type PrefabElement,
} from '@/ui/kit';

const [DAWN, EMBERS] = ['#ffe2a0', '#ff8a5c'];

/** How the war has ended for a sect: its banner upright in the light, or torn down. */
export const WarOutcome = ({ tid, won, children }: { tid: string; won: boolean; children: PrefabElement }) => (
  <node name={won ? 'lyZMWarSuccess' : 'lyZMWarFailure'} {...full}>
    {children}
    <Backdrop scene={won ? 'warWon' : 'warLost'} />
    <node name="content" width={680} height={960}>
      <node name="scene" y={270}>
        {won && (
          <node y={60} width={960} height={960} opacity={150}>
            <Sprite frame="ui:rays" color={DAWN} blend="add" />
            <Spin speed={-4} />
          </node>
        )}
        <Glow color={won ? DAWN : EMBERS} width={won ? 700 : 420} />
        <node y={won ? 50 : -30} angle={won ? 0 : -68} width={230} height={360}>
          <Enter from={won ? 'pop' : 'above'} />
          <Sprite frame="sprite/sect/war-banner" />
          <node name="crest" y={54} width={170} height={170}>
            <Sprite />
          </node>
        </node>
        <Motes color={won ? DAWN : EMBERS} reach={320} />
      </node>
      <node y={64} width={660} height={140}>
        <Enter from="pop" delay={0.1} />
        <Sprite frame={won ? 'ui:ink-stroke-red' : 'ui:ink-stroke'} />
        <Title
          tid={tid}
          size={size.title}
          color={won ? '#ffe9b0' : '#c9d6e4'}
          outline={3}
          outlineColor={won ? '#4a160e' : ink.rim}
          width={520}
          height={80}
        />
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
