import { EXlsName, gd, gui, gxls } from '@/game';
import { Component, fill, part, Skeleton, tween } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { IS_GUIDING } from '@/shell/guide/guideTypes';
import '@/social/tasks/taskAccessor';
import type { FightData } from '../../flow/fightData';
import { EFightType } from '../../sim/kinds/fightTypes';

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
  hide(): void {
    fill(this, { btnBlessing: false });
  }

  show(record: FightData): void {
    fill(this, { btnBlessing: { show: hasBlessing(record), click: () => gui.openLayer('lyBlessingOfNvWa') } });
  }

  /** Calls back when the player has closed the dialog, or at once if it isn't due. */
  introduceOnce(done: () => void): void {
    const button = part(this, 'btnBlessing');
    if (!button.active || gd.val(IS_GUIDING) || gd.user.get(LOCALSTORAGE_KEYS.NUQIFIRSTOPEN, false)) return done();
    const cb = () => {
      gd.user.set(LOCALSTORAGE_KEYS.NUQIFIRSTOPEN, true);
      done();
    };
    const arrive = () => {
      fill(this, { fly: false, ani: true });
      gui.openLayer('lyBlessingOfNvWa', { cb });
    };
    fill(this, { ani: false, light: true });
    part(this, 'light', Skeleton).play('animation', false, () => {
      fill(this, { light: false, fly: true });
      tween(part(this, 'fly')).to(0.12, { position: button.position }, { easing: 'sineIn' }).call(arrive).start();
    });
  }
}
