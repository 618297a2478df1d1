import { ink, Panel, Rich, size, Sprite, Text } from '@/ui/kit';
import { PfFightTitleWar } from './pfFightTitleWar';

export default (
  <node name="pfFightTitleWar">
    <PfFightTitleWar />
    <Rich name="desc" y={-164} size={size.large} width={420} height={44} />
    <Panel name="prize" ground="soft" x={290} y={-196} width={124} height={124}>
      <node name="panelReward" width={110} height={110}>
        <node name="item" width={110} height={110}>
          <node name="icon" y={14} width={64} height={64}>
            <Sprite />
          </node>
          <Text name="num" y={-34} size={size.small} bold color={ink.gold} width={104} height={30} />
        </node>
      </node>
    </Panel>
  </node>
);
