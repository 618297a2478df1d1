import { colorStr, gui, gutil_char, gxls, isItemsEnough, sprintf_g } from '@/game';
import { fill, type Layers, UIBase, UIType } from '@/ui';
import { numToChn } from '@/core/text/chineseNumber';
import { BagEvent } from '@/items/bag/bagData';
import type { CostLineView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { AccountEvent } from '@/startup/account/accountEvents';
import { spellIcon } from '../spellLooks';
import { gainOf, getXianShuLvUpSpends, levelsOf, maxStarOf, specialStarsOf, spellRow } from '../spellRules';
import { XianShuStatus } from '../spellTypes';
import { getXianShuTalentTxt, talentLabel } from '../talentTexts';
import { type Spell, xianShuMgr } from '../xianShuMgr';
import type { ConstellationView } from './constellation';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXianShuXiuLian: { id: number };
  }
}

/** Seconds for which a completed star stays in view. */
const STAR_PAUSE = 0.2;

/** Raises a spell level by level, and lets the player browse all its stars. */
export class LyXianShuXiuLian extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  box!: ConstellationView;
  cost!: CostLineView;

  private _info!: Spell;
  /** The star and level in view. */
  private _star = 0;
  private _lv = 0;

  private get isCurrent(): boolean {
    return this._star === this._info.star && this._lv === this._info.lv;
  }

  override init({ id }: Layers['lyXianShuXiuLian']): void {
    const spell = xianShuMgr.getXianShuItem(id);
    if (!spell?.lv) return;
    this._info = spell;
    this.on([UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE], this.setBtn);
    this.on(AccountEvent.LOGIN, this.initInfo);
    fill(this, {
      spellName: spell.name,
      picture: { frame: spellIcon(spell) },
      btnLeft: () => this.switchStarLv(this._star - 1),
      btnRight: () => this.switchStarLv(this._star + 1),
      btnTalent: () => gui.openLayer('lyXianShuTalent', { id }),
      btnUp: () => this.onTapUp(),
    });
    this.initInfo();
  }

  private initInfo(): void {
    this._info = xianShuMgr.getXianShuItem(this._info.id)!;
    this.switchStarLv(this._info.star);
    fill(this, { bottom: this.bottomLine() });
  }

  /** Names the next talent. */
  private bottomLine(): string {
    const { status, quality, star, talents } = this._info;
    if (status === XianShuStatus.PERFECT) return gutil_char('LYXSXIULIAN_6');
    const stars = specialStarsOf(quality);
    const next = stars.findIndex((special, position) => position > 0 && special >= star);
    return next < 0 ? '' : talentLabel(next, stars[next]!) + getXianShuTalentTxt(talents[next]);
  }

  private passedIn(star: number): number {
    const { quality, star: own, lv } = this._info;
    if (star === own) return lv - 1;
    return star < own ? levelsOf(quality, star).length : 0;
  }

  private talentAt(star: number, lv: number): number | undefined {
    const column = levelsOf(this._info.quality, star)[lv - 1]?.talentUnlock;
    return column && spellRow(this._info.id)?.[column];
  }

  private switchStarLv(star: number, wanted = star === this._info.star ? this._info.lv : 1): void {
    const { quality } = this._info;
    const levels = levelsOf(quality, star).length;
    if (!levels) return;
    const lv = Math.min(wanted, levels);
    [this._star, this._lv] = [star, lv];
    const passed = this.passedIn(star);
    const gain = gainOf(quality, star, lv);
    const tip = gain ? `${gxls.getter.getAttrNameById(gain[0], 'name')} +${gain[1]}` : '';
    const effect = colorStr(tip || getXianShuTalentTxt(this.talentAt(star, lv)), '#65c363');
    this.box.show({ star, levels, passed, viewed: lv, tip, onTap: (tapped) => this.switchStarLv(star, tapped) });
    fill(this, {
      tier: sprintf_g('LYXSXIULIAN_0', numToChn(star)),
      btnLeft: star > 1,
      btnRight: star < maxStarOf(quality),
      progress: sprintf_g('LYXSXIULIAN_2', numToChn(star), lv, levels),
      desc: `${gutil_char('LYXSDETAILS_7')}: ${effect}${lv <= passed ? gutil_char('LYXSXIULIAN_10') : ''}`,
    });
    this.setBtn();
  }

  private setBtn(): void {
    const { _info: spell, _star: star, _lv: lv, isCurrent } = this;
    const isPerfect = spell.status === XianShuStatus.PERFECT;
    const costs = lv > this.passedIn(star) ? getXianShuLvUpSpends(spell.quality, star, lv) : [];
    const canPay = isItemsEnough(costs);
    const action = this.talentAt(star, lv) ? 'sameless_116' : 'LYXSDETAILS_3';
    this.cost.show(costs);
    fill(this, {
      perfect: isPerfect,
      btnUp: {
        show: !isPerfect,
        tid: isCurrent ? action : 'LYXSXIULIAN_5',
        grey: isCurrent && !canPay,
        dot: isCurrent && canPay,
      },
    });
  }

  private onTapUp(): void {
    const { name, star, lv } = this._info;
    if (!this.isCurrent) return this.switchStarLv(star);
    const talent = this.talentAt(star, lv);
    if (!talent) return this.levelUp('sameless_121');
    gui.alert({
      content: sprintf_g('LYXSXIULIAN_7', name, colorStr(getXianShuTalentTxt(talent), '#0f7b34')),
      enableClose: true,
      ok: { text: gutil_char('sameless_116'), cb: () => this.levelUp('LYXSXIULIAN_8') },
      cancel: {},
    });
  }

  private levelUp(tipWhenShort: string): void {
    const { id, quality, star, lv } = this._info;
    // While a completed star stays in view, the screen still shows the costs of the level before.
    if (this.isWaiting || xianShuMgr.getXianShuDetail(id).star !== star) return;
    if (isItemsEnough(getXianShuLvUpSpends(quality, star, lv)))
      this.waitFor(xianShuMgr.xianShuLvUp(id), () => this.onLevelUp(star, lv));
    else gui.tidTip(tipWhenShort);
  }

  /** Shows what the level gave. After a lost connection, the screen already shows the next one. */
  private onLevelUp(star: number, lv: number): void {
    const { id } = this._info;
    const talent = this.talentAt(star, lv);
    const goOn = () => {
      this.initInfo();
      if (talent) gui.openLayer('lyXianShuTalentShow', { id, star, talent });
    };
    if (this._star === star) this.box.light(lv);
    if (xianShuMgr.getXianShuDetail(id).star === star) goOn();
    else this.scheduleOnce(goOn, STAR_PAUSE);
  }
}
