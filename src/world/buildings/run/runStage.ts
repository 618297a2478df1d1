import { EXlsName, getItemIconByID, getTxt, type Goods } from '@/game';
import { Component, fill, type Node, part, showRows, Skeleton, tween } from '@/ui';
import { resourceUrl } from '@/core/constants/assetNames';
import { buildingRow, npcRow } from '../../worldRules';
import { buildingEventMapSpineName } from '../../worldTypes';
import { placeIn } from '../runParts';
import type { Steps } from './script';

/** The background's animation for a choice on the left, in the middle and on the right. */
export enum EMoveDir {
  NONE = -1,
  LEFT,
  AHEAD,
  RIGHT,
}

const JOURNEYS = ['zhuanchang_y|daiji', 'chuchang|ruchang|daiji', 'zhuanchang_z|daiji'];
const FADE = 0.3;
const ITEM_GAP = 105;
const PROGRESS_SECONDS = 1.5;

/** The animations of the run's screen. Each is a sequence of steps for its `Script`. */
export class RunStage extends Component {
  private get background(): Skeleton {
    return part(this, 'background', Skeleton);
  }

  setBackground(buildingId: number): void {
    const { background } = this;
    const mapId = buildingRow(buildingId)?.mapId ?? 0;
    background.path = `${resourceUrl.mapBgSpine}${buildingEventMapSpineName[mapId] ?? 'JZMJ'}`;
    background.node.scale = Math.max(1, this.node.height / 1440);
    background.play('ruchang|daiji');
    fill(this, { house: { frame: `worldBuildings:${npcRow(buildingId)?.model ?? 'gate'}` } });
  }

  /** Moves the scene on, and calls `redraw` while the content is faded out. */
  *moveAnim(direction: EMoveDir, redraw: () => void): Steps {
    if (direction === EMoveDir.NONE) return redraw();
    const scene = part(this, 'scene');
    this.background.play(JOURNEYS[direction]!);
    tween(scene).to(FADE, { opacity: 0 }).start();
    yield FADE;
    redraw();
    yield direction === EMoveDir.AHEAD ? 1 : 0.2;
    tween(scene).to(FADE, { opacity: 255 }).start();
    yield FADE;
  }

  /** Shows a hall's opening or ending until the player taps. */
  *story(buildingId: number, which: 'opening' | 'ending'): Steps {
    const text = (field: string) => getTxt(EXlsName.TXT_BUILDING, buildingRow(buildingId)?.txtBuilding, field);
    const brief = part(this, 'brief');
    fill(brief, {
      '.': { show: true, click: () => this.closeBrief() },
      place: text('title1'),
      storyTitle: text('storyTitle'),
      story: text(which),
      theEnd: which === 'ending',
    });
    fill(this, { content: false });
    brief.opacity = 0;
    tween(brief).to(FADE, { opacity: 255 }).start();
    yield () => !brief.active;
  }

  private closeBrief(): void {
    fill(this, { brief: false, content: true });
  }

  *progress(label: string): Steps {
    const draw = (progress: number) => fill(this, { progress: { show: progress < 1, progress, text: label } });
    const steps = 45;
    for (let step = 0; step <= steps; step++) {
      draw(step / steps);
      yield PROGRESS_SECONDS / steps;
    }
  }

  *box(): Steps {
    const emblem = part(this, 'sign');
    const shake = tween(emblem).to(0.06, { angle: 8 }).to(0.06, { angle: -8 });
    tween(emblem).sequence(shake.repeat(3)).to(0.05, { angle: 0 }).start();
    fill(emblem, { '.': { frame: 'ui:icon-locked-chest' } });
    yield 0.45;
    fill(emblem, { '.': { frame: 'ui:icon-open-treasure-chest' } });
    tween(emblem).to(0.12, { scale: 1.3 }).to(0.2, { scale: 1 }).start();
    yield 0.4;
  }

  /** A flash over the team; the cards are redrawn at its height. */
  *health(isHeal: boolean, redraw: () => void): Steps {
    const flash = part(this, 'flash');
    fill(flash, { '.': { color: isHeal ? '#6dffa0' : '#ff4a3a' } });
    flash.scale = 0.8;
    tween(flash).to(0.1, { opacity: 255, scale: 1 }).delay(0.4).to(0.6, { opacity: 0 }).start();
    yield 0.5;
    redraw();
    yield 0.5;
  }

  /** A spark flies from one node to another, which then pulses. */
  *fly(from: Node, to: Node): Steps {
    const spark = part(this, 'spark');
    const [start, end] = [placeIn(this.node, from), placeIn(this.node, to)];
    spark.active = true;
    spark.setPosition(start.x, start.y);
    tween(spark).to(0.25, end, { easing: 'sineIn' }).start();
    yield 0.25;
    spark.active = false;
    tween(to).to(0.15, { scale: 1.2 }).to(0.25, { scale: 1 }).start();
    yield 0.5;
  }

  /** The items rise from the bag button, bounce, and fly to the choice that takes them. */
  *handIn(items: readonly Goods[], to: Node): Steps {
    const [bag, end] = [placeIn(this.node, part(this, 'btnBag')), placeIn(this.node, to)];
    showRows(part(this, 'flying'), items, (icon, [id], index) => {
      fill(icon, { '.': { frame: getItemIconByID(id) } });
      icon.setPosition(bag.x, bag.y);
      const raised = { x: bag.x + ITEM_GAP * (index - (items.length - 1) / 2), y: bag.y + ITEM_GAP };
      tween(icon).to(0.2, raised).by(0.1, { y: -20 }).by(0.1, { y: 20 }).delay(0.2).to(0.4, end).start();
    });
    yield 1;
    showRows(part(this, 'flying'), [], () => {});
  }
}
