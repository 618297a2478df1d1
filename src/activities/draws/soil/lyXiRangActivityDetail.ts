import { EMgr, EXlsName, gd, getTxt, gmgr, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, fill, ink, type Node, part, showRows, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { activityNormal } from '../../normal/activityNormal';
import { soilParams } from './soilDrawRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXiRangActivityDetail: void;
  }
}

const RULES = 308;
/** By the tiers from the lowest. */
const TIER_COLORS = ['#813ea4', '#813ea4', '#c16d12', '#cd4f4f', '#cd4f4f'];
const QUALITY_COLORS = ['#644e3d', '#644e3d', '#0f7b34', '#3c61b6', '#813ea4', '#c16d12', '#cd4f4f', '#4b75ff'];

/** A rate in hundredths of a percent: "2.50%", "3%". */
const percentText = (rate: number): string => `${(rate / 100).toFixed(rate % 100 ? 2 : 0)}%`;

/** The featured soils, the rules and the odds of the soil draw. */
export class LyXiRangActivityDetail extends UIBase {
  content!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'XiRangDetial' });
    showRows(part(this, 'featured'), activityNormal.getDrawXiRang()?.upList ?? [], (cell, id) => {
      const { quality = 1, txtItem } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id) ?? {};
      setItemInfo({ item: part(cell, 'pfItem'), id, num: 0 });
      fill(cell, {
        name: { text: `【${getTxt(EXlsName.TXT_ITEM, txtItem)}】`, color: QUALITY_COLORS[quality] ?? ink.dark },
      });
    });
    fill(this, { lb_content: getTxt(EXlsName.TXT_DESC, RULES, 'rule') });

    const titles = gutil_char<string[]>('XiRangDetialUP');
    const rates = soilParams().probability[0];
    showRows(part(this, 'rates'), rates, (row, rate, index) => {
      const tier = rates.length - 1 - index;
      const color = TIER_COLORS[tier];
      fill(row, { lb_title: { text: titles[tier] ?? '', color }, lb_percent: { text: percentText(rate), color } });
    });

    this.showTime();
    this.schedule(this.showTime, 1);
  }

  private showTime(): void {
    const hours = Math.max(0, (gmgr.get(EMgr.ACTIVITY).getXiRangRotateInfo().endTs - gd.sysTs) / 3_600_000);
    fill(this, { lb_time: sprintf_g('XiRangDetailTime', Math.floor(hours / 24), Math.floor(hours % 24)) });
  }
}
