import { gnet } from '@/game';
import { createDialog, type ETileListView, fill, type Node, type TileNode, UIBase } from '@/ui';
import { logoutTs2Str } from '@/player/presence';
import { membersInOrder } from '../members/memberRules';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import type { SectMember } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMBargainirgOthers: void;
  }
}

/** The members who haven't bargained today, by position, and those first who are online. */
export class LyZMBargainirgOthers extends UIBase {
  content!: Node;
  list!: ETileListView<SectMember>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMBARGAINIRG_6', rows: this.list });
    // Another screen may ask for the members of another sect.
    this.on(ZongMenEvent.GET_MEMBERS, ({ data, body }) => void (!body.id && this.show(data.list ?? [])));
    gnet.query(ZongMenProto.GET_MEMBERS, {});
  }

  private show(members: readonly SectMember[]): void {
    const heard = new Set(zongMenMgr.bargains.map(({ uid }) => uid));
    this.list.setRows(membersInOrder(members.filter(({ uid }) => !heard.has(uid))), drawMember);
  }
}

function drawMember(cell: TileNode, { name = '', isOnline, logoutTs }: SectMember): void {
  fill(cell, { who: name, seen: logoutTs2Str(!!isOnline, logoutTs) });
}
