import { Sprite } from '@/engine/draw/sprite';
import { full } from '@/ui/kit/place';
import { Note } from '@/ui/kit/text/text';

/** Below a sheet of paper: a tap outside closes it. The band keeps the text apart from what lies under the sheet. */
export const OutsideNote = ({ name }: { name?: string }) => (
  <node name={name} bottom={-66} width={420} height={44}>
    <node {...full}>
      <Sprite frame="ui:tip-band" />
    </node>
    <Note tid="LYALERT_0" />
  </node>
);
