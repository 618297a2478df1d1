import { gxls } from '@/game';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import { activityNormal } from '@/activities/normal/activityNormal';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightStateDetail: void;
  }
}

/** What the buffs and the spent energy of a run come to, as "+5%". */
export function bonusText({ idx = [], energy }: { idx?: readonly number[]; energy?: number } = {}): string {
  const limit = gxls.getter.getGuildBattleParam().battleEnergyLimit;
  const bonus = gxls.getter.calcBattleAttr(limit - (energy ?? limit), idx) / 100;
  return `${bonus > 0 ? '+' : ''}${bonus}%`;
}

/** The run's bonus to each attribute. */
export class LyGuildFightStateDetail extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'DUEL_STATES' });
    gxls.getter.getGuildBattleParam().battleAttr.forEach((attribute, index) =>
      fill(this, {
        [`line${index}/name`]: gxls.getter.getAttrNameById(attribute, 'name') ?? '',
        [`line${index}/value`]: bonusText(activityNormal.battle),
      }),
    );
  }
}
