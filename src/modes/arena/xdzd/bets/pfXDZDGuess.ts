import { convertSecondToTime5, gd, gui, gutil_char, sprintf, sprintf_g, sprintfRich, thisHour } from '@/game';
import { type EditBox, fill, type Node, part, ProgressBar, RichText, stopTweens, TapPage, tween } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightTypeExt } from '@/battle/sim/kinds/fightTypes';
import { sensitiveWordsCheck } from '@/config/lookups/sensitiveWords';
import { ERankingType } from '@/core/constants/rankings';
import { userMgr } from '@/player/userMgr';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { ChatEvent } from '@/social/chat/chatEvents';
import { chatMgr } from '@/social/chat/chatMgr';
import { type ChatRecord, EChatType } from '@/social/chat/chatTypes';
import { textOfRecord } from '@/social/chat/recordText';
import type { FeedEntry, PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { XdzdState } from '../../arenaTypes';
import { xdzdMgr } from '../xdzdMgr';
import { XdzdDot } from '../xdzdStore';
import { XdzdEvent, XdzdSide } from '../xdzdProto';
import { AUDITION } from '../xdzdRules';
import { XdzdUtils } from '../xdzdUtils';
import { PfXDZDGuessSide } from './guessSide';
import type { Stands } from './stands';

type Line = ChatRecord & FeedEntry;

export const CHAT_WIDTH = 680;
const ARENA = 1016;
const MOST_SHOWN = 0.96;
const SIDES = [XdzdSide.left, XdzdSide.right] as const;
const KUA_FU = ERankingType.LL_KUA_FU;

/** The looks of a bet button. */
enum Look {
  Closed,
  Open,
  Chosen,
  Other,
}
const two = (value: number) => String(value).padStart(2, '0');

/** The stands, where the match of the round is bet on and watched. */
export class PfXDZDGuess extends TapPage {
  stands!: Stands;
  sv_chat!: PfTileScrollView<Line>;
  eb_input!: EditBox;

  private rank = 0;

  override init(): void {
    this.bindButtons();
    this.listen();
    this.eb_input.placeholder = gutil_char('PFXDZDGUESS_29');
    this.sv_chat.init({ setItemCB: drawLine });
    this.showTalk();
    if (!chatMgr.hasHistory) chatMgr.initChatData();
    this.schedule(() => this.showTimes(), 1);
    this.refresh();
    xdzdMgr.getInfo();
    // This counts only for the own rank.
    const askRank = () => sjRankingMgr.getRankingData([KUA_FU], 0, 0);
    this.followTime(thisHour, askRank);
    askRank();
  }

  override onTap(): void {
    xdzdMgr.getInfo();
  }

  private bindButtons(): void {
    fill(this, {
      btnPlay: () => this.replay(),
      btnTake: () => gui.openLayer('lyXDZDGuessRedPacket'),
      btn_guessSelf: () => gui.openLayer('lyXDZDGuessRecord'),
      btn_guessReward: () => gui.openLayer('lyXDZDGuessReward'),
      btnArena: () => this.gotoLyLLArenaMain(),
      btnSend: () => this.send(),
    });
    redPointMgr.setRedPointNode(XdzdDot.BETS, part(this, 'btn_guessReward'));
  }

  private listen(): void {
    this.on([XdzdEvent.GET_INFO, XdzdEvent.GUESS_MATCH_STATE], this.refresh);
    this.on([XdzdEvent.BET_UID, XdzdEvent.GUESS_CHANGE, XdzdEvent.RECEIVE_TASK_REWARD], this.updateGuessDetail);
    this.on(XdzdEvent.RECEICE_REDPACKET, () => {
      this.updateRedPacket();
      this.updateGuessDetail();
    });
    this.on(XdzdEvent.GUESS_MATCH_CHANGE, this.showMatch);
    this.on(XdzdEvent.GUESS_MATCH_START, this.onMatchStart);
    this.on(XdzdEvent.GUESS_MATCH_END, this.onMatchEnd);
    this.on(FightEvent.FIGHT_CLOSE, this.showMatch);
    this.on(ChatEvent.GET_DATA, this.showTalk);
    // The text stays until the server has accepted it.
    this.on(ChatEvent.SEND_DATA, ({ body }) => {
      if (body.content === this.eb_input.text.trim()) this.eb_input.text = '';
    });
    this.on(ChatEvent.CHANGE_DATA, ({ type, data }) => {
      if (type !== EChatType.XDZD) return;
      this.sv_chat.insert_one({ ...data });
      this.scheduleOnce(() => this.sv_chat.scrollToBottom(), 0.1);
    });
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      const block = body.start ? undefined : data.data?.find(({ type }) => type === KUA_FU);
      if (!block) return;
      this.rank = Math.max(0, block.myRankData?.rank ?? 0);
      this.showEndState();
    });
  }

  gotoLyLLArenaMain(): void {
    uiLink.open(ARENA);
  }

  // --- The round

  private get isOver(): boolean {
    return xdzdMgr.stage.state === XdzdState.end;
  }

  private refresh(): void {
    const { isOver } = this;
    fill(this, { pfXDZDGuessEndState: isOver, matchPanel: !isOver });
    const round = gutil_char<string[]>('PFXDZDDATING_12')[xdzdMgr.stage.period] ?? gutil_char('PFXDZDDATING_10');
    fill(this, { img_state: isOver ? '' : round });
    this.showTimes();
    this.showEndState();
    this.showMatch();
    this.updateRedPacket();
  }

  private showTimes(): void {
    const { state, endTs } = xdzdMgr.stage;
    const name = gutil_char<string[]>('PFXDZDGUESS_18')[state] ?? '';
    const left = (ts: number) => convertSecondToTime5(Math.max(0, ts - gd.sysTs) / 1000);
    fill(this, { lb_state: this.isOver ? name : sprintf_g('PFXDZDGUESS_0', name, left(endTs)) });
    if (this.isOver) fill(this, { lb_endTime: sprintf_g('PFXDZDGUESS_24', left(XdzdUtils.getNextTime())) });
  }

  private showEndState(): void {
    const next = new Date(XdzdUtils.getNextTime());
    const time = [next.getHours(), next.getMinutes(), next.getSeconds()].map(two);
    const [qualified = '', missed = '', unranked = ''] = gutil_char<string[]>('PFXDZDGUESS_23');
    const standing = this.rank ? sprintf(this.rank > AUDITION.finalNum ? missed : qualified, this.rank) : unranked;
    fill(this, {
      lb_time: sprintf_g('PFXDZDGUESS_20', next.getFullYear(), next.getMonth() + 1, next.getDate(), ...time),
      lb_conditon: sprintf_g('PFXDZDGUESS_21', AUDITION.finalNum),
      lb_self: sprintf_g('PFXDZDGUESS_22', standing),
    });
  }

  /** The winner stays hidden while the replay runs. */
  private get winner(): string | undefined {
    const { state } = xdzdMgr.stage;
    const isKnown = !xdzdMgr.isFighting && (state === XdzdState.fight || state === XdzdState.end);
    return isKnown ? xdzdMgr.match.match?.winUid : undefined;
  }

  private showMatch(): void {
    const { matchA, matchB } = xdzdMgr.match.match ?? {};
    part(this, 'sidePanel').children.forEach((panel, side) =>
      part(panel, '.', PfXDZDGuessSide).reset({ side, info: side ? matchB : matchA, win: this.winner }),
    );
    fill(this, { btnPlay: xdzdMgr.stage.state === XdzdState.fight && !!xdzdMgr.match.match?.id });
    this.updateGuessDetail();
  }

  // --- Bets

  private updateGuessDetail(): void {
    const { amount = 0, betUid = '', match, betNums = [] } = xdzdMgr.match;
    const { state } = xdzdMgr.stage;
    const infos = [match?.matchA, match?.matchB].map((side) => side?.userInfo);
    const total = (betNums[0] ?? 0) + (betNums[1] ?? 0);
    const shares = SIDES.map((side) => (total ? (betNums[side] ?? 0) / total : 0.5));
    const leftPercent = Math.round(100 * shares[0]!);
    const isOpen = state === XdzdState.guess && !betUid;
    fill(this, { lb_guess: sprintfRich(gutil_char('PFXDZDGUESS_1'), XdzdUtils.getGueessSpendIcon(), amount) });
    part(this, 'guessSide').children.forEach((bet, side) => {
      const look = betUid ? (betUid === infos[side]?.uid ? Look.Chosen : Look.Other) : isOpen ? Look.Open : Look.Closed;
      fill(bet, {
        btn_guess: {
          tid: look === Look.Chosen ? 'PFXDZDGUESS_7' : 'PFXDZDGUESS_2',
          grey: look === Look.Closed || look === Look.Other,
          click: () => {
            const userInfo = infos[side];
            if (xdzdMgr.stage.state === XdzdState.guess && !xdzdMgr.match.betUid && userInfo)
              gui.openLayer('lyXDZDGuessSelect', userInfo);
          },
        },
        effect: isOpen,
        pb: { progress: Math.min(shares[side]!, MOST_SHOWN) },
        lb_percent: `${side ? 100 - leftPercent : leftPercent}%`,
      });
    });
    const { winner } = this;
    const loser = winner ? infos.findIndex((info) => info?.uid !== winner) : -1;
    this.stands.show(shares[0]!, { isLit: !!match, loser });
  }

  private updateRedPacket(): void {
    const { stage, match } = xdzdMgr;
    const total = 1000 * XdzdUtils.getRedPacketTime();
    const left = total - (gd.sysTs - stage.startTs);
    const isThere = stage.state === XdzdState.guess && !match.isReceived && left > 0;
    const bar = part(this, 'btn_redPacket/progress', ProgressBar);
    stopTweens(bar);
    bar.progress = isThere ? left / total : 0;
    fill(this, { btn_redPacket: isThere });
    if (!isThere) return;
    tween(bar)
      .to(left / 1000, { progress: 0 })
      .call(() => fill(this, { btn_redPacket: false }))
      .start();
  }

  // --- The fight

  private replay(): void {
    const { id } = xdzdMgr.match.match ?? {};
    if (id) fightMgr.playRecord(id);
  }

  private onMatchStart(): void {
    gui.closeLayer('lyXDZDGuessSelect');
    this.showMatch();
    const isWatching = this.node.activeInHierarchy && gui.isTopLayer('lyXDZDMain') && !gui.getAlertCount();
    if ([XdzdState.fight, XdzdState.guess].includes(xdzdMgr.stage.state) && isWatching) this.replay();
  }

  /** Only a replay is closed; the player may have gone on to a battle of his own. */
  private onMatchEnd(): void {
    if (fightMgr.current?.fightType === EFightTypeExt.RECORD) fightMgr.close(true);
    this.showMatch();
  }

  // --- The spectators' talk

  private showTalk(): void {
    const lines = chatMgr.getChatDataByType2(EChatType.XDZD);
    this.sv_chat.set_list(lines.map((line) => ({ ...line })));
    this.sv_chat.scrollToBottom(true);
  }

  private send(): void {
    const text = this.eb_input.text.trim();
    if (!text) return gui.tidTip('LYCHATMAIN_6');
    if (!sensitiveWordsCheck(text)) return;
    chatMgr.sendChat(EChatType.XDZD, text);
  }
}

function speakerOf({ userInfo }: ChatRecord): string {
  const [system = '', own = '', other = ''] = gutil_char<string[]>('PFXDZDGUESS_3');
  if (!userInfo) return sprintf(system, gutil_char('PFXDZDGUESS_4'));
  if (userInfo.uid === userMgr.uid) return sprintf(own, gutil_char('PFXDZDGUESS_5'));
  return sprintfRich(other, sprintf_g('PFXDZDGUESS_6', userInfo.name ?? ''));
}

function drawLine(cell: Node, line: Line): void {
  const text = part(cell, 'line', RichText);
  text.text = `${speakerOf(line)}${textOfRecord(line)}`;
  text.layout();
  cell.height = text.node.height + 4;
}
