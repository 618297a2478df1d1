import { ink, ref, Text } from '@/ui/kit';
import { BuffCard } from './buffCard';
import { LyFightBuffs } from './lyFightBuffs';

export default (
  <node name="lyFightBuffs">
    <LyFightBuffs content={ref('content')} />
    <node name="content" width={600} height={450}>
      <node name="fit" scale={0.96}>
        <node name="buffBox">
          <BuffCard />
        </node>
      </node>
      <Text name="none" tid="LYBUFFLIST_3" color={ink.darkFaint} />
    </node>
  </node>
);
