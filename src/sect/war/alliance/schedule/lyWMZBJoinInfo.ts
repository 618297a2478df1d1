import { sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, renewWith, UIBase } from '@/ui';
import { serverNameOf } from '@/ranks/kit';
import { ZongMenEvent } from '../../../sectEvents';
import { zongMenMgr } from '../../../zongMenMgr';
import { wmzbMgr } from '../wmzbMgr';
import { EWMZBState } from '../wmzbTypes';
import { WmzbUtils } from '../wmzbUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBJoinInfo: void;
  }
}

interface Member {
  name?: string;
}

/** When the war lasts, which servers take part, and who fights for the player's sect. */
export class LyWMZBJoinInfo extends UIBase {
  content!: Node;
  servers!: ETileListView<number>;
  members!: ETileListView<Member>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_ENTRIES' });
    renewWith(this, () => `${wmzbMgr.getCurrentState()} ${wmzbMgr.getMyCityId()}`);
    // A sect's card asks for the members of other sects, too.
    this.on(ZongMenEvent.GET_MEMBERS, ({ body, data: { list = [] } }) => {
      if ((body.id || zongMenMgr.id) === zongMenMgr.id) this.showMembers(list);
    });
    const sids = wmzbMgr.getJoinServerIds();
    fill(this, {
      lbDate: sprintf_g(
        'LYWMZB_56',
        WmzbUtils.getDateStringByStamp(wmzbMgr.getStartTs()),
        WmzbUtils.getDateStringByStamp(wmzbMgr.getEndTs()),
      ),
      lbServerTitle: sprintf_g('LYWMZB_49', sids.length),
    });
    this.servers.setRows(sids, (cell, sid) => fill(cell, { lb_name: sprintf_g('LYWMZB_61', serverNameOf(sid), sid) }));
    const isDrawn = wmzbMgr.getCurrentState() !== EWMZBState.Review;
    const city = wmzbMgr.wmzbCityWar.getCityInfoByCityID(wmzbMgr.getMyCityId() || zongMenMgr.id);
    fill(this, { lbTips: { show: !isDrawn || !city, tid: isDrawn ? 'LYWMZB_58' : 'LYWMZB_NO_CITY' } });
    this.showMembers((isDrawn && city?.list) || []);
  }

  private showMembers(list: readonly Member[]): void {
    fill(this, { lbGuildTitle: sprintf_g('LYWMZB_50', list.length) });
    this.members.setRows(list, (cell, { name = '' }) => fill(cell, { lb_name: name }));
  }
}
