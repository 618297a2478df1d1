import { convertSecondToTime7, EMgr, EXlsName, gd, gmgr, gnet, gui, gutil_char, gxls, rowsOf, sprintf_g } from '@/game';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { fill, ink, type Node, part, showRows, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { FigureView } from '@/cards/kit';
import { addDays } from '@/core/time/days';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { GoodsRowView } from '@/items/kit';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import { NormalActivityEvent } from '../../activityEvents';
import { NormalActivityProto } from '../../activityProto';
import { activityNormal } from '../../normal/activityNormal';
import { isServerGiftOpen } from '../../normal/claimRules';
import { daysBefore, GIFT_ACTIVITY } from './serverGiftRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityNewServerGift: void;
  }
}

/** The mother of the suns. */
const CARD = 2401;

enum Tab {
  cur,
  last,
}
/** The entry of "ActivityGiftBtnState" that a gift's button shows. */
enum GiftState {
  CLAIMABLE,
  CLAIMED,
  NOT_REACHED,
}

interface GiftCard {
  goods: GoodsItem;
  title: number;
  state: GiftState;
  progress?: string;
  onTap: () => void;
}

/** The gifts of a server's first days: two in each stage, and those that were left behind. */
export class LyActivityNewServerGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  private tab = Tab.cur;

  override init(): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.SERVER_GIFT);
    const { GET_SERVER_GIFT_REWARD, GET_SERVER_GIFT_REMAINING, CHANGE, DATA } = NormalActivityEvent;
    this.on([GET_SERVER_GIFT_REWARD, GET_SERVER_GIFT_REMAINING, CHANGE, DATA, RenWuEvent.UPDATE_ALL], this.updateUi);
    part(this, 'art', FigureView).show(CARD);
    fill(this, {
      btn_cur: () => this.selectTab(Tab.cur),
      btn_last: () => this.selectTab(Tab.last),
      btn_next: () => this.showNext(),
      panel_next: { show: false, click: () => fill(this, { panel_next: false }) },
    });
    this.updateUi();
  }

  private get gift() {
    return { id: 1, rewards: [], remainingRewards: [], ...activityNormal.getServerGift() };
  }

  private updateUi(): void {
    const { id, remainingRewards } = this.gift;
    const stages = rowsOf(EXlsName.SERVER_GIFT);
    showRows(part(this, 'stages'), stages, (stage, row) =>
      fill(stage, {
        '.': { frame: row.id === id ? 'ui:round-on' : 'ui:round' },
        num: { text: row.id, color: row.id === id ? ink.onGold : row.id < id ? ink.gold : ink.faint },
      }),
    );
    // The sun stands higher with every stage.
    part(this, 'sun').y = -150 + (200 * id) / stages.length;
    fill(this, {
      btn_cur: { dot: isServerGiftOpen() && this.cards().some(({ state }) => state === GiftState.CLAIMABLE) },
      btn_last: { show: remainingRewards.length > 0, dot: true },
      btn_next: stages.some((row) => row.id > id),
    });
    // Tasks change at any time, and must not take the player away from the leftovers.
    this.selectTab(remainingRewards.length ? this.tab : Tab.cur);
  }

  private selectTab(tab: Tab): void {
    this.tab = tab;
    (['btn_cur', 'btn_last'] as const).forEach((name, index) =>
      fill(this, {
        [name]: { frame: index === tab ? 'ui:tab-on' : 'ui:tab' },
        [`${name}/txt`]: { color: index === tab ? ink.onGold : ink.gold },
      }),
    );
    const stage = sprintf_g('ActivityGiftNextTitle', this.gift.id);
    fill(this, { lb_stage: isServerGiftOpen() ? stage : gutil_char('LYACTIVITYXFCB_1') });
    const cards = tab === Tab.cur ? this.cards() : this.leftovers();
    showRows(part(this, 'panel_reward'), cards, drawGift);
    // More than two leftovers shrink to fit.
    part(this, 'panel_reward').scale = Math.min(1, 2.05 / Math.max(1, cards.length));
  }

  /** The two gifts of the current stage. */
  private cards(): GiftCard[] {
    const { id, rewards } = this.gift;
    const { reward1, reward2 } = gxls.getter.getByIdAndName(EXlsName.SERVER_GIFT, id) ?? {};
    if (!reward1?.[0]) return [];
    const claim = (idx: number) => () => this.claim(NormalActivityProto.GET_SERVER_GIFT_REWARD, { idx });
    const first: GiftCard = {
      goods: { id: reward1[0][0], num: reward1[0][1] },
      title: 0,
      state: rewards[0] ? GiftState.CLAIMED : GiftState.CLAIMABLE,
      onTap: claim(0),
    };
    if (!reward2?.[0]) return [first];
    const points = gmgr.get(EMgr.REN_WU).getHuoYueVal(ETaskType.DAILY);
    const open = points >= GIFT_ACTIVITY ? GiftState.CLAIMABLE : GiftState.NOT_REACHED;
    const state = rewards[1] ? GiftState.CLAIMED : open;
    const second: GiftCard = {
      goods: { id: reward2[0][0], num: reward2[0][1] },
      title: 1,
      state,
      progress: sprintf_g('ActivityGiftHuoYue', points, GIFT_ACTIVITY),
      onTap: state === GiftState.NOT_REACHED ? () => gui.openLayer('lyRWMain') : claim(1),
    };
    return [first, second];
  }

  private leftovers(): GiftCard[] {
    const onTap = () => this.claim(NormalActivityProto.GET_SERVER_GIFT_REMAINING, {});
    return this.gift.remainingRewards.map((goods) => ({ goods, title: 1, state: GiftState.CLAIMABLE, onTap }));
  }

  private claim(
    route: typeof NormalActivityProto.GET_SERVER_GIFT_REWARD | typeof NormalActivityProto.GET_SERVER_GIFT_REMAINING,
    body: object,
  ): void {
    if (!this.isWaiting) this.waitFor(gnet.request(route, body));
  }

  private showNext(): void {
    input.cover();
    const next = rowsOf(EXlsName.SERVER_GIFT).find(({ id }) => id > this.gift.id);
    const stage = next?.id ?? this.gift.id + 1;
    const left = Math.max(0, (addDays(serverOpenTs(), daysBefore(stage)) - gd.sysTs) / 1000);
    const time = `<color=#63e172>${convertSecondToTime7(left)}</color>`;
    part(this, 'next', GoodsRowView).show([next?.reward1, next?.reward2].flatMap((goods) => goods?.slice(0, 1) ?? []));
    fill(this, {
      panel_next: true,
      lb_next: sprintf_g('ActivityGiftNextTitle', stage),
      lb_time: sprintf_g('ActivityGiftNextTime', stage, time),
    });
  }
}

function drawGift(card: Node, { goods, title, state, progress, onTap }: GiftCard): void {
  setItemInfo({ item: part(card, 'pfItem'), ...goods });
  fill(card, {
    lb_title: gutil_char<string[]>('ActivityGiftTitle')[title] ?? '',
    node_huoyue: !!progress,
    lb_huoyue: progress ?? '',
    btn_get: {
      // The screen may stay open past the last day.
      show: state === GiftState.CLAIMED || isServerGiftOpen(),
      text: gutil_char<string[]>('ActivityGiftBtnState')[state] ?? '',
      grey: state === GiftState.CLAIMED,
      dot: state === GiftState.CLAIMABLE,
      click: () => state !== GiftState.CLAIMED && onTap(),
    },
  });
}
