import { EXlsName, getNumById, getTxt, gnet, type Goods, gui, gutil_char, sprintf_g } from '@/game';
import { fill, type Layers, part, tween, UIBase, UIType } from '@/ui';
import { FigureView } from '@/cards/kit';
import { EResultStatus } from '@/core/constants/gameCodes';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { GoodsRowView } from '@/items/kit';
import type { RewardItem } from '@/net/proto/messages';
import { DaYuZhiShuiProto } from '../../trials/liLianProto';
import { diceRateOf, eventRowOf } from '../dyzsRules';
import { diceFaces } from './dice';
import { showRewardTip } from './rewardTip';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSGuess: { id: number; eId: string };
  }
}

const HOST = 3101;
const ROLL_SECONDS = 0.9;

/** The dice game. The server decides the outcome; the player's call only decides which side the dice show. */
export class LyDYZSGuess extends UIBase {
  protected override _uiType = UIType.NORMAL_BLOCK;

  private _eId = '';
  private _stakes: Goods[] = [];
  private _selected = -1;

  override init({ id, eId }: Layers['lyDYZSGuess']): void {
    const row = eventRowOf(id);
    this._eId = eId;
    this._stakes = row?.content ?? [];
    part(this, 'figure', FigureView).show(HOST);
    part(this, 'goods', GoodsRowView).show(this._stakes, { onTap: (index) => this.select(index) });
    fill(this, {
      heading: getTxt(EXlsName.TXT_DESC, row?.txtDesc),
      tips: getTxt(EXlsName.TXT_DESC, row?.txtDesc, 'desc'),
      desc: sprintf_g('LYDYZSGUESS_3', diceRateOf(row)),
      btnBig: () => this.call(true),
      btnSmall: () => this.call(false),
    });
  }

  private select(index: number): void {
    this._selected = index;
    const mark = part(this, 'chosen');
    mark.parent = part(this, 'goods', GoodsRowView).cells[index]!;
    mark.setPosition(0, 0);
    mark.active = true;
  }

  private call(isBig: boolean): void {
    const stake = this._stakes[this._selected];
    if (!stake) return gui.tidTip('LYDYZSGUESS_4');
    if (getNumById(stake[0]) < stake[1]) return gotoItemSource({ id: stake[0] });
    if (this.isWaiting) return;
    const request = gnet.request(DaYuZhiShuiProto.DYZS_DO_EVENT, { _id: this._eId, params: [this._selected] });
    this.waitFor(request, ({ data: { results, reward } }) => {
      const isWin = results?.[0] === EResultStatus.WIN;
      if (results) this.roll(isWin === isBig, isWin, reward);
    });
  }

  private roll(isBig: boolean, isWin: boolean, reward?: RewardItem[]): void {
    const dice = part(this, 'touZiLayout').children;
    fill(this, { block: true });
    for (const die of dice)
      tween(die)
        .to(ROLL_SECONDS, { angle: 1080 - die.angle }, { easing: 'cubicOut' })
        .start();
    this.scheduleOnce(() => {
      diceFaces(isBig).forEach((face, index) => fill(dice[index]!, { '.': { frame: `sprite/flood/die${face}` } }));
      fill(this, { result: gutil_char(isBig ? 'DYZS_BIG' : 'DYZS_SMALL') });
      showRewardTip(reward, isWin ? 'LYDYZSGUESS_0' : 'LYDYZSGUESS_1');
    }, ROLL_SECONDS / 2);
    this.scheduleOnce(() => gui.closeLayer('lyDYZSGuess'), ROLL_SECONDS + 1.5);
  }
}
