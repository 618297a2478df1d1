import { convertNum, gnet, gutil_char, sprintf_g } from '@/game';
import { Align } from '@/engine/widgets/align';
import { PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { logoutTs2Str } from '@/player/presence';
import {
  createDialog,
  type ETileListView,
  fill,
  grayNodeState,
  ink,
  type Node,
  part,
  type TileNode,
  UIBase,
} from '@/ui';
import { membersInOrder } from '../members/memberRules';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { sectLevelRow, zmIconById } from '../sectHelpers';
import { EJmZhiWeiId, type SectDetail, type SectMember } from '../sectTypes';
import { zongMenMgr } from '../zongMenMgr';
import { drawJoinButton } from './joining';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** By default the player's own sect. */
    lyZMMingTie: { jmDetail?: SectDetail } | void;
  }
}

const NO_HEAD = 1001;
const [ABOVE_BUTTON, MARGIN] = [84, 8];

/** A sect's card: what it is, what it asks of newcomers, and who belongs to it. */
export class LyZMMingTie extends UIBase {
  content!: Node;
  list!: ETileListView<SectMember>;

  private _sect: SectDetail = {};

  override onInit(): void {
    this.on(ZongMenEvent.GET_MEMBERS, ({ body, data: { list = [] } }) => {
      if ((body.id || zongMenMgr.id) === this._sect.id) this.list.setRows(membersInOrder(list), this.drawMember);
    });
    this.on([ZongMenEvent.APPLY, ZongMenEvent.UPDATE_DETAIL], () => drawJoinButton(this, this._sect, this));
  }

  override init({ jmDetail = zongMenMgr.getData() }: { jmDetail?: SectDetail } = {}): void {
    createDialog({ host: this, content: this.content, tid: 'LYZMMINGTIE_0' });
    this._sect = jmDetail;
    const { id, name = '', lv = 1, icon, sqLv = 1, sqStatus = 0, memberNum = 0, ce = 0, declaration } = jmDetail;
    drawJoinButton(this, jmDetail, this);
    const members = part(this.list.node, '.', Align);
    members.bottom = part(this, 'btnJoin').active ? ABOVE_BUTTON : MARGIN;
    members.apply();
    if (!id) return;
    const places = sectLevelRow(lv)?.peopleNum ?? 0;
    fill(this, {
      sectName: name,
      level: sprintf_g('LYZMMAIN_6', lv),
      logo: { frame: zmIconById(icon) },
      sqLv: levelNameOf(sqLv || 1),
      members: `${memberNum}/${places}`,
      sqStatus: gutil_char<string[]>('LYZMMINGTIE_3')[sqStatus],
      sectCe: convertNum(ce),
      declaration: declaration || gutil_char('LYZMMINGTIE_5'),
    });
    gnet.query(ZongMenProto.GET_MEMBERS, { id });
  }

  private drawMember(cell: TileNode, member: SectMember): void {
    const { name = '', icon = NO_HEAD, headIconFrame, uid, isOnline = false, logoutTs } = member;
    const head = part(cell, 'pfHeadInfo', PfHeadInfo);
    head.init({ icon, headIconFrame: headIconFrame as { id: number } | undefined, uid });
    grayNodeState(head.node, !isOnline);
    fill(cell, {
      name,
      ce: convertNum(member.ce ?? 0),
      offline: { text: logoutTs2Str(isOnline, logoutTs), color: isOnline ? ink.darkGood : '#5b5b5b' },
      zwTxt: gutil_char<string[]>('LYZMMAIN_1')[member.zhiWeiId || EJmZhiWeiId.FU_MENG_ZHU],
      gxNum: convertNum(member.buildValue ?? 0),
    });
  }
}
