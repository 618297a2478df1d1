import { convertNum, EXlsName, getTxt, gnet, gui, gxls, hasEnoughSpends } from '@/game';
import type { Label, Node, ProgressBar } from '@/ui';
import { UserEvent, UserProto } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '../redPoints/redPointMgr';
import { LyMainPage } from './lyMainPage';

/** The player in meditation: how far the next level is, and the step to it. */
export class LyXLMain extends LyMainPage {
  realm!: Label;
  amount!: Label;
  bar!: ProgressBar;
  btnTuPo!: Node;

  override onInit(): void {
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes('lv') || keys.includes('xiuWei')) this.show();
    });
    gui.onclick(this.btnTuPo, () => this.rise(), true);
    redPointMgr.setRedPointNode('lyWJMain_lyDZXLMain_upgrade', this.btnTuPo);
    this.show();
  }

  private get row() {
    return gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.lv);
  }

  private show(): void {
    const need = this.row?.levelSpend?.[0]?.[1] ?? 0;
    const { xiuWei } = userMgr;
    this.realm.text = getTxt(EXlsName.TXT_LEVEL, this.row?.txtLevel);
    this.amount.text = need ? `${convertNum(xiuWei)} / ${convertNum(need)}` : convertNum(xiuWei);
    this.bar.progress = need ? xiuWei / need : 1;
  }

  private rise(): void {
    const costs = this.row?.levelSpend;
    if (!costs) gui.tidTip('LYXLMAIN_10');
    else if (hasEnoughSpends(costs)) gnet.send(UserProto.LV_BREAK, {});
  }
}
