/*
 * Runs the entry screen of the abyss. showPhase reads the season's times, stores the state and the
 * countdown's end in the fields, and then redraws the team and the countdown, which both depend on
 * them. Events from the manager and a schedule of one second keep the screen current. The main
 * button, the team button and the lanterns lead to the exploration, to the team's screen or to the
 * question whether to found a team or look for one.
 */
import {
  convertSecondToTime,
  convertSecondToTime5,
  DAY_MS,
  EXlsName,
  gd,
  getNumById,
  getTxt,
  gui,
  gutil_char,
  iconNameOf,
  rowsOf,
  sprintf_g,
} from '@/game';
import { fill, part, showRows, UIBase, UIType } from '@/ui';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { EKuaFuFunId } from '@/core/constants/gameCodes';
import { UserEvent } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { EClickType } from '@/sdk/messages/clickType';
import { EWordType, SdkMsg } from '@/sdk/messages/sdkMsg';
import { allowText, sdk } from '@/sdk/sdk';
import { endScreen } from '@/shell/popUps/endScreen';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { CheckedLayer } from '@/ui/frame/base/layers';
import { convertTime, enterGame, getSnameBySid, spanText } from '../shenYuanHelpers';
import { shenyuanMgr } from '../shenYuanMgr';
import { AbyssDot } from '../shenYuanRedPoints';
import { ShenYuanEvent } from '../shenYuanProto';
import { floorOf, foundingCost, teamLimit } from '../shenYuanRules';
import { EShenYuanOpenState, ETeamSettingType, type SymyMember } from '../shenYuanTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanMain: void;
  }
}

const { END, START, TEAM, WAIT } = EShenYuanOpenState;

/** A button, the layer that it opens and the red dot that it carries. */
interface ShenYuanBtnLayer {
  /**
   * Name of the button's node in the prefab.
   */
  btn: string;
  /**
   * A plain string that is cast when the layer is opened, so the compiler does not notice a
   * misspelt name.
   */
  layerName: string;
  redPoint?: RedPointName;
}

const SIDE_BUTTONS: readonly ShenYuanBtnLayer[] = [
  { btn: 'btnBox', layerName: 'lyShenYuanBox', redPoint: AbyssDot.BOX },
  { btn: 'btnGift', layerName: 'lyShenYuanGift', redPoint: AbyssDot.GIFT },
  { btn: 'btnRank', layerName: 'lyShenYuanRank' },
  { btn: 'btnHelpBook', layerName: 'lyShenYuanHelpBook' },
  { btn: 'btnDetail', layerName: 'lyShenYuanDetail' },
];

/** The number of characters that fit into the line with the servers. */
const SERVERS_LENGTH = 10;

/** How long the cord is to the first floor, and how much longer to each further one. */
const [FIRST, STEP] = [18, 100];

/** The abyss's entry: the season, its phase, and how deep the team has come. */
export class LyShenYuanMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  /**
   * The state as of the last showPhase. Buttons and drawing read this copy instead of asking the
   * manager again.
   */
  private state = TEAM;
  /** What the countdown runs to; -1 for none. */
  private endTs = -1;
  /** The days of exploration that follow the current one. */
  private extraMs = 0;

  override onInit(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.SYMY);
    this.on(ShenYuanEvent.CHANGE_TIME, this.showPhase);
    this.on([ShenYuanEvent.GETTEAMINFO, ShenYuanEvent.LEAVE, ShenYuanEvent.CHANGE_INFO], this.showTeam);
    this.on(ShenYuanEvent.CREATETEAM, () => this.openTeam(true));
    this.on(ShenYuanEvent.DISMISS, () => {
      const textKey = 'LYSHENYUANMAIN11';
      sequenceLayerMgr.announceAlert({ content: gutil_char(textKey), enableClose: true, ok: {} }, textKey);
    });
    this.on(UserEvent.GETKUAFUGROUP, ({ body, data }) => {
      // Groups of other functions arrive by the same event and must not replace the servers shown
      // here.
      if (body.id === EKuaFuFunId.SYMY) this.showServers(data.sids);
    });

    this.bindButtons();
    this.showFloors();
    this.showServers(userMgr.getKuaFuGroup(EKuaFuFunId.SYMY));
    // Has to come before the schedule and the team check, which read the fields that it sets.
    this.showPhase();
    this.schedule(this.showCountdown, 1);
    this.followTime(() => shenyuanMgr.getCurState(), this.checkEnd);
    // Asks only once the answer is in, because until then a missing team id may just mean that the
    // team is not loaded.
    this.waitFor(shenyuanMgr.getTeamInfo(), () => this.checkTeam());
  }

  private bindButtons(): void {
    fill(this, {
      // With a team, or in END, enterGame decides and tells the player if the exploration is
      // closed. Anyone else is asked about a team first.
      btnState: () => (shenyuanMgr.teamSelf.id || this.state === END ? enterGame() : this.checkTeam()),
      btnTeam: () => this.openTeam(),
      // The schedule lists all servers.
      servers: () => gui.openLayer('lyShenYuanDetail'),
    });
    for (const { btn, layerName, redPoint } of SIDE_BUTTONS) {
      fill(this, { [btn]: () => gui.openLayer(layerName as CheckedLayer<string>) });
      if (redPoint) redPointMgr.setRedPointNode(redPoint, part(this, btn));
    }
    redPointMgr.setRedPointNode(AbyssDot.STATE, part(this, 'btnState'));
    redPointMgr.setRedPointNode(AbyssDot.APPLY, part(this, 'btnTeam'));
    part(this, 'pfBtnFormation', PfBtnFormation).init();
  }

  /** Says that the season or the day is over. Then nothing can be done on any screen of the abyss. */
  private checkEnd(state: EShenYuanOpenState, before: EShenYuanOpenState): void {
    // Only the step from START to WAIT ends a day. Coming to WAIT from TEAM leaves the screen
    // open.
    if (state === END) endScreen(this, 'sameless_165', () => shenyuanMgr.closeAllLy());
    else if (before === START && state === WAIT) endScreen(this, 'sameless_180', () => shenyuanMgr.closeAllLy());
  }

  // --- The season

  private showServers(sids: readonly number[] = []): void {
    const names = sids.map((sid) => getSnameBySid(sid)).join(',');
    // The limit applies to the joined text, commas included: 14 characters are cut to 9 and
    // followed by three dots, while 10 stay whole.
    const shown = names.length > SERVERS_LENGTH ? `${names.slice(0, SERVERS_LENGTH - 1)}...` : names;
    fill(this, { servers: names ? this.lineOf('LYSHENYUANMAINQUANTUM2', 1, shown) : '' });
  }

  /**
   * The caption is an index into a list of labels: 0 for the season, 1 for the servers.
   */
  private lineOf(key: string, caption: number, text: string): string {
    return sprintf_g(key, gutil_char<string[]>('LYSHENYUANMAINQUANTUM1')[caption], text);
  }

  private showPhase(): void {
    const { startTs, endTs, startTeamTs, endTeamTs, startExploreTs, endExploreTs } = shenyuanMgr.openTs;
    const now = gd.sysTs;
    this.state = shenyuanMgr.getCurState();
    // What each running state counts down to. In START the season's end wins if it comes before
    // the day's end.
    const ends = { [START]: Math.min(endExploreTs, endTs), [TEAM]: endTeamTs, [WAIT]: startExploreTs };
    // END holds outside the season on either side. After the season there is nothing to count down
    // to; otherwise the countdown runs to the start.
    this.endTs = this.state === END ? (now > endTs ? -1 : startTs) : ends[this.state];
    const left = endTs - (startExploreTs + DAY_MS);
    const days = this.state === START && left > 0 ? Math.round(left / DAY_MS) : 0;
    // Only the daily opening hours count, not whole days: two more days of 10 hours add 20 hours
    // to the countdown.
    this.extraMs = days * (endExploreTs - startExploreTs);
    const hours = [startExploreTs, endExploreTs].map((ts) => convertTime(ts).time).join('-');
    fill(this, {
      season: this.lineOf('LYSHENYUANMAINQUANTUM2', 0, spanText(startTeamTs, endTs)),
      phase: { frame: `abyss:state-${this.state}` },
      playTime: sprintf_g('ABYSS_DAILY', hours),
    });
    // Both come last, since they draw from the state and the times set above.
    this.showTeam();
    this.showCountdown();
  }

  private showCountdown(): void {
    if (this.endTs < 0) return fill(this, { countdown: '' });
    // Stays at zero once the time has run out, until showPhase sets the next end.
    const left = Math.max(0, this.endTs - gd.sysTs);
    const time =
      this.state === START ? convertSecondToTime((left + this.extraMs) / 1000) : convertSecondToTime5(left / 1000);
    // Indexed by the state's value, so the order of these texts is tied to the enum.
    const caption = gutil_char<string[]>('LYSHENYUANMAINSTATE1')[this.state];
    fill(this, { countdown: sprintf_g('LYSHENYUANMAINSTATE2', caption, time) });
  }

  // --- The shaft

  private showFloors(): void {
    showRows(part(this, 'floors'), rowsOf(EXlsName.SYMY_MAP), (label, { txtDesc }, index) => {
      // Labels lie at 218, 118, 18 and so on, in the same steps as the lanterns. A lamp on the
      // first floor hangs from 278 down to 190, so its middle is at 234 and the label's 16 below
      // that.
      label.y = 234 - STEP * index - 16;
      fill(label, { '.': getTxt(EXlsName.TXT_DESC, txtDesc, 'name') });
    });
  }

  /** A free place is a dark lantern at the top. Without a team, the main button leads to one. */
  private showTeam(): void {
    const { id, members = [] } = shenyuanMgr.teamSelf;
    // With a team the button leads into the exploration, which needs START. Without one it leads
    // to a team, which is possible in every state but END.
    const canGo = id ? this.state === START : this.state !== END;
    fill(this, { btnState: { tid: id || this.state === END ? 'ABYSS_EXPLORE' : 'ABYSS_FIND_TEAM', grey: !canGo } });
    part(this, 'lanterns').children.forEach((lantern, place) => {
      lantern.active = place < teamLimit();
      const bearer: SymyMember | undefined = members[place];
      const isSelf = bearer?.userInfo?.uid === userMgr.uid;
      // The player's own floor comes from the season data, not from the member's record in the
      // team.
      const floor = isSelf ? floorOf(shenyuanMgr.getSYMYData()) : floorOf(bearer ?? {});
      // The first floor gives 18 and the third 18 + 200 = 218. A free place stays at 0, right
      // under the beam.
      const depth = bearer ? FIRST + STEP * (floor - 1) : 0;
      fill(lantern, {
        '.': () => this.openTeam(),
        lamp: { grey: !bearer },
        bearer: {
          text: bearer?.userInfo?.name ?? gutil_char('ABYSS_FREE_PLACE'),
          color: isSelf ? '#ffe2a0' : '#e9e2cd',
        },
      });
      // The cord grows upward by exactly as much as the lantern sinks, so its upper end stays at
      // the beam. Changing one without the other would tear it off.
      part(lantern, 'cord').height = depth;
      lantern.y = -depth;
    });
  }

  // --- The team

  /** Asks a player without a team whether to found one or to look for one. */
  private checkTeam(): void {
    // Nothing to ask once the season is over or a team exists. Callers can therefore call this
    // without checking first.
    if (this.state === END || shenyuanMgr.teamSelf.id) return;
    const [found, search] = gutil_char<string[]>('LYSHENYUANMAIN5');
    // Founding sits on the cancel button. Its callback founds nothing if it is given a truthy
    // argument.
    gui.alert({
      content: gutil_char('LYSHENYUANMAIN6'),
      enableClose: true,
      cancel: { text: found!, cb: (beside) => void (!beside && this.foundTeam()) },
      ok: { text: search!, cb: () => gui.openLayer('lyShenYuanAllTeams') },
    });
  }

  private foundTeam(): void {
    // The price depends on which founding it is: after two earlier ones, the cost of the third is
    // looked up. A missing count is taken as 0, and a cost of 0 gets a text of its own.
    const { id, num } = foundingCost((shenyuanMgr.getSYMYData().createTeam ?? 0) + 1);
    const close = () => gui.closeLayer('lyShenYuanTeamSetting');
    gui.openLayer('lyShenYuanTeamSetting', {
      type: ETeamSettingType.CREATETEAM,
      title: gutil_char<string[]>('LYSHENYUANMAIN5')[0],
      content: num
        ? sprintf_g('LYSHENYUANTEAMSETTING_7', iconNameOf(id), getNumById(id), num)
        : gutil_char('LYSHENYUANTEAMSETTING_8'),
      cancel: { cb: close },
      ok: {
        // A missing or blank name only brings a tip and leaves the dialog open for another try.
        // Otherwise the dialog closes, and the team is created from the callback of the text
        // check.
        cb: (name = '') => {
          if (!name.trim()) return gui.tidTip('LYSHENYUANTEAMSETTING_9');
          close();
          allowText(EWordType.UNION, name, () => this.waitFor(shenyuanMgr.createTeam(name.trim())));
        },
      },
    });
  }

  /** Opens the own team; a new one is celebrated. */
  private openTeam(isNew = false): void {
    // The order decides which hint is shown: first for a missing group, then for a season that is
    // over. Only then does the team matter.
    if (!shenyuanMgr.isInGroup) return gui.tidTip('sameless_161');
    if (this.state === END) return gui.tidTip('LYSHENYUANMAIN4');
    const team = shenyuanMgr.teamSelf;
    if (!team.id) return this.checkTeam();
    gui.openLayer('lyShenYuanMainTeamDetail', {}, () => {
      // Opened from the callback of the team's screen, so that it follows that screen. Only the
      // CREATETEAM event passes isNew.
      if (isNew) gui.openLayer('lyShenYuanReward', { team });
    });
  }
}
