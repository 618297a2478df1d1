/*
 * Lays out a small dialog with a note, a row of goods and an OK button, which LyYYJiangLi wraps in
 * a frame and fills.
 */
import { GoodsRow } from '@/items/kit';
import { ink, Note, ref, TextButton } from '@/ui/kit';
import { LyYYJiangLi } from './lyYYJiangLi';

export default (
  <node name="lyYYJiangLi">
    <LyYYJiangLi content={ref('content')} />
    <node name="content" width={600} height={330}>
      <Note tid="LYYYMAIN_7" top={20} width={540} height={70} color={ink.dark} />
      <GoodsRow y={10} width={540} align="center" />
      <TextButton name="btnOk" tid="OK" bottom={20} width={240} />
    </node>
  </node>
);
