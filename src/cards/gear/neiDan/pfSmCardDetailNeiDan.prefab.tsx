import { Emblem, full, Note, Panel, Rich, size, TextButton } from '@/ui/kit';
import { PagePanel } from '../../detail/pagePanel';
import { GearSlot } from '../kit';
import { POSITIONS } from './neiDanRules';
import { PfSmCardDetailNeiDan } from './pfSmCardDetailNeiDan';

export default (
  <node name="pfSmCardDetailNeiDan" {...full}>
    <PfSmCardDetailNeiDan />
    <PagePanel>
      <node name="wheel" x={-160} y={48}>
        <Emblem art="innerPill" color="#ffb0c8" width={80} y={-16} />
        {POSITIONS.map((position, index) => (
          <GearSlot
            name={`position${position}`}
            x={index % 2 ? 100 : -100}
            y={index < 2 ? 112 : -92}
            hint="ui:icon-concentration-orb"
          />
        ))}
      </node>
      <Panel ground="soft" x={176} y={128} width={290} height={176}>
        <Rich name="attrs" x={-128} align="left" width={260} height={160} size={size.small} lineHeight={38} />
      </Panel>
      <Panel ground="soft" x={176} y={-52} width={290} height={168}>
        <Note name="none" tid="NEI_DAN_SUIT_LOCK" width={260} />
        <Rich name="suits" x={-128} align="left" width={260} height={150} size={size.small} lineHeight={32} />
      </Panel>
      <TextButton name="btnTuJian" tid="GEAR_COMPENDIUM" metal="jade" x={-220} y={-192} />
      <TextButton name="btnSet" tid="NEI_DAN_SET" metal="jade" y={-192} />
      <TextButton name="btnCompose" tid="NEI_DAN_COMPOUND" x={220} y={-192} />
    </PagePanel>
  </node>
);
