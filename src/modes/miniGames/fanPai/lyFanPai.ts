import { showRewardsByLY } from '@/game';
import { fill, type Layers, part } from '@/ui';
import { FlipLayer, type FlipTable } from '@/world/buildings/encounters/flipLayer';
import { closeAtMidnight } from '../daily/dailyVisit';
import { miniMgr } from '../daily/miniGameMgr';
import { ENewMiniGameType } from '../daily/miniGameTypes';
import { fanPaiMgr } from './fanPaiMgr';
import { EFanPaiType, type FlipParas, type FlipRecord } from './fanPaiTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `ext` is the festival's level. */
    lyFanPai: { type: EFanPaiType; ext?: number; data?: FlipRecord };
  }
}

const { YUNYOU, YUNYOUCHANGZHU, YUNYOUFESTIVAL, MINIGAME } = EFanPaiType;
/** The cards of a board are dealt where the board lies. */
const PLACES: Partial<Record<EFanPaiType, string>> = {
  [YUNYOU]: 'cloudBoard',
  [YUNYOUCHANGZHU]: 'cloudBoard',
  [YUNYOUFESTIVAL]: 'festival',
};

/** The card flip of the daily games and of the walking boards. */
export class LyFanPai extends FlipLayer<Layers['lyFanPai']> {
  protected override sourceOf({ type = MINIGAME, ext }: Partial<Layers['lyFanPai']>): FlipTable {
    const isDaily = type === MINIGAME;
    if (isDaily) closeAtMidnight(this);
    const place = PLACES[type];
    if (place) fill(part(this, 'backdrop').children[0]!, { '.': { frame: `sprite/landscape/${place}` } });
    const recordOf = () =>
      isDaily ? miniMgr.getGameDataByType(ENewMiniGameType.FANPAI) : fanPaiMgr.getInfo(type, ext);
    const next = (...[card, isOver]: [FlipParas[1], FlipParas[2]]) =>
      fanPaiMgr.sendNext(type, [recordOf()?.cur ?? 1, card, isOver], ext);
    return {
      state: () => (recordOf()?.total ? recordOf() : undefined),
      prizes: isDaily ? miniMgr.getFPRewardShow() : fanPaiMgr.getShowRewards(type),
      flip: (card) => next(card, 0),
      settle: () => next(0, 1),
      pay: showRewardsByLY,
    };
  }
}
