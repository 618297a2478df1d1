/*
 * Shows the bout being fought and the first reward that comes next, and lets the player claim it
 * without leaving the battle. Both parts are redrawn by reset, at the start and after each claim,
 * so the panel moves on to the following reward by itself.
 */
import { goodsOf, gutil_char, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { GoodsRowView } from '@/items/kit';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { isClaimable, mountainFloors } from '../runs/runFloors';

/** The bout of a battle on Mount Buzhou, and the next first reward, which can be claimed here. */
export class PfFightTitleBuZhouShan extends UIBase {
  override init(): void {
    this.on(LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD, this.reset);
    this.reset();
  }

  override reset(): void {
    const run = liLianMgr.getBuZhouShan();
    // The floor of the running battle comes first, and the run's own floor stands in when there is
    // no battle.
    const { id, round, bout } = mountainFloors.nearest(fightMgr.current?.req.id ?? run?.curFloor);
    // Takes the first reward not yet received, whether or not it can be claimed already.
    const next = mountainFloors.all.find((floor) => floor.firstReward && !run?.receivedIds?.includes(floor.id));
    fill(this, { numL: sprintf_g('LYBZSMAIN_4', `${bout}/${mountainFloors.ofRound(round).length}`), prize: !!next });
    if (!next) return;

    const isDue = isClaimable(next, run);
    const claim = () => this.isWaiting || this.waitFor(liLianMgr.getBuZhouShanReward([next.id]));
    // Shows a single item. It reacts to a tap only when due, and claim sends nothing while a
    // request is pending.
    part(this, 'rewardN', GoodsRowView).show(goodsOf(next.firstReward).slice(0, 1), {
      onTap: isDue ? claim : undefined,
    });
    fill(this, {
      anim: isDue,
      rewardDesc: isDue ? gutil_char('LYBZSMAIN_6') : sprintf_g('LYBZSMAIN_5', next.id - id + 1),
    });
  }
}
