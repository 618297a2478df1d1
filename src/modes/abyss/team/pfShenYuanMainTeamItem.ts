import { convertNum, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { PfPlayerModelBig } from '@/player/head';
import { getSnameBySid } from '../shenYuanHelpers';
import type { SymyMember } from '../shenYuanTypes';

export class PfShenYuanMainTeamItem extends UIBase {
  setData({ userInfo = {}, num = 0 }: SymyMember): void {
    part(this, 'pfPlayerModelBig', PfPlayerModelBig).init(userInfo);
    fill(this, {
      'lines/name': userInfo.name ?? '',
      'lines/ce': convertNum(userInfo.ce ?? 0),
      'lines/server': sprintf_g('LYSHENYUANMAINTEAM4', getSnameBySid(userInfo.sid)),
      'lines/num': sprintf_g('LYSHENYUANMAINTEAM3', num),
    });
  }
}
