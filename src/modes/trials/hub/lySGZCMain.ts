/*
 * Lists the battlefield modes from their table and opens one on a tap. Each row leads through its
 * linkId to a link, which decides whether the mode is offered, whether it is open, and which title
 * and layer key it has. When a battle is hung up, the whole list is built again and keeps its
 * scroll position.
 */
import { EXlsName, getTxt, linkTextOf } from '@/game';
import { type ETileListView, fill, ink, part, type TileNode, UIBase, UIType } from '@/ui';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { GoodsRowView } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { isFightingIn } from '../kit/floorInfo';
import type { BattlefieldRow } from '../trialRows';
import { conditionOf, linkRowOf } from '@/shell/links/linkTexts';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySGZCMain: void;
  }
}

/**
 * A link without a row or key gives an empty string, so callers can build on the result without a
 * check.
 */
const layerOf = ({ linkId }: BattlefieldRow) => linkRowOf(linkId)?.key ?? '';

/** The modes of the ancient battlefield. The picture of row n is the emblem "battlefield" + n. */
export class LySGZCMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  /** The last cell has no row and promises more to come. */
  sv!: ETileListView<BattlefieldRow | null>;

  override onInit(): void {
    this.on(FightEvent.HANG_UP, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const rows = getConfigByFilter(EXlsName.SHANG_GU_ZHAN_CHANG, (row) => uiLink.isOffered(layerOf(row)));
    // The null is appended after sorting, so the comparison never meets it and the closing cell
    // stays last.
    this.sv.setRows([...rows.sort((a, b) => a.type - b.type), null], this.drawEntry, { keepPos: true });
  }

  private drawEntry(cell: TileNode, row: BattlefieldRow | null): void {
    // Both faces are set before the early return, since a reused cell may still show the other
    // one.
    fill(cell, { entry: !!row, more: !row });
    if (!row) return;
    // One check drives the text, the grey art, the rewards and the lock, which keeps them
    // consistent.
    const isOpen = uiLink.checkLink(row.linkId);
    fill(cell, {
      entry: () => uiLink.open(row.linkId),
      art: { frame: `sprite/emblem/battlefield${row.id}`, grey: !isOpen },
      title: linkTextOf(row.linkId),
      lb: isOpen
        ? { text: getTxt(EXlsName.TXT_DESC, row.txtDesc, 'source2'), color: ink.text }
        : { text: conditionOf(row.linkId), color: ink.alarm },
      rewards: isOpen,
      lock: !isOpen,
      fight: isFightingIn(layerOf(row)),
    });
    // Shows the ids of the first reward group without amounts.
    part(cell, 'rewards', GoodsRowView).show(row.reward[0].map((id) => ({ id })));
    // The key continues the one that the trials tab builds for this layer, with the mode's own
    // layer at the end.
    redPointMgr.setRedPointNode(`lyLLMain_lySGZCMain_${layerOf(row)}`, part(cell, 'entry'), [320, 92]);
  }
}
