import { gnet, gui, type PendingRequest } from '@/game';
import { EventProtoContract } from '@/core/events/eventProtoContract';
import type { RewardItem } from '@/net/proto/messages';
import { wjEventCollection } from '../state/wjEventCollection';
import { WJActivityEvent } from '../worldEvents';
import { npcButtons, worldHooks } from '../worldHooks';
import { WJActivityProto } from '../worldProto';
import { WNPCBtnType } from '../worldTypes';
import type { CastRecord, PastimeRecord, QuizRecord } from './pastimeRules';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [WJActivityEvent.HUNT_START]: { num: number };
    [WJActivityEvent.QUESTION_START]: void;
    /** `lastIdx` is the id of the chosen option. */
    [WJActivityEvent.QUESTION_SELECT]: { lastIdx?: number; reward?: RewardItem[] };
    [WJActivityEvent.FISH_START]: void;
    [WJActivityEvent.QI_GAN]: { id?: number; rwd?: RewardItem[] };
  }
}

export enum WJActivityType {
  FISH = 0,
  QUESTION = 1,
  HUNT = 2,
}

const START_ROUTES = {
  [WJActivityType.FISH]: WJActivityProto.FISH_START,
  [WJActivityType.QUESTION]: WJActivityProto.QUESTION_START,
  [WJActivityType.HUNT]: WJActivityProto.HUNT_START,
} as const;

/** Keeps the state of the pastimes that people of the world offer. A refused request changes nothing. */
export class WJActivity extends EventProtoContract {
  private _data: PastimeRecord | undefined;

  constructor() {
    super();
    this.onSuccess(WJActivityProto.HUNT_START, ({ data }) =>
      this.emit(WJActivityEvent.HUNT_START, { num: data.num ?? 0 }),
    );
    this.onSuccess(WJActivityProto.QUESTION_START, ({ data }) => {
      if (!data.question) return;
      if (this._data) this._data.question = { cur: 0, questions: [], ...data.question };
      this.emit(WJActivityEvent.QUESTION_START);
    });
    this.onSuccess(WJActivityProto.QUESTION_SELECT, ({ data, body }) => {
      if (this._data?.question) this._data.question.cur = data.cur ?? 0;
      this.emit(WJActivityEvent.QUESTION_SELECT, { lastIdx: body.btnId, reward: data.reward });
    });
    this.onSuccess(WJActivityProto.FISH_START, ({ data }) => {
      if (this._data) this._data.fish = data.fish;
      this.emit(WJActivityEvent.FISH_START);
    });
    this.onSuccess(WJActivityProto.QI_GAN, ({ data, body }) => {
      if (this._data) this._data.fish = data.fish;
      this.emit(WJActivityEvent.QI_GAN, { id: body.id, rwd: data.reward });
    });
  }

  setData(play: PastimeRecord = {}): void {
    this._data = play;
  }

  getData(kind: WJActivityType.QUESTION): QuizRecord | undefined;
  getData(kind: WJActivityType.FISH): CastRecord | undefined;
  getData(kind: WJActivityType): QuizRecord | CastRecord | undefined {
    if (kind === WJActivityType.FISH) return this._data?.fish;
    return kind === WJActivityType.QUESTION ? this._data?.question : undefined;
  }

  clean(): void {
    this._data = undefined;
  }

  start(kind: WJActivityType): PendingRequest<(typeof START_ROUTES)[WJActivityType]> {
    return gnet.request(START_ROUTES[kind], {});
  }

  questionSelect(request: { btnId: number }): PendingRequest<typeof WJActivityProto.QUESTION_SELECT> {
    return gnet.request(WJActivityProto.QUESTION_SELECT, request);
  }

  fishQiGan(id: number): PendingRequest<typeof WJActivityProto.QI_GAN> {
    return gnet.request(WJActivityProto.QI_GAN, { id });
  }
}

export const wjActivity = new WJActivity();

worldHooks.onData.push(({ play }) => wjActivity.setData(play));
worldHooks.onNewCharacter.push(() => wjActivity.clean());

npcButtons[WNPCBtnType.ANSWER] = (npcId) => {
  const hasQuiz = !!wjActivity.getData(WJActivityType.QUESTION);
  if (hasQuiz) gui.openLayer('lyDTMain', { npcId });
  return hasQuiz;
};
npcButtons[WNPCBtnType.FISH] = (npcId) => {
  const hasPond = !!wjActivity.getData(WJActivityType.FISH);
  if (hasPond) gui.openLayer('lyDYMain', { npcId });
  return hasPond;
};
npcButtons[WNPCBtnType.TREASURE] = (npcId) => {
  gui.openLayer('lyBZMain', { npcId });
  return true;
};
npcButtons[WNPCBtnType.HAND_BOOK] = () => {
  const hasEntries = wjEventCollection.getData().length > 0;
  if (hasEntries) gui.openLayer('lyTJMain');
  return hasEntries;
};
