/*
 * Fills the three places from the ranking it is opened with, and shows when that contest began.
 */
import { fill, type Layers, part, UIBase } from '@/ui';
import { PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import type { RankBlock } from '@/social/ranking/rankData';
import { xdzdMgr } from '../xdzdMgr';
import { XdzdUtils } from '../xdzdUtils';
import { contestDate } from '../contestDate';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** The start of the contest, and its best three. */
    lyXDZDPopRank: { ranking: RankBlock; timeTs?: number };
  }
}

/** The result of a contest, shown once on the day after it. */
export class LyXDZDPopRank extends UIBase {
  override init({ ranking: { ranking = [] }, timeTs = XdzdUtils.getLastTime() }: Layers['lyXDZDPopRank']): void {
    // Noted at opening, not at closing, and with the same time that the pop-up shows.
    xdzdMgr.noteRankSeen(timeTs);
    fill(this, { lb_time: contestDate(timeTs) });
    part(this, 'places').children.forEach((place, index) => {
      const row = ranking[index];
      // With two rows in the ranking the third place is hidden, and the return below leaves its
      // contents untouched. A row without user info still shows its place, with an empty name.
      place.active = !!row;
      if (!row) return;
      const { userInfo } = row;
      part(place, 'pfHeadInfo', PfHeadInfo).init(userInfo ?? {});
      fill(place, { name: userInfo?.name ?? '', lv: levelNameOf(userInfo?.lv) });
    });
  }
}
