/*
 * Lists the level rewards that fuLiMgr has sorted, below a header with the player's level name.
 * LV_REWARD redraws the page after a claim, a new level or fresh server data.
 */
import { EMgr, EXlsName, getTxt, gmgr } from '@/game';
import { ActivityHeaderView, type ETileListView, part, TapPage, type TileNode } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { levelNameOf } from '@/player/levelName';
import { uiLink } from '@/shell/links/uiLink';
import { fuLiMgr } from '../fuLiMgr';
import { FuLiEvent } from '../fuLiTypes';
import type { LevelReward } from '../fuLiMgr';

/** The TXT_DESC row whose rule stands below the level's name. */
const TIP = 29;

/** A reward for each of the levels on the player's way. */
export class PfFLJingJie extends TapPage {
  /**
   * The prefab sets this through its ref, before init uses it.
   */
  list!: ETileListView<LevelReward>;

  override init(): void {
    this.on(FuLiEvent.LV_REWARD, this.refresh);
    this.refresh();
  }

  /**
   * The list keeps its scroll position, so a claim does not throw the player back to the top.
   */
  private refresh(): void {
    this.list.setRows(fuLiMgr.getJJitems(), this.drawStep, { keepPos: true });
    part(this, 'header', ActivityHeaderView).show({
      title: levelNameOf(gmgr.get(EMgr.USER).lv),
      text: getTxt(EXlsName.TXT_DESC, TIP, 'rule'),
    });
  }

  private drawStep(cell: TileNode, { id, title, status, rwd, linkId }: LevelReward): void {
    part(cell, '.', TaskRowView).show({
      text: `${title} · ${levelNameOf(id)}`,
      rewards: rwd,
      status,
      // The claim names no level, so a tap on any claimable row sends the same request; a pending
      // one blocks the next.
      onClaim: () => this.isWaiting || this.waitFor(fuLiMgr.claimLevelRewards()),
      onGo: () => uiLink.goto(linkId),
    });
  }
}
