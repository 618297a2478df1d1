import { gutil_char, sprintf_g } from '@/game';
import { createDialogTap, type Node, UIBase } from '@/ui';
import type { TapLayerInfo, TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { xldcMgr } from '../xldcMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDCRank: TapParams | void;
  }
}

/** When the ladder is settled: the weekday and time at which its window ends. */
export function settlementText(): string {
  const end = new Date(xldcMgr.getEndTs());
  const day = gutil_char<string[]>('WEEKDAYS')[end.getDay()];
  const [hour, minute] = [end.getHours(), end.getMinutes()].map((part) => String(part).padStart(2, '0'));
  return sprintf_g('LYXLDC_8', day, sprintf_g('DATESTR_5', hour!, minute!));
}

/** The ladder's ranking and what its places earn. */
export class LyXLDCRank extends UIBase {
  content!: Node;
  tapInfos: TapLayerInfo[] = [];

  override init(params?: TapParams): void {
    createDialogTap({ host: this, content: this.content, tapInfos: this.tapInfos, params, tid: 'LYXLDC_4' });
  }
}
