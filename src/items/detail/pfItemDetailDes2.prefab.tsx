import { Rich, size } from '@/ui/kit';

/** A text that says what an item does. */
export default (
  <node name="pfItemDetailDes2" width={560} height={80}>
    <Rich name="des" width={536} align="left" x={-268} size={size.body} lineHeight={40} />
  </node>
);
