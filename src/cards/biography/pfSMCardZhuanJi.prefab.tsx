/*
 * Arranges the portrait page: the model's stage, and above the tab bar a panel with attributes and
 * skills. The weapon slot sits inside the skill row, yet the component looks it up by name and
 * fills it separately.
 */
import { full, Heading, ref } from '@/ui/kit';
import { TAP_BAR } from '@/ui/controls/tabs/frame';
import { CardStageView } from '../detail/cardStage';
import { PagePanel } from '../detail/pagePanel';
import { WeaponSlot } from '../detail/weaponSlot';
import { DetailInfo } from '../levelUp/pfSMDetailInfo';
import { SkillRow } from '../skills/skillRow';
import { ModelStage } from './modelStage';
import { PfSMCardZhuanJi } from './pfSMCardZhuanJi';

export default (
  <node name="pfSMCardZhuanJi" {...full}>
    <PfSMCardZhuanJi stage={ref('stage', CardStageView)} />
    <ModelStage />
    <node {...full} bottom={TAP_BAR} safe>
      <PagePanel>
        <DetailInfo top={24} />
        <Heading tid="CARD_SKILLS" y={-34} />
        <SkillRow y={-140}>
          <WeaponSlot />
        </SkillRow>
      </PagePanel>
    </node>
  </node>
);
