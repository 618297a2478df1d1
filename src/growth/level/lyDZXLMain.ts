import {
  convertNum,
  convertSecondToTime6,
  EAudio,
  EBtnShow,
  EResourceId,
  gaudio,
  gnet,
  gui,
  gutil_char,
  gxls,
  isShowActiv,
  sprintf,
  sprintf_g,
} from '@/game';
import { levelNameOf } from '@/player/levelName';
import { tellGuide } from '@/shell/guide/tellGuide';
import { fill, type Layers, type Node, part, stopTweens, tween, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { PRIORITY } from '@/core/constants/layers';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { pillsToday } from '@/items/playerStanding';
import { UserEvent, UserProto } from '@/player/userEvents';
import { userMgr } from '@/player/userMgr';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { PfShengJi } from '@/ui/controls/effects/pfShengJi';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { additionalMgr } from '../additional/additionalMgr';
import { AdditionalEvent } from '../additional/additionalTypes';
import { isTribulation, stepOf } from '../cultivation/breakthrough';
import { baseGainOf, needOf, secondsToNextLevel, shareOf, shownBonus } from '../cultivation/cultivationRules';
import { getJiaChengData, ownObstacle, tellObstacle } from '../cultivation/ownCultivation';
import { MusicPipe, playMusic } from '../cultivation/sounds';
import type { ConditionSlots } from './conditionSlots';
import type { PillPanel } from './pillPanel';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `idx` 1 opens the pill panel. */
    lyDZXLMain: { idx?: number } | void;
  }
}

const PILLS = 1;

/** Meditation: the player's level and cultivation, the trials of the realm, pills and the breakthrough. */
export class LyDZXLMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  content!: Node;
  slots!: ConditionSlots;
  pills!: PillPanel;
  btnBreak!: Node;
  /** The bubble that tells the gain from bonuses. */
  bonusTip!: Node;

  private _isTipShown = false;

  override init(parameters: Layers['lyDZXLMain']): void {
    this.on(UserEvent.USERINFO_CHANGE, this.onUserChange);
    this.on([AdditionalEvent.UPDATE, PointEvent.CHANGE, BagEvent.BAG_CHANGE], this.refresh);
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => {
      if (name === 'lyXLDuJie') gaudio.pauseMusic(MusicPipe.MEDITATION);
    });
    this.on(LayerStackEvent.UI_CLOSE, ({ name }) => {
      if (name === 'lyXLDuJie') gaudio.resumeMusic(MusicPipe.MEDITATION);
    });
    fill(this, {
      btnBack: () => this.goBack(),
      btnTip: () => this.showTip(!this._isTipShown),
      btnLvShow: () => gui.openLayer('lyLvShow'),
      btnGo: () => uiLink.goto('lyMakeMain'),
      btnDY: () => this.pills.open(),
      btnJC: {
        show: isShowActiv(EBtnShow.LYXLJIACHENG),
        click: () => gui.openLayer('lyXLJiaCheng', getJiaChengData()),
      },
      btnBreak: () => this.breakThrough(),
    });
    part(this, 'topClick').on('touch-end', () => {
      this.showTip(false);
      this.pills.close();
    });
    redPointMgr.setRedPointNode('lyWJMain_lyDZXLMain_danYao', part(this, 'btnDY'));
    redPointMgr.setRedPointNode('lyWJMain_lyDZXLMain_upgrade', this.btnBreak, [48, 50]);
    this.slots.onOwnLink = (link) => this.reset(link);
    gaudio.silenceMusic(MusicPipe.MAIN, true);
    playMusic(this, MusicPipe.MEDITATION, 'dazuo', true);
    this.refresh();
    this.reset(parameters);
    this.enter();
  }

  override reset(parameters: Layers['lyDZXLMain']): void {
    if (parameters?.idx === PILLS) this.pills.open();
  }

  override onRemove(): void {
    gaudio.stopMusic(MusicPipe.MEDITATION);
    gaudio.silenceMusic(MusicPipe.MAIN, false);
    additionalMgr.isOpenedDZXL = true;
  }

  private enter(): void {
    this.content.scale = { x: 1.3, y: 1.3 };
    tween(this.content)
      .to(1, { scale: 1 }, { easing: 'quartOut' })
      .call(() => tellGuide(this.node.name))
      .start();
  }

  private onUserChange(keys: readonly string[]): void {
    if (keys.includes('lv') || keys.includes('xiuWei')) this.refresh();
    if (keys.includes('lv')) this.celebrate();
  }

  /** Light falls on the player, and the new level and its star drop into their places. */
  private celebrate(): void {
    for (const effect of ['beam', 'burst']) part(this, effect, PfShengJi).show();
    const star = part(this, 'stars').children[stepOf(userMgr.lv) - 1]!;
    const landings = [
      { node: part(this, 'level'), from: 1.7, delay: 0.2 },
      { node: star, from: 4, delay: 0.5 },
    ];
    for (const { node, from, delay } of landings) {
      stopTweens(node);
      node.scale = from;
      node.opacity = 0;
      tween(node).delay(delay).to(0.35, { scale: 1, opacity: 255 }, { easing: 'quadIn' }).start();
    }
  }

  private refresh(): void {
    const { lv, xiuWei } = userMgr;
    const need = needOf(lv);
    const bonus = getJiaChengData();
    const seconds = secondsToNextLevel(lv, xiuWei, bonus);
    const percent = `${Math.floor((xiuWei / need) * 100)}%`;
    fill(this, {
      level: sprintf_g('CULTIVATION_LEVEL', lv, levelNameOf(lv)),
      bar: {
        progress: shareOf(xiuWei, need),
        text: need ? sprintf('%s (%s/%s)', percent, convertNum(xiuWei), convertNum(need)) : '',
      },
      speed: sprintf_g('LYDZXLMAIN_1', baseGainOf(lv)),
      time: seconds ? gutil_char('LYDZXLMAIN_2') + convertSecondToTime6(seconds) : '',
      bonusTip: { text: sprintf_g('LYDZXLMAIN_11', shownBonus(lv, bonus)) },
    });
    const obstacle = ownObstacle();
    fill(this.btnBreak, {
      // While only cultivation is missing, a tap tells where to get it.
      '.': { grey: !!obstacle && obstacle !== 'cultivation' },
      duJie: isTribulation(lv),
      tuPo: !isTribulation(lv),
      SK: !obstacle,
    });
    part(this, 'stars').children.forEach((star, index) =>
      fill(star, { '.': { frame: index < stepOf(lv) ? 'ui:star-1' : 'ui:star-0' } }),
    );
    this.slots.refresh();
  }

  private showTip(isShown: boolean): void {
    if (isShown === this._isTipShown) return;
    this._isTipShown = isShown;
    input.cover();
    this.bonusTip.active = true;
    tween(this.bonusTip)
      .to(0.3, { scale: Number(isShown) }, { easing: 'quadOut' })
      .call((tip) => (tip.active = this._isTipShown))
      .start();
  }

  private goBack(): void {
    gui.closeLayer('lySMCardUpStarResult');
    gui.closeLayer(this);
  }

  private breakThrough(): void {
    if (this.isWaiting) return;
    const obstacle = ownObstacle();
    if (obstacle === 'cultivation') return gotoItemSource({ id: EResourceId.XIU_WEI });
    // What a tribulation costs has a screen of its own, which shows how much is missing.
    if (obstacle === 'items') return gui.openLayer('lyXLTuPo');
    if (obstacle) return tellObstacle(obstacle);
    gaudio.effect(1, EAudio.LEVEL_UP);
    if (!isTribulation(userMgr.lv)) return this.waitFor(gnet.request(UserProto.LV_BREAK, {}));
    if (pillsToday().taken >= (gxls.getter.getXiuWeiDanLimit(userMgr.lv) || 0)) return startTribulation();
    const question = {
      content: gutil_char('LYDZXLMAIN_10'),
      enableClose: true,
      ok: { cb: startTribulation },
      cancel: {},
    };
    gui.alert(question, PRIORITY.ALERT, 'DZXL_BREAK');
  }
}

const startTribulation = (): void => void gui.openLayer('lyXLDuJie', {});
