import { EXlsName, gd, gui, gxls } from '@/game';
import { Component, fill, part, Skeleton, tween } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { IS_GUIDING } from '@/shell/guide/guideTypes';
import '@/social/tasks/taskAccessor';
import type { FightData } from '../../flow/fightData';
import { EFightType } from '../../sim/kinds/fightTypes';
import { fightDirector } from '../../stage/fightDirector';

/** Whether the task behind a battle lends the player skills. */
function hasBlessing({ fightType, req }: FightData): boolean {
  if (fightType === EFightType.MAINLINE) return gxls.getter.getMainTaskSkillsByBuildingId(req.id ?? 0).length > 0;
  if (fightType !== EFightType.TASK && fightType !== EFightType.WORLD_EVENT) return false;
  const task = gxls.getter.getByIdAndName(
    EXlsName.GLOBAL_TASK,
    fightType === EFightType.TASK ? req.id : Number(req.taskId),
  );
  return [task?.skills ?? []].flat().length > 0;
}

/** The button of a blessed battle. The first time it is shown, a light flies into it and its dialog opens. */
export class BlessingButton extends Component {
  /** Begins the battle, which waits until the player has closed the dialog for the first time. */
  private _begin: (() => void) | undefined;

  hide(): void {
    this._begin = undefined;
    fill(this, { btnBlessing: false });
  }

  show(record: FightData): void {
    fill(this, { btnBlessing: { show: hasBlessing(record), click: () => this.open() } });
  }

  /** Calls back when the player has closed the dialog, or at once if it isn't due. */
  introduceOnce(done: () => void): void {
    const button = part(this, 'btnBlessing');
    if (!button.active || gd.val(IS_GUIDING) || gd.user.get(LOCALSTORAGE_KEYS.NUQIFIRSTOPEN, false)) return done();
    this._begin = done;
    const arrive = () => {
      fill(this, { fly: false, ani: true });
      if (this._begin && !fightDirector.isFinish) this.open();
    };
    fill(this, { ani: false, light: true });
    part(this, 'light', Skeleton).play('animation', false, () => {
      fill(this, { light: false, fly: true });
      tween(part(this, 'fly')).to(0.12, { position: button.position }, { easing: 'sineIn' }).call(arrive).start();
    });
  }

  /** The player may tap the button before the light has reached it, so every opening can begin the battle. */
  private open(): void {
    const cb = () => {
      gd.user.set(LOCALSTORAGE_KEYS.NUQIFIRSTOPEN, true);
      this._begin?.();
      this._begin = undefined;
    };
    gui.openLayer('lyBlessingOfNvWa', { cb });
  }
}
