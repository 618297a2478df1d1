/*
 * Runs the screen of a single beast, chosen by the id given on opening. `showBeast` has to come
 * first in `init`, because it sets the `boss` that the ranking tabs and the fight button read
 * later.
 */
import { gui, gutil_char } from '@/game';
import { fill, type Layers, part } from '@/ui';
import { EFormationType } from '@/cards/formation/formationTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { userMgr } from '@/player/userMgr';
import { BeastScreen } from './beastScreen';
import { activityJZFY } from './jzfyMgr';
import { bossOf } from './jzfyRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZFYFight: { id: number };
  }
}

/** The screen of the beast that the player has walked up to. */
export class LyJZFYFight extends BeastScreen {
  protected readonly gapTime = 30_000;

  override init(params: Layers['lyJZFYFight']): void {
    const boss = bossOf(params?.id);
    if (!boss) return;
    this.showBeast(boss);
    fill(this, { btnTaoFa: () => this.fight() });
    part(this, 'pfBtnFormation', PfBtnFormation).init({ formationParm: { formationType: EFormationType.DEFAULT } });
    const boards = gutil_char<string[]>('BOSS_BOARDS').slice(0, this._isCrossServer ? 2 : 1);
    // Index 0 is this server's ranking and index 1 the cross-server one. The last argument is 1
    // with two boards and 0 with one, so it points at the widest ranking available.
    this.tabs.setTabs(boards, (index) => this.showRanking(index > 0), boards.length - 1);
  }

  private fight(): void {
    // `obstacle` tests the level last. Testing it first here gives a player below the level that
    // tip even when the event is closed or no tries are left.
    const tid = userMgr.lv < this.boss.unlock ? 'LYJZFYMAIN_22' : this.obstacle();
    if (tid) gui.tidTip(tid);
    else activityJZFY.sendFight(this.boss.id);
  }
}
