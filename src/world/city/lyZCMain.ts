import { gui, isShowActiv } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ESHANGHUIENTER } from '@/items/shop/shopTypes';
import { uiLink } from '@/shell/links/uiLink';
import { fill, type Layers, part, UIBase, UIType } from '@/ui';
import { WJCityEvent } from '../worldEvents';
import { npcText } from '../worldRules';
import { cityIdOf } from './cityRules';
import { wjCity } from './wjCityMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZCMain: { npcId?: number };
  }
}

/** A city, with doors to its treasure shop, its bounty board and its script run. */
export class LyZCMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init({ npcId }: Layers['lyZCMain'] = {}): void {
    for (const door of part(this, 'bg').children) door.active = !!npcId && isShowActiv(door.name);
    if (!npcId) return;
    const cityId = cityIdOf(npcId);
    fill(this, {
      sky: { frame: `sprite/landscape/world${cityId}` },
      island: { frame: `worldIslands:world${cityId}` },
      lbName: npcText(npcId),
      lbDesc: npcText(npcId, 'desc'),
      btnBaoKu: () => this.openShop(npcId),
      btnXuanShang: () => gui.openLayer('lyZCXuanShang', { cityId }),
      btnFengMoTai: () => gui.openLayer('lyFMTMain', { cityId }),
    });
    const showDot = () => {
      const dot = wjCity.getItems(cityId).some(({ status }) => status === EReceiveStatus.FINISHED);
      fill(this, { btnXuanShang: { dot } });
    };
    this.on(WJCityEvent.LING_JIANG, showDot);
    showDot();
  }

  private openShop(npcID: number): void {
    if (!uiLink.check('lyZCBaoKu', true)) return;
    gui.openLayer('lyZCBaoKu', { idx: 0, data: { idx: 0, type: ESHANGHUIENTER.CITY, npcID } });
  }
}
