import { convertNum, EResourceId, EXlsName, getTxt, gui, gutil_char, sprintf_g } from '@/game';
import { levelNameOf } from '@/player/levelName';
import { fill, type Node, part, PfBtn, UIBase } from '@/ui';
import { labelled } from '@/core/text/punctuation';
import { numToChn } from '@/core/text/chineseNumber';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { breakSpendOf, stepOf } from '../cultivation/breakthrough';
import { needOf, shareOf } from '../cultivation/cultivationRules';

const isAtThreshold = () => breakSpendOf(userMgr.lv).length > 0 && userMgr.xiuWei >= needOf(userMgr.lv);

/** The player's realm and cultivation, with the ways to meditation and to the tribulation. */
export class PfXLXiuLian extends UIBase {
  btnTuPo!: Node;
  btnDaZuo!: Node;

  override onInit(): void {
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes('lv') || keys.includes('xiuWei')) this.refresh();
    });
    redPointMgr.setRedPointNode('lyXLMain_lyXLTuPo', this.btnTuPo);
    redPointMgr.setRedPointNode('lyWJMain_lyDZXLMain', this.btnDaZuo);
    fill(this, {
      btnTuPo: () => (isAtThreshold() ? gui.openLayer('lyXLTuPo') : gui.tidTip('LYXLMAIN_10')),
      btnDaZuo: () => uiLink.open('lyDZXLMain'),
    });
    this.refresh();
  }

  private refresh(): void {
    const { lv, xiuWei } = userMgr;
    const need = needOf(lv);
    const itemName = getTxt(EXlsName.TXT_ITEM, EResourceId.XIU_WEI);
    fill(this, {
      txt1: levelNameOf(lv, 'state') + gutil_char('sameless_60'),
      txt2: sprintf_g('LYXLMAIN_9', numToChn(stepOf(lv))),
      expNumL: need ? labelled(itemName, `${convertNum(xiuWei)}/${convertNum(need)}`) : '',
      pgBar: { progress: shareOf(xiuWei, need) },
    });
    // The gold button is the one that leads on.
    part(this.btnTuPo, '.', PfBtn).reset({ type: Number(isAtThreshold()) });
    part(this.btnDaZuo, '.', PfBtn).reset({ type: Number(isAtThreshold()) });
  }
}
