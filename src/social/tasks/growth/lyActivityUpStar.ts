import { gutil_char } from '@/game';
import { ActivityHeaderView, fill, part } from '@/ui';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { uiLink } from '@/shell/links/uiLink';
import type { ListRecord } from '../records/taskLists';
import type { TaskClaim } from '../renWuMgr';
import { ETaskType } from '../taskTypes';
import { GrowthList } from './growthList';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityUpStar: void;
  }
}

/** The tasks for raising a card's stars, with a way to the first-recharge offer. */
export class LyActivityUpStar extends GrowthList {
  protected readonly type = ETaskType.UP_STAR;
  protected readonly showsProgress = false;

  override init(): void {
    part(this, 'header', ActivityHeaderView).show({ text: gutil_char('LYACTIVITYUPSTAR_1') });
    fill(this, { btnOffer: () => this.goToFirstShopping() });
  }

  protected claimOf({ id }: ListRecord): TaskClaim {
    return { id };
  }

  private goToFirstShopping(): void {
    if (chongZhiMgr.checkXRSCValid(true)) uiLink.goto('lyActivityXRSC');
  }
}
