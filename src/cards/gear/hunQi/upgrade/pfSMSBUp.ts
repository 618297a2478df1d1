import { gui, gutil_char, iconNameOf, qualityColorHex, sprintf_g } from '@/game';
import { AttrListView, fill, part, TapPage } from '@/ui';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { UserEvent } from '@/player/userEvents';
import { SMCardEvent } from '../../../cardEvents';
import { cardMgr } from '../../../cardMgr';
import { CARDEQUIPTYPE, ESMSORTTYPE } from '../../../cardTypes';
import { teamCards } from '../../../redPoints/hubDots';
import { sortCard } from '../../../sortCard';
import { type Worn, wornIn } from '../../equipment/slotRules';
import { attrText, changeLines, qualityOf } from '../../kit';
import {
  FORGE_STEPS,
  getForgeInfo,
  maxWeaponLv,
  minForgeLv,
  talentAt,
  weaponFragmentId,
  weaponLevels,
} from '../hunQiRules';
import { offerRecycling } from '../recycle';
import { EWeaponPage } from '../views/lySMSBDetail';
import { WeaponCostsView } from '../weaponCosts';
import { getLimitName, levelLabel, talentDesc, weaponAttrs, weaponPicture } from '../weaponLooks';
import { weaponShortfall } from '../weaponStock';

const { SHENQI } = CARDEQUIPTYPE;

/** Raises and forges the weapon of a card, and steps through the team's cards that wear one. */
export class PfSMSBUp extends TapPage<{ cardUid: string }> {
  private _cardUid = '';
  private _team: string[] = [];

  override init({ cardUid }: { cardUid: string }): void {
    const armed = teamCards().filter(({ equipment }) => wornIn(equipment, SHENQI));
    this._team = sortCard(armed, ESMSORTTYPE.DESCBAG).map(({ uniqueId }) => uniqueId);
    this.on([SMCardEvent.COMM_UPDATECARD, BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.draw);
    this.showCard(cardUid);
  }

  private showCard(uniqueId: string): void {
    this._cardUid = uniqueId;
    const index = this._team.indexOf(uniqueId);
    fill(this, {
      btnL: { show: index > 0, click: () => this.showCard(this._team[index - 1]) },
      btnR: { show: index < this._team.length - 1, click: () => this.showCard(this._team[index + 1]) },
    });
    this.draw();
  }

  private draw(): void {
    const cUid = this._cardUid;
    const weapon = wornIn(cardMgr.getCardByUuid(cUid)?.equipment, SHENQI);
    // The player can take the weapon off or recycle it from here.
    if (!weapon) return gui.closeLayer('lySMSBUp');
    const { id, lv = 0 } = weapon;
    const isTop = lv >= maxWeaponLv();
    const { fragments, missing } = weaponShortfall(id, lv);
    const lines = changeLines(weaponAttrs(weapon), weaponAttrs({ ...weapon, lv: isTop ? lv : lv + 1 }));
    part(this, 'attrs', AttrListView).show(
      isTop ? lines.map((line) => ({ ...line, next: gutil_char('PFSMSBUP_4') })) : lines,
    );
    part(this, 'costs', WeaponCostsView).show(id, lv);
    const step = gutil_char<string[]>('LYSMSBDETAIL_1')[talentAt(id, lv + 1) ? 1 : 0];
    fill(this, {
      tName: { text: getItemNameByID(id), color: qualityColorHex[qualityOf(id)] },
      tLevel: lv ? levelLabel(lv) : '',
      weapon: {
        frame: weaponPicture(id),
        click: () => gui.openLayer('lyItemDetail2', { id, ext: { eType: SHENQI, cUid } }),
      },
      maxTip: isTop,
      btnUp: {
        show: !isTop,
        text: lv >= minForgeLv ? gutil_char('LYSMSBDETAIL_9') : step,
        dot: !fragments && !missing,
        click: () => this.askToRaise(weapon),
      },
      btnWear: () => gui.openLayer('lySMCardEquipList', { type: SHENQI, cUid }),
      btnSmelt: () => gui.openLayer('lySMSBDetail', { id, cUid, page: EWeaponPage.YEZHU }),
      btnRecycle: () => offerRecycling(weapon, cUid),
    });
    this.drawForge(lv);
    this.drawTalents(weapon);
  }

  private drawForge(level: number): void {
    const { forgeNum } = getForgeInfo(level);
    fill(this, {
      forge: level >= minForgeLv && forgeNum > 0,
      'forge/bar': { progress: Math.max(0, forgeNum - 1) / (FORGE_STEPS - 1) },
    });
    for (let step = 1; step <= FORGE_STEPS; step++) fill(this, { [`item${step}/ani`]: forgeNum >= step });
  }

  /** The next talent and the next bonus, or the last ones once all are reached. */
  private drawTalents({ id, lv = 0, strongLv = 0 }: Worn): void {
    const line = (rows: { level: number; text: string }[], reached: number) => {
      const row = rows.find(({ level }) => level > reached) ?? rows.at(-1);
      return row
        ? sprintf_g('PFSMSBUP_0', row.level > reached ? levelLabel(row.level) : gutil_char('sameless_106'), row.text)
        : '';
    };
    const skills = weaponLevels().flatMap(({ id: level }) => {
      const skill = talentAt(id, level);
      return skill ? { level, text: talentDesc(skill) } : [];
    });
    const bonuses = weaponLevels().flatMap(({ id: level, talentAttr }) =>
      talentAttr ? { level, text: talentAttr.map((pair) => attrText(...pair)).join(' · ') } : [],
    );
    fill(this, { eNextLockTip: line(skills, Math.max(lv, strongLv)), eTotolAttr: line(bonuses, lv) });
  }

  private askToRaise(weapon: Worn): void {
    const { id, lv = 0 } = weapon;
    const { fragments, missing } = weaponShortfall(id, lv);
    const uniqueId = this._cardUid;
    const cb = () => this.raise(uniqueId, weapon);
    if (missing) return gotoItemSource({ id: missing[0] });
    if (!fragments) return cb();
    const name = `${getItemNameByID(id)}(${getLimitName(id)})`;
    const icon = iconNameOf(id);
    const content = sprintf_g('PFSMSBUP_5', name, `'${icon}'`, fragments, getItemNameByID(weaponFragmentId()));
    gui.confirm(content, cb, 'pfSMSBUp');
  }

  private raise(uniqueId: string, weapon: Worn): void {
    if (this.isWaiting) return;
    this.waitFor(cardMgr.lvUpWeapon({ uniqueId, _id: weapon._id }), () => {
      const lv = (weapon.lv ?? 0) + 1;
      gui.tidTip('PFSMSBUP_3');
      part(this, 'flare', PfShengJi).show();
      if (getForgeInfo(lv).forgeNum === 1)
        gui.openLayer('lySQForgeResult', { ext: { oldWeaponInfo: weapon, curWeaponInfo: { ...weapon, lv } } });
    });
  }
}
