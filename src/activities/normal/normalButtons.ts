/*
 * Registers, on import, the rules that show or hide the entry buttons of these activities. A
 * button is active only while its own condition holds and the link check on its name passes, so
 * the button's name must also be its link's name.
 */
import { EMgr, EXlsName, gd, getServerOpenDay, gmgr, gxls } from '@/game';
import { homePageListenConfig } from '@/sdk/tracking/daMgr';
import { addRefreshers, type Refresher } from '@/shell/buttons/refreshers';
import { uiLink } from '@/shell/links/uiLink';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { activityNormal } from './activityNormal';

const whileOn =
  (isOn: () => boolean): Refresher =>
  (button) =>
    (button.active = isOn() && uiLink.check(button.name));

addRefreshers({
  lyXSSevenLogin: whileOn(() => !!activityNormal.data.sevenLogin && activityNormal.sevenLogin().receivedIds.length < 7),
  lyNewSeverGift: whileOn(
    () => getServerOpenDay(serverOpenTs()) <= (gxls.getter.getActivityParam().fourteenDayCloseTime ?? 0),
  ),
  lyXSCrazyDraw: whileOn(() => !!gxls.getter.getByIdAndName(EXlsName.CRAZY_DRAW, activityNormal.crazyDraw().round)),
  lyActivityXFCB: whileOn(() => {
    const { endTs, starEndTs } = activityNormal.getkfcbInfo();
    // The button stays until the later of the two ends, as the star gifts may outlast the ranking.
    return gd.sysTs < Math.max(endTs, starEndTs);
  }),
  lyActivityXSDH: whileOn(() => {
    const { endTs, shopEndTs, taskEndTs } = gmgr.get(EMgr.ACTIVITY).getXSDHShowRotateInfo();
    return gd.sysTs < Math.max(endTs, shopEndTs, taskEndTs);
  }),
});

// A function, so that the id is read when it is asked for and not at import.
homePageListenConfig.lyActivityXFCB.id = () => activityNormal.getkfcbInfo().id;
