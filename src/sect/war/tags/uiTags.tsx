import { full, ref, Skeleton, Sprite } from '@/ui/kit';
import { PfZMWarUITags } from './pfZMWarUITags';

const Marker = ({ name, icon }: { name: string; icon: string }) => (
  <node name={name} width={60} height={60}>
    <node name="arrow" width={60} height={60}>
      <node y={-36} width={28} height={28}>
        <Sprite frame="ui:sign-down" />
      </node>
    </node>
    <node name="ground" width={50} height={50}>
      <Sprite frame="ui:round" />
    </node>
    <node name="icon" width={34} height={34}>
      <Sprite frame={icon} />
    </node>
  </node>
);

const SIDES = [
  { name: 'left', left: 0 },
  { name: 'right', right: 0 },
  { name: 'top', top: 0 },
  { name: 'bottom', bottom: 0 },
];

/** The markers at the edge of the war's map. */
export const UITags = () => (
  <node name="pfZMWarUITags" {...full}>
    <PfZMWarUITags
      warnNode={ref('warnNode')}
      pfBoxTagItem={ref('pfBoxTagItem')}
      pfFightTagItem={ref('pfFightTagItem')}
      mapContent={ref('content')}
      panels={[ref('topUI'), ref('ui/topUI/btns'), ref('btnShrinkPanle'), ref('hint'), ref('perTip')]}
    />
    <node name="warnNode" {...full}>
      {SIDES.map((side) => (
        <node {...side} width={2} height={2}>
          <Skeleton path="spine/sect/warBlood" />
        </node>
      ))}
    </node>
    <Marker name="pfBoxTagItem" icon="ui:icon-locked-chest.gold" />
    <Marker name="pfFightTagItem" icon="ui:icon-crossed-swords.ember" />
  </node>
);
