import { Divider, full, Note, TextButton } from '@/ui/kit';
import { PagePanel } from '../../detail/pagePanel';
import { WeaponSlot } from '../../detail/weaponSlot';
import { GearSlot } from '../kit';
import { PfSMCardDeTailEquipment } from './pfSMCardDeTailEquipment';

const HINTS = ['ui:icon-broadsword', 'ui:icon-breastplate', 'ui:icon-crown', 'ui:icon-boots'];

export default (
  <node name="pfSMCardDeTailEquipment" {...full}>
    <PfSMCardDeTailEquipment />
    <PagePanel>
      {HINTS.map((hint, index) => (
        <node x={-246 + 164 * index}>
          <GearSlot name={`slot${index + 1}`} hint={hint} y={166} />
          <TextButton name={`btnStrong${index + 1}`} tid="GEAR_STRENGTHEN" metal="jade" small width={148} y={32} />
          <TextButton name={`btnRefine${index + 1}`} tid="GEAR_REFINE" metal="plain" small width={148} y={-24} />
        </node>
      ))}
      <Divider y={-64} width={620} />
      <GearSlot name="slot5" hint="ui:icon-gem-pendant" x={-200} y={-136} />
      <GearSlot name="slot6" hint="ui:icon-gem-pendant" x={200} y={-136} />
      <WeaponSlot y={-136} scale={1.16} />
      <Note tid="GEAR_WEAPON" y={-212} />
    </PagePanel>
  </node>
);
