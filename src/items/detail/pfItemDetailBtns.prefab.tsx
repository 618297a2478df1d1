import { ref } from '@/engine/prefab/element';
import { Layout } from '@/engine/widgets/layout';
import { TextButton } from '@/ui/kit/button';
import { PfItemDetailBtns } from './pfItemDetailBtns';

export default (
  <node name="pfItemDetailBtns" width={560} height={84}>
    <PfItemDetailBtns template={ref('./btn')} />
    <Layout spacingX={24} align="center" resize={false} />
    <TextButton name="btn" metal="gold" other="jade" />
  </node>
);
