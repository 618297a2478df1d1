import { createDialog, type ETileListView, type Label, type Node, type RichText, type ScrollView, UIBase } from '@/ui';
import { showTitles } from '../titleList';

/** An announcement from the game's operators. */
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

const EMPTY_HEIGHT = 200;

export class LyAnnouncement extends UIBase {
  content!: Node;
  svTitle!: ETileListView<Announcement>;
  svContent!: ScrollView;
  lbDesc!: RichText;
  contentTitle!: Label;
  page!: Node;
  /** The note shown instead of the content when there are no announcements. */
  empty!: Node;

  private jsonText: Announcement[] = [];

  override init(announcements: Announcement[]): void {
    // Callers pass an empty record if no announcements are stored.
    this.jsonText = Array.isArray(announcements) ? announcements : [];
    const hasNews = this.jsonText.length > 0;
    if (!hasNews) this.content.height = EMPTY_HEIGHT;
    createDialog({ content: this.content, host: this, tid: 'LYANNOUNCEMENT_0' });
    this.empty.active = !hasNews;
    this.page.active = this.svTitle.node.active = hasNews;
    showTitles(
      this.svTitle,
      this.jsonText,
      ({ title }) => title,
      (news) => this.choose(news),
    );
  }

  private choose({ title, content }: Announcement): void {
    this.contentTitle.text = title;
    this.lbDesc.text = content;
    this.svContent.scrollToTop();
  }
}
