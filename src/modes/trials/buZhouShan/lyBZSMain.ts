/*
 * Shows the mountain's rounds as a list, with the chests of one selected round below it, and
 * starts battles. Everything drawn derives from the run in liLianMgr and the rows in
 * mountainFloors; the layer itself keeps just the selected round. Calls go through select, which
 * redraws both the list and the chests, so a new battle result or a claimed reward needs no other
 * update. The floor maxFloor is the next one to clear: smaller ids are done, and when it has no
 * row the whole mountain is cleared.
 */
import { goodsOf, gui, gutil_char, receiveStatus, sprintf_g } from '@/game';
import { type ETileListView, fill, type Node, part, type TileNode, UIBase, UIType } from '@/ui';
import { leaderOf } from '@/battle/flow/enemySide';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { FigureView } from '@/cards/kit';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { MilestoneBarView } from '@/ui/kit/marks/milestoneBar';
import { PfBaoXiangItemNew } from '@/ui/controls/chests/pfBaoXiangItemNew';
import { isBattlePassShown, powerTextOf } from '../kit/floorInfo';
import { liLianMgr } from '../liLianMgr';
import { TrialDot } from '../trialDots';
import { LiLianEvent } from '../liLianProto';
import { isClaimable, mountainFloors, mountainTeamOf } from '../runs/runFloors';
import type { FloorRow } from '../trialRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBZSMain: void;
  }
}

const Link = { SHOP: 3047, RANKING: 2050, BATTLE_PASS: 3097 };
/** The list's entry for the summit, above the last round. */
const SUMMIT = -1;

/**
 * The defaults describe a run that has not begun, so the screen can be drawn before there is any
 * run data. Fields of the real run override them.
 */
const run = () => ({ maxFloor: 1, curFloor: 1, initFloor: 0, passNum: 0, ...liLianMgr.getBuZhouShan() });
const isAllCleared = () => !mountainFloors.at(run().maxFloor);
/**
 * Uses nearest rather than at, because maxFloor has no row of its own once all floors are cleared.
 */
const currentRound = () => mountainFloors.nearest(run().maxFloor).round;
/**
 * The comparison is strict because maxFloor itself is still to be won. With floors 11 to 20 and
 * maxFloor 14, three are cleared.
 */
const clearedOf = (floors: readonly FloorRow[]) => floors.filter(({ id }) => id < run().maxFloor).length;

/** Mount Buzhou: its rounds as ledges that lead upwards, and the chests of the selected round. */
export class LyBZSMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  sv!: ETileListView<number>;
  chests!: MilestoneBarView;

  private _selected = 1;

  override onInit(): void {
    // A battle may have moved the run to another round, so the view jumps to the current one. A
    // claimed reward, below, keeps the player's selection instead.
    this.on([FightEvent.FIGHT_RESULT, FightEvent.FIGHT_CLOSE], this.showCurrentRound);
    this.on(LiLianEvent.GET_BU_ZHOU_SHAN_FIRST_REWARD, () => this.select(this._selected));
    fill(this, {
      btnFight: () => this.fight(),
      btnReward: () => gui.openLayer('lyBZSRewards'),
      btnShop: () => uiLink.open(Link.SHOP),
      btnRanking: () => uiLink.open(Link.RANKING),
      btnBattlePass: { show: isBattlePassShown(), click: () => uiLink.open(Link.BATTLE_PASS) },
    });
    redPointMgr.setRedPointNode(TrialDot.MOUNTAIN, part(this, 'btnReward'));
    redPointMgr.setRedPointNode('lyLLMain_lySGZCMain_lyBZSMain_battlePass', part(this, 'btnBattlePass'));
    const formationParm = { formationType: EFormationType.BU_ZHOU_SHAN };
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm, cb: () => this.arrangeTeam() });
    this.showCurrentRound();
  }

  private showCurrentRound(): void {
    this.select(currentRound());
    // The rows must be set by select before this, since the index is looked up in the list's own
    // data.
    this.sv.center_to(this.sv.datas.indexOf(this._selected));
  }

  private select(round: number): void {
    this._selected = round;
    // Several floors share a round, so the set reduces them to one entry each. Rounds 1, 2, 3
    // become the rows summit, 3, 2, 1, which puts the start at the bottom.
    const rounds = [...new Set(mountainFloors.all.map((floor) => floor.round))];
    this.sv.setRows([SUMMIT, ...rounds.toReversed()], this.drawRound, { keepPos: true, effect: false });

    const floors = mountainFloors.ofRound(round);
    // Chests exist just for floors with a first reward. Their bout serves as the bar's activity
    // value, the same unit as the number of cleared floors passed as progress.
    const stops = floors.filter(({ firstReward }) => firstReward).map((floor) => ({ ...floor, activity: floor.bout }));
    this.chests.show(clearedOf(floors), stops, (cell, floor) => this.drawChest(cell, floor, stops.at(-1)!.bout));
    // Without a floor left to fight, the button is hidden.
    fill(this, { roundL: sprintf_g('LYBZSMAIN_1', round), btnFight: !isAllCleared() });
  }

  private drawRound(cell: TileNode, round: number, index: number): void {
    // Neighbouring rows lean to opposite sides, which draws the zigzag path.
    part(cell, 'ledge').x = index % 2 ? 90 : -90;
    // Cells are reused for other rows, so both faces are set on every draw, before the summit
    // returns early. The summit has no floors to read below.
    fill(cell, { ledge: round !== SUMMIT, node_over: round === SUMMIT });
    if (round === SUMMIT) return;
    const floors = mountainFloors.ofRound(round);
    // The last floor's team stands for the whole round, in both the figure and the power text.
    const monsterTeam = mountainTeamOf(floors.at(-1)!, run().lead);
    const isLocked = round > currentRound();
    const isDone = clearedOf(floors) === floors.length;
    // Counts the floor now being tried as reached, unlike clearedOf. With floors 11 to 20 and
    // maxFloor 14 the plate gets 4 of 10, while 3 are cleared.
    const boutReached = floors.filter(({ id }) => id <= run().maxFloor).length;
    part(cell, 'figure', FigureView).show(isDone ? null : leaderOf(monsterTeam).cardId);
    fill(cell, {
      ledge: () => this.onRoundTap(round),
      rock: { color: isLocked ? '#7f8a9a' : '#ffffff' },
      plate: {
        frame: round === this._selected ? 'ui:row-on' : 'ui:row',
        dot: floors.some((floor) => isClaimable(floor, run())),
      },
      num1: sprintf_g('LYBZSMAIN_1', round),
      num2: sprintf_g('LYBZSMAIN_2', boutReached, floors.length),
      num3: powerTextOf(monsterTeam),
      fight: !isLocked && !isDone,
      finish: isDone,
      lock: isLocked,
    });
  }

  private drawChest(cell: Node, floor: FloorRow, lastBout: number): void {
    const { maxFloor, receivedIds = [] } = run();
    // Checks the claim again at the tap, as the run may have changed since the chest was drawn. A
    // chest that is not due shows its first item instead, and a tap during a pending request does
    // nothing.
    const cb = () => {
      if (!isClaimable(floor, run())) showItemDetail(goodsOf(floor.firstReward)[0]![0]);
      else if (!this.isWaiting) this.waitFor(liLianMgr.getBuZhouShanReward([floor.id]));
    };
    // The progress passed is maxFloor - 1, the last floor cleared, so a chest counts as reached
    // only after its floor is won.
    const status = receiveStatus(maxFloor - 1, floor.id, receivedIds.includes(floor.id));
    // Positions are measured from the bar's centre. On a bar 600 wide whose last chest is at bout
    // 10, bout 5 sits at 0 and bout 10 at 300, the right end.
    cell.x = this.chests.node.width * (floor.bout / lastBout - 0.5);
    part(cell, '.', PfBaoXiangItemNew).init({ value: sprintf_g('LYBZSMAIN_3', floor.bout), status, cb });
    fill(cell, { '.': { dot: isClaimable(floor, run()) } });
  }

  /**
   * A tap on the current round first selects it, and a tap while it is selected starts the battle.
   * Later rounds are refused with a tip. The tip for a cleared mountain does not end the tap, so
   * its rounds can still be selected.
   */
  private onRoundTap(round: number): void {
    if (isAllCleared()) gui.tidTip('LYBZSMAIN_11');
    if (round > currentRound()) gui.tidTip('LYBZSMAIN_7');
    else if (!isAllCleared() && round === currentRound() && round === this._selected) this.fight();
    else this.select(round);
  }

  private fight(): void {
    const { initFloor, curFloor, passNum } = run();
    const start = () => fightMgr.fight(EFightType.BU_ZHOU_SHAN);
    // Starts at once unless passNum exceeds the floors gained since initFloor. With initFloor 5
    // and curFloor 8, a passNum of 3 starts directly and 4 asks for confirmation first.
    if (initFloor <= 0 || passNum <= curFloor - initFloor) return start();
    gui.confirm(gutil_char('LYBZSMAIN_8'), start);
  }

  /**
   * The formation opens only while the run stands at the first bout of a round. From the second
   * bout on, or on a cleared mountain, a tip explains the refusal.
   */
  private arrangeTeam(): void {
    if (isAllCleared()) gui.tidTip('LYBZSMAIN_11');
    else if (mountainFloors.nearest(run().curFloor).bout > 1) gui.tidTip('LYBZSMAIN_9');
    else gui.openLayer('lyFormationMain', { formationType: EFormationType.BU_ZHOU_SHAN });
  }
}
