/*
 * Shows where a heart demon battle stands in its round and gathers the goods that the bouts pay. A
 * reward event claims the notice, adds its goods to the total and sends icons flying; after the
 * flight goOn either calls fightMgr.showResult or opens the round's reward popup. In the second
 * case the popup's close event makes that call, so the fight waits for the player.
 */
import { getItemIconByID, showRewardsByLY, sprintf_g } from '@/game';
import { copyNode, fill, part, tween, UIBase } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { GoodsRowView } from '@/items/kit';
import { liLianMgr } from '../liLianMgr';
import { type FloorReward, LiLianEvent } from '../liLianProto';
import { xinMoFloors } from '../runs/runFloors';
import { PfStageRewardItem } from '../stages/pfStageRewardItem';
import { HEART_DEMONS } from '../stages/stageTasks';

export const BOUTS = [1, 2, 3, 4, 5];
const FLIGHT_SECONDS = 1;

/** The round and bout of a heart demon battle, and what the round has paid. It holds the run while goods fly in. */
export class PfFightTitleXinMo extends UIBase {
  /**
   * Set by reset and read by goOn, which must know whether the bout just won was the round's last.
   */
  private _bout = 1;
  /** The round's goods by item id. */
  private readonly _rewardInfo = new Map<number, number>();
  /** The round's reward pop-up is open. */
  private readyReward = false;

  private get roundGoods() {
    return [...this._rewardInfo].map(([id, num]) => ({ id, num }));
  }

  override init(): void {
    this.on(LiLianEvent.XIN_MO_FIGHT_REWARD, this.onFloorReward);
    this.on('EVENT_UI_CLOSE', ({ name }) => {
      // The event reports other layers too, and lyShowReward may have been opened elsewhere, so
      // both the name and the flag must fit. Lowering the flag first keeps a second close from
      // moving the fight on again.
      if (name !== 'lyShowReward' || !this.readyReward) return;
      this.readyReward = false;
      fightMgr.showResult(EFightType.XIN_MO);
    });
    part(this, 'pfStageRewardItem', PfStageRewardItem).init(HEART_DEMONS);
    this.reset();
  }

  override reset(): void {
    const { round, bout } = xinMoFloors.nearest(fightMgr.current?.req.id ?? liLianMgr.getXinMo()?.curFloor);
    this._bout = bout;
    // Goods add up over the bouts, so the total is emptied at the first one; emptying it on each
    // reset would leave the popup with the last bout's goods alone.
    if (bout === 1) this._rewardInfo.clear();
    // Bout 1 gives 0, bout 3 gives 2 / 4 = 0.5 and bout 5 gives 1, so the bar ends at the disc of
    // the current bout.
    fill(this, { lbTitle: sprintf_g('LYFIGHT_9', round), pb: { progress: (bout - 1) / (BOUTS.length - 1) } });
    for (const each of BOUTS) fill(this, { [`lb${each}`]: { color: each <= bout ? '#65c363' : '#ffffff' } });
    this.showGoods();
  }

  private showGoods(): void {
    part(this, 'panelReward', GoodsRowView).show(this.roundGoods);
  }

  private onFloorReward(notice: FloorReward): void {
    // The controller reads this flag right after emitting and shows the result itself if it is
    // unset, so it must be raised here and not after the flight.
    notice.isShown = true;
    notice.reward.forEach(({ id, num }, index) => {
      this._rewardInfo.set(id, (this._rewardInfo.get(id) ?? 0) + num);
      this.fly(id, index);
    });
    // The wait equals the icon's two moves, 0.4 and 0.6 of FLIGHT_SECONDS. Without goods nothing
    // flies, and the delay is 0.
    this.scheduleOnce(() => this.goOn(), notice.reward.length ? FLIGHT_SECONDS : 0);
  }

  /** An icon rises from one of the enemy's places and flies to the round's goods. */
  private fly(id: number, index: number): void {
    const { x, y } = part(this, 'panelReward');
    const icon = copyNode(part(this, 'flowItem'));
    this.node.addChild(icon);
    fill(icon, { '.': { show: true, frame: getItemIconByID(id) } });
    // Starting places form three columns and two rows: index 4 gives x 0 and y -580, and index 6
    // falls back on the place of index 0.
    icon.setPosition(180 * ((index % 3) - 1), -420 - 160 * (Math.floor(index / 3) % 2));
    tween(icon)
      .to(0.4 * FLIGHT_SECONDS, { y: icon.y + 30 }, { easing: 'sineOut' })
      .to(0.6 * FLIGHT_SECONDS, { x, y }, { easing: 'sineIn' })
      .call(() => icon.destroy())
      .start();
  }

  private goOn(): void {
    this.showGoods();
    // Raised before the popup opens, so that its closing finds the flag set. A round that paid
    // nothing skips the popup.
    this.readyReward = this._bout === BOUTS.length && this._rewardInfo.size > 0;
    if (this.readyReward) showRewardsByLY(this.roundGoods);
    else fightMgr.showResult(EFightType.XIN_MO);
  }
}
