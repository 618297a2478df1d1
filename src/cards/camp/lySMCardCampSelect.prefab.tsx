/*
 * Lays out the choice of camp as a grid of cells with a hint and an OK button below. Each cell is
 * named after its key in CAMPTYPE, and the component uses these names as paths, so the two must
 * stay alike.
 */
import { full, Glow, Mask, Panel, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { CAMPTYPE, SUB_CAMPS } from '../cardTypes';
import { LySMCardCampSelect } from './lySMCardCampSelect';

/** The lights of earth, water, fire and wind. */
const LIGHTS: Partial<Record<CAMPTYPE, string>> = {
  [CAMPTYPE.DI]: '#f0b860',
  [CAMPTYPE.SHUI]: '#5fb0ff',
  [CAMPTYPE.HUO]: '#ff7a50',
  [CAMPTYPE.FENG]: '#6fe0a0',
};

/**
 * Even indices stand on the left and odd ones on the right, with the first two in the upper row.
 * Index 2 gives x -156 and top 288. The grid has four places: index 4 would land on the cell of
 * index 2. The lower-cased key also names the icon, so FENG uses `ui:camp-feng`.
 */
const CampCell = ({ camp, index }: { camp: CAMPTYPE; index: number }) => (
  <Panel
    name={CAMPTYPE[camp]}
    ground="dialog"
    width={296}
    height={264}
    x={index % 2 ? 156 : -156}
    top={index < 2 ? 8 : 288}
  >
    <node {...full}>
      <Mask />
      <Glow y={44} width={460} color={LIGHTS[camp]} />
      <Glow y={56} width={260} color={LIGHTS[camp]} />
    </node>
    <node name="icon" top={18} width={120} height={120}>
      <Sprite frame={`ui:camp-${CAMPTYPE[camp].toLowerCase()}`} />
    </node>
    <Title name="name" top={140} size={size.heading} width={260} height={42} />
    <Rich name="eRichtxt" y={-92} width={264} size={size.small} />
    <node name="selectNode" {...full}>
      <Sprite frame="ui:select-frame" />
      <node top={10} right={10} width={52} height={52}>
        <Sprite frame="ui:mark-picked" />
      </node>
    </node>
  </Panel>
);

export default (
  <node name="lySMCardCampSelect">
    <LySMCardCampSelect content={ref('content')} />
    <node name="content" width={620} height={740}>
      {SUB_CAMPS.map((camp, index) => (
        <CampCell camp={camp} index={index} />
      ))}
      <Panel ground="dialog" y={-240} width={604} height={72}>
        <Rich name="eTip" width={570} height={62} size={size.small} />
      </Panel>
      <TextButton name="btnOK" tid="OK" bottom={8} />
    </node>
  </node>
);
