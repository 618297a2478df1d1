/*
 * Shows the relics gathered in the run, in a dialog that is only as tall as its rows need. The
 * rows are set once on opening, and no event redraws them.
 */
import { type ETileListView, fill, type Node, type TileNode, createDialog, UIBase } from '@/ui';
import { qualityLightColorHex } from '@/game';
import { CAMPTYPE } from '@/cards/cardTypes';
import { Atlas } from '@/core/constants/assetNames';
import { tellGuide } from '@/shell/guide/tellGuide';
import { qiuXianMgr, type RelicEntry } from '../qiuXianMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXShengYiWu: void;
  }
}

/** The quality of a relic that the tables don't know. */
const COMMON = 2;
const COLUMNS = 3;
/**
 * A tile's height of 250 and the grid's gap of 8.
 */
const PITCH = 258;
const MARGINS = 28;

/** The relics that the run has gathered. */
export class LyQXShengYiWu extends UIBase {
  content!: Node;
  grid!: ETileListView<RelicEntry>;

  override onInit(): void {
    const relics = qiuXianMgr.getShengYiWuItems();
    // Four relics take two rows: 28 + 258 * 2 = 544. Ten would need 1060, so the layout's 820
    // holds.
    this.content.height = Math.min(this.content.height, MARGINS + PITCH * Math.ceil(relics.length / COLUMNS));
    createDialog({ content: this.content, host: this, tid: 'QX_RELICS' });
    this.grid.setRows(relics, drawRelic);
    tellGuide(this.node.name);
  }
}

function drawRelic(cell: TileNode, { name = '', desc = '', icon, quality = COMMON, camp }: RelicEntry): void {
  // A camp of 0 or none is looked up as -1. When the lookup finds no name, the general team icon
  // is used.
  const sign = CAMPTYPE[camp || -1]?.toLowerCase();
  fill(cell, {
    name: { text: name, color: qualityLightColorHex[quality] },
    desc,
    ground: { frame: `items:q_${quality}` },
    icon: { frame: icon ? `${Atlas.SKILL}:${icon}` : null },
    camp: { frame: sign ? `ui:camp-${sign}` : 'ui:icon-team-idea' },
  });
}
