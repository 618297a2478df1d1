/*
 * Lays out the attributes page, with the card's info and skills above and the level costs and
 * button below. The costs, `eTip`, `tips` and `nMaxTip` share one strip at y -174, because
 * `PfSMCardDeTailAttr` switches between them by the state of the card.
 */
import { Divider, full, ink, Note, ref, Rich, size, Sprite, TextButton, Title } from '@/ui/kit';
import { ShortMark } from '@/items/kit';
import { PagePanel } from '../detail/pagePanel';
import { WeaponSlot } from '../detail/weaponSlot';
import { SkillRow } from '../skills/skillRow';
import { PfSMCardDeTailAttr } from './pfSMCardDeTailAttr';
import { DetailInfo } from './pfSMDetailInfo';

/**
 * The slots fill down and then right: (90, 22), (90, -22), (290, 22). The page matches the
 * children of `nSpendParent` to the costs by index, so their order counts and a fourth cost would
 * have no slot.
 */
export default (
  <node name="pfSMCardDeTailAttr" {...full}>
    <PfSMCardDeTailAttr btnUp={ref('btnUp')} spends={ref('nSpendParent')} />
    <PagePanel>
      <DetailInfo top={16} />
      <SkillRow y={-40}>
        <WeaponSlot />
      </SkillRow>
      <Divider y={-110} width={620} />
      <node name="nSpendParent" x={-300} y={-174}>
        {[0, 1, 2].map((index) => (
          <node name="spend" x={index > 1 ? 290 : 90} y={index % 2 ? -22 : 22} width={180} height={42}>
            <node name="sIcon" x={-72} width={40} height={40}>
              <Sprite />
              <ShortMark x={9} y={13} scale={0.84} />
            </node>
            <Rich name="tNumber" x={-46} align="left" width={150} height={32} size={24} />
          </node>
        ))}
      </node>
      <Rich name="eTip" x={-310} y={-174} align="left" width={380} size={size.small} color={ink.faint} />
      <Note name="tips" x={-310} y={-174} align="left" width={380} />
      <Title name="nMaxTip" tid="sameless_11" y={-174} size={size.heading} />
      <TextButton name="btnUp" x={205} y={-174} width={230} height={76} />
    </PagePanel>
  </node>
);
