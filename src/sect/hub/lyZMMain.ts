/*
 * Shows the player's sect and keeps the screen current by events. init sets up the doors, draws
 * what zongMenMgr and the chat already hold and asks for the rest; the answers come back through
 * the listeners set in onInit. Sect details redraw name, level and construction, a member list
 * redraws the counts and lanterns, and chat data redraws the two log lines. A player without a
 * sect is sent on to the search screen as soon as the sect data is there.
 */
import { convertNum, EMgr, EXlsName, gmgr, gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { ChatEvent } from '@/social/chat/chatEvents';
import { chatMgr } from '@/social/chat/chatMgr';
import { EChatType } from '@/social/chat/chatTypes';
import { textOfRecord } from '@/social/chat/recordText';
import { followTextLink } from '@/social/chat/textLinks';
import { fill, grayNodeState, type Node, part, Sprite, UIBase, UIType } from '@/ui';
import type { HallFrontView } from '../members/hallFront';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import { zmIconById } from '../sectHelpers';
import { SectDot } from '../sectDots';
import { zongMenMgr } from '../zongMenMgr';
import type { StairLightsView } from './stairLights';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMMain: void;
  }
}

const LINES = 2;
const ONE_LINE = 32;
const SHOP_LINK = 5003;
const DOT = [62, 52] as const;
/**
 * The keys are the names of the site nodes, which uiLink also takes as links. A new site needs an
 * entry here, because openSite looks its dot up without a check.
 */
const DOTS: Readonly<Record<string, RedPointName>> = {
  lyZMJisi: SectDot.SACRIFICE,
  lyZMWarMain: 'lyDFMain_lyZMMain_lyZMWarMain',
  lyZMMagic: SectDot.MAGIC,
  lyZMBargainirg: SectDot.BARGAIN,
  lyJMHongBao: 'lyDFMain_lyZMMain_lyJMHongBao',
  lyZMDC: SectDot.BOSS,
  lyZMAssist: 'lyDFMain_lyZMMain_lyZMAssist',
  lyGuildFight: 'lyGuildFight',
  lyZMBuild: 'lyDFMain_lyZMMain_lyZMBuild',
};

/** The player's sect as a place, with a door to everything that its members do. */
export class LyZMMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  front!: HallFrontView;
  lights!: StairLightsView;
  sites!: Node;

  override onInit(): void {
    this.on(ZongMenEvent.UPDATE_DETAIL, this.refresh);
    this.on(ZongMenEvent.GET_INFO, () => {
      this.refresh();
      this.leaveOutsider();
    });
    this.on(ZongMenEvent.MEMBER_CHANGE, this.askForMembers);
    this.on(ZongMenEvent.GET_MEMBERS, ({ body, data: { list = [] } }) => {
      // A list whose body names another sect is passed over; without an id it is taken for the
      // player's own.
      if (body.id && body.id !== zongMenMgr.id) return;
      const online = list.filter(({ isOnline }) => isOnline).length;
      this.front.show(online, list.length);
      // The stair has 8 lanterns: with 3 online three are shown, with 12 all 8, while the text
      // below keeps the exact number.
      this.lights.show(online);
      fill(this, { online: sprintf_g('LYZMMAIN_5', online, list.length) });
    });
    this.on(ZongMenEvent.LEAVE, () => gui.closeLayer(this));
    this.on(ZongMenEvent.JM_LOCAL_LEAVE, () => {
      // The sect's other screens lie above this one.
      if (gmgr.get(EMgr.FIGHT).fighting) gui.closeLayer(this);
      else uiLink.goto('lyDFMain');
    });
    this.on([ChatEvent.CHANGE_DATA, ChatEvent.GET_DATA], this.showLog);
  }

  override init(): void {
    for (const site of this.sites.children.slice()) this.openSite(site);
    const hall = part(this, 'lyZMZhuDian');
    redPointMgr.setRedPointNode('lyDFMain_lyZMMain_lyZMZhuDian', hall, [146, -98]);
    fill(this, {
      lyZMZhuDian: () => void uiLink.open('lyZMZhuDian'),
      btnBuild: () => void uiLink.open('lyZMZhuDian'),
      btnNotice: () => gui.openLayer('lyZMGongGao'),
      btnLog: () => gui.openLayer('lyZMRiZhi'),
      btnShop: { show: uiLink.isOffered(SHOP_LINK), click: () => void uiLink.open(SHOP_LINK) },
      btnChat: () => uiLink.open('lyChatMain', undefined, { type: EChatType.JM }),
    });
    this.refresh();
    // Without a loaded history the lines wait until a chat event calls showLog.
    if (chatMgr.hasHistory) this.showLog();
    else chatMgr.initChatData();
    this.askForMembers();
    // Put off until init has returned, so that the layer is not closed in the middle of its own
    // opening.
    this.scheduleOnce(this.leaveOutsider, 0);
  }

  /** Called by the links in the lines. */
  clickSeg(_touch: unknown, link: string): void {
    followTextLink(link);
  }

  /** A link may lead here before the player has a sect. */
  private leaveOutsider(): void {
    // Before the sect data has come, a missing id proves nothing. The GET_INFO listener repeats
    // this check once the answer is there.
    if (!zongMenMgr.hasInit || zongMenMgr.id) return;
    gui.openLayer('lyZMSearch');
    gui.closeLayer(this);
  }

  private openSite(site: Node): void {
    const { name } = site;
    // What is not offered is hidden. What is offered but fails the check stays visible, grey and
    // with a lock, and its tap still goes to uiLink.open. Both states are read once from init;
    // refresh does not renew them.
    site.active = uiLink.isOffered(name);
    const isLocked = !uiLink.check(name);
    fill(site, { lock: isLocked });
    grayNodeState(part(site, 'picture'), isLocked);
    redPointMgr.setRedPointNode(DOTS[name]!, site, DOT);
    gui.onclick(site, () => void uiLink.open(name), true);
  }

  private askForMembers(): void {
    if (zongMenMgr.id) gnet.query(ZongMenProto.GET_MEMBERS, {});
  }

  private refresh(): void {
    const { name = '', lv = 1, icon, buildValue = 0, announcement } = zongMenMgr.getData();
    // levelExp is the sect's total at which the level ends, not the part built since the last
    // level: a total of 300 with an end of 400 fills the bar to 0.75. Where there is no levelExp,
    // the bar is full and the text gives the bare total with the other note.
    const { levelExp } = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_BASE, lv) ?? {};
    fill(this, {
      sectName: name,
      level: sprintf_g('LYZMMAIN_6', lv),
      buildBar: { progress: levelExp ? Math.min(1, buildValue / levelExp) : 1 },
      'buildBar/txt': levelExp ? `${convertNum(buildValue)} / ${convertNum(levelExp)}` : convertNum(buildValue),
      buildNote: gutil_char(levelExp ? 'LYZMMAIN_7' : 'LYZMMAIN_8'),
      notice: announcement || gutil_char('LYZMMAIN_9'),
    });
    part(this, 'logo', Sprite).frame = zmIconById(icon);
  }

  private showLog(): void {
    // Takes the last two records and reverses them, so that line0 holds the newest. A missing
    // record clears its line, which removes older text.
    const lines = (chatMgr.getChatDataByType2(EChatType.JM_SYS) ?? []).slice(-LINES).reverse();
    for (let at = 0; at < LINES; at++) fill(this, { [`line${at}`]: lines[at] ? textOfRecord(lines[at]) : '' });
    // Measured after the fill, since a long record can wrap. If line0 takes 64 and line1 32, the
    // sum of 96 exceeds 64 and the older line gives way.
    const taken = part(this, 'line0').height + part(this, 'line1').height;
    // There is room for two lines of text.
    if (taken > LINES * ONE_LINE) fill(this, { line1: '' });
  }
}
