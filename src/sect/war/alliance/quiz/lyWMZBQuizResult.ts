import { convertSecondToTime7, gui, sprintf_g, today } from '@/game';
import { createDialog, fill, type Node, part, renewWith, UIBase } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { type RankReply, SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { WmzbDot } from '../wmzbDots';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { EWMZBState } from '../wmzbTypes';
import { CHOICES } from './quizRules';
import { type Candidate, drawSlot } from './sectSlot';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBQuizResult: void;
  }
}

/** Asks for the sects that lead at the end of the war, the winner first. */
export const requestPodium = () => sjRankingMgr.getRankingData([ERankingType.WMZB_JM], 0, CHOICES - 1, true);

/** The ids of these sects, if the reply has them. */
export function podiumOf({ body, data }: RankReply): number[] | undefined {
  const block = body.start ? undefined : data.data?.find(({ type }) => type === ERankingType.WMZB_JM);
  return block && (block.ranking ?? []).slice(0, CHOICES).map(({ jm }) => jm?.id ?? 0);
}

/** The winners beside the player's guess. */
export class LyWMZBQuizResult extends UIBase {
  content!: Node;
  results!: Node;
  guesses!: Node;

  private sects: Candidate[] = [];
  private podium: number[] = [];

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_39' });
    renewWith(this, today);
    this.on(WmzbEvent.GUESS_JM_LIST, ({ jmList = [] }) => {
      this.sects = jmList;
      this.draw();
    });
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      this.podium = podiumOf(reply) ?? this.podium;
      this.draw();
    });
    fill(this, { btnReward: () => gui.openLayer('lyWMZBQuizReward') });
    redPointMgr.setRedPointNode(WmzbDot.QUIZ_REWARD, part(this, 'btnReward'), [20, 10]);
    this.schedule(() => this.tick(), 1);
    this.tick();
    this.draw();
    requestPodium();
    wmzbMgr.guessJmList();
  }

  private tick(): void {
    fill(this, { lbTime: sprintf_g('LYWMZB_64', convertSecondToTime7(wmzbMgr.secondsLeft(EWMZBState.Award), true)) });
  }

  private draw(): void {
    this.drawThree(this.results, this.podium);
    this.drawThree(this.guesses, wmzbMgr.getMyGuessIds());
  }

  private drawThree(slots: Node, ids: readonly number[]): void {
    const sects = ids.flatMap((id) => this.sects.find((sect) => sect.id === id) ?? []);
    slots.children.forEach((slot, index) => drawSlot(slot, sects[index]));
  }
}
