import { Sprite } from '@/engine/draw/sprite';
import type { Place } from '../place';
import { Enter } from '../scenery/motion';
import { Title } from '../text/text';

/** The red ribbon that announces a result. Its label is "title". */
export const ResultRibbon = ({ tid, width = 480, ...place }: Place & { tid?: string }) => (
  <node name="ribbon" width={width} height={92} {...place}>
    <Sprite frame="ui:ribbon" />
    <Enter from="pop" />
    <Title name="title" tid={tid} size={46} y={4} width={width - 100} height={64} color="#fff1d4" />
  </node>
);
