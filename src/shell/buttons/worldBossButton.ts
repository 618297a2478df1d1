import { gd, getDayStartTime } from '@/game';
import type { Node } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { NO_STAGE, ROB_STAGE, stageAt } from '@/modes/bosses/xkrq/xkrqRules';
import { commonMgr } from '../common/commonMgr';
import { uiLink } from '../links/uiLink';
import { operators, type WorldBoss } from './bossOperators';
import { EActivityStatus } from '@/activities/activityTypes';
import { countDown } from './countdown';
import { addRefreshers, type Refresher } from './refreshers';

/** The `gd.val` key of the last stage that this player has seen. */
const SEEN = 'lyActivityXKRQ-stage';

/** Whether a stage should be announced. Each is announced once a day, and the fight stage only if it comes first. */
function isNews(stage: number, today: number): boolean {
  const stored = gd.user.get(LOCALSTORAGE_KEYS.ACTIVITY_XKRQ_NOTICE, `${today}_${NO_STAGE}`);
  const [day, told] = stored.split('_').map(Number);
  if (stage === 0) return day !== today || told === NO_STAGE;
  return stage !== ROB_STAGE || stored !== `${today}_${ROB_STAGE}`;
}

export function _refreshXKRQState({ startTs, info }: WorldBoss): void {
  const stage = stageAt(gd.sysTs - startTs);
  if (stage === NO_STAGE || stage === gd.val(SEEN) || !info) return;
  if (stage !== ROB_STAGE && gd.sysTs < (info.fightCdTs ?? 0)) return;
  const today = getDayStartTime(gd.sysTs);
  const tells = isNews(stage, today);
  gd.val(SEEN, stage);
  if (!tells) return;
  commonMgr.noticeXkrq(stage);
  gd.user.set(LOCALSTORAGE_KEYS.ACTIVITY_XKRQ_NOTICE, `${today}_${stage}`);
}

const running = (): WorldBoss | undefined => {
  const boss = operators.activityXKRQ?.curActivity;
  return boss?.status === EActivityStatus.ACTIVE ? boss : undefined;
};

/** Announces the stages of the void invasion, whichever tab the player is on. */
export function watchInvasion(): void {
  const boss = running();
  if (boss) _refreshXKRQState(boss);
  else gd.val(SEEN, NO_STAGE);
}

/** Shows the button during the void invasion. */
export const _refreshXKRQBtn: Refresher = (button: Node) => {
  const boss = running();
  button.active = !!boss && uiLink.check(button.name);
  if (boss) countDown(button, boss.endTs);
};

addRefreshers({ lyActivityXKRQ: _refreshXKRQBtn });
