import { EXlsName, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { baseGainOf, type BonusItem, type CultivationBonus, shownBonus } from '../cultivation/cultivationRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLJiaCheng: CultivationBonus;
  }
}

/** Lists the sources of cultivation speed, each with the way to where it is raised. */
export class LyXLJiaCheng extends UIBase {
  content!: Node;
  tabSV!: ETileListView<BonusItem>;
  /** The help panel. */
  tips!: Node;

  override init(bonus: CultivationBonus): void {
    const base = baseGainOf(userMgr.lv);
    const items = bonus.items.filter(({ link }) => !link || uiLink.isOffered(link));
    createDialog({ host: this, content: this.content, tid: 'LYXLJIACHENG_5', rows: this.tabSV });
    this.tabSV.setRows(items, (cell, item) => this.drawItem(cell, item));
    fill(this, {
      btnFormula: () => {
        input.cover();
        this.tips.active = !this.tips.active;
      },
      base: sprintf_g('LYXLJIACHENG_3', base),
      xlSpeed: base + shownBonus(userMgr.lv, bonus) + gutil_char('LYXLJIACHENG_4'),
      xljc: `${bonus.allJc / 100}%`,
    });
  }

  private drawItem(cell: TileNode, { txtDesc, link, jc, jcAbs }: BonusItem): void {
    fill(cell, {
      title: getTxt(EXlsName.TXT_DESC, txtDesc),
      desc: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
      jiacheng: `${gutil_char('LYXLJIACHENG_0')}${jc / 100}%${jcAbs ? ` + ${jcAbs}` : ''}`,
      btnType: { show: link > 0, click: () => this.goTo(link) },
    });
  }

  private goTo(link: number): void {
    if (gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)?.depend === -1) uiLink.open(link);
    else uiLink.goto(link);
    gui.closeLayer(this);
  }
}
