import { EMgr, gd, gmgr, rowsOf } from '@/game';
import { openDayRules } from '@/shell/links/openDays';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { nextTurnDay } from '../tables/activityTurns';
import { exchangeThemes } from './exchangeThemes';

const hasTask = (ext: number) => gmgr.get(EMgr.REN_WU).hasActivityRWItemsFinish(ext);

addRedPointRules({
  lyActivityXSDH_pfActivityExchang: () => gmgr.get(EMgr.SHANG_HUI).canExchangeProps(),
  lyActivityXSDH_pfActivityExchangTask: () => gmgr.get(EMgr.ACTIVITY).exchangeId > 0 && hasTask(0),
  lyActivityXSDH_pfPreActivityExchangTask: () =>
    gmgr.get(EMgr.ACTIVITY).getXSDHPreRotateInfo().taskEndTs > gd.sysTs && hasTask(1),
});

// A theme's shop is open only while that theme runs.
openDayRules.push(({ id }) => {
  const theme = Object.entries(exchangeThemes).find(([, each]) => each?.shop === id);
  const row = theme && rowsOf('activityTurns').find((turn) => turn.id === 'xshd');
  return row ? nextTurnDay(row, gd.sysTs, serverOpenTs(), Number(theme[0])) : 0;
});
