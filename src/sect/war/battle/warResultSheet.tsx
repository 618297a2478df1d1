import { ResultButtons } from '@/battle/results/resultSheet';
import { Bar, Layout, LittleCard, Rich, size, Sprite } from '@/ui/kit';

/** The gains of a group over its cards with what is left of them. */
export const WarResultSheet = () => (
  <node name="sheet">
    <node name="desc1" y={150} width={660} height={110}>
      <Rich name="desc" size={size.large} width={640} height={100} />
    </node>
    <node name="panelReward" y={0} height={150}>
      <Layout spacingX={8} />
      <node name="cell" width={104} height={150}>
        <LittleCard y={16} scale={0.9} />
        <node name="mask" y={16} width={100} height={100}>
          <Sprite frame="ui:white" color="#000000" alpha={140} />
        </node>
        <node name="zW" y={16} width={60} height={60}>
          <Sprite frame="ui:icon-broken-skull.cinnabar" />
        </node>
        <Bar name="pro" look="red" y={-56} width={92} />
      </node>
    </node>
    <ResultButtons y={-170} />
  </node>
);
