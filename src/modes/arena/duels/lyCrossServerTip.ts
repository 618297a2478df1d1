import { gutil_char } from '@/game';
import { fill, part, showRows, UIBase } from '@/ui';
import { CrossServerTipsType } from '../arenaTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCrossServerTip: { tipsType: CrossServerTipsType };
  }
}

const arenaTexts = ['PFLLARENANORMALMAIN_21', 'PFLLARENANORMALMAIN_22'];
const kinds: Record<CrossServerTipsType, { emblem: string; texts: string[] }> = {
  [CrossServerTipsType.Arena]: { emblem: 'trial-arena', texts: arenaTexts },
  [CrossServerTipsType.XKRQ]: { emblem: 'void', texts: ['LYACTIVITYXKRQ_15', 'LYACTIVITYXKRQ_16'] },
  [CrossServerTipsType.JZFY]: { emblem: 'void', texts: arenaTexts },
};

/** Announces that a mode now goes across servers. A tap beside it closes it. */
export class LyCrossServerTip extends UIBase {
  override init({ tipsType }: { tipsType: CrossServerTipsType }): void {
    const { emblem, texts } = kinds[tipsType];
    fill(this, { 'emblem/figure': { frame: `sprite/emblem/${emblem}` } });
    showRows(part(this, 'lines'), texts, (line, key, index) => {
      line.y = -44 * index;
      fill(line, { '.': gutil_char(key) });
    });
  }
}
