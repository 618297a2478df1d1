import { Float, full, Layout, ref, SignButton, Sprite, TextButton } from '@/ui/kit';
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
      <SkillRow y={185} scale={0.91}>
        <WeaponSlot />
      </SkillRow>
      <node name="bed" y={-17} width={660} height={296}>
        <Sprite frame="sprite/gear/soilBed" />
        <node name="slots">
          {Array.from({ length: smCardXiRangPageNum }, (_, index) => (
            <GearSlot y={index % 2 ? -54 : 86} cell={92} hint="ui:icon-ground-sprout">
              <node name="btnOff" x={-40} y={38} width={48} height={48}>
                <node width={32} height={32}>
                  <Sprite frame="ui:round" />
                </node>
                <node width={20} height={20}>
                  <Sprite frame="ui:sign-minus" />
                </node>
              </node>
              <node name="idle" x={38} y={40} width={30} height={30}>
                <Sprite frame="ui:icon-sprout.jade" />
                <Float reach={3} seconds={2.4 + index / 5} />
              </node>
            </GearSlot>
          ))}
        </node>
      </node>
      <node y={-201} height={52}>
        <Layout spacingX={12} />
        <TextButton name="btnTuJian" tid="GEAR_COMPENDIUM" metal="jade" small width={174} />
        <TextButton name="btnUnWear" tid="XI_RANG_TAKE_OFF_ALL" metal="jade" small width={174} />
        <TextButton name="btnWear" tid="XI_RANG_WEAR_ALL" small width={174} />
        <SignButton name="btnPage" sign="right" />
      </node>
    </PagePanel>
  </node>
);
