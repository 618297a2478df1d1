/*
 * Draws the result sheet of a ladder match from the result given to init. The total, the bridges
 * and the rows come from fightResults, while names, levels, heads and scores come from the two
 * sides in ext. For each row drawBattle calls drawHalf once per side and hands the same battle to
 * the record layer behind the report button.
 */
import { gui } from '@/game';
import { type ETileListView, fill, part, showRows, type TileNode } from '@/ui';
import type { PlayedBattle } from '@/battle/flow/controllers/chainFightController';
import type { FightResult, SideShow } from '@/battle/flow/flowTypes';
import { fadeIn, FADE, ResultPanel } from '@/battle/results/resultPanel';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { setInfoLittleCard } from '@/cards/cells';
import { byLanguage } from '@/core/text/byLanguage';
import { GoodsRowView } from '@/items/kit';
import { PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { XldcEvent } from '../xldcProto';
import type { MatchExt, MatchSide } from './xldcFightController';

const [UP, DOWN] = ['#e7e0d3', '#e85b43'];
const DEFAULT_FRAME = 1001;
/** The distance between the bridges above the sheet. */
const BRIDGES = 140;

/** The result of a match: who has won each of its battles, and what that changed. */
export class PfFightXLDCResult extends ResultPanel {
  override readonly isNoTimedClose = true;
  list!: ETileListView<PlayedBattle>;
  /**
   * Index 0 is for a gain or no change, index 1 for a loss.
   */
  spfsScore: string[] = [];
  /**
   * Index 0 marks a battle won and index 1 a battle lost, on the bridges and in the rows alike.
   */
  spfsLogo: string[] = [];

  override init(result: FightResult): void {
    // This has to come first, because the ext getter reads both sides from it, here and again for
    // each row.
    this._result = result;
    const battles = result.fightResults ?? [];
    // The losses are the rest of the list: a win, a loss and a win show 2:1, and two wins in a row
    // show 2:0.
    const wins = battles.filter(({ result: { win } }) => win).length;
    const { self, target } = this.ext;
    this.showScore('selfInfo', self, !!result.result);
    this.showScore('targetInfo', target, !!result.result);
    const colon = byLanguage('：', ':');
    fill(this, { 'totalScore/score': `${wins}${colon}${battles.length - wins}` });
    // The defeat layer has its own picture there.
    showRows(part(this, 'bridges'), result.result ? battles : [], (bridge, { result: { win } }, index) => {
      // Centres the bridges: three stand at -140, 0 and 140, two at -70 and 70.
      bridge.x = BRIDGES * (index - (battles.length - 1) / 2);
      fill(bridge, { '.': { frame: this.spfsLogo[win ? 0 : 1] } });
    });
    this.list.setRows(battles, this.drawBattle);
    part(this, 'prize', GoodsRowView).show(this.rewards.map(({ id, num }) => ({ id: Number(id), num })));
    this.showBtns(() => gui.closeLayer(result.result ? 'lyFightSuccess' : 'lyFightFailure'));
  }

  override showBtns(close: () => void): void {
    // Both buttons leave the same way, and the event goes out before the layer closes.
    const leave = () => {
      this.emit(XldcEvent.XLDC_FIGHT_RESULT_CLOSE);
      close();
    };
    fill(this, { btnConfirm: leave, btnBack: leave });
  }

  /**
   * Returns the time at which the sheet's fade ends.
   */
  override _uiIn(delay: number): number {
    fadeIn(part(this, 'sheet'), delay);
    return delay + FADE;
  }

  /** Everything is shown from the start. */
  override showReward(): void {}

  private get ext(): MatchExt {
    return (this._result.ext ?? {}) as MatchExt;
  }

  /** After a defeat the sheet leaves the scores out. */
  private showScore(
    name: string,
    { name: player = '', score = 0, modScore = 0 }: MatchSide = {},
    isWin: boolean,
  ): void {
    // The change picks only the colour and the icon, and 0 counts as a gain; the number shown is
    // the score itself.
    const isAdd = modScore >= 0;
    fill(this, { [name]: isWin });
    fill(part(this, name), {
      name: player,
      score: { text: score, color: isAdd ? UP : DOWN },
      scoreIcon: { frame: this.spfsScore[isAdd ? 0 : 1] },
    });
  }

  private drawBattle(row: TileNode, { selfRole, targetRole, result }: PlayedBattle): void {
    const { win, self, target } = result;
    // The right half gets the opposite of win, so one logo of each kind stands in a row.
    this.drawHalf(row, 1, this.ext.self, self, win);
    this.drawHalf(row, 2, this.ext.target, target, !win);
    const sides: { selfShow: SideShow; targetShow: SideShow } = {
      selfShow: { role: selfRole, cards: self, roleAttackInfo: result.selfRole },
      targetShow: { role: targetRole, cards: target, roleAttackInfo: result.targetRole },
    };
    fill(row, {
      btnReport: () =>
        gui.openLayer('lyFightRecord', { type: EFightType.XLDC, ...sides, isWin: win, showReplay: false }),
    });
  }

  private drawHalf(
    row: TileNode,
    half: 1 | 2,
    { name = '', lv = 0, icon, headIconFrame }: MatchSide = {},
    cards: PlayedBattle['result']['self'],
    isWinner: boolean,
  ): void {
    // A missing frame, or one with the id 0, falls back to the default.
    part(row, `pfHeadInfo${half}`, PfHeadInfo).init({ icon, headIconFrame: headIconFrame?.id || DEFAULT_FRAME });
    fill(row, {
      [`lv${half}`]: levelNameOf(lv),
      [`pName${half}`]: name,
      [`logo${half}`]: { frame: this.spfsLogo[isWinner ? 0 : 1] },
    });
    // Cells without a card are switched off: with three cards the fourth cell goes dark.
    part(row, `layout${half}`).children.forEach((cell, index) => {
      const card = cards[index];
      cell.active = !!card;
      if (card) setInfoLittleCard(cell, card);
    });
  }
}
