import { EStatusCode } from '@/core/constants/statusCode';
import { byPlace, citiesIn, harmOf } from '@/sect/war/alliance/cityGroups';
import { WmzbProto } from '@/sect/war/alliance/wmzbProto';
import { EWMZBCityWarStage } from '@/sect/war/alliance/wmzbTypes';
import { isLinkOpen } from '../../../../server/links';
import { refuse, system } from '../../../../server/system';
import { savedSect, sectIdOf } from '../../../sectRecords';
import { sizeOf } from '../../../sectViews';
import { LINK, warOf } from '../allianceWar';
import { sectsByPower } from '../rounds';

const { Low, Medium, High } = EWMZBCityWarStage;
const MOST_ROWS = 50;

export default system({
  routes: {
    [WmzbProto.JM_LIST_KF](player, { start = 0, stop = 0 }) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      if (!(start >= 0 && stop >= start && stop - start < MOST_ROWS)) return refuse(EStatusCode.INVALID_PARAM);
      const { realm, sid } = player;
      const entrants = sectsByPower(realm, sid).map(({ sect, ce }, index) => ({
        id: sect.id,
        icon: sect.icon,
        name: sect.name,
        gid: sect.sid,
        ce,
        rank: index + 1,
        mengZhuName: sizeOf(realm, sect).mengZhuName,
      }));
      const own = entrants.find(({ id }) => id === sectIdOf(player));
      return { jmList: entrants.slice(start, stop + 1), ...(own && { myJmInfo: own }) };
    },

    [WmzbProto.GROUP_DETAILS](player, { round = 0, groupId = 0 }) {
      if (!isLinkOpen(player, LINK)) return refuse(EStatusCode.NOT_OPEN);
      const stage = [Low, Medium, High][round];
      if (!stage) return refuse(EStatusCode.INVALID_PARAM);
      const { realm } = player;
      const cities = byPlace(citiesIn(warOf(player).cities, stage, groupId), stage);
      const dataList = cities.flatMap((city, index) => {
        const sect = savedSect(realm, city.id);
        if (!sect) return [];
        const { id, icon, name } = sect;
        const { mengZhuName } = sizeOf(realm, sect);
        return [{ id, icon, name, mengZhuName, rank: index + 1, roundHarm: harmOf(city, stage) }];
      });
      return { dataList };
    },
  },
});
