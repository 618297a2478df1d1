import { colorStr, gui, gutil_char, gxls } from '@/game';
import { AttrListView, fill, part, UIBase } from '@/ui';
import { AttrList, ink, type Place, Rich, size, TextButton, Title } from '@/ui/kit';
import { cardMgr } from '../../../cardMgr';
import { CARDEQUIPTYPE } from '../../../cardTypes';
import type { Worn } from '../../equipment/slotRules';
import { changeLines } from '../../kit';
import { maxWeaponLv, talentAt } from '../hunQiRules';
import { WeaponCosts, WeaponCostsView } from '../weaponCosts';
import { talentDesc, tierText } from '../weaponLooks';
import { weaponShortfall } from '../weaponStock';

const LEVELS_A_STAGE = 10;
const stageAt = (level: number) => colorStr(tierText(Math.floor(level / LEVELS_A_STAGE) + 1), ink.gold);

/** Raises the smelting level of a worn weapon. */
export class PfSMSBYeZhu extends UIBase {
  show(cUid: string, { id, strongLv: level = 0 }: Worn): void {
    const top = maxWeaponLv();
    const isTop = level >= top;
    const talent = isTop ? undefined : talentAt(id, level + 1);
    const word = gutil_char<string[]>('LYSMSBDETAIL_1')[talent ? 1 : 0];
    const attrsAt = (each: number) => gxls.getter.getWeaponSmeltAttr(id, each);
    const lines = [
      { name: gutil_char('sameless_67'), value: `${level}/${top}`, next: `${level + 1}/${top}` },
      ...changeLines(attrsAt(level), attrsAt(level + 1)),
    ];
    part(this, 'attrs', AttrListView).show(
      isTop ? lines.map((line) => ({ ...line, next: gutil_char('sameless_68') })) : lines,
    );
    part(this, 'costs', WeaponCostsView).show(id, level);
    const smelt = () => {
      if (weaponShortfall(id, level).missing) gui.tidTip('sameless_15', word);
      else if (!this.isWaiting)
        this.waitFor(cardMgr.strongEquipment({ uniqueId: cUid, type: CARDEQUIPTYPE.SHENQI, num: 1 }));
    };
    fill(this, {
      upTxtL: gutil_char<string[]>('LYSMSBDETAIL_0')[talent ? 3 : 2],
      txt1: gutil_char('LYSMSBDETAIL_5') + stageAt(level) + (talent ? ` → ${stageAt(level + 1)}` : ''),
      txt2L: talent ? gutil_char('LYSMSBDETAIL_6') + talentDesc(talent) : '',
      btnYZ: { show: !isTop, text: word, click: smelt },
    });
  }
}

export const SmeltingPage = (place: Place) => (
  <node name="pfSMSBYeZhu" width={560} height={620} {...place}>
    <PfSMSBYeZhu />
    <Title name="upTxtL" x={-268} y={290} align="left" size={size.large} />
    <Rich name="txt1" x={272} y={290} align="right" size={size.small} />
    <AttrList y={262} showsGain />
    <Rich name="txt2L" y={-20} width={560} height={40} size={size.small} />
    <WeaponCosts y={-132} />
    <TextButton name="btnYZ" y={-268} width={280} />
  </node>
);
