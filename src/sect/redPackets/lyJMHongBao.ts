/*
 * Runs the window with the two red packet tabs. `init` starts listening for the empty note before
 * it sets up the tabs, whose callback changes pages through `showPage`. Each page loads and draws
 * its own list, and the active one then reports whether it is empty, which shows or hides the note
 * here.
 */
import { gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, fill, type Node, UIBase } from '@/ui';
import { needsSect } from '../needsSect';
import { ZongMenEvent } from '../sectEvents';
import { HongBaoDot } from './jmHongBao';
import type { PfMyHongBao } from './pfMyHongBao';
import type { PfOthersHongBao } from './pfOthersHongBao';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The tab to show first. */
    lyJMHongBao: number | void;
  }
}

/**
 * In the order of the tabs: one index picks a tab's name, its dot and its page.
 */
const DOTS = [HongBaoDot.OTHERS, HongBaoDot.OWN];

/** The red packets of the sect and the player's own ones. */
export class LyJMHongBao extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  others!: PfOthersHongBao;
  own!: PfMyHongBao;
  private readonly _seen = new Set<number>();

  override init(index?: number): void {
    createDialog({ content: this.content, host: this });
    needsSect(this);
    this.on(ZongMenEvent.HONGBAOWITHOUTSHOW, (isEmpty) => fill(this, { noPackets: isEmpty }));
    const names = gutil_char<string[]>('LYJMHONGBAO_1');
    this.tabs.setTabs(
      names.map((text, tab) => ({ text, dot: DOTS[tab]! })),
      (tab) => this.showPage(tab),
      index ?? 0,
    );
  }

  private showPage(index: number): void {
    // The note spoke for the page shown before. The new page reports for itself once it has drawn
    // its list.
    fill(this, { noPackets: false });
    const pages = [this.others, this.own];
    // Comes before the page loads, because a page reports and reacts to a taken share only while
    // its node is active.
    pages.forEach((page, tab) => (page.node.active = tab === index));
    // `init` adds the page's listeners, so it runs on the first visit only. Later visits just ask
    // for the list again.
    if (this._seen.has(index)) pages[index]!.reset();
    else pages[index]!.init();
    this._seen.add(index);
  }
}
