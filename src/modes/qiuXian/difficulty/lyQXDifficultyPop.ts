import { gui, gutil_char } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import { qiuXianMgr } from '../qiuXianMgr';
import { QiuXianEvent, QiuXianProto } from '../qiuXianProto';
import { factorsOf, percentOf } from '../qiuXianRules';
import type { ERelicDifficulty } from '../qiuXianTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXDifficultyPop: { difficulty: ERelicDifficulty };
  }
}

/** Asks before the player leaves the second floor through one of its doors. */
export class LyQXDifficultyPop extends UIBase {
  content!: Node;

  override init({ difficulty }: Layers['lyQXDifficultyPop']): void {
    const { reward, strength } = factorsOf(difficulty);
    const titles = gutil_char<string[]>('LYQXDIFFICULTY_5');
    createDialog({ content: this.content, host: this, tid: titles[difficulty - 1] });
    this.on(QiuXianEvent.QIAN_JIN, () => gui.closeLayer(this));
    fill(this, {
      reward: percentOf(reward),
      strength: percentOf(strength),
      btnCancel: () => gui.closeLayer(this),
      btnOk: () => this.isWaiting || this.waitFor(qiuXianMgr.ask(QiuXianProto.QIAN_JIN, { difficulty })),
    });
  }
}
