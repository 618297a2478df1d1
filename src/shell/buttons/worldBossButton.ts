import { DAY_MS, EXlsName, gd, gxls } from '@/game';
import { Label, type Node } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';
import { commonMgr } from '../common/commonMgr';
import { uiLink } from '../links/uiLink';
import { operators, type WorldBoss } from './activityNeighbours';
import { EActivityStatus } from '@/activities/activityTypes';
import { countDown } from './countdown';
import { addRefreshers, type Refresher } from './refreshers';

const ROB_STAGE = 1;
const NONE = -1;
const RUNNING = '#65f63e';
const CHECK = 'lyActivityXKRQ-stage';

/** The last stage that was seen; none while the invader is away. */
let _xkrqStage = NONE;

/** Seconds of the fight, and then of the struggle for what it left. */
function stageLengths(): [number, number] {
  const entries = (gxls.getter.getByIdAndName(EXlsName.XKRQ_PARA, 'integralTime')?.content ?? []) as [
    seconds: number,
  ][];
  return [entries.slice(0, -1).reduce((sum, [seconds]) => sum + seconds, 0), entries.at(-1)?.[0] ?? 0];
}

/** 0 the fight, 1 the struggle, 2 when both are over; none before the start. */
export function stageAt(elapsedMs: number, lengths = stageLengths()): number {
  let left = elapsedMs / 1000;
  if (left < 0) return NONE;
  for (const [stage, seconds] of lengths.entries()) {
    if (left < seconds) return stage;
    left -= seconds;
  }
  return lengths.length;
}

/** Whether a stage is still to be told: the fight once a day and not after anything else, the struggle once a day. */
function isNews(stage: number, today: number): boolean {
  const stored = gd.user.get(LOCALSTORAGE_KEYS.ACTIVITY_XKRQ_NOTICE, `${today}_${NONE}`);
  const [day, told] = stored.split('_').map(Number);
  if (stage === 0) return day !== today || told === NONE;
  return stage !== ROB_STAGE || stored !== `${today}_${ROB_STAGE}`;
}

export function _refreshXKRQState({ startTs, info }: WorldBoss): void {
  const stage = stageAt(gd.sysTs - startTs);
  if (stage === NONE || stage === _xkrqStage || !info) return;
  if (stage !== ROB_STAGE && gd.sysTs < info.fightCdTs) return;
  const today = Math.floor(gd.sysTs / DAY_MS);
  const tells = isNews(stage, today);
  _xkrqStage = stage;
  if (!tells) return;
  commonMgr.noticeXkrq(stage);
  gd.user.set(LOCALSTORAGE_KEYS.ACTIVITY_XKRQ_NOTICE, `${today}_${stage}`);
}

const running = (): WorldBoss | undefined => {
  const boss = operators.activityXKRQ?.curActivity;
  return boss?.status === EActivityStatus.ACTIVE ? boss : undefined;
};

/** Shows while the invader from the void is there, and tells of its stages. */
export const _refreshXKRQBtn: Refresher = (button: Node, panel) => {
  const boss = running();
  button.active = !!boss && uiLink.check(button.name);
  if (!boss) {
    _xkrqStage = NONE;
    panel.everySecond(CHECK, null);
    return;
  }
  const label = button.childByName('lb_time')?.getComponent(Label);
  if (label) label.color = RUNNING;
  countDown(button, boss.endTs);
  panel.everySecond(CHECK, () => {
    const now = running();
    if (now) _refreshXKRQState(now);
    else panel.everySecond(CHECK, null);
  });
};

addRefreshers({ lyActivityXKRQ: _refreshXKRQBtn });
