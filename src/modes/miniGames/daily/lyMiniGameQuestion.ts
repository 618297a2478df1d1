import { EXlsName, gui, gxls } from '@/game';
import { part, PfBtn, UIBase, UIType } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { showQuestion, showQuizMaster } from '@/modes/dyzs/events/quizSheet';
import { closeAtMidnight } from './dailyVisit';
import { miniMgr } from './miniGameMgr';
import { MiniGameEvent } from './miniGameProto';
import { ENewMiniGameType } from './miniGameTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMiniGameQuestion: void;
  }
}

/** How long the right answer stays lit before the next question. */
const LIT_SECONDS = 0.8;

/** The daily quiz. One that was left unfinished goes on at its open question. */
export class LyMiniGameQuestionNew extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  /** True from an answer until the next question. */
  private isAnswered = false;

  override init(): void {
    closeAtMidnight(this);
    showQuizMaster(this, gxls.getter.getGlobalParamById('gameAnswerNpc') ?? 0);
    this.on(MiniGameEvent.MINIGAME_NOTIFY_SSKJ, () => this.isAnswered || this.showNext());
    this.showNext();
  }

  private showNext(): void {
    const { questions = [], cur = 1 } = miniMgr.getGameDataByType(ENewMiniGameType.DATI) ?? {};
    if (!questions.length) return gui.closeLayer(this);
    this.isAnswered = false;
    const row = gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, questions[cur - 1]);
    part(this, 'panelReward', GoodsRowView).show(row?.reward ?? []);
    showQuestion(this, questions, cur - 1, (place, right) => this.answer(place, right));
  }

  private answer(place: number, right = 0): void {
    if (this.isAnswered) return;
    this.isAnswered = true;
    if (place !== right) gui.tidTip('LYMINIGAME_3');
    part(part(this, 'answers').children[right - 1]!, '.', PfBtn).reset({ type: 1 });
    this.waitFor(
      miniMgr.selectQuestionOpt(place),
      () => this.scheduleOnce(() => this.showNext(), LIT_SECONDS),
      () => this.showNext(),
    );
  }
}
