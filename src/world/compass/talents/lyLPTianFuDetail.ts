/*
 * Shows one talent and sends the request to raise it. `init` draws the talent passed at opening,
 * and world data or a raise then redraws it with the level read again from the manager. The button
 * leads to `raise`, which leaves the redraw to those events.
 */
import { EXlsName, getTxt, gui, gutil_char, sprintf, sprintf_g } from '@/game';
import { CostLineView } from '@/items/kit';
import { fill, part, UIBase, UIType } from '@/ui';
import { WanJieEvent } from '../../worldEvents';
import { levelOf, talentCost } from '../compassRules';
import { LuoPanEvent, type Talent } from '../compassTypes';
import { luoPanMgr } from '../luoPanMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLPTianFuDetail: Talent;
  }
}

/** One talent with its present and next effect, and the button that raises it. */
export class LyLPTianFuDetail extends UIBase {
  protected override _uiType = UIType.NORMAL;

  override init(talent: Talent): void {
    // The talent passed in is a snapshot whose level goes stale, so the level alone is looked up
    // again by id.
    const refresh = () => this.draw({ ...talent, lv: levelOf(luoPanMgr.tianFuInfo, talent.id) });
    this.on(WanJieEvent.WORLD_DATA, refresh);
    this.on(LuoPanEvent.SHENG_JI, () => {
      refresh();
      gui.tidTip('PFSMCARDDETAILATTR_2');
    });
    this.draw(talent);
  }

  private draw(talent: Talent): void {
    const { lv, levelMax, numAdd, txtDesc, icon } = talent;
    const isHighest = lv >= levelMax;
    // The effect grows evenly with the level: 5 a level gives 15 at level 3.
    const effectAt = (level: number) => sprintf(getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'), numAdd * level);
    fill(this, {
      sIcon: { frame: `items:${icon}` },
      lbName: getTxt(EXlsName.TXT_DESC, txtDesc),
      lbLv: sprintf_g('LYLPTIANFUDETAIL_0', `${lv}/${levelMax}`),
      lbCurEffect: lv ? effectAt(lv) : gutil_char('LYLPTIANFUDETAIL_2'),
      lbNextEffect: isHighest ? gutil_char('LYLPTIANFUDETAIL_3') : effectAt(lv + 1),
      btnActive: { disabled: isHighest, click: () => this.raise(talent) },
    });
    part(this, 'cost', CostLineView).show(isHighest ? [] : [talentCost(talent, lv)]);
  }

  private raise({ id, talentPre }: Talent): void {
    if (this.isWaiting) return;
    // The preceding talent is checked before the cost, so a locked talent gives its own tip
    // whatever the player holds.
    if (!luoPanMgr.tianFuCanUpdate(talentPre)) return gui.tidTip('LYLPTIANFUDETAIL_1');
    if (part(this, 'cost', CostLineView).check()) this.waitFor(luoPanMgr.requestTalent(id));
  }
}
