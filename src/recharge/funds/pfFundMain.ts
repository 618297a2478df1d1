import { gutil_char } from '@/game';
import { type ETapButtonGroup, fill, instantiate, type Node, part, TapPage } from '@/ui';
import type { PrefabElement } from '@/ui/kit';
import { uiLink } from '@/shell/links/uiLink';
import { fundTabs } from './fundTabs';

/** The recharge screen's tab with the funds and the level passes, which have a row of tabs of their own. */
export class PfFundMain extends TapPage {
  tabs!: ETapButtonGroup;
  content!: Node;
  /** The prefabs of the pages, by name. */
  pages: Record<string, PrefabElement> = {};

  override init(): void {
    const names = gutil_char<string[]>('PFFUNDMAIN_TABS');
    const tabs = fundTabs.map(({ redKey }, index) => ({ text: names[index]!, dot: redKey }));
    this.tabs.setTabs(tabs, (index) => this.showPage(index));
    this.tabs.foreach((tab, index) => fill(tab, { '.': { grey: !uiLink.checkLink(fundTabs[index]!.link) } }));
  }

  private showPage(index: number): boolean {
    const { layerName, link, ext } = fundTabs[index]!;
    if (!uiLink.checkLink(link, true)) return false;
    const existing = this.content.childByName(layerName);
    const page = existing ?? instantiate(this.pages[layerName]!);
    if (!existing) this.content.addChild(page);
    for (const child of this.content.children) child.active = child === page;
    part(page, '.', TapPage)[existing ? 'onTap' : 'init']({}, index, ext);
    return true;
  }
}
