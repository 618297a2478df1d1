import { gui, sprintf_g } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { qiuXianMgr } from '../qiuXianMgr';
import { QiuXianEvent, QiuXianProto } from '../qiuXianProto';
import { factorsOf, percentOf } from '../qiuXianRules';
import { ERelicDifficulty } from '../qiuXianTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXDifficulty: void;
  }
}

/** The sheet ends below its buttons, or below the note that the hard way is closed. */
export const OPEN = 706;
const CLOSED = 748;
const BETTER = '#8fe0a0';
const { NORMAL, HARD } = ERelicDifficulty;

/** The choice with which a run begins. Whoever leaves it leaves the road, too. */
export class LyQXDifficulty extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  override onInit(): void {
    this.on([QiuXianEvent.CHOOSE_DIFFICULTY, QiuXianEvent.QING_QIU_SHU_JU], () => {
      if (qiuXianMgr.getQuiXianInfo()?.difficulty) gui.closeLayer(this);
    });
    part(this, 'sheet').height = qiuXianMgr.checkHardEnable() ? OPEN : CLOSED;
    const { reward, strength } = factorsOf(HARD);
    const lit = (factor: number) => `<color=${BETTER}>${percentOf(factor)}</color>`;
    fill(this, {
      'way1/reward': sprintf_g('LYQXDIFFICULTY_2', '100%'),
      'way1/strength': sprintf_g('LYQXDIFFICULTY_3', '100%'),
      'way2/reward': sprintf_g('LYQXDIFFICULTY_2', lit(reward)),
      'way2/strength': sprintf_g('LYQXDIFFICULTY_3', lit(strength)),
      'way1/btnChoose': () => this.choose(NORMAL),
      'way2/btnChoose': () => this.choose(HARD),
      closed: !qiuXianMgr.checkHardEnable(),
      btn_close: () => {
        gui.closeLayer('lyQXMain');
        gui.closeLayer(this);
      },
    });
  }

  private choose(difficulty: ERelicDifficulty): void {
    if (!this.isWaiting) this.waitFor(qiuXianMgr.ask(QiuXianProto.CHOOSE_DIFFICULTY, { difficulty }));
  }
}
