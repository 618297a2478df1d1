import { gutil_char } from '@/game';
import { type ETapButtonGroup, fill, type Layers, part, UIBase, UIType } from '@/ui';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { uiLink } from '@/shell/links/uiLink';
import { RESOURCE_DOTS } from '../trialDots';
import type { PfLLZiYuanFuBenChall } from './pfLLZiYuanFuBenChall';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` is the tab to open: the dungeon's type less one. */
    lyLLZiYuanFuBen: { idx?: number } | void;
  }
}

const LAYER = 'lyLLZiYuanFuBen';

/** The five resource dungeons, each with a tab and a cave of its own. */
export class LyLLZiYuanFuBen extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  page!: PfLLZiYuanFuBenChall;

  override init(parameters: Layers['lyLLZiYuanFuBen']): void {
    const names = gutil_char<string[]>('LYLLZIYUANFUBTN_TABS');
    const tabs = names.map((text, index) => ({ text, dot: RESOURCE_DOTS[(index + 1) as keyof typeof RESOURCE_DOTS] }));
    const { idx = 0 } = parameters ?? {};
    this.tabs.setTabs(tabs, (index) => this.showTab(index), uiLink.check(LAYER, false, idx) ? idx : 0);
    this.tabs.foreach((tab, index) => fill(tab, { '.': { grey: !uiLink.check(LAYER, false, index) } }));
    part(this, 'pfBtnFormation', PfBtnFormation).init();
  }

  override reset(parameters: Layers['lyLLZiYuanFuBen']): void {
    if (parameters?.idx !== undefined) this.tabs.onSelect(parameters.idx);
  }

  private showTab(index: number): boolean {
    if (index && !uiLink.check(LAYER, true, index)) return false;
    const type = index + 1;
    fill(this, {
      bg: { frame: `sprite/landscape/resource${type}` },
      figure: { frame: `sprite/emblem/resource${type}` },
    });
    this.page.init(type);
    return true;
  }
}
