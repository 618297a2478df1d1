import { daysLeft, EXlsName, getTxt, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { privilegeId, RechargeLink } from '@/recharge/rechargeTypes';
import { uiLink } from '@/shell/links/uiLink';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYFYKPrivilege: void;
  }
}

const [CELL, GAP, MOST] = [95, 5, 400];
const id = privilegeId.yfyk;

/** What the privilege of the mines is good for, and the way to it. */
export class LyYFYKPrivilege extends UIBase {
  content!: Node;
  list!: ETileListView<{ id: number; num: number }>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'LYYFYKPRIVILEGE_1' });
    const { showItem = 0, reward = 0, txtDesc } = gxls.getter.getByIdAndName(EXlsName.PRIVILEGE, id) ?? {};
    const goods = gxls.getter.getRewardById(reward) ?? [];
    const items = [{ id: showItem, num: 0 }, ...goods.map(([item, num]) => ({ id: item, num }))];
    const width = items.length < 4 ? CELL * items.length + GAP * (items.length - 1) : MOST;
    this.list.node.width = width;
    part(this, 'cover').width = width;
    this.list.setRows(items, (item, row) => setItemInfo({ item, ...row }));

    // The count of purchases begins anew each month, although the card may still run.
    const isOwned = chongZhiMgr.getPriviledgeStatus(id);
    const endTs = chongZhiMgr.getPrivilegeInfo().find((each) => each.id === id)?.endTs ?? -1;
    fill(this, {
      effect: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
      cover: isOwned,
      days: {
        show: isOwned && endTs > 0,
        text: sprintf_g('LYYFYKPRIVILEGE_0', daysLeft(endTs)),
      },
      btnBuy: {
        text: gutil_char(isOwned ? 'LYYFYKPRIVILEGE_3' : 'LYYFYKPRIVILEGE_2'),
        disabled: isOwned,
        click: () => {
          gui.closeLayer(this);
          uiLink.open(RechargeLink.PRIVILEGE);
        },
      },
    });
  }
}
