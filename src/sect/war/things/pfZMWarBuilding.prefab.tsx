import { Bar, ink, size, Skeleton, Sprite, Text } from '@/ui/kit';

const outlined = { outline: 3, outlineColor: '#3b3440' };
/** The pictures' middle lies above that of the tile. */
const picture = { y: 38, width: 180, height: 160 };

/** A gate on the war's map. Its names stand above the roof, where nothing in front of it can hide them. */
export default (
  <node name="pfZMWarBuilding" width={148} height={104}>
    <node name="emptyBuiding" {...picture}>
      <Sprite />
    </node>
    <node name="destroyBuiding" {...picture} active={false}>
      <Sprite frame="warLand:ruin" />
    </node>
    <node name="buiding" {...picture} active={false}>
      <Sprite />
    </node>
    <node name="disappearing" y={-7} active={false}>
      <Skeleton path="spine/sect/warEmbers" />
    </node>
    <node name="flames" y={40} scale={0.6} active={false}>
      <Skeleton path="spine/fx/fire.ember" />
    </node>
    <node name="godDefend" y={34} active={false}>
      <Skeleton path="spine/sect/warShield" />
    </node>
    <node name="msgContent" y={126} active={false}>
      <node name="flag" x={62} y={-50} width={34} height={60}>
        <Sprite />
      </node>
      <Text name="state" size={size.note} y={52} width={120} height={28} bold {...outlined} />
      <Text name="serveName" size={size.note} y={27} width={230} height={28} color={ink.faint} {...outlined} />
      <Text name="name" size={size.body} y={0} width={210} height={34} bold {...outlined} />
      <Bar name="pro" look="jade" width={112} y={-20} />
      <node name="noEyeTag" x={-80} y={-20} width={34} height={34}>
        <Sprite frame="ui:icon-sight-disabled" />
      </node>
      <node name="tag" x={88} y={52} width={50} height={50}>
        <Sprite frame="ui:icon-on-target.cinnabar" />
      </node>
      <node name="warTag" x={-88} y={52} width={54} height={54}>
        <Sprite frame="ui:icon-crossed-swords.ember" />
      </node>
    </node>
  </node>
);
