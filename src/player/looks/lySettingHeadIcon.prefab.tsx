import { gui } from '@/game';
import { createDialog, part, UIBase } from '@/ui';
import { HeadIconSheet } from './headIconSheet';
import type { Look } from './lookPage';
import { describeIcon, headIconRows, PfSettingHeadIcon } from './pfSettingHeadIcon';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingHeadIcon: void;
  }
}

/** Every icon in table order, without locks or red dots; the server refuses one that the player doesn't own. */
class AllHeadIcons extends PfSettingHeadIcon {
  protected override readonly news = null;

  protected override listLooks(): Look[] {
    return headIconRows().map((row) => ({ id: row.id, isLocked: false, ...describeIcon(row) }));
  }

  protected override wear(id: number) {
    gui.closeLayer('lySettingHeadIcon');
    return super.wear(id);
  }
}

/** A plain choice of the head icon. */
class LySettingHeadIcon extends UIBase {
  override init(): void {
    const page = part(this, 'content', AllHeadIcons);
    createDialog({ host: this, content: page.node, tid: 'LYSETTINGHEADMSG_ICON' });
    page.init();
  }
}

export default (
  <node name="lySettingHeadIcon">
    <LySettingHeadIcon />
    <HeadIconSheet name="content" page={AllHeadIcons} />
  </node>
);
