import { gutil_char, gxls } from '@/game';
import { ActivityHeaderView, part } from '@/ui';
import type { FigureView } from '@/cards/kit';
import type { TaskClaim } from '../renWuMgr';
import { ETaskType } from '../taskTypes';
import { GrowthList } from './growthList';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityBeginners: void;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** The card whose figure stands above the beginner tasks. */
    beginnerCard: number;
  }
}

const DEFAULT_CARD = 43003;

/** The beginner tasks. Any claim button claims all that are finished. */
export class LyActivityBeginners extends GrowthList {
  cardSpine!: FigureView;

  protected readonly type = ETaskType.NEW_FU_LI;
  protected readonly showsProgress = true;

  override init(): void {
    part(this, 'header', ActivityHeaderView).show({ text: gutil_char('LYACTIVITYBEGINNERS_1') });
    this.cardSpine.show(gxls.getter.getGlobalParamById('beginnerCard') ?? DEFAULT_CARD);
  }

  protected claimOf(): TaskClaim {
    return { type: this.type };
  }
}
