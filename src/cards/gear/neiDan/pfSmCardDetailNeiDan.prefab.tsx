import { AttrList, Emblem, full, Note, Rich, size, TextButton } from '@/ui/kit';
import { PagePanel } from '../../detail/pagePanel';
import { GearSlot } from '../kit';
import { POSITIONS } from './neiDanRules';
import { PfSmCardDetailNeiDan } from './pfSmCardDetailNeiDan';

export default (
  <node name="pfSmCardDetailNeiDan" {...full}>
    <PfSmCardDetailNeiDan />
    <PagePanel>
      <node name="wheel" x={-160} y={48}>
        <Emblem art="innerPill" color="#ffb0c8" width={96} y={-24} />
        {POSITIONS.map((position, index) => (
          <GearSlot
            name={`position${position}`}
            x={index % 2 ? 100 : -100}
            y={index < 2 ? 112 : -92}
            hint="ui:icon-concentration-orb"
          />
        ))}
      </node>
      <AttrList x={176} y={216} width={290} />
      <Note name="none" tid="NEI_DAN_SUIT_LOCK" x={176} y={-66} width={280} />
      <Rich name="suits" x={176} y={-66} width={290} height={130} size={size.small} lineHeight={32} />
      <TextButton name="btnTuJian" tid="GEAR_COMPENDIUM" metal="jade" x={-220} y={-192} />
      <TextButton name="btnSet" tid="NEI_DAN_SET" metal="jade" y={-192} />
      <TextButton name="btnCompose" tid="NEI_DAN_COMPOUND" x={220} y={-192} />
    </PagePanel>
  </node>
);
