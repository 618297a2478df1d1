import { full, ink, Note, ref, TextButton } from '@/ui/kit';
import { HostSheet } from './hostSheet';
import { LyDTMain } from './lyDTMain';

export default (
  <node name="lyDTMain" {...full}>
    <LyDTMain btnArr={ref('btnArr')} />
    <HostSheet height={620}>
      <Note name="lbRemain" color={ink.darkFaint} y={14} />
      <node name="btnArr" y={-60}>
        {[0, 1, 2].map((index) => (
          <TextButton name={`btn${index + 1}`} metal="jade" other="gold" y={-84 * index} width={480} />
        ))}
      </node>
    </HostSheet>
  </node>
);
