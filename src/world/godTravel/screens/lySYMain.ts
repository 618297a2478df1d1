/*
 * Runs the idle screen around the shooter. Opening picks the monsters, hands the shooter the chest
 * as its target and connects the buttons and their red points. After that a tick each second
 * redraws the time and the bar from shenyouMgr, and the reply to a claim redraws them at once.
 */
import { EXlsName, gui, gxls } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import { fill, type Node, part, stopTweens, tween, UIBase, UIType } from '@/ui';
import { WanJieEvent } from '../../worldEvents';
import type { MowMonsterRow } from '../godTravelTypes';
import { QUICK_DOT, REWARD_DOT, shenyouMgr } from '../shenyouMgr';
import type { Shooter } from '../shooter/shooter';
import { accruedTime, averageLevelName } from './travelQueries';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySYMain: void;
  }
}

const FIRST_MAIN_TASK = 1101;
const HINT_SECONDS = 5;

/** The monsters follow the story. */
function monstersOfMainTask(): MowMonsterRow | undefined {
  // The first task of the list decides, whatever its status; an empty list falls back to task
  // 1101.
  const taskId = renWuMgr.getWorldTaskList(EGlobalTaskType.MAIN)[0]?.id ?? FIRST_MAIN_TASK;
  const task = gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, taskId);
  return gxls.getter.getByIdAndName(EXlsName.MOW_MONSTER, task?.mowMonster);
}

/** The idle screen: the shooter, the time accrued, and the ways to the claim and the quick reward. */
export class LySYMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  shooter!: Shooter;
  chest!: Node;

  override init(): void {
    // The monsters are chosen once, so a main task that changes meanwhile shows its own only when
    // the screen is opened again.
    this.shooter.init({ xlsConf: monstersOfMainTask(), target: this.chest, onCollect: () => this.bounceChest() });
    fill(this, {
      btnQuick: () => uiLink.open('lySYQuick'),
      btnLingMai: () => gui.openLayer('lySYLingMainHelp'),
      'btnLingMai/txt': averageLevelName(),
      btnReward: () => uiLink.open('lySYRewards'),
    });
    redPointMgr.setRedPointNode(QUICK_DOT, part(this, 'btnQuick'));
    redPointMgr.setRedPointNode(REWARD_DOT, part(this, 'btnReward'), [80, 50]);
    tween(part(this, 'hint')).delay(HINT_SECONDS).to(1, { opacity: 0 }).start();
    this.on(WanJieEvent.RECEIVE_REWARD, this.showTime);
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  private showTime(): void {
    const { accruedSeconds, duration } = shenyouMgr;
    // 1800 of 7200 seconds fill a quarter of the bar; a duration of 0 leaves it empty.
    fill(part(this, 'foot'), { spendNum: accruedTime(), bar: { progress: duration && accruedSeconds / duration } });
  }

  private bounceChest(): void {
    // A bounce lasts 0.26 seconds, and the next goods may land sooner. Stopping the old one keeps
    // two tweens from pulling at the same scale.
    stopTweens(this.chest);
    tween(this.chest).to(0.06, { scale: 1.1 }).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
  }
}
