/*
 * Builds the trials tab from trialEntries: one isle for each mode on offer, sorted by order and
 * laid out in pages. The isles are created once, in onInit, and named after their layer; later
 * redraws use that name to find the mode's entry and link again. Two things repeat from then on:
 * arrange sets the positions whenever the view's size changes, and refresh updates the texts,
 * locks and fight tags on events and on a timer.
 */
import { EBtnShow, gutil_char, isShowActiv, linkTextOf } from '@/game';
import { copyNode, fill, ink, type Node, part, type ScrollView, UIBase, UIType } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { alignAll } from '@/engine/widgets/align';
import { GoodsRowView } from '@/items/kit';
import { CommonEvent } from '@/shell/common/commonEvents';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { isFightingIn } from '../kit/floorInfo';
import { conditionOf, linkOf, linkRowOf } from '@/shell/links/linkTexts';
import { trialEntries } from './trialEntries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLLMain: void;
  }
}

/** The number of isles on a screen. They zigzag upwards, and further ones continue to the right. */
const PER_PAGE = 5;
const PAGE_WIDTH = 680;
const ISLE_HEIGHT = 300;
/** How far the sky follows the isles when they scroll. */
const PARALLAX = 0.1;

/** The trials tab: an isle for each mode. */
export class LyLLMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  SV!: ScrollView;
  sky!: Node;

  private _isles: Node[] = [];

  override onInit(): void {
    // Modes not on offer get no isle at all, while one that is offered but locked still appears
    // with its condition.
    const layers = Object.keys(trialEntries).filter((layer) => uiLink.isOffered(layer));
    layers.sort((a, b) => trialEntries[a]!.order - trialEntries[b]!.order);
    this._isles = layers.map((layer) => this.addIsle(layer));
    this.arrange();
    this.SV.node.on('size-changed', this.arrange, this);

    // Entries name further events that affect their isle. The set removes those that several modes
    // share.
    const events = new Set(layers.flatMap((layer) => trialEntries[layer]!.events ?? []));
    this.on(
      [PointEvent.CHANGE, TimeTriggerEvent.H_24, FightEvent.HANG_UP, FightEvent.FIGHT_CLOSE, ...events],
      this.refresh,
    );
    this.on(CommonEvent.llMainScrollto, (x) => (x >= 0 ? this.SV.scrollToRight() : this.SV.scrollToLeft()));
    // Redraws once a second as well, so a change that sends none of these events still shows soon.
    this.schedule(() => this.refresh(), 1);
    this.refresh();
  }

  override update(): void {
    const { content, node } = this.SV;
    // The sum is 0 while the content's left edge meets the view's, so the sky starts centred.
    // Scrolling 680 to the right moves it by -68.
    this.sky.x = (content!.x + node.width / 2) * PARALLAX;
  }

  private addIsle(layer: string): Node {
    const { art, color } = trialEntries[layer]!;
    const template = part(this, 'isle');
    const isle = copyNode(template);
    // The name is the key by which drawIsle looks up the entry, so it must stay the layer's name.
    isle.name = layer;
    template.parent!.addChild(isle);
    fill(isle, {
      '.': { show: true, click: () => uiLink.open(layer) },
      title: linkTextOf(linkOf(layer)),
      art: { frame: `sprite/emblem/${art}` },
      glow: { color },
    });
    // A link without an icon gives an empty row, not a missing item.
    const prize = linkRowOf(linkOf(layer))?.icon;
    part(isle, 'reward', GoodsRowView).show(prize ? [{ id: prize }] : []);
    redPointMgr.setRedPointNode(`lyLLMain_${layer}`, part(isle, 'kuang'));
    return isle;
  }

  private arrange(): void {
    const { SV, _isles: isles } = this;
    // The sizes read below depend on the alignment, so it is applied first.
    alignAll(SV.node);
    const rise = SV.node.height - ISLE_HEIGHT;
    // Spreads a page's isles over the free height. Five isles and a rise of 900 give steps of 225,
    // from -450 to 450. The lower limit of 1 avoids a division by zero with a single isle.
    const step = rise / Math.max(1, Math.min(isles.length, PER_PAGE) - 1);
    const margin = (SV.node.width - PAGE_WIDTH) / 2;
    isles.forEach((isle, index) => {
      // Even indexes stand at a quarter of the page, odd ones at three quarters. In a view 720
      // wide the margin is 20, so isle 0 is at 190, isle 1 at 530 and isle 5, on the second page,
      // at 1210.
      const x = margin + PAGE_WIDTH * (Math.floor(index / PER_PAGE) + (index % 2 ? 0.75 : 0.25));
      isle.setPosition(x, step * (index % PER_PAGE) - rise / 2);
    });
    // Whole pages are counted, so six isles in that view already make the content 1400 wide.
    SV.content!.width = 2 * margin + PAGE_WIDTH * Math.ceil(isles.length / PER_PAGE);
    // Isles beyond the first screen must stay in reach, whatever the switch says.
    SV.enabled = isles.length > PER_PAGE || isShowActiv(EBtnShow.LYLLMAINKEEPPOS);
    // A new width can leave the old scroll position out of place, so the view returns to the first
    // page.
    SV.scrollToLeft();
  }

  private refresh(): void {
    for (const isle of this._isles) this.drawIsle(isle);
  }

  private drawIsle(isle: Node): void {
    const layer = isle.name;
    const { status, holds = [] } = trialEntries[layer]!;
    const isOpen = uiLink.check(layer);
    // A link without a showType uses index -1, which finds nothing and leaves the caption empty.
    const caption = gutil_char<string[]>('LYLLMAIN_1')[linkRowOf(linkOf(layer))?.showType ?? -1] ?? '';
    // An open mode shows its own status if it has one, else the caption. A locked one shows its
    // condition in the alarm colour, grey art and a lock in place of the glow and reward.
    fill(isle, {
      desc: isOpen
        ? { text: status?.(caption) ?? caption, color: ink.text }
        : { text: conditionOf(linkOf(layer)), color: ink.alarm },
      art: { grey: !isOpen },
      glow: isOpen,
      reward: isOpen,
      lock: !isOpen,
      fight: isFightingIn(layer, ...holds),
    });
  }
}
