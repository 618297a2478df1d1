import { EXlsName, getTxt, goodsOf, sortByStatus, sprintf, sprintf_g } from '@/game';
import { type ETileListView, fill, part, type TileNode, UIBase, UIType } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { InviteMgr, type InviteTask } from './inviteMgr';
import { InviteEvent } from './inviteTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySdkInvite: void;
  }
}

/** The rewards for bringing new players into the game. */
export class LySdkInvite extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<InviteTask>;

  override init(): void {
    this.on(Object.values(InviteEvent), () => this.refreshData(true));
    this.refreshData(false);
  }

  private refreshData(keepPos: boolean): void {
    this.list.setRows(sortByStatus(InviteMgr.getTasks()), onItemSetting, { keepPos });
    fill(this, { numL: sprintf_g('LYSDKINVITE_0', InviteMgr.curNum) });
  }
}

function onItemSetting(cell: TileNode, { id, para, reward, txtDesc, status }: InviteTask): void {
  part(cell, '.', TaskRowView).show({
    text: sprintf(getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'), para),
    rewards: goodsOf(reward),
    cur: InviteMgr.curNum,
    total: para,
    status,
    onClaim: () => InviteMgr.sendInviteReceiveTask([id]),
  });
}
