/*
 * Holds the row of buttons. Its "btn" is just a template, which PfItemDetailBtns hides and copies.
 */
import { Layout, ref, TextButton } from '@/ui/kit';
import { PfItemDetailBtns } from './pfItemDetailBtns';

export default (
  <node name="pfItemDetailBtns" width={560} height={84}>
    <PfItemDetailBtns template={ref('./btn')} />
    <Layout spacingX={24} align="center" resize={false} />
    <TextButton name="btn" metal="gold" other="jade" />
  </node>
);
