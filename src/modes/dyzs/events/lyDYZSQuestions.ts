import { EXlsName, type Goods, gui, gxls, type PendingRequest } from '@/game';
import { fill, type Layers, part, UIBase, UIType } from '@/ui';
import { cardNameOf } from '@/cards/cardValues';
import { FigureView } from '@/cards/kit';
import { GoodsRowView } from '@/items/kit';
import type { RewardItem } from '@/net/proto/messages';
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
    part(this, 'figure', FigureView).show(HOST);
    part(this, 'panelReward', GoodsRowView).show(quiz.rewards.slice(0, 2));
    fill(this, { heading: cardNameOf(HOST), btnNext: { show: false, click: () => this.next() } });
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
    const row = gxls.getter.getByIdAndName(EXlsName.WORLD_QUESTION, ids[index]);
    const texts = Object.entries(row ?? {}).flatMap(([field, text]) => (field.includes('button') ? String(text) : []));
    fill(this, { questions: row?._desc ?? '', questionsNum: ids.length > 1 ? `(${index + 1}/${ids.length})` : '' });
    part(this, 'answers').children.forEach((button, place) => {
      const text = texts[place] ?? '';
      fill(button, { '.': { show: !!text, text, click: () => this.answer(place + 1, row?.result) } });
    });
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
