import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { hasEnoughSpends } from '@/ui/frame/helpers/holdings';
import { getTxt } from '@/config/lookups/tableRows';
import { convertNum } from '@/core/text/shortNumber';
import { gui } from '@/ui/frame/gui';
import type { Node } from '@/engine/node';
import type { Label } from '@/engine/text/label';
import type { ProgressBar } from '@/engine/widgets/progressBar';
import { gnet } from '@/net/gnet';
import { UserEvent, UserProto } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '../redPoints/redPointMgr';
import { LyMainPage } from './lyMainPage';

/** The player in meditation: how far the next level is, and the step to it. */
export class LyXLMain extends LyMainPage {
  realm: Label | null = null;
  amount: Label | null = null;
  bar: ProgressBar | null = null;
  btnTuPo: Node | null = null;

  override onInit(): void {
    this.on(UserEvent.USERINFO_CHANGE);
    gui.onclick(this.btnTuPo, () => this.rise(), true);
    redPointMgr.setRedPointNode('lyWJMain_lyDZXLMain_upgrade', this.btnTuPo!);
    this.show();
  }

  override onEvents(_name: string, keys?: unknown): void {
    if ((keys as string[]).some((key) => key === 'lv' || key === 'xiuWei')) this.show();
  }

  private get row() {
    return gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, userMgr.lv);
  }

  private show(): void {
    const need = this.row?.levelSpend?.[0]?.[1] ?? 0;
    const { xiuWei } = userMgr;
    this.realm!.text = getTxt(EXlsName.TXT_LEVEL, this.row?.txtLevel);
    this.amount!.text = need ? `${convertNum(xiuWei)} / ${convertNum(need)}` : convertNum(xiuWei);
    this.bar!.progress = need ? xiuWei / need : 1;
  }

  private rise(): void {
    const costs = this.row?.levelSpend;
    if (!costs) gui.tidTip('LYXLMAIN_10');
    else if (hasEnoughSpends(costs)) gnet.send(UserProto.LV_BREAK, {});
  }
}
