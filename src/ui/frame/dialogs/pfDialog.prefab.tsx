/*
 * Builds the empty frame of common dialogs; `PfDialog.init` later moves the content in and sizes
 * the frame to it.
 */
import { ref } from '@/engine/prefab/element';
import { DialogSheet, FRAME_X } from './dialogSheet';
import { PfDialog } from './pfDialog';

export default (
  <node name="pfDialog" x={FRAME_X} width={680} height={900}>
    <PfDialog btnClose={ref('btnClose')} titleSkeN={ref('titleSkeN')} />
    <DialogSheet />
  </node>
);
