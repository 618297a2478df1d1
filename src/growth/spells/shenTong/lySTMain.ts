import { convertNum, EAudio, EXlsName, gaudio, getTxt, gnet, gutil_char, rowsOf, sprintf_g } from '@/game';
import { fill, part, showRows, UIBase, UIType } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { CostButtonView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { AccountEvent } from '@/startup/account/accountEvents';
import type { ShenTongRow } from '../spellTypes';
import { PfSTItem, PfSTTitle, PfSTXiuLianLvItem } from './shenTongCells';
import { BY_LEVEL, nextStep, ShenTongProto, statusOf, topLevelOf } from './shenTongRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySTMain: void;
  }
}

const allPowers = () => rowsOf(EXlsName.SHEN_TONG);

/**
 * Divine powers: comprehended with their fragments. The lesser ones are deepened with the power points of the smelter, the
 * greater ones with more fragments.
 */
export class LySTMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  /**
   * The level of each comprehended power, by its id; undefined until the server has told it. No other screen reads it, so
   * no manager keeps it.
   */
  private _levels?: Record<number, number>;
  private _selected?: ShenTongRow;

  override init(): void {
    this._selected = allPowers()[0];
    this.on(BagEvent.BAG_CHANGE, () => this.refresh());
    this.on(AccountEvent.LOGIN, this.loadLevels);
    fill(this, { btnSmelt: () => void uiLink.open('lySTRongLian') });
    this.refresh();
    this.loadLevels();
  }

  private loadLevels(): void {
    this.waitFor(gnet.query(ShenTongProto.GET_INFO, {}), ({ data }) => {
      this._levels = data.levels ?? {};
      this.refresh();
    });
  }

  private refresh(hasRisen = false): void {
    gutil_char<string[]>('LYSTMAIN_1').forEach((txt, section) => {
      part(this, `title${section}`, PfSTTitle).init({ txt });
      const powers = allPowers().filter(({ type }) => (type === BY_LEVEL) === (section === 0));
      showRows(part(this, `powers${section}`), powers, (cell, row) => {
        const lv = this._levels?.[row.id] ?? 0;
        const state = { lv, mode: this._levels && 'shenTong', status: statusOf(row, lv) };
        part(cell, '.', PfSTItem).init({ ...row, ...state, cb: () => this.select(row) });
      });
    });
    if (this._selected) this.showPower(this._selected, hasRisen);
  }

  private select(row: ShenTongRow): void {
    this._selected = row;
    this.refresh();
  }

  private showPower(row: ShenTongRow, hasRisen: boolean): void {
    const { id, name, icon } = row;
    const reached = this._levels?.[id] ?? 0;
    const step = nextStep(row, reached);
    fill(this, {
      picture: { frame: `items:${icon}` },
      powerName: getTxt(EXlsName.TXT_ITEM, name),
      desc: getTxt(EXlsName.TXT_ITEM, name, 'desc'),
      gain: {
        show: !!this._levels,
        text: step
          ? sprintf_g('LYSTMAIN_2', getItemNameByID(step.reward[0]), convertNum(step.reward[1]))
          : gutil_char('LYSTMAIN_5'),
      },
      costButton: !!step && !!this._levels,
    });
    const levels = Array.from({ length: topLevelOf(row) }, (_, index) => index + 1);
    showRows(part(this, 'levels'), levels, (cell, lv) => {
      const playAnim = hasRisen && lv === reached;
      part(cell, '.', PfSTXiuLianLvItem).init({ id, lv, idx: lv <= reached ? 0 : 1, playAnim });
    });
    if (!step) return;
    const text = gutil_char(reached ? 'LYSTMAIN_4' : 'LYSTMAIN_3');
    part(this, 'costButton', CostButtonView).show({ costs: step.costs, text, onPay: () => this.levelUp(id) });
  }

  private levelUp(id: number): void {
    if (this.isWaiting) return;
    this.waitFor(gnet.request(ShenTongProto.LV_UP, { id }), ({ data }) => {
      this._levels = data.levels ?? {};
      gaudio.effect(1, EAudio.LEVEL_UP);
      this.refresh(true);
    });
  }
}
