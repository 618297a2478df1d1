/*
 * Draws sticks one at a time and plays each result before the screen shows its effect. `draw`
 * checks the event, the sticks left and the cost, then sends the request, and the reply's index
 * picks the stick for `reveal`. Until that animation ends, `isWaiting` and then `_isLoading` hold
 * back `refresh` and `showCost`, which events may call at any moment. The end of `reveal` must
 * therefore clear the flag and refresh, or the screen would stay behind the data.
 */
import { convertNum, getItemIconByID, getNumById, gnet, gutil_char, gxls, showRewardsByLY } from '@/game';
import { copyNode, fill, type Node, part, Skeleton, stopTweens, tween, UIBase, UIType } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource, showItemDetail } from '@/items/cells/showItemDetail';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import { activityNormal } from '../normal/activityNormal';
import { EStickKind, type Stick, sticks } from './bossEventRules';
import { checkRunning } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSDrawLots: void;
  }
}

/** The first row hangs in an arc, and the second one below it. */
const PLACES = [[-237, 550], [-119, 541], [0, 537], [119, 541], [237, 550]] as const; // prettier-ignore
const ROW_HEIGHT = 352;
const SWAY = { easing: 'sineInOut' } as const;

/** The skeleton, its animation and its label, by kind of stick. */
const results = {
  [EStickKind.LOWER]: { spine: 'xiaSpine', animation: 'animation_3', label: 'lb102b' },
  [EStickKind.MIDDLE]: { spine: 'zhongSpine', animation: 'animation_2', label: 'lb1022c' },
  [EStickKind.UPPER]: { spine: 'shangSpine', animation: 'animation_1', label: 'lb102a' },
} as const;
/**
 * Seconds from the start of the animation until the stick's kind fades in.
 */
const LABEL_DELAY = 1.5;

/**
 * The list is indexed by the kind itself, so LOWER reads entry 1.
 */
const kindName = (kind: EStickKind) => gutil_char<string[]>('LYACTIVITYSYXSDRAWLOTS_2')[kind]!;

/** The oracle: ten sticks, each with a prize that is drawn once. */
export class LyActivitySYXSDrawLots extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  item!: Node;

  /** A drawn stick is being shown. */
  private _isLoading = false;
  /**
   * One slip for each stick, at the stick's index. They are made at the first refresh and reused
   * by later ones.
   */
  private readonly slips: Node[] = [];

  override init(): void {
    const { CHANGE, DATA, REFRESH_SYXS_TURNTABLE } = NormalActivityEvent;
    this.on([ActivityEvent.GET_ACTIVITY, DATA, CHANGE, REFRESH_SYXS_TURNTABLE], this.refresh);
    // A change in the bag touches only the number of coins owned, so the sticks and their swing
    // are left alone.
    this.on(BagEvent.BAG_CHANGE, this.showCost);
    fill(this, { btnDrawLots: () => this.draw() });
    this.refresh();
  }

  /** The server's push precedes its reply, so nothing changes until the drawn stick has been shown. */
  private refresh(): void {
    if (this.isWaiting || this._isLoading) return;
    const { num, receivedIds } = activityNormal.getTurnTableData();
    // With a guarantee of 7 and 3 draws made, for example, 4 are left. From the 7th draw on it
    // stays at 0, and the text `doubble` takes the counter's place.
    const left = Math.max((gxls.getter.getActivityParam().syxsGuarantee ?? 0) - num, 0);
    fill(this, {
      doubbleNum: left ? convertNum(left) : '',
      bg3: left > 0,
      doubble: !left,
      specialNum: convertNum(sticks().length - num),
    });
    this.showCost();
    sticks().forEach((stick, index) => this.drawStick(index, stick, receivedIds.includes(index)));
  }

  private get cost() {
    // The price depends on how many draws have been made. A `num` of 0 in the result means that
    // the draw is free.
    return activityNormal.getSpendDataByNum(activityNormal.getTurnTableData().num);
  }

  private get isEmpty(): boolean {
    return activityNormal.getTurnTableData().num >= sticks().length;
  }

  private showCost(): void {
    if (this.isWaiting || this._isLoading) return;
    const { id, num } = this.cost;
    fill(this, {
      spend: !this.isEmpty,
      'spend/free': !num,
      'spend/icon': { show: num > 0, frame: num ? getItemIconByID(id) : null },
      'spend/num': num ? `${convertNum(getNumById(id))}/${convertNum(num)}` : '',
      btnDrawLots: { grey: this.isEmpty },
    });
  }

  private drawStick(index: number, [item, num, , kind]: Stick, isDrawn: boolean): void {
    const slip = (this.slips[index] ??= this.hang(index));
    fill(slip, {
      bgs: { frame: `sprite/bossEvent/stick${kind}` },
      name: kindName(kind),
      special: kind === EStickKind.UPPER,
      num: convertNum(num),
      icon: { frame: getItemIconByID(item), click: () => showItemDetail(item) },
      '.': { grey: isDrawn },
    });
    // Each refresh comes through here, and an undrawn slip swings forever. Without the stop and
    // the reset, a new swing would be added to the old one and start from a slant.
    stopTweens(slip);
    slip.angle = 0;
    // A random start between 0.1 and 0.4 seconds keeps the slips from swinging in step.
    const swing = tween(slip).delay(isDrawn ? 0 : 0.1 + 0.3 * Math.random());
    // A drawn stick swings out once and comes to rest at 0. The others go on between -3 and 3.
    swing.to(1, { angle: -3 }, SWAY).to(1, { angle: isDrawn ? 0 : 3 }, SWAY);
    (isDrawn ? swing : swing.repeatForever()).start();
  }

  private hang(index: number): Node {
    const slip = copyNode(this.item);
    const [x, y] = PLACES[index % PLACES.length]!;
    // Index 7, for example, takes place 7 % 5 = 2 in the second row: x 0 and y 537 - 352 = 185.
    slip.setPosition(x, index < PLACES.length ? y : y - ROW_HEIGHT);
    // The template is inactive, and so its copy has to be switched on.
    slip.active = true;
    this.content.addChild(slip);
    return slip;
  }

  private draw(): void {
    if (this.isWaiting || this._isLoading || !checkRunning(activityNormal.getTurnTableData().endTs) || this.isEmpty)
      return;
    const { id, num } = this.cost;
    // A free draw skips this test. Otherwise too few coins lead to the item's sources, and no
    // request is sent.
    if (num && getNumById(id) < num) return gotoItemSource({ id });
    // A reply whose index matches no stick only refreshes. A refusal does so too, because events
    // that came during the wait were ignored.
    this.waitFor(
      gnet.request(NormalActivityProto.GET_SYXS_TURNTABLE, {}),
      ({ data: { idx = -1, reward } }) => (sticks()[idx] ? this.reveal(sticks()[idx]![3], reward) : this.refresh()),
      () => this.refresh(),
    );
  }

  private reveal(kind: EStickKind, reward: Parameters<typeof showRewardsByLY>[0]): void {
    // Set first, so that events during the animation can't grey the stick or change the counters
    // early.
    this._isLoading = true;
    fill(this, { result: true });
    // Exactly one skeleton is shown. The labels are all hidden again, since an earlier draw may
    // have left one visible.
    for (const each of Object.values(results))
      fill(this, { [each.spine]: each === results[kind], [each.label]: false });
    const { spine, animation, label } = results[kind];
    this.scheduleOnce(() => {
      const text = part(this, label);
      fill(text, { '.': kindName(kind) });
      text.active = true;
      // Starts transparent, so that the name fades in instead of popping up.
      text.opacity = 0;
      tween(text).to(0.25, { opacity: 255 }).start();
    }, LABEL_DELAY);
    part(this, spine, Skeleton).play(animation, false, () => {
      // Cleared before `refresh`, which would otherwise return at once. The overlay goes first,
      // then the reward opens, and the refresh catches up with what was held back.
      this._isLoading = false;
      fill(this, { result: false });
      if (reward?.length) showRewardsByLY(reward);
      this.refresh();
    });
  }
}
