import { EXlsName, getTxt, gxls } from '@/game';
import {
  ClaimButtonView,
  createDialog,
  type ETileListView,
  fill,
  ink,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { GoodsRowView } from '@/items/kit';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { prizeOf } from '../tree/treeRules';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import { EWMZBState } from '../wmzbTypes';
import { podiumOf, requestPodium } from './lyWMZBQuizResult';
import { tierOf } from './quizRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBQuizReward: void;
  }
}

type Tier = [tier: number, reward: number];

/** What a guess can bring. After the war the player claims the reward of the own tier. */
export class LyWMZBQuizReward extends UIBase {
  content!: Node;
  list!: ETileListView<Tier>;

  /** 0 while the winners aren't known, and for a player without a guess. */
  private tier = 0;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_GUESS_REWARDS' });
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      const podium = podiumOf(reply);
      if (!podium || !this.isDecided) return;
      this.tier = tierOf(podium, wmzbMgr.getMyGuessIds());
      this.draw();
    });
    this.on(WmzbEvent.STATE_CHANGE, this.ask);
    this.on([WmzbEvent.GUESS_REWARD_RECEIVE, WmzbEvent.GET_CURRENT_INFO], this.draw);
    this.draw();
    this.ask();
  }

  private get isDecided(): boolean {
    return wmzbMgr.getCurrentState() === EWMZBState.Award && wmzbMgr.getMyCityId() > 0;
  }

  private ask(): void {
    if (this.isDecided) requestPodium();
  }

  private draw(): void {
    this.list.setRows(gxls.getter.getYyzcBaseConfig().wmzbGuess ?? [], this.drawTier, { keepPos: true });
  }

  private drawTier(cell: TileNode, [tier, reward]: Tier): void {
    const prize = prizeOf(reward);
    const isOwn = tier === this.tier;
    part(cell, 'rewards', GoodsRowView).show(prize?.reward ?? []);
    fill(cell, {
      lb: { text: getTxt(EXlsName.TXT_DESC, prize?.txtDesc, 'desc'), color: isOwn ? ink.darkGood : ink.darkTitle },
      claim: isOwn,
    });
    part(cell, 'claim', ClaimButtonView).show({
      status: wmzbMgr.isReceiveQuizReward() ? EReceiveStatus.RECEIVED : EReceiveStatus.FINISHED,
      onClaim: () => !this.isWaiting && this.waitFor(wmzbMgr.sendGuessRewardRequest()),
    });
  }
}
