import { gutil_char, sprintf_g } from '@/game';
import { Component, fill, type Node, part, RichText } from '@/ui';
import { ink, Layout, Rich, size, Sprite, Text } from '@/ui/kit';
import { PfChengHaoItem, PfHeadInfo, PlayerHead, TitleBadge } from '@/player/head';
import { levelBadgeOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { player } from '@/sdk/player';
import { textOfRecord } from '../recordText';
import { type ChatRecord, EChatType } from '../chatTypes';
import { ChatBubble, DEFAULT_BUBBLE, PfChatBubbleBg, PLAIN_BUBBLE } from '../pfChatBubbleBg';

export const FEED_WIDTH = 664;
/** The width of the partner list, which covers the left of the feed in the private channel. */
export const PARTNERS_WIDTH = 132;
const HOLD_SECONDS = 0.5;
/** The distance of a text from its own side of the feed, and from the other side. */
const INDENT = 128;
const MARGIN = 48;

/** The feed's templates. */
enum EKind {
  OTHER,
  OWN,
  SYSTEM,
}

export interface MessageEntry {
  itemPIdx: EKind;
  data: ChatRecord;
}

export function entryOf(data: ChatRecord): MessageEntry {
  if (!data.userInfo) return { itemPIdx: EKind.SYSTEM, data };
  return { itemPIdx: data.userInfo.uid === userMgr.uid ? EKind.OWN : EKind.OTHER, data };
}

/** Reports a long press on a head, so that the tap which ends it can be ignored. */
class HeadHold extends Component {
  onHold: (() => void) | null = null;
  wasHeld = false;

  override onEnable(): void {
    this.node.on('touch-start', this.press, this);
    this.node.on('touch-end', this.unscheduleAll, this);
    this.node.on('touch-cancel', this.unscheduleAll, this);
  }

  override onDisable(): void {
    this.node.off('touch-start', this.press, this);
    this.node.off('touch-end', this.unscheduleAll, this);
    this.node.off('touch-cancel', this.unscheduleAll, this);
  }

  private press(): void {
    this.wasHeld = false;
    this.scheduleOnce(() => {
      this.wasHeld = !!this.onHold;
      this.onHold?.();
    }, HOLD_SECONDS);
  }
}

function drawSender(
  cell: Node,
  { itemPIdx, data }: MessageEntry,
  width: number,
  mention: (name: string) => void,
): void {
  const { uid = '', name = '', lv, sid, title, ...look } = data.userInfo ?? {};
  const hold = part(cell, 'pfHeadInfo').getOrAddComponent(HeadHold);
  hold.onHold = itemPIdx === EKind.OTHER ? () => mention(name) : null;
  part(cell, 'pfHeadInfo', PfHeadInfo).init({ ...look, cb: () => hold.wasHeld || userMgr.requestOtherUser(uid) });
  part(cell, 'pfChengHaoItem', PfChengHaoItem).reset(title);
  const isAbroad = data.type === EChatType.KF_SERVER || (data.type === EChatType.USER && sid !== player.serverId);
  fill(cell, {
    name,
    level: levelBadgeOf(lv),
    server: { show: isAbroad && !!sid, text: sprintf_g('sameless_134', sid ?? 0) },
    pfChengHaoItem: !!title,
  });
  const header = part(cell, 'header', Layout);
  header.apply();
  header.node.scale = Math.min(1, (width + MARGIN) / header.node.width);
}

function bubbleOf({ itemPIdx, data }: MessageEntry): number {
  if (itemPIdx === EKind.SYSTEM) return PLAIN_BUBBLE;
  const id = (itemPIdx === EKind.OWN ? userMgr.getUserData() : data.userInfo)?.bubbleFrame?.id || DEFAULT_BUBBLE;
  return id < DEFAULT_BUBBLE ? PLAIN_BUBBLE : id;
}

/** Fills a cell of the feed and gives it the height of its text. A long press on another's head calls `mention`. */
export function drawMessage(cell: Node, entry: MessageEntry, mention: (name: string) => void): void {
  const { itemPIdx, data } = entry;
  const shift = data.type === EChatType.USER ? PARTNERS_WIDTH : 0;
  const width = FEED_WIDTH - INDENT - MARGIN - shift;
  part(cell, 'side').x = itemPIdx === EKind.OWN ? FEED_WIDTH / 2 : shift - FEED_WIDTH / 2;
  if (itemPIdx !== EKind.SYSTEM) drawSender(cell, entry, width, mention);
  else
    fill(cell, {
      channel: data.type === EChatType.JM_SYS ? gutil_char<string[]>('LYCHATMAIN_1')[1]! : gutil_char('sameless_43'),
    });

  const text = part(cell, 'des', RichText);
  const wrap = () => {
    const { width: textWidth, height, y } = text.node;
    part(cell, 'desBg', PfChatBubbleBg).setValue({ bubbleId: bubbleOf(entry), size: { width: textWidth, height } });
    cell.height = height - y + 28;
  };
  text.node.off('size-changed', undefined, cell);
  text.maxWidth = width;
  text.text = textOfRecord(data);
  wrap();
  // Emoji and foreign letters get their real widths only when their font has arrived.
  text.node.on('size-changed', wrap, cell);
}

const Speech = ({ face, y }: { face: 1 | -1; y: number }) => (
  <node>
    <ChatBubble face={face} x={face * INDENT} y={y} />
    <Rich name="des" align="left" lineHeight={34} anchorX={face > 0 ? 0 : 1} anchorY={1} x={face * INDENT} y={y} />
  </node>
);

/** A player's message: on the left, or with `face` -1 on the right. */
export const PlayerMessage = ({ name, face }: { name: string; face: 1 | -1 }) => (
  <node name={name} width={FEED_WIDTH} height={118} anchorY={1} active={false}>
    <node name="side">
      <PlayerHead x={face * 52} y={-54} scale={0.76} canTouch />
      <node name="header" anchorX={face > 0 ? 0 : 1} x={face * (INDENT - 16)} y={-24} height={36}>
        <Layout spacingX={10} reverse={face < 0} />
        <Text name="name" size={size.small} bold />
        <Text name="level" size={size.note} color={ink.gold} />
        <Text name="server" size={size.note} color={ink.faint} />
        <TitleBadge width={184} />
      </node>
      <Speech face={face} y={-60} />
    </node>
  </node>
);

export const SystemMessage = ({ name }: { name: string }) => (
  <node name={name} width={FEED_WIDTH} height={68} anchorY={1} active={false}>
    <node name="side">
      <node name="channel" x={52} y={-35} width={88} height={40}>
        <Sprite frame="ui:button-red-small" />
        <Text name="txt" size={size.note} bold width={78} height={32} />
      </node>
      <Speech face={1} y={-18} />
    </node>
  </node>
);
