import { full, Layout, ref, SignButton, Sprite, TextButton } from '@/ui/kit';
import { smCardXiRangPageNum } from '../../cardTypes';
import { PagePanel } from '../../detail/pagePanel';
import { WeaponSlot } from '../../detail/weaponSlot';
import { SkillRow } from '../../skills/skillRow';
import { GearSlot } from '../kit';
import { PfSMCardDetailXiRang } from './pfSMCardDetailXiRang';

export default (
  <node name="pfSMCardDetailXiRang" {...full}>
    <PfSMCardDetailXiRang slots={ref('slots')} />
    <PagePanel>
      <SkillRow y={186} scale={0.92}>
        <WeaponSlot />
      </SkillRow>
      <node name="slots">
        {Array.from({ length: smCardXiRangPageNum }, (_, index) => (
          <GearSlot y={index % 2 ? -76 : 66} hint="ui:icon-ground-sprout">
            <node name="btnOff" x={-42} y={38} width={48} height={48}>
              <node width={36} height={36}>
                <Sprite frame="ui:round" />
              </node>
              <node width={22} height={22}>
                <Sprite frame="ui:sign-minus" />
              </node>
            </node>
          </GearSlot>
        ))}
      </node>
      <node y={-200} height={52}>
        <Layout spacingX={12} />
        <TextButton name="btnTuJian" tid="GEAR_COMPENDIUM" metal="jade" small width={180} />
        <TextButton name="btnUnWear" tid="XI_RANG_TAKE_OFF_ALL" metal="jade" small width={180} />
        <TextButton name="btnWear" tid="XI_RANG_WEAR_ALL" small width={180} />
        <SignButton name="btnPage" sign="right" />
      </node>
    </PagePanel>
  </node>
);
