import {
  AttrList,
  AttrListView,
  Enter,
  Float,
  full,
  Heading,
  Note,
  ref,
  size,
  Skeleton,
  Sprite,
  Text,
  Title,
} from '@/ui/kit';
import { Plat } from '@/player/head';
import { LySettingResult } from './lySettingResult';

const NamePlate = ({ label, y }: { label: string; y: number }) => (
  <node name="info" y={y} width={480} height={72}>
    <Sprite frame="ui:title-plate" />
    <Title name={label} width={400} height={56} />
  </node>
);

export default (
  <node name="lySettingResult">
    <LySettingResult
      skinResult={ref('skinResult')}
      platResult={ref('platResult')}
      attrs={ref('nodeAttr', AttrListView)}
      spine={ref('effect', Skeleton)}
    />
    {/* The wardrobe below has a figure and attributes in the same places, which the usual mask would let through. */}
    <node name="veil" {...full} opacity={235}>
      <Sprite frame="ui:white" color="#0a1412" />
    </node>
    <node name="effect" y={110} scale={1.4} opacity={110}>
      <Skeleton path="spine/fx/circle.gold" />
    </node>
    <node name="skinResult">
      <node name="spine" y={-120} scale={0.78}>
        <Skeleton animation="Relax" />
      </node>
      <NamePlate label="name" y={-180} />
    </node>
    <node name="platResult">
      <node y={110}>
        <Float />
        <Plat scale={1.25} />
      </node>
      <NamePlate label="lb" y={-180} />
    </node>
    <Heading name="title" tid="LYSETTINGRESULT_3" y={500} scale={1.4} />
    <node name="attr" y={-260}>
      <Enter />
      <Text name="lb" size={size.body} />
      <AttrList name="nodeAttr" y={-34} width={480} />
    </node>
    <Note name="tip" tid="LYALERT_0" y={-520} />
  </node>
);
