/*
 * Lays out the announcement of a gained effect: an emblem with its icon pops in, and the name and
 * description follow 0.15 seconds later on an ink stroke, so that the picture is seen before the
 * words.
 */
import { Emblem, Enter, Note, Rich, size, Sprite, Title } from '@/ui/kit';
import { LyBuildingEventGetDebuff } from './lyBuildingEventGetDebuff';

export default (
  <node name="lyBuildingEventGetDebuff">
    <LyBuildingEventGetDebuff />
    <Emblem y={230} width={300} color="#d0b0ff">
      <Enter from="pop" />
      <node name="icon" width={150} height={150}>
        <Sprite />
      </node>
    </Emblem>
    <node y={-70} width={720} height={260}>
      <Enter delay={0.15} />
      <node y={28} width={700} height={220} opacity={200}>
        <Sprite frame="ui:ink-stroke" color="#0a1210" />
      </node>
      <Title name="name" y={66} width={560} height={72} size={size.title} />
      <Rich name="desc" y={-12} width={600} height={72} />
      <Note tid="BUILDING_TAP" y={-160} />
    </node>
  </node>
);
