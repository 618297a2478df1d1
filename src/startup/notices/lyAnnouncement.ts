import { UIBase } from '@/ui/frame/base/uiBase';
import { createDialog } from '@/ui/frame/dialogs/frames';
import type { Node } from '@/engine/node';
import type { Label } from '@/engine/text/label';
import type { RichText } from '@/engine/text/richText';
import type { ScrollView } from '@/engine/widgets/scrollView';
import type { ETileListView } from '@/ui/controls/list/eTileListView';
import { showTitles } from '../titleList';

/** News of the game's makers. */
export interface Announcement {
  title: string;
  /** Rich text. */
  content: string;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyAnnouncement: Announcement[];
  }
}

export class LyAnnouncement extends UIBase {
  content: Node | null = null;
  svTitle: ETileListView<Announcement> | null = null;
  svContent: ScrollView | null = null;
  lbDesc: RichText | null = null;
  contentTitle: Label | null = null;
  page: Node | null = null;
  /** Says that there is no news, in place of all else. */
  empty: Node | null = null;

  private jsonText: Announcement[] = [];

  override init(announcements: Announcement[]): void {
    createDialog({ content: this.content!, host: this, tid: 'LYANNOUNCEMENT_0' });
    // Who has none stored hands over an empty record.
    this.jsonText = Array.isArray(announcements) ? announcements : [];
    const hasNews = this.jsonText.length > 0;
    this.empty!.active = !hasNews;
    this.page!.active = this.svTitle!.node.active = hasNews;
    showTitles(
      this.svTitle!,
      this.jsonText,
      ({ title }) => title,
      (news) => this.choose(news),
    );
  }

  private choose({ title, content }: Announcement): void {
    this.contentTitle!.text = title;
    this.lbDesc!.text = content;
    this.svContent!.scrollToTop();
  }
}
