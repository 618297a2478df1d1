import { gd, getItemIconByID, gui, gxls, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { Glow, ink, type Place, size, Sprite, Text } from '@/ui/kit';
import { convertSecondToTime } from '@/core/text/durations';
import type { MountainTree } from '@/net/proto/messages';
import { dtMgr } from '../dongTianMgr';
import type { Pull } from '../veinStore';
import { ETreeStatus } from '../veinTypes';

/** A tree slides over this way, and its ropes reach this far at their full length. */
const [WAY, ROPE, SLACK] = [220, 230, 0.2];
/** The distance of the ropes' knots from the tree's middle. */
const KNOT = 62;
const [OWNERS_LIGHT, ROBBERS_LIGHT] = ['#ffe08a', '#ff6a4a'];

export interface TreePlace {
  /** The tree's kind. */
  id?: number;
  idx: number;
  /** When the slot changes next. */
  time?: number;
  status: ETreeStatus;
}

/** One tree of a mountain with the ropes at which both sides pull. */
export class PfDTItem extends UIBase {
  private place: TreePlace | undefined;
  private tree: MountainTree | undefined;
  private pull: Pull | undefined;
  /** The tree is lost at this value, and won at 0. */
  private maxValue = 0;

  override onInit(): void {
    this.schedule(this.tick, 1);
  }

  override init(place: TreePlace): void {
    const row = dtMgr.getResources(place.id);
    if (!row) return;
    const { idx, status } = place;
    this.place = place;
    this.tree = dtMgr.getTreeFromIdx(status, idx);
    this.pull = dtMgr.getMountainPull(idx, status);
    this.maxValue = 2 * row.time;
    const [[item] = [0]] = row.resources;
    fill(this, {
      crown: { frame: `veins:tree-${row.level}` },
      fruit: { frame: getItemIconByID(item) },
      level: sprintf_g('LYLPTIANFUDETAIL_0', row.level),
      body: () => this.open(),
      ownRope: !!this.pull?.self,
      otherRope: !!this.pull?.target,
    });
    this.slide(this.pull?.value ?? 0);
    this.tick();
  }

  getTime(): number {
    return this.place?.time ?? 0;
  }

  /** A value of 0 means that nobody has pulled yet. */
  private slide(value: number): void {
    const share = Math.min(Math.max(value || this.maxValue / 2, 0), this.maxValue) / this.maxValue;
    const y = share * WAY - WAY / 2;
    part(this, 'body').y = y;
    part(this, 'ownRope').scaleY = share * (WAY / ROPE) + SLACK;
    part(this, 'otherRope').scaleY = -(1 - share * (WAY / ROPE) + SLACK);
    // The earth is fresh between the places where the tree stood and where it is.
    const ploughed = part(this, 'ploughed');
    ploughed.y = -Math.sign(y) * KNOT;
    ploughed.scaleY = y / (WAY / 2);
    fill(ploughed, { '.': { show: Math.abs(y) > 2, color: y < 0 ? OWNERS_LIGHT : ROBBERS_LIGHT } });
  }

  private tick(): void {
    const { pull, tree } = this;
    const isPulled = !!pull && !!tree && (pull.endAt ?? 0) > gd.sysTs;
    let pace = 0;
    if (isPulled) {
      const copy = structuredClone(pull);
      pace = gxls.getter.calcPullValue(copy, tree, gd.sysTs);
      this.slide(Math.max(copy.value ?? 0, 1));
    }
    const endTs = pull ? (pull.endAt ?? 0) : (tree?.expireTs ?? 0);
    const seconds = (endTs - gd.sysTs) / 1000;
    fill(this, {
      light: { show: pace !== 0, color: pace > 0 ? OWNERS_LIGHT : ROBBERS_LIGHT },
      clock: !!pull || seconds > 0,
      time: { text: convertSecondToTime(seconds), color: pull ? ink.text : '#9fd8ff' },
    });
  }

  private open(): void {
    const { id, idx, status } = this.place!;
    const info = dtMgr.getResources(id);
    if (!info) return;
    if (dtMgr.tiredLeft < info.tired) return gui.tidTip('DONGTIAN_27');
    const { pull, tree } = this;
    const isWin = !!pull && !!tree && dtMgr.calcPullValue(structuredClone(pull), tree) < 0;
    gui.openLayer('lyDTResources', { id: info.id, idx, status, isWin });
  }
}

/** Its middle is where the tree grew. The owner pulls downwards, robbers pull upwards. */
export const TreeItem = (place: Place) => (
  <node name="tree" width={104} height={380} {...place}>
    <PfDTItem />
    <node width={84} height={380}>
      <Sprite frame="veins:furrow" />
    </node>
    <node name="ploughed" anchorY={0} width={62} height={WAY / 2}>
      <Sprite frame="veins:trail" alpha={190} />
    </node>
    <node name="body" width={104} height={140}>
      <Glow name="light" width={190} />
      <node name="ownRope" anchorY={1} y={-KNOT} width={10} height={ROPE}>
        <Sprite frame="veins:rope" />
      </node>
      <node name="otherRope" anchorY={1} y={KNOT} width={10} height={ROPE}>
        <Sprite frame="veins:rope" />
      </node>
      <node name="crown" width={118} height={153}>
        <Sprite />
      </node>
      <node name="fruit" y={24} width={50} height={50}>
        <Sprite />
      </node>
      <Text name="level" y={-14} size={size.note} bold outline={2} outlineColor={ink.rim} width={100} height={28} />
      <node name="clock" y={-84} width={104} height={30}>
        <Sprite frame="ui:tip" />
        <Text name="time" size={size.note} bold width={98} height={28} />
      </node>
    </node>
  </node>
);
