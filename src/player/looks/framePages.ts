import { EXlsName, getTxt, gutil_char, gxls, sprintf_g } from '@/game';
import { type Node, part } from '@/ui';
import { PLAIN_FRAME } from '@/config/lookups/icons';
import { additionalMgr } from '@/growth/additional/additionalMgr';
import type { FrameRow } from '@/growth/additional/lookRows';
import { NewMark } from '@/growth/additional/newMarks';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { DEFAULT_BUBBLE, PfChatBubbleBg } from '@/social/chat/pfChatBubbleBg';
import { PfHeadInfo } from '../head';
import { userMgr } from '../userMgr';
import { type Look, LookPage } from './lookPage';

export const BUBBLE_TEXT = { width: 92, height: 44 };

/** The owned frames first. */
function frameLooks(
  rows: Readonly<Record<string, FrameRow>> | undefined,
  names: typeof EXlsName.TXT_HEAD_ICON_FRAME | typeof EXlsName.TXT_BUBBLE_FRAME,
  owned: readonly { id: number }[],
): Look[] {
  return Object.values(rows ?? {})
    .map(({ id, para, link }) => ({
      id,
      link,
      name: getTxt(names, id),
      desc: para ? sprintf_g('LYSETTINGHEADMSG_ITEM', getItemNameByID(para)) : gutil_char('LYSETTINGHEADMSG_FREE'),
      isLocked: !owned.some((frame) => frame.id === id),
    }))
    .toSorted((a, b) => Number(a.isLocked) - Number(b.isLocked));
}

/** The frames around the head icon. */
export class PfAvatarFrame extends LookPage {
  protected readonly key = 'headIconFrame';
  protected readonly news = { mark: NewMark.HEAD_ICON_FRAME, dot: 'pfMainUIRoot_pfSettingUser_pfSettingHeadIconFrame' };

  protected get wornId(): number {
    return userMgr.getUserDataByKey(this.key)?.id ?? PLAIN_FRAME;
  }

  /** The head icon may have changed on its own page. */
  onTap(): void {
    this.select(this.wornId);
  }

  protected listLooks(): Look[] {
    const rows = gxls.getter.getConfigByName(EXlsName.HEAD_ICON_FRAME);
    return frameLooks(rows, EXlsName.TXT_HEAD_ICON_FRAME, additionalMgr.getHeadIconFrames());
  }

  protected drawPicture(picture: Node, id: number): void {
    part(picture, 'pfHeadInfo', PfHeadInfo).init({ icon: userMgr.getUserDataByKey('icon'), headIconFrame: id });
  }

  protected wear(id: number) {
    return userMgr.setHeadIconFrame(id);
  }
}

/** The bubbles around the player's chat lines. */
export class PfChatFrame extends LookPage {
  protected readonly key = 'bubbleFrame';
  protected readonly news = { mark: NewMark.BUBBLE_FRAME, dot: 'pfMainUIRoot_pfSettingUser_pfSettingBubbleFrame' };

  protected get wornId(): number {
    return userMgr.getUserDataByKey(this.key)?.id ?? DEFAULT_BUBBLE;
  }

  protected listLooks(): Look[] {
    const rows = gxls.getter.getConfigByName(EXlsName.BUBBLE_FRAME);
    const looks = frameLooks(rows, EXlsName.TXT_BUBBLE_FRAME, additionalMgr.getBubbleFrames());
    return looks.filter(({ id }) => id >= DEFAULT_BUBBLE);
  }

  protected drawPicture(picture: Node, id: number): void {
    part(picture, 'desBg', PfChatBubbleBg).setValue({ size: BUBBLE_TEXT, bubbleId: id });
  }

  protected wear(id: number) {
    return userMgr.setBubbleFrame(id);
  }
}
