import { full, ink, Note, ref, size, Sprite, TextButton, Title } from '@/ui/kit';
import { HostSheet } from './hostSheet';
import { LyDTMain } from './lyDTMain';

export default (
  <node name="lyDTMain" {...full}>
    <LyDTMain btnArr={ref('btnArr')} />
    <HostSheet height={620}>
      <Note name="lbRemain" color={ink.darkFaint} y={14} />
      <node name="chosen" y={-120} width={520} height={110} active={false}>
        <Sprite sizeMode="custom" />
        <Title name="txt" size={size.heading} color={ink.text} x={-60} width={300} height={56} />
      </node>
      <node name="btnArr" y={-60}>
        {[0, 1, 2].map((index) => (
          <TextButton name={`btn${index + 1}`} metal="jade" other="gold" y={-84 * index} width={480} />
        ))}
      </node>
    </HostSheet>
  </node>
);
