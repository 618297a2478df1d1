import { EXlsName, gui, gutil_char, gxls, isItemsEnough, rowsOf, sprintf_g } from '@/game';
import { fill, part, setNodeRedPoint, TapPage } from '@/ui';
import { type EJmMagicId, magicKeys } from '@/battle/attributes/sources/magic';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { getDayLocalData, setDayLocalData } from '@/core/data/dayData';
import { colorStr } from '@/core/text/richText';
import { BagEvent } from '@/items/bag/bagData';
import type { CostLineView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { attrLook } from '@/ui/kit/rows/attrRow';
import { ZongMenEvent } from '../sectEvents';
import type { SectMagicEntry } from '../sectTypes';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import type { MagicPoolView } from './magicPool';
import { gainsOf, isAtTop, stepCosts, stepsOf } from './magicRules';

/** The spirit of each magic, by id - 1. */
const SPIRITS = [
  { art: 'sprite/emblem/magic-fox', icon: 'ui:icon-fox.violet', color: '#c79cff' },
  { art: 'sprite/emblem/magic-tiger', icon: 'ui:icon-tiger-head.ember', color: '#ffb27a' },
  { art: 'sprite/emblem/magic-tortoise', icon: 'ui:icon-tortoise.jade', color: '#9cf0c4' },
  { art: 'sprite/emblem/magic-crane', icon: 'ui:icon-heron.azure', color: '#a8d8ff' },
];

/** Shows one of the sect's magics at a time and raises it step by step. */
export class PfZMMagic extends TapPage<unknown, number> {
  pool!: MagicPoolView;
  cost!: CostLineView;
  shengJi!: PfShengJi;

  private readonly _magics = rowsOf(EXlsName.JIE_MENG_MAGIC);
  private _index = 0;
  /** Whether the lanterns still play the last step. */
  private _isLighting = false;

  override init(_data: unknown, _tab?: number, magic?: number): void {
    this.on(ZongMenEvent.LV_UP_MAGIC, this.onLevelUp);
    this.on([ZongMenEvent.RESET_MAGIC, ZongMenEvent.GET_INFO], this.showMagic);
    this.on([BagEvent.BAG_CHANGE, UserEvent.USERINFO_CHANGE], this.showBottom);
    fill(this, {
      btnUp: () => this.levelUp(),
      btnReset: () => this.askToReset(),
      btnMute: () => this.toggleReminder(),
    });
    this._magics.forEach(({ id, txtDesc }, index) =>
      fill(this, {
        [`tab${index}`]: () => this.select(index),
        [`tab${index}/icon`]: { frame: SPIRITS[id - 1]!.icon },
        [`tab${index}/name`]: nameOf(txtDesc),
      }),
    );
    this.select(
      Math.max(
        0,
        this._magics.findIndex(({ id }) => id === magic),
      ),
    );
  }

  private get entry(): SectMagicEntry & { id: EJmMagicId } {
    const { id } = this._magics[this._index]!;
    return { ...zongMenMgr.getMagicInfo(id), id };
  }
  private get title(): string {
    return nameOf(this._magics[this._index]!.txtDesc);
  }

  private select(index: number): void {
    if (this._isLighting) return;
    this._index = index;
    this.showMagic();
  }

  private showMagic(): void {
    const { txtDesc } = this._magics[this._index]!;
    const seen = getDayLocalData<string[]>(KEYS.ZM_MAGIC, []);
    const key = magicKeys[this.entry.id]!;
    if (!seen.includes(key)) setDayLocalData(KEYS.ZM_MAGIC, [...seen, key]);
    redPointMgr.refresh(SectDot.MAGIC);
    fill(this, { title: this.title, desc: gxls.getter.getByIdAndName(EXlsName.TXT_DESC, txtDesc)?.desc ?? '' });
    this.showPool();
    this.showReminder();
    this.showTabs();
    this.showBottom();
  }

  private showPool(): void {
    const { entry } = this;
    const { art, color } = SPIRITS[entry.id - 1]!;
    const isTop = isAtTop(entry);
    this.pool.show(
      art,
      color,
      gainsOf(entry).map(({ attr, gain }, step) => ({
        attr,
        gain: isTop ? 0 : gain,
        isLit: isTop || step < (entry.subLv ?? 0),
      })),
    );
  }

  private showTabs(): void {
    const muted = getDayLocalData<string[]>(KEYS.ZM_MAGIC_DAY, []);
    const seen = getDayLocalData<string[]>(KEYS.ZM_MAGIC, []);
    this._magics.forEach(({ id }, index) => {
      const key = magicKeys[id]!;
      const info = zongMenMgr.getMagicInfo(id);
      const isSelected = index === this._index;
      fill(this, { [`tab${index}/on`]: isSelected });
      const isDue = !!info && zongMenMgr.canRaise(info) && !seen.includes(key) && !muted.includes(key);
      setNodeRedPoint(part(this, `tab${index}`), isDue && !isSelected);
    });
  }

  private showBottom(): void {
    const { entry, title } = this;
    const { baseAttr, next } = gxls.getter.getMagicAttrAndNext(entry);
    Object.entries(baseAttr).forEach(([key, value], index) => {
      const { name, icon, format } = attrLook(key);
      const gain = next[key] && !isAtTop(entry) ? colorStr(` (+${format(next[key])})`, '#63e172') : '';
      fill(this, { [`line${index}/icon`]: { frame: icon }, [`line${index}/text`]: `${name} +${format(value)}${gain}` });
    });
    const costs = stepCosts(entry);
    this.cost.show(costs);
    fill(this, {
      heading: sprintf_g('LYZMMAGIC_0', title, entry.lv ?? 1),
      top: !costs.length,
      btnUp: { show: costs.length > 0, dot: isItemsEnough(costs) },
    });
  }

  private levelUp(): void {
    if (this._isLighting || this.isWaiting) return;
    const { entry } = this;
    const costs = stepCosts(entry);
    if (!costs.length) return gui.tidTip('LYZMMAGIC_6');
    if (!isItemsEnough(costs)) return gui.tidTip('LYZMMAGIC_7');
    this.waitFor(zongMenMgr.magicLevelUp(entry.id));
  }

  private onLevelUp(): void {
    const { entry } = this;
    const steps = stepsOf(entry.id);
    const isLast = !entry.subLv;
    this._isLighting = true;
    this.shengJi.show();
    this.showTabs();
    this.showBottom();
    this.pool.celebrate(isLast ? steps - 1 : entry.subLv! - 1, isLast, () => {
      this._isLighting = false;
      this.showPool();
    });
  }

  private askToReset(): void {
    if (this._isLighting || this.isWaiting) return;
    const { id, lv = 1 } = this.entry;
    if (lv <= 1) return gui.tidTip('LYZMMAGIC_11');
    gui.openLayer('lyZMMagicReset', { id, name: this.title, cb: () => this.waitFor(zongMenMgr.magicReset(id)) });
  }

  private showReminder(): void {
    const key = magicKeys[this.entry.id]!;
    fill(this, {
      'btnMute/txt': sprintf_g('LYZMMAGIC_12', this.title),
      'btnMute/check': getDayLocalData<string[]>(KEYS.ZM_MAGIC_DAY, []).includes(key),
    });
  }

  /** Switches this magic's red dot off for today, or on again. */
  private toggleReminder(): void {
    const key = magicKeys[this.entry.id]!;
    const muted = getDayLocalData<string[]>(KEYS.ZM_MAGIC_DAY, []);
    setDayLocalData(KEYS.ZM_MAGIC_DAY, muted.includes(key) ? muted.filter((other) => other !== key) : [...muted, key]);
    redPointMgr.refresh(SectDot.MAGIC);
    this.showReminder();
  }
}

const nameOf = (txtDesc: number | undefined): string =>
  gxls.getter.getByIdAndName(EXlsName.TXT_DESC, txtDesc)?.name ?? gutil_char('LYZMMAGIC_0');
