import { full, Layout, Note, Panel, size, TextButton } from '@/ui/kit';
import { PagePanel } from '../../detail/pagePanel';
import { WeaponSlot } from '../../detail/weaponSlot';
import { GearSlot } from '../kit';
import { PfSMCardDeTailEquipment } from './pfSMCardDeTailEquipment';

const HINTS = ['ui:icon-broadsword', 'ui:icon-breastplate', 'ui:icon-crown', 'ui:icon-boots'];

const CELL = 104;
const lowerTile = { ground: 'row', width: 214, height: 160 } as const;

const JadeTile = ({ slot }: { slot: number }) => (
  <Panel {...lowerTile}>
    <GearSlot name={`slot${slot}`} hint="ui:icon-gem-pendant" cell={CELL} y={15} />
  </Panel>
);

export default (
  <node name="pfSMCardDeTailEquipment" {...full}>
    <PfSMCardDeTailEquipment />
    <PagePanel>
      {HINTS.map((hint, index) => (
        <Panel name={`tile${index + 1}`} ground="row" x={-249 + 166 * index} y={84} width={159} height={288}>
          <GearSlot name={`slot${index + 1}`} hint={hint} cell={CELL} y={76} />
          <node name="worn">
            <TextButton name={`btnStrong${index + 1}`} tid="GEAR_STRENGTHEN" metal="jade" small width={142} y={-48} />
            <TextButton name={`btnRefine${index + 1}`} tid="GEAR_REFINE" metal="plain" small width={142} y={-106} />
          </node>
          <node name="empty">
            <Note tid="GEAR_SLOT_EMPTY" y={-46} width={142} height={30} size={size.note} opacity={170} />
            <TextButton name="btnFill" tid="GEAR_WEAR" metal="jade" small width={142} y={-106} />
          </node>
        </Panel>
      ))}
      <node y={-148} height={160}>
        <Layout spacingX={7} />
        <JadeTile slot={5} />
        <Panel name="weaponTile" {...lowerTile}>
          <WeaponSlot y={15} scale={CELL / 96} />
          <Note name="weaponName" tid="GEAR_WEAPON" y={-55} size={size.note} />
        </Panel>
        <JadeTile slot={6} />
      </node>
    </PagePanel>
  </node>
);
