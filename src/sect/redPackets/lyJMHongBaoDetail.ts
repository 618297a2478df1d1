/*
 * Shows how a packet has been shared out: the player's own share, a progress line and a row for
 * each taker. `init` draws what the packet itself tells and asks the server for the takers; the
 * reply arrives as an event, and `show` fills in the rest. In between, `_packet` tells which reply
 * belongs here and `_needTip` whether to celebrate, while `_best` carries the largest share to the
 * rows.
 */
import { convertNum, getItemIconByID, gnet, gui, gutil_char, iconNameOf, sprintf_g } from '@/game';
import { type ETileListView, fill, part, type Skeleton, type TileNode, tween, UIBase } from '@/ui';
import { convertIntNum } from '@/core/text/shortNumber';
import type { jm } from '@/net/proto/messages';
import { PfHeadInfo } from '@/player/head';
import { userMgr } from '@/player/userMgr';
import { ZongMenEvent, ZongMenProto } from '../sectEvents';
import type { HongBao } from '../sectTypes';
import { fillLetter } from './letterParts';
import { packetRowOf } from './packetRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `needTip` celebrates a share that has just been taken. */
    lyJMHongBaoDetail: HongBao & { needTip?: boolean };
  }
}

type Receiver = jm.hongBaoHandler.HongBaoReceived;

/** The colours of the progress line and of its numbers, by the packet's kind. */
const colors = [
  ['#F2EBCF', '#40D08B'],
  ['#FFFDE4', '#4AAC6F'],
] as const;
/**
 * Used when a packet's row is missing or its amount is 0.
 */
const DEFAULT_AMOUNT = 10;

/** Who has taken how much of a packet. */
export class LyJMHongBaoDetail extends UIBase {
  list!: ETileListView<Receiver>;
  effect!: Skeleton;
  private _packet: HongBao = {};
  private _needTip = false;
  private _best = 0;

  override onInit(): void {
    // Registered here and not in `init`, because `reset` runs `init` again for another packet.
    this.on(ZongMenEvent.HONGBAOSEEDETAILS, ({ data, body }) => {
      // A reply can arrive after the window has moved on to another packet. Its id no longer
      // matches then, and it is dropped.
      if (body.uniqueId === this._packet.uniqueId) this.show(data.list ?? []);
    });
  }

  override init({ needTip = false, ...packet }: HongBao & { needTip?: boolean }): void {
    this._packet = packet;
    this._needTip = needTip;
    tween(this.node).to(0.2, { scale: 1.2 }, { easing: 'smooth' }).to(0.05, { scale: 1 }, { easing: 'smooth' }).start();
    fillLetter(this, packet, packet);
    // Clears the share and the progress of a packet shown before, until the reply brings the new
    // ones.
    fill(this, { shareIcon: false, own: '', progress: '' });
    gnet.query(ZongMenProto.HONGBAOSEEDETAILS, { uniqueId: packet.uniqueId });
  }

  override reset(parameters: HongBao & { needTip?: boolean }): void {
    this.init(parameters);
  }

  private show(receivers: Receiver[]): void {
    const row = packetRowOf(this._packet);
    const amount = row?.amount || DEFAULT_AMOUNT;
    const shares = receivers.map(({ money = 0 }) => money);
    const own = receivers.find(({ uid }) => uid === userMgr.uid);
    // The best share is settled only when the packet is used up. With an amount of 3, shares of 5
    // and 9 give 0 and no tag; a third share of 4 makes it 9. Because an amount of 0 has become 10
    // above, an empty list doesn't reach `Math.max`, which would return -Infinity.
    this._best = receivers.length >= amount ? Math.max(...shares) : 0;
    if (row) {
      const [item, total] = row.reward[0]!;
      // Kinds count from 1 and the colours from 0. A third kind would need its own pair in
      // `colors`.
      const [text, number] = colors[row.type - 1]!;
      const sum = shares.reduce((all, share) => all + share, 0);
      const icon = `'${iconNameOf(item)}'`;
      fill(this, {
        shareIcon: { show: !!own?.money, frame: getItemIconByID(item) },
        own: own?.money ? convertNum(own.money) : gutil_char('LYJMHONGBAOSENDDETAIL_3'),
        progress: sprintf_g(
          'LYJMHONGBAODETAIL_0',
          text,
          number,
          receivers.length,
          amount,
          icon,
          number,
          sum,
          convertIntNum(total),
        ),
      });
      // Makes room for the icon on the left. Without a share there is no icon, and the text that
      // replaces the number stays centred.
      part(this, 'own').x = own?.money ? 34 : 0;
    }
    this.list.setRows(receivers, this.drawReceiver);
    // Celebrates only if the reply really lists the player. The flag is cleared so that another
    // reply for the same packet doesn't play the effect again.
    if (!this._needTip || !own) return;
    this._needTip = false;
    this.effect.play('animation');
    gui.tidTip('LYMAIL_8');
  }

  private drawReceiver(cell: TileNode, receiver: Receiver): void {
    const { name = '', lv = 0, money = 0 } = receiver;
    part(cell, 'pfHeadInfo', PfHeadInfo).init(receiver);
    // Takers who share the largest amount all get the tag. While `_best` is 0 nobody does, not
    // even someone with a share of 0.
    fill(cell, {
      who: name,
      level: lv,
      bestTag: !!this._best && money === this._best,
      icon: { frame: getItemIconByID(packetRowOf(this._packet)?.reward[0]?.[0] ?? 0) },
      money,
    });
  }
}
