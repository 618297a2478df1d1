import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { fightMgr } from '../../flow/fightMgr';
import type { FightType } from '../../flow/flowTypes';
import { buffTextOf, dealBuffCards } from './buffCard';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFightBuffs: { fightType: FightType };
  }
}

/** The extra effects that the mode has given to the battle on screen. */
export class LyFightBuffs extends UIBase {
  content!: Node;

  override init(): void {
    const buffs = fightMgr.getExtEffects().map(buffTextOf);
    createDialog({ content: this.content, host: this, tid: 'LYFIGHTBUFFS_0' });
    dealBuffCards(part(this, 'itemP'), buffs);
    fill(this, { none: !buffs.length });
  }
}
