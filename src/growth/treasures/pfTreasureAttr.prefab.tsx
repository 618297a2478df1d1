import { AttrList, Text } from '@/ui/kit';

/** The attributes of an artifact or treasure, as a section of the item details. */
export default (
  <node name="pfTreasureAttr" width={560}>
    <node name="body">
      <Text tid="LYSQLBUPSTARRESULT_0" size={28} color="#e7b57e" align="left" x={-268} y={-20} />
      <AttrList y={-48} width={540} />
    </node>
  </node>
);
