/*
 * Shows how far the player's best damage has come and starts the next fight. `init` binds the
 * buttons and asks for the leaders, whose reply arrives later as an event, and `refresh` redraws
 * the rest from the activity data whenever that changes. Both ways on that need a running event,
 * the task list and the fight, check the time at the tap. The fight itself begins in the callback
 * of the formation screen.
 */
import { convertNum, gd, goodsOf, gui, gxls } from '@/game';
import { fill, part, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ERankingType } from '@/core/constants/rankings';
import { GoodsRowView } from '@/items/kit';
import { showBoss } from '@/modes/bosses/kit/bossStage';
import { askForLeaders, showLeaders } from '@/modes/bosses/kit/leadersPanel';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { AccountEvent } from '@/startup/account/accountEvents';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { activityNormal } from '../normal/activityNormal';
import { refreshSYXSRedPointChallengeTask } from '../normal/claimRules';
import { damageTiers } from './bossEventRules';
import { checkRunning, nextTierText, showTimeLeft, tierBadge, tierName } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSChallenge: void;
  }
}

/** Set once the player has opened the task list. */
const TASKS_SEEN = 'lyActivitySYXSTask';

/** The fight: the boss among its beacons, the leaders, and the tier that the player's best damage reaches. */
export class LyActivitySYXSChallenge extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    this.on([ActivityEvent.GET_ACTIVITY, NormalActivityEvent.CHANGE, NormalActivityEvent.DATA], this.refresh);
    this.on(SJRankingEvent.GET_RANKING, (reply) => showLeaders(this, ERankingType.SYXS, reply));
    // A finished fight may have moved the ranking, so the leaders are requested again rather than
    // kept.
    this.on([FightEvent.FIGHT_CLOSE, AccountEvent.LOGIN], () => askForLeaders(ERankingType.SYXS));
    const openRanking = () => gui.openLayer('lyActivitySYXSRank');
    const openTiers = () => gui.openLayer('lyActivitySYXSRewardsYuLan');
    fill(this, {
      btnRank: openRanking,
      btnRankReward: openRanking,
      btnReward: openTiers,
      btnTips: openTiers,
      btnTask: () => this.openTasks(),
      'btnTask/new': !gd.user.get(TASKS_SEEN, false),
      btnTz: () => this.challenge(),
    });
    showBoss(this, gxls.getter.getActivityParam().syxsBoss);
    askForLeaders(ERankingType.SYXS);
    this.refresh();
  }

  private refresh(): void {
    const { maxHarm } = activityNormal.getSYXSData();
    const tiers = damageTiers();
    showTimeLeft(this, 'LYACTIVITYSJLBCHALLENGE_4', 'LYACTIVITYXFCB_1');
    fill(this, { power: convertNum(maxHarm), btnTask: { dot: refreshSYXSRedPointChallengeTask() } });
    // The lines below fall back on the first tier, so they need at least one. Time, damage and the
    // red point are already up to date by then.
    if (!tiers.length) return;

    const { lv } = gxls.getter.getSyxsLvDataByHarm(maxHarm);
    // `lv` is 0 below the first tier and then matches no entry. The fallback keeps `current`
    // defined, while the reward row stays empty.
    const current = tiers.find((tier) => tier.lv === lv) ?? tiers[0]!;
    part(this, 'rewardsPanel', GoodsRowView).show(lv ? goodsOf(current.reward) : []);
    // At `lv` 4, for example, the tip names what tier 5 needs and the badge is number 1, since 4 /
    // 5 rounds up to 1. At the highest tier no next one is found, and the tip says so.
    fill(this, {
      noTips: !lv,
      curlv: tierName(lv),
      tips: nextTierText(tiers.find((tier) => tier.lv === lv + 1)),
      'rewardKuang/bg': { frame: tierBadge(lv), grey: !lv },
    });
    // The children's order is the tiers' order: `lv` 4 lights indexes 0 to 3.
    part(this, 'beacons').children.forEach((beacon, index) =>
      fill(beacon, { '.': { frame: `sprite/bossEvent/beacon-${index < lv ? 'on' : 'off'}` }, light: index < lv }),
    );
  }

  private openTasks(): void {
    // Stored before the time is checked, so the mark for new tasks goes away even if the event has
    // just ended.
    gd.user.set(TASKS_SEEN, true);
    fill(this, { 'btnTask/new': false });
    if (checkRunning()) gui.openLayer('lyActivitySYXSTask');
  }

  private challenge(): void {
    // The countdown of this screen gets no `onEnd`, so the time is checked again at the tap.
    if (!checkRunning()) return;
    gui.openLayer('lyFormationMain', {
      type: EFightType.SYXS,
      formationType: fightMgr.getFormationType(EFightType.SYXS),
      // Runs from the formation screen, with the same monster team that `showBoss` displays.
      cb: () => fightMgr.fight(EFightType.SYXS, { id: 1, monsterTeam: gxls.getter.getActivityParam().syxsBoss }),
    });
  }
}
