import { Note, Panel, Sprite } from '@/ui/kit';
import { PlayerHead } from '@/player/head';
import { PfTop3Rank } from './pfTop3Rank';

export default (
  <node name="pfTop3Rank" width={720} height={400}>
    <PfTop3Rank />
    {[0, -228, 228].map((x, index) => (
      <node name={String(index + 1)} x={x} y={index ? -20 : 10}>
        <Panel name="node1" ground={index ? 'row' : 'framed'} width={216} height={340} />
        <Panel name="node2" ground={index ? 'row' : 'framed'} y={-50} width={216} height={240} active={false} />
        <node name="headNode" y={100}>
          <PlayerHead canTouch />
        </node>
        <Note name="noRank" tid="LYSJRANKINGMAIN_2" y={-20} />
        <node name="rankNode" y={-170} width={64} height={64}>
          <Sprite frame={`ui:rank-${index + 1}`} />
        </node>
      </node>
    ))}
  </node>
);
