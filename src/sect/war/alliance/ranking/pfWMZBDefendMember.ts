import { convertNum, sprintf_g } from '@/game';
import { type ETileListView, fill, ink, type Node, part, TapPage, type TileNode } from '@/ui';
import { BASE_VALUE } from '@/core/constants/numbers';
import { PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { showCityStars } from '../cityStars';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import type { Defender } from '../wmzbTypes';

const NO_HEAD = 1001;

/** Who defends the sect's city, their power, and what the city's level adds to it. */
export class PfWMZBDefendMember extends TapPage {
  list!: ETileListView<Defender>;
  selfItem!: Node;

  override init(): void {
    this.on(WmzbEvent.CITY_INFO_CHANGE, this.show);
    this.show();
  }

  private show(): void {
    const { cityLv = 1, list = [] } = wmzbMgr.getSelfCityInfo() ?? {};
    const { attr = 0, star = 0 } = wmzbMgr.getWMZBChengChiInfoById(cityLv) ?? {};
    const factor = 1 + attr / BASE_VALUE;
    const power = list.reduce((sum, { ce = 0 }) => sum + ce, 0);
    showCityStars(part(this, 'starParent'), star);
    fill(this, {
      'txt/members': list.length,
      'txt/hp': convertNum(power),
      'txt/totalHp': `${convertNum(Math.floor(power * factor))}<color=${ink.darkGood}>(+${attr / 100}%)</color>`,
    });
    this.list.setRows(list, (cell, member) => this.drawDefender(cell, member, factor), { keepPos: true });
    const { uid, name, icon, headIconFrame } = userMgr.getUserData() ?? {};
    const own = list.find((member) => member.uid === uid) ?? { uid, name, icon, headIconFrame };
    this.drawDefender(this.selfItem, own, factor);
  }

  private drawDefender(
    cell: TileNode | Node,
    { uid = '', name = '', icon = NO_HEAD, headIconFrame, ce = 0, attackedGuard = ce }: Defender,
    factor: number,
  ): void {
    part(cell, 'pfHeadInfo', PfHeadInfo).init({ uid, icon, headIconFrame });
    fill(cell, {
      name,
      x: !!ce,
      ce: { show: !!ce, text: convertNum(ce) },
      ProgressBar: { show: !!ce, progress: ce && attackedGuard / ce },
      'ProgressBar/txt': sprintf_g('LYWMZBDEFENDMEMBER_4', convertNum(Math.floor(ce * factor))),
      empty: !ce,
    });
  }
}
