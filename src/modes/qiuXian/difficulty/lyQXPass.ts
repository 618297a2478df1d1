import { gui, sprintf_g } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { qiuXianMgr } from '../qiuXianMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXPass: void;
  }
}

/** The end of the road, with all that it has brought. */
export class LyQXPass extends UIBase {
  override onInit(): void {
    const { rewardList = [], starNum = 0 } = qiuXianMgr.getQuiXianInfo() ?? {};
    part(this, 'goods', GoodsRowView).show(rewardList);
    fill(this, {
      stars: sprintf_g('QX_PASSED', starNum),
      btnOk: () => {
        gui.closeLayer('lyQXMain');
        gui.closeLayer(this);
      },
    });
  }
}
