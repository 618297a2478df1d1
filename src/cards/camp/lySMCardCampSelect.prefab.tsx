import { full, Glow, Panel, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { CAMPTYPE, SUB_CAMPS } from '../cardTypes';
import { LySMCardCampSelect } from './lySMCardCampSelect';

const CampCell = ({ camp, index }: { camp: string; index: number }) => (
  <Panel name={camp} ground="dialog" width={296} height={264} x={index % 2 ? 156 : -156} top={index < 2 ? 8 : 288}>
    <node name="selectNode" {...full}>
      <Sprite frame="ui:row-on" />
      <Glow y={68} width={220} />
    </node>
    <node name="icon" top={20} width={88} height={88}>
      <Sprite frame={`ui:camp-${camp.toLowerCase()}`} />
    </node>
    <Title name="name" top={112} size={size.heading} width={260} height={42} />
    <Rich name="eRichtxt" y={-72} width={264} size={size.small} />
  </Panel>
);

export default (
  <node name="lySMCardCampSelect">
    <LySMCardCampSelect content={ref('content')} />
    <node name="content" width={620} height={740}>
      {SUB_CAMPS.map((camp, index) => (
        <CampCell camp={CAMPTYPE[camp]} index={index} />
      ))}
      <Panel ground="dialog" y={-240} width={604} height={72}>
        <Rich name="eTip" width={570} height={62} size={size.small} />
      </Panel>
      <TextButton name="btnOK" tid="OK" bottom={8} />
    </node>
  </node>
);
