import { gui, gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, type Node, UIBase } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { showGoals } from '../kit/goals';
import { activityXKRQ, XkrqDot } from './xkrqMgr';
import { type ChallengeRow, challengesOf, EChallengeKind, harmOf } from './xkrqRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXKRQChallenge: TapParams | void;
  }
}

/** The rewards for the player's best damage and for the server's total. A claim takes all that are due on its tab. */
export class LyXKRQChallenge extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  sv!: ETileListView<ChallengeRow>;

  private _kind = EChallengeKind.SINGLE;

  override init(params?: TapParams): void {
    createDialog({ content: this.content, host: this, tid: 'PFSHENKALILIAN_1' });
    this.on([ActivityEvent.CHANGE, ActivityEvent.CHANGE_INFO], () => this.show(this._kind, true));
    const [own = '', server = ''] = gutil_char<string[]>('XKRQ_GOAL_TABS');
    const tabs = [
      { text: own, dot: XkrqDot.PERSON },
      { text: server, dot: XkrqDot.SERVER },
    ];
    this.tabs.setTabs(tabs, (index) => this.show(index ? EChallengeKind.SERVER : EChallengeKind.SINGLE), params?.idx);
  }

  private show(kind: EChallengeKind, keepPos = false): void {
    const info = activityXKRQ.curActivity()?.info;
    this._kind = kind;
    showGoals(this.sv, {
      goals: challengesOf(kind),
      harm: harmOf(kind, info),
      receivedIds: info?.receivedIds ?? [],
      textOf: ({ txtGlobalPoint }) => txtGlobalPoint,
      onClaim: () => !this.isWaiting && this.waitFor(activityXKRQ.receiveTaskRewards(kind)),
      onGo: () => gui.closeLayer('lyXKRQChallenge'),
      keepPos,
    });
  }
}
