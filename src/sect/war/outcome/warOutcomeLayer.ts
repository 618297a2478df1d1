import { gui, gutil_char } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import type { ResponseOf } from '@/core/events/reply';
import { zmIconById } from '../../sectHelpers';
import { zongMenMgr } from '../../zongMenMgr';
import type { ZMWarProto } from '../warProto';
import { zMWarMgr } from '../zMWarMgr';

export type Settlement = ResponseOf<typeof ZMWarProto.GETSETTLEINFO>;

/** Shows the settlement that the manager holds. Closing it leaves the war's map. */
export abstract class WarOutcomeLayer extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  /** The sentence about the outcome, as rich text. */
  protected abstract describe(settlement: Settlement): string;

  override init(): void {
    const { settleInfo } = zMWarMgr;
    const rewards = (settleInfo?.reward ?? []).flatMap(({ id, num }) => (id ? [{ id, num }] : []));
    part(this, 'panelReward', GoodsRowView).show(rewards);
    fill(this, {
      crest: { frame: zmIconById(zongMenMgr.icon) },
      tip: gutil_char('sameless_35'),
      desc: settleInfo ? this.describe(settleInfo) : '',
      btn: () => gui.openLayer('lyZMWarRecord'),
      btnClose: () => gui.closeLayer(this),
    });
  }

  override onClose(): void {
    zMWarMgr.settleInfo = undefined;
    zMWarMgr.closeAllLy();
  }
}
