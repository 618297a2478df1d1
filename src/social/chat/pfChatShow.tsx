import { colorStr, EXlsName, gxls } from '@/game';
import { fill, type Node, setNodeRedPoint, UIBase } from '@/ui';
import { labelled } from '@/core/text/punctuation';
import { full, ink, type Place, ref, Rich, ScrollFade, size, Sprite } from '@/ui/kit';
import { escapeRichText } from '@/engine/text/markup';
import { uiLink } from '@/shell/links/uiLink';
import { RedPointEvent } from '@/shell/redPoints/redPointTree';
import { type FeedEntry, PfTileScrollView } from '@/ui/controls/list/pfTileScrollView';
import { type ChatChange, ChatEvent } from './chatEvents';
import { textOfRecord } from './recordText';
import { chatMgr } from './chatMgr';
import { EChatType, systemChannelOf } from './chatTypes';

const WIDTH = 212;
const PADDING = 10;
const LINE_HEIGHT = 27;
/** The strip shows one message, which ends with "…" if it is longer. */
const HEIGHT = 3 * LINE_HEIGHT;
/** At this many lines the strip drops all but the last few. */
const MOST_LINES = 20;
const KEPT_LINES = 4;

type Line = ChatChange & FeedEntry;

function titleOf(type: EChatType): string {
  const channel = type === EChatType.ALL ? EChatType.SERVER : type;
  return (
    chatMgr.getChatTab().find(({ chatType }) => [chatType, systemChannelOf[chatType]].includes(channel))?.txt ?? ''
  );
}

function drawLine(cell: Node, { type, data }: Line): void {
  const speaker = data.userInfo ? labelled(`<color=#64cb88>${escapeRichText(data.userInfo.name ?? '')}</c>`, '') : '';
  fill(cell, { line: `${colorStr(titleOf(type), ink.gold)} ${speaker}${textOfRecord(data)}` });
}

/** The main screen's preview of the chat: its latest lines and the unread count. A tap opens the chat. */
export class PfChatShow extends UIBase {
  pfSV!: PfTileScrollView<Line>;
  private _list: Line[] = [];

  override start(): void {
    this.pfSV.init({ setItemCB: drawLine });
    this.pfSV.getComponent(ScrollFade)!.enabled = false;
    fill(this, { touchHold: () => uiLink.open('lyChatMain') });
    this.on([RedPointEvent.lyChatMain, ChatEvent.REDPOINT_CHANGE], this.showUnread);
    this.on(ChatEvent.GET_DATA, this.showHistory);
    this.on(ChatEvent.CHANGE_DATA, (line) => {
      if (line.type !== EChatType.SYS || gxls.getter.getByIdAndName(EXlsName.TXT_LOG, line.data.id)?.show)
        this.add(line);
    });
    if (chatMgr.hasHistory) this.showHistory();
  }

  /** Asks the manager, because the red-dot tree lags for some seconds after a login. */
  private showUnread(): void {
    setNodeRedPoint(this.node, uiLink.check('lyChatMain') ? chatMgr.getRedPointNum() : 0, WIDTH / 2 - 20, 62);
  }

  private showHistory(): void {
    this.showUnread();
    if (!this._list.length) this.add({ type: EChatType.ALL, data: chatMgr.getChatDataByType2().at(-1) ?? {} });
  }

  private add(line: Line): void {
    this._list = [...this._list, line].slice(this._list.length + 1 < MOST_LINES ? 0 : -KEPT_LINES);
    this.pfSV.set_list([...this._list]);
    this.pfSV.scrollToBottom(true);
  }
}

export const ChatStrip = (place: Place) => (
  <node name="pfChatShow" width={WIDTH} height={100} {...place}>
    <PfChatShow pfSV={ref('./pfSV', PfTileScrollView)} />
    <Sprite frame="ui:panel-soft" />
    <node name="chatStripLine" width={WIDTH - 2 * PADDING} height={HEIGHT} anchorY={1} active={false}>
      <Rich name="line" align="left" fit="clamp" size={size.note} lineHeight={LINE_HEIGHT} {...full} />
    </node>
    <node name="pfSV" width={WIDTH - 2 * PADDING} height={HEIGHT}>
      <PfTileScrollView itemPs={[ref('chatStripLine')]} />
    </node>
    <node name="touchHold" {...full} />
  </node>
);
