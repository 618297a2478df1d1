/*
 * Lays out a centred row of jade buttons, with "btn" as the template that is handed to
 * PfItemDetailBtns.
 */
import { Layout, ref, TextButton } from '@/ui/kit';
import { PfItemDetailBtns } from '@/items/detail/pfItemDetailBtns';

export default (
  <node name="pfItemDetailBtnRow" width={560} height={64}>
    <PfItemDetailBtns template={ref('./btn')} />
    <Layout spacingX={12} align="center" resize={false} />
    <TextButton name="btn" width={176} height={64} other="jade" />
  </node>
);
