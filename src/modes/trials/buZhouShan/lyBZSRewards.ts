/*
 * Lists the first rewards round by round and claims those that are due. The grouped floors are
 * built once, when the dialog opens, while the claim state is read from liLianMgr at each draw; a
 * redraw with the same rows is therefore enough after a claim or a login. The text, the dots and
 * the tap all rest on isDue, so they agree on what can be claimed.
 */
import { goodsOf, gutil_char, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, ink, type Node, part, type TileNode, UIBase } from '@/ui';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import { AccountEvent } from '@/startup/account/accountEvents';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent } from '../liLianProto';
import { isClaimable, mountainFloors } from '../runs/runFloors';
import type { FloorRow } from '../trialRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBZSRewards: void;
  }
}

const isDue = (floor: FloorRow) => isClaimable(floor, liLianMgr.getBuZhouShan());

/** The floors with a first reward, a list for each round. */
function rewardRounds(): FloorRow[][] {
  const floors = mountainFloors.all.filter(({ firstReward }) => firstReward);
  // The set keeps the rounds in the order in which the floors list them, and each group keeps its
  // floors in order too.
  return [...new Set(floors.map(({ round }) => round))].map((round) => floors.filter((floor) => floor.round === round));
}

/**
 * A due reward takes precedence over the distance to the next one. That distance includes the
 * floor now being tried: with maxFloor 4 and the next reward on floor 6, floors 4, 5 and 6 remain,
 * so the text gets 3. If no such floor is left, the last text applies.
 */
function stateOf(floors: readonly FloorRow[], maxFloor: number): string {
  if (floors.some(isDue)) return gutil_char('LYBZSREWARDS_3');
  const next = floors.find(({ id }) => id >= maxFloor);
  return next ? sprintf_g('LYBZSREWARDS_5', next.id - maxFloor + 1) : gutil_char('LYBZSREWARDS_4');
}

/** Every first reward of Mount Buzhou. A tap on one that is due claims all of its round. */
export class LyBZSRewards extends UIBase {
  content!: Node;
  sv!: ETileListView<FloorRow[]>;

  override onInit(): void {
    const rounds = rewardRounds();
    createDialog({ content: this.content, host: this, tid: 'LYPASSREWARD_TITLE' });
    const redraw = () => this.sv.setRows(rounds, this.drawRound, { keepPos: true });
    this.on([LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD, AccountEvent.LOGIN], redraw);
    // The column labels take their bouts from the first round, so they suit the other rounds as
    // long as those reward the same bouts.
    part(this, 'header').children.forEach((label, index) =>
      fill(label, { '.': sprintf_g('LYBZSREWARDS_6', rounds[0]?.[index]?.bout) }),
    );
    this.sv.setRows(rounds, this.drawRound);
    // Opens at the first round with something to claim. With none, findIndex gives -1, which is
    // raised to 0 for the top of the list.
    this.sv.scroll_to(
      Math.max(
        0,
        rounds.findIndex((floors) => floors.some(isDue)),
      ),
    );
  }

  private drawRound(cell: TileNode, floors: FloorRow[]): void {
    const { maxFloor = 1, receivedIds = [] } = liLianMgr.getBuZhouShan() ?? {};
    // Takes one item from each floor, so that an item's index is also its floor's index. The taps
    // and the marks below rely on this.
    const goods = floors.map(({ firstReward }) => goodsOf(firstReward)[0]!);
    const onTap = (index: number) => {
      // An item that is not due shows its details. One that is due sends the ids of every due
      // floor in the row in a single request, and nothing is sent while an earlier request is
      // pending.
      if (!isDue(floors[index]!)) showItemDetail(goods[index]![0]);
      else if (!this.isWaiting) this.waitFor(liLianMgr.getBuZhouShanReward(floors.filter(isDue).map(({ id }) => id)));
    };
    const row = part(cell, 'items', GoodsRowView);
    row.show(goods, { onTap });
    // The cells are marked after show has put the goods in the row, as the marks belong to the
    // items just drawn.
    row.cells.forEach((item, index) =>
      fill(item, { received: receivedIds.includes(floors[index]!.id), '.': { dot: isDue(floors[index]!) } }),
    );
    fill(cell, {
      round: sprintf_g('LYBZSREWARDS_7', floors[0]!.round),
      state: { text: stateOf(floors, maxFloor), color: floors.some(isDue) ? ink.darkGood : ink.darkFaint },
    });
  }
}
