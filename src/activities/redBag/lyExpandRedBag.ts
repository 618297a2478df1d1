/*
 * Shows two packets as closed or opened and asks the server to open one when it is tapped. The
 * server's answer arrives as an event, is kept in `chargeNum` and `giftIds`, and `refresh` draws
 * both packets from those two fields. Opening a packet doesn't change them directly: the reward
 * event triggers a new query, whose answer redraws the dialog.
 */
import { gnet, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Node, tween, UIBase } from '@/ui';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { ActivityEvent } from '../activityEvents';
import { ActivityProto } from '../activityProto';
import { amountIn, type RedBag, redBags } from './redBagRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyExpandRedBag: void;
  }
}

/** Two packets a day, which the server fills when they are opened. */
export class LyExpandRedBag extends UIBase {
  content!: Node;
  bg2!: Node;

  /**
   * Until the first answer arrives, these defaults show both packets closed, and a tap gives the
   * recharge tip.
   */
  private chargeNum = 0;
  private giftIds: readonly number[] = [];

  override init(): void {
    // A field left out of the event counts as no recharge or no opened packet, so an old value
    // never lingers.
    this.on(ActivityEvent.GET_EXPANDREDBAG, ({ chargeNum = 0, giftIds = [] }) => {
      this.chargeNum = chargeNum;
      this.giftIds = giftIds;
      this.refresh();
    });
    // After a reward or at the change of day the kept state is stale, so it is queried again.
    this.on([ActivityEvent.GET_EXPANDREDBAG_REWARD, TimeTriggerEvent.H_24], this.requestState);
    fill(this, {
      btnHelp: () => gui.openLayer('lyHelp', { des: helpText(), title: gutil_char('EXPAND_TITLE') }),
      btnClose: () => gui.closeLayer(this),
      'small/closed': () => this.open(redBags.small),
      'big/closed': () => this.open(redBags.big),
    });
    this.refresh();
    this.requestState();
    this.appear();
  }

  private requestState(): void {
    gnet.query(ActivityProto.GET_EXPANDREDBAG, {});
  }

  private refresh(): void {
    // The keys of `redBags` double as node names, so `small` fills `small/closed` and
    // `small/opened`.
    for (const [name, bag] of Object.entries(redBags)) {
      const amount = amountIn(bag, this.giftIds);
      fill(this, {
        [`${name}/closed`]: !amount,
        [`${name}/opened`]: amount > 0,
        [`${name}/opened/amount`]: sprintf_g('EXPAND_AMOUNT', amount),
      });
    }
  }

  private open(bag: RedBag): void {
    // A tap during a pending request is dropped, so that one packet isn't requested twice.
    if (this.isWaiting) return;
    if (amountIn(bag, this.giftIds)) return gui.tidTip('EXPAND_TODAY');
    // Reaching the need exactly is enough: a recharge of 36 opens the big packet, 35 gives the
    // tip.
    if (this.chargeNum < bag.need) return gui.tidTip('EXPAND_SHORT', bag.need);
    this.waitFor(gnet.request(ActivityProto.GET_EXPANDREDBAG_REWARD, { redId: bag.id }));
  }

  private appear(): void {
    const { content, bg2 } = this;
    content.scale = 0;
    bg2.active = false;
    const showGround = () => {
      bg2.active = true;
      bg2.opacity = 0;
      tween(bg2).delay(0.2).to(0.5, { opacity: 255 }).start();
    };
    // The content overshoots to 1.2 and settles within 0.2 seconds. Only then is `bg2` activated,
    // at opacity 0, so it can't flash before its delayed fade.
    tween(content).to(0.15, { scale: 1.2 }).to(0.05, { scale: 1 }).call(showGround).start();
  }
}

function helpText(): string {
  const oddsOf = ({ odds }: RedBag) => odds.map(([amount, percent]) => sprintf_g('EXPAND_ODDS', amount, percent));
  const { small, big } = redBags;
  return [
    sprintf_g('EXPAND_HELP_1', small.need),
    sprintf_g('EXPAND_HELP_2', big.need),
    gutil_char('EXPAND_HELP_3'),
    gutil_char('EXPAND_HELP_4'),
    ...oddsOf(small),
    gutil_char('EXPAND_HELP_5'),
    ...oddsOf(big),
  ].join('\n');
}
