import { size, Sprite, Text } from '@/ui/kit';

const outlined = { outline: 3, outlineColor: '#3b3440' };

/** A tower on the war's map. */
export default (
  <node name="pfZMWarTower" width={148} height={104}>
    <node name="picture" y={38} width={180} height={160}>
      <Sprite />
    </node>
    <Text name="state" size={size.note} y={150} width={120} height={28} bold {...outlined} />
    <Text name="name" size={size.small} y={125} width={190} height={30} {...outlined} />
    <node name="tag" x={70} y={96} width={46} height={46}>
      <Sprite frame="ui:icon-on-target.cinnabar" />
    </node>
    <node name="warTag" x={-70} y={96} width={50} height={50} active={false}>
      <Sprite frame="ui:icon-crossed-swords.ember" />
    </node>
  </node>
);
