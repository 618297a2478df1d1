/*
 * Draws a page of passes from the configuration rows, the player's points and the recharge store.
 * A subclass calls `showType`, which leads to `refresh`: it picks the pass to show and sets the
 * tabs, whose callback `showPass` draws the tiers, the header and the buttons. A change in the
 * store runs `refresh` again, so claims and purchases need no redraw of their own. The selected
 * type and pass id are the state that these steps share.
 */
import { convertNum, EXlsName, goodsOf, gui, gutil_char, iconNameOf, sprintf, sprintf_g } from '@/game';
import { ETapButtonGroup, fill, part, TapPage } from '@/ui';
import { analysisSpecialPoint, getPointStr } from '@/config/lookups/pointText';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { numToChn } from '@/core/text/chineseNumber';
import { GoodsRowView } from '@/items/kit';
import { pointMgr } from '@/shell/points/pointMgr';
import { chongZhiMgr } from '../chongZhiMgr';
import { type PassTier, PassTrackView } from '../kit/passTrack';
import { ChongZhiEvent } from '../rechargeProto';
import type { BattlePassRewardRow, BattlePassRow } from '../rechargeRows';
import { EBattlePassType } from '../rechargeTypes';
import { priceText } from '../rechargeUtils';
import { paidGoodsOf, tiersOf } from './passClaim';
import { EPassTierState, isClaimable } from './passRules';

const { RECEIVED } = EPassTierState;

const valueText = (pass: BattlePassRow, value: number) => analysisSpecialPoint(pass.point, value).paraTxts.join(' ');

/** The base of the pass pages: a tab for each pass of one type, over the selected pass's tiers. Its layout is `PassSheet`. */
export abstract class PassPage<Data = unknown, Ext = unknown> extends TapPage<Data, Ext> {
  private _type = EBattlePassType.NONE;
  private _passId = 0;

  override onInit(): void {
    // Claims and purchases show up through this event; the button handlers below don't redraw the
    // page themselves.
    this.on(ChongZhiEvent.CHANGE, this.refresh);
  }

  /** The passes of the page's type that the player can see. */
  protected get passes(): BattlePassRow[] {
    // A row that lacks `points` or `para` has no condition and is visible to everyone.
    return getConfigByFilter(
      EXlsName.BATTLE_PASS,
      ({ type, points, para }) => type === this._type && (!points || !para || pointMgr.check(points, para)),
    );
  }

  protected showType(type: EBattlePassType, passId = 0): void {
    // `passId` counts only when the type changes. A repeated call for the same type keeps the pass
    // that the player was on, which is why a subclass can leave the id out when its tab is tapped
    // again.
    this._passId = type === this._type ? this._passId : passId;
    this._type = type;
    this.refresh();
  }

  /** Returns the texts for a tier's goal and the player's progress. */
  protected goalOf(pass: BattlePassRow, para: number): Pick<PassTier, 'goal' | 'progress'> {
    return {
      goal: getPointStr(pass.point, para),
      progress: sprintf_g('LYBATTLEPASSTIP', pointMgr.get(pass.point), para),
    };
  }

  /** The header's line about what the bought pass grants. */
  protected bonusOf({ type, privilegePara = 0 }: BattlePassRow): string {
    // CAMPTOWER grants a plain amount. The other types store hundredths of a percent, so 250 reads
    // as 2.5%.
    const value = type === EBattlePassType.CAMPTOWER ? privilegePara : `${privilegePara / 100}%`;
    return sprintf(gutil_char<string[]>('LYBATTLEPASS_15')[type - 1]!, value);
  }

  /** The shown pass stays while it has something to claim; otherwise the first one that has takes its place. */
  private refresh(): void {
    // Read once, because the getter filters the table at each access. `due`, `current` and the tab
    // indexes below all refer to rows of this one list.
    const { passes } = this;
    const due = passes.filter(({ id }) => chongZhiMgr.refreshBattlePassRedPoint(id));
    // The remembered id may belong to no visible pass, as with the initial 0; the first visible
    // pass then stands in.
    const current = passes.find(({ id }) => id === this._passId) ?? passes[0];
    fill(this, {
      'header/words/title': gutil_char<string[]>('LYBATTLEPASS_TITLES')[this._type - 1] ?? '',
      foot: !!current,
      premium: !!current,
    });
    // With no visible pass, an empty track replaces the tiers that may still be drawn from before.
    if (!current)
      return part(this, 'track', PassTrackView).show({ tiers: [], isBought: false, onClaim() {}, onBuy() {} });

    // With passes A, B and C, where A is current and only C is due, C is shown. If nothing is due,
    // A stays.
    const shown = due.includes(current) ? current : (due[0] ?? current);
    const tabs = part(this, 'tabs', ETapButtonGroup);
    const names = passes.map((_, index) => sprintf_g('LYBATTLEPASS_TAB', numToChn(index + 1)));
    // `showPass` is reached only through this callback, so the selected index passed here decides
    // which pass gets drawn.
    tabs.setTabs(names, (index) => this.showPass(passes[index]!), passes.indexOf(shown));
    passes.forEach((pass, index) => tabs.setDot(index, due.includes(pass)));
  }

  private showPass(pass: BattlePassRow): void {
    this._passId = pass.id;
    const tiers = tiersOf(chongZhiMgr, pass);
    const isBought = chongZhiMgr.getBattlePassStateById(pass.id);
    // The request names the pass and no tier, so a tier's button and the claim-all button do the
    // same. While a reply is pending, further taps send nothing.
    const onClaim = () => this.isWaiting || this.waitFor(chongZhiMgr.getBattlePassReward(pass.id));
    const onBuy = () => chongZhiMgr.openBattlePassBuy(pass.id);
    part(this, 'track', PassTrackView).show({
      tiers: tiers.map(({ para, state, commonReward, payReward }) => ({
        ...this.goalOf(pass, para),
        state,
        free: goodsOf(commonReward).slice(0, 1),
        paid: goodsOf(payReward),
      })),
      isBought,
      onClaim,
      onBuy,
    });
    this.drawHeader(pass, tiers);

    // A tier in state PAY is due only if the track is bought. Without the purchase its free reward
    // is gone and the paid one still waits.
    const isDue = tiers.some(({ state }) => isClaimable(state, isBought));
    // A pass with every tier received gets a different tip from one that still has tiers to reach
    // or claim.
    const whyNot = () =>
      gui.tidTip(tiers.every(({ state }) => state === RECEIVED) ? 'LYBATTLEPASS_7' : 'LYBATTLEPASS_8');
    part(this, 'payReturn', GoodsRowView).show(goodsOf(pass.payReturn));
    fill(this, {
      purchase: !isBought,
      btnUnlock: { text: sprintf_g('LYBATTLEPASS_2', priceText(chongZhiMgr.getPrice(pass.pay))), click: onBuy },
      btnClaimAll: { show: isBought, grey: !isDue, click: isDue ? onClaim : whyNot },
    });
  }

  private drawHeader(pass: BattlePassRow, tiers: readonly BattlePassRewardRow[]): void {
    // Takes the item of the last tier's paid reward and its sum over the whole pass, whatever the
    // player has reached. Two tiers with 680 of that item each give 1360. A pass without tiers
    // gives 0 for both values.
    const [item = 0, total = 0] =
      paidGoodsOf(tiers).find(([id]) => id === goodsOf(tiers.at(-1)?.payReward)[0]?.[0]) ?? [];
    const progress = gutil_char<string[]>('LYBATTLEPASS_9')[pass.type - 1]!;
    fill(this, {
      'header/words/text': `${sprintf(progress, valueText(pass, pointMgr.get(pass.point)))}\n${this.bonusOf(pass)}`,
      paidTotal: sprintf_g('LYBATTLEPASS_3', iconNameOf(item), convertNum(total)),
    });
  }
}
