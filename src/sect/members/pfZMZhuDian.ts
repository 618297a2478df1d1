import { convertNum, gd, gnet, gui, gutil_char, gxls, sprintf, sprintf_g, thisMinute } from '@/game';
import { ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { input } from '@/engine/input/input';
import { getXiuLianAdd } from '@/battle/attributes/perks';
import { EDarkColor } from '@/core/constants/quality';
import { labelled } from '@/core/text/punctuation';
import { escapeRichText } from '@/engine/text/markup';
import { PfChengHaoItem, PfHeadInfo } from '@/player/head';
import { levelBadgeOf } from '@/player/levelName';
import { logoutTs2Str } from '@/player/presence';
import { userMgr } from '@/player/userMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { isZMAdmini, isZMHasPermission, sectLevelRow, zmIconById } from '../sectHelpers';
import type { SectMember } from '../sectTypes';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import type { HallFrontView } from './hallFront';
import { actionsOn, EMemberAction, membersInOrder, positionOf } from './memberRules';
import type { MenuEntry, PopMenuView } from './popMenu';

const REQUEST_INTERVAL = 1000;
/** The right edge of a row, where a member's menu opens. */
const MENU_X = 245;

/** Shows the sect and its members, and lets officers appoint and remove them. */
export class PfZMZhuDian extends TapPage {
  front!: HallFrontView;
  list!: ETileListView<SectMember>;
  menu!: PopMenuView;

  private _members: SectMember[] = [];
  /** No members are requested before this time. */
  private _nextRequestTs = 0;

  override init(): void {
    this.on(ZongMenEvent.GET_MEMBERS, ({ data, body }) => {
      // The members of another sect are for its card.
      if (!body.id || body.id === zongMenMgr.id) this.showMembers(data.list ?? []);
    });
    this.on(ZongMenEvent.KICK_MEMBERS, ({ body }) =>
      this.showMembers(this._members.filter(({ uid = '' }) => !body.uids?.includes(uid))),
    );
    this.on(ZongMenEvent.UPDATE_DETAIL, this.showHeader);
    this.on(ZongMenEvent.MEMBER_CHANGE, this.requestMembers);
    this.on(ZongMenEvent.GET_INFO, () => {
      this.showHeader();
      this.requestMembers();
    });
    fill(this, {
      btnJiSi: () => gui.openLayer('lyZMJisi'),
      btnGL: () => this.openAdministration(),
      btnBuild: () => this.showBuildPanel(),
      build: { show: false, click: () => fill(this, { build: false }) },
    });
    redPointMgr.setRedPointNode(SectDot.SACRIFICE, part(this, 'btnJiSi'));
    redPointMgr.setRedPointNode('lyDFMain_lyZMMain_lyZMZhuDian_GL', part(this, 'btnGL'));
    // The reply leads on to the members.
    this.followTime(thisMinute, () => void gnet.query(ZongMenProto.GET_INFO, {}));
    this.showHeader();
    this.requestMembers();
  }

  private requestMembers(): void {
    const wait = this._nextRequestTs - gd.sysTs;
    if (wait > 0) return this.scheduleOnce(this.requestMembers, wait / 1000);
    this._nextRequestTs = gd.sysTs + REQUEST_INTERVAL;
    gnet.query(ZongMenProto.GET_MEMBERS, {});
  }

  private showHeader(): void {
    const { id, name = '', lv, icon, ce = 0, mengZhuName = '', memberNum = 0, buildValue = 0 } = zongMenMgr.getData();
    if (!id) return;
    // The highest level has no end.
    const { levelExp, peopleNum = 0 } = sectLevelRow(lv) ?? {};
    const bonus = getXiuLianAdd(gxls.getter, { jm: { lv } }) / 100;
    fill(this, {
      sectName: name,
      logo: { frame: zmIconById(icon) },
      level: sprintf_g('LYZMZHUDIAN_19', lv ?? 1),
      leader: labelled(gutil_char('LYZMZHUDIAN_0'), mengZhuName),
      members: labelled(gutil_char('LYZMZHUDIAN_1'), `${memberNum}/${peopleNum}`),
      power: labelled(gutil_char('LYZMZHUDIAN_20'), convertNum(ce)),
      buildBar: { progress: Math.min(1, buildValue / (levelExp ?? 1)) },
      buildText: levelExp ? `${buildValue}/${levelExp}` : buildValue,
      bonus: sprintf_g('LYZMZHUDIAN_16', bonus),
    });
  }

  // --- Members

  private showMembers(members: SectMember[]): void {
    this._members = members;
    this.list.setRows(membersInOrder(members), this.drawMember, { keepPos: true });
    this.front.show(members.filter(({ isOnline }) => isOnline).length, members.length);
  }

  private drawMember(cell: TileNode, member: SectMember): void {
    const { name = '', lv = 1, ce = 0, zhiWeiId = 0, isOnline = false, logoutTs, buildValue = 0, title } = member;
    part(cell, 'pfHeadInfo', PfHeadInfo).init({ icon: 1001, ...member });
    part(cell, 'pfChengHaoItem', PfChengHaoItem).reset(title);
    fill(cell, {
      '.': () => this.openMemberMenu(cell, member),
      headIcon: { grey: !isOnline },
      name,
      realm: levelBadgeOf(lv),
      ce: convertNum(ce),
      built: convertNum(buildValue),
      online: { text: logoutTs2Str(isOnline, logoutTs), color: isOnline ? EDarkColor.Green : EDarkColor.Grey },
      post: {
        text: gutil_char<string[]>('LYZMMAIN_1')[zhiWeiId || 2],
        color: isZMAdmini(zhiWeiId) ? EDarkColor.Yellow : EDarkColor.Grey,
      },
    });
  }

  private openMemberMenu(cell: TileNode, member: SectMember): void {
    if (member.uid === userMgr.uid) return;
    const texts = gutil_char<string[]>('LYZMZHUDIAN_8');
    const entries = actionsOn(zongMenMgr.selfZhiWeiId, member.zhiWeiId).map((action): MenuEntry => ({
      text: texts[action]!,
      run: () => this.act(action, member),
    }));
    if (!entries.length) return;
    const { y } = part(cell, '.').worldPosition;
    this.openMenu(entries, { x: this.node.toWorld({ x: MENU_X, y: 0 }).x, y });
  }

  private act(action: EMemberAction, { uid = '', name = '', zhiWeiId }: SectMember): void {
    const holdersOf = (position: number) => this._members.filter((member) => member.zhiWeiId === position).length;
    const { helperMax = 0, eliteMax = 0 } = sectLevelRow(zongMenMgr.getData().lv) ?? {};
    const position = positionOf[action];
    if (action === EMemberAction.MAKE_VICE_LEADER && holdersOf(position!) >= helperMax)
      return gui.tidTip('LYZMZHUDIAN_12');
    if (action === EMemberAction.MAKE_PROTECTOR && holdersOf(position!) >= eliteMax)
      return gui.tidTip('LYZMZHUDIAN_13');
    const appoint = () => gnet.send(ZongMenProto.UPDATE_ZHIWEI, { uid, zhiWeiId: position });
    if (action === EMemberAction.HAND_OVER)
      return void gui.confirm(sprintf_g('LYZMZHUDIAN_21', escapeRichText(name)), appoint);
    if (position) return void appoint();
    if (isZMAdmini(zhiWeiId)) return gui.tidTip('LYZMZHUDIAN_11');
    gui.confirm(sprintf_g('LYZMZHUDIAN_22', escapeRichText(name)), () =>
      gnet.send(ZongMenProto.KICK_MEMBERS, { uids: [uid] }),
    );
  }

  // --- Administration

  private openAdministration(): void {
    const [applications = '', , settings = '', leave = ''] = gutil_char<string[]>('LYZMZHUDIAN_7');
    const entries: MenuEntry[] = [
      { text: settings, run: () => gui.openLayer('lyZMSetting') },
      { text: leave, run: () => this.askToLeave() },
    ];
    if (isZMHasPermission(zongMenMgr.selfZhiWeiId, 'sq')) {
      const dot = redPointMgr.getIsShow(SectDot.APPLICATIONS);
      entries.unshift({ text: applications, dot, run: () => gui.openLayer('lyZMApplyList') });
    }
    const button = part(this, 'btnGL');
    const { x, y } = button.worldPosition;
    this.openMenu(entries, { x: x - 70, y: y - 62 });
  }

  private openMenu(entries: readonly MenuEntry[], at: { x: number; y: number }): void {
    const { node } = this.list;
    this.menu.show(entries, at, node.worldBounds().y);
  }

  private askToLeave(): void {
    if (!zongMenMgr.id) return;
    if (zongMenMgr.selfZhiWeiId === 1) {
      if (!this._members.length) return;
      if (this._members.length > 1) return gui.tidTip('LYZMZHUDIAN_9');
    }
    if (zongMenMgr.refreshSelfAssist()) return gui.tidTip('LYZMASSIST_22');
    if (redPointMgr.getIsShow(SectDot.BUILDING))
      return void gui.alert({ content: gutil_char('LYZMZHUDIAN_14'), enableClose: true, ok: {} });
    gui.confirm(sprintf(gutil_char('LYZMZHUDIAN_10'), gxls.getter.getJmConfig().joinTime), () =>
      gnet.send(ZongMenProto.LEAVE, {}),
    );
  }

  private showBuildPanel(): void {
    const { lv = 1, buildValue = 0 } = zongMenMgr.getData();
    const [now, next] = [sectLevelRow(lv), sectLevelRow(lv + 1)];
    const places = (next?.peopleNum ?? 0) - (now?.peopleNum ?? 0);
    input.cover();
    fill(this, {
      build: true,
      curBNum: labelled(gutil_char('LYZMZHUDIAN_6'), String(buildValue)),
      nextBNum: now?.levelExp ?? '–',
      gmNum: `+${Math.max(0, places)}`,
    });
  }
}
