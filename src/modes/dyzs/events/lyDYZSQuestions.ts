import { type Goods, gui, type PendingRequest } from '@/game';
import { fill, type Layers, part, UIBase, UIType } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import type { RewardItem } from '@/net/proto/messages';
import { showQuestion, showQuizMaster } from './quizSheet';
import { showRewardTip } from './rewardTip';

/** The events that can end a quiz. Each carries a reply with a `reward`. An opener adds its own. */
export interface QuizEvents {
  'main-dyzsHandler-doEvent': true;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSQuestions: {
      questionsArr: number[];
      rewards: Goods[];
      /** Sends the answers, which count from 1. After a refusal the player can send them again. */
      cb(answers: number[]): PendingRequest;
      /** Shows the reward in place of the tip. */
      overCb?(reward: RewardItem[]): void;
      onEventName: keyof QuizEvents;
    };
  }
}

const HOST = 5301;

/** A quiz. It collects the answers and hands them to its opener. */
export class LyDYZSQuestions extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  private _quiz!: Layers['lyDYZSQuestions'];
  private readonly _answers: number[] = [];

  override init(quiz: Layers['lyDYZSQuestions']): void {
    this._quiz = quiz;
    this.on(quiz.onEventName, ({ data }) => this.finish(data?.reward ?? []));
    showQuizMaster(this, HOST);
    part(this, 'panelReward', GoodsRowView).show(quiz.rewards.slice(0, 2));
    fill(this, { btnNext: { show: false, click: () => this.next() } });
    this.next();
  }

  private next(): void {
    const { questionsArr: ids, cb } = this._quiz;
    const index = this._answers.length;
    if (index >= ids.length) {
      fill(this, { answers: false, btnNext: false });
      this.waitFor(cb([...this._answers]), undefined, () => fill(this, { btnNext: true }));
      return;
    }
    showQuestion(this, ids, index, (answer, right) => this.answer(answer, right));
  }

  private answer(answer: number, right: number | undefined): void {
    this._answers.push(answer);
    if (right) gui.tidTip(answer === right ? 'LYDYZSQUESTIONS_1' : 'LYDYZSQUESTIONS_0');
    this.next();
  }

  /** A late reply to another event's request doesn't end a quiz that is still being answered. */
  private finish(reward: RewardItem[]): void {
    if (this._answers.length < this._quiz.questionsArr.length) return;
    if (reward.length) (this._quiz.overCb ?? showRewardTip)(reward);
    gui.closeLayer('lyDYZSQuestions');
  }
}
