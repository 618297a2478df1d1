/*
 * Shows the worlds as a strip of tabs with one of them selected, and leads to the mini map of that
 * world. `init` builds the entries once and selects the player's world; from then on tabs, arrow
 * buttons and swipes all end in `select`, which redraws the strip, the texts and the island and
 * starts the animations. `selected` is the shared state: `drawTab` marks its tab by it, and `go`
 * opens what it points to.
 */
import { EXlsName, getTxt, gui, gutil_char, rowsOf } from '@/game';
import { numToChn } from '@/core/text/chineseNumber';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { type ETileListView, fill, type Node, part, stopTweens, type TileNode, tween, UIBase, UIType } from '@/ui';
import { sliderLR } from '@/ui/frame/helpers/swipe';
import { wanJieMgr } from '../wanJieMgr';
import { areaRow, worldName } from '../worldRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWJLeiDa: void;
  }
}

/** The last entry, which stands for the worlds that are still to come. */
const TO_COME = -1;

interface WorldEntry {
  worldId: number;
  /** In percent. */
  explore: number;
  /**
   * Set for a world beyond the highest one that the player has reached.
   */
  isLock: boolean;
}

/**
 * Takes a snapshot, so progress made while the layer is open does not show.
 */
function entryOf(worldId: number): WorldEntry {
  const { cur, max } = renWuMgr.getExploreByWorldId(worldId);
  // Rounding down keeps 299 of 300 at 99, and the lower bound lifts 1 of 300 from 0 to 1, so that
  // begun worlds never read 0%. A missing or zero `max` gives 0 instead of a division by zero.
  const explore = cur && max ? Math.max(1, Math.floor((100 * cur) / max)) : 0;
  return { worldId, explore, isLock: worldId > wanJieMgr.worldIdMax };
}

/**
 * The last entry's id of -1 is raised to 0, so its picture is `world0`.
 */
const artOf = ({ worldId }: WorldEntry) => `world${Math.max(worldId, 0)}`;

/** The radar: a strip of all worlds, the selected one as a floating island, and a button to its mini map. */
export class LyWJLeiDa extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<WorldEntry>;
  /** Holds two pictures, so that a new sky can fade in over the old one. */
  skies!: Node;

  private entries: WorldEntry[] = [];
  /**
   * Below 0 until the first `select`, which then skips the fade of the sky.
   */
  private selected = -1;

  override init(): void {
    const worlds = rowsOf(EXlsName.MAP_AREA);
    this.entries = [...worlds.map(({ id }) => entryOf(id)), { worldId: TO_COME, explore: 0, isLock: false }];
    // Neither checks the ends of the strip, because `select` ignores an index without an entry.
    const [previous, next] = [() => this.select(this.selected - 1), () => this.select(this.selected + 1)];
    fill(this, { btnLeft: previous, btnRight: next, btnGo: () => this.go() });
    sliderLR(part(this, 'touch'), previous, next);
    // If the player's world has no row, the index `worlds.length` picks the extra last entry.
    const current = worlds.findIndex(({ id }) => id === wanJieMgr.worldId);
    this.select(current < 0 ? worlds.length : current);
  }

  private select(index: number): void {
    const entry = this.entries[index];
    if (!entry || index === this.selected) return;
    const isFirst = this.selected < 0;
    this.selected = index;
    // Must follow the change of `selected`, which `drawTab` compares with to move the mark.
    this.list.setRows(this.entries, this.drawTab, { keepPos: true });

    const row = areaRow(entry.worldId);
    fill(this, {
      btnLeft: index > 0,
      btnRight: index < this.entries.length - 1,
      lbName: row ? worldName(row.id) : gutil_char('sameless_48'),
      lbDesc: row ? getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc') : '',
      unlock: !!row && wanJieMgr.isNpcUnlock(row.zhenFa),
      btnGo: { grey: !row || entry.isLock },
      island: { frame: `worldIslands:${artOf(entry)}` },
      buildings: !!row,
    });
    // For a locked world the node `tower` gets `worldBuildings:tower-locked`.
    for (const building of part(this, 'buildings').children)
      fill(building, { '.': { frame: `worldBuildings:${building.name}${entry.isLock ? '-locked' : ''}` } });

    // The first child is the lower picture. It takes the new frame and is then attached again,
    // which puts it last and so above the other. The old sky, now first, is made opaque at once to
    // serve as the ground for the fade. The two swap roles at each selection.
    const sky = this.skies.children[0]!;
    fill(sky, { '.': { frame: `sprite/landscape/${artOf(entry)}` } });
    sky.parent = null;
    sky.parent = this.skies;
    fadeIn(this.skies.children[0]!, 0);
    fadeIn(sky, isFirst ? 0 : 0.5);
    fadeIn(part(this, 'info'), 0.5);
    this.popModel();
  }

  private popModel(): void {
    // `fadeIn` has to come first, since it stops the model's running tweens; after quick
    // selections two pops would otherwise compete for the scale.
    const model = part(this, 'model');
    fadeIn(model, 0.25);
    model.scale = 0.3;
    tween(model)
      .to(0.25, { scale: 1.19 }, { easing: 'cubicInOut' })
      .to(7 / 30, { scale: 1 }, { easing: 'cubicInOut' })
      .start();
  }

  private drawTab(cell: TileNode, entry: WorldEntry): void {
    const { worldId, explore, isLock } = entry;
    // Works by identity, as the strip's rows are the very objects in `entries`.
    const index = this.entries.indexOf(entry);
    const isWorld = worldId !== TO_COME;
    fill(cell, {
      '.': () => this.select(index),
      bg: { frame: `worldIslands:${artOf(entry)}`, grey: isLock },
      lock: isLock,
      tagBg1: explore >= 100,
      tagNum: isWorld && !isLock && explore < 100 ? `${explore}%` : '',
      curTag: worldId === wanJieMgr.worldId,
      name: isWorld ? `${numToChn(worldId)}·${worldName(worldId)}` : gutil_char('sameless_48'),
      select: index === this.selected,
    });
  }

  /**
   * Explains by a tip why a world cannot be opened. For a locked world 5 the tip names world 4.
   */
  private go(): void {
    const { worldId, isLock } = this.entries[this.selected]!;
    if (worldId === TO_COME) gui.tidTip('sameless_48');
    else if (isLock) gui.tidTip('LYWJMAIN_12', worldName(worldId - 1));
    else gui.openLayer('lyWJMiniMap', { worldId });
  }
}

/**
 * With 0 seconds the node becomes opaque at once. Older tweens are stopped first, or they would go
 * on changing the opacity.
 */
function fadeIn(node: Node, seconds: number): void {
  stopTweens(node);
  node.opacity = seconds ? 0 : 255;
  if (seconds) tween(node).to(seconds, { opacity: 255 }).start();
}
