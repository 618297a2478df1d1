import { gnet, goodsOf, gui, gxls, hasEnoughSpends, priceArgsOf, sprintf_g } from '@/game';
import { fill, type Layers, part, UIBase, UIType } from '@/ui';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { type ECampTowerType, EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import { GoodsRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { isBattlePassShown, powerTextOf, previewFloor } from '../kit/floorInfo';
import { liLianMgr } from '../liLianMgr';
import { LiLianEvent, LiLianProto } from '../liLianProto';
import { PfStageRewardItem } from '../stages/pfStageRewardItem';
import { MAIN_TOWER } from '../stages/stageTasks';
import { NORMALCAMP } from '../trialTypes';
import { nextFloorOf } from './nextFloor';
import { floorsOf, freeSweeps, sweepPrices, sweepsLeft } from './towerRules';
import type { TowerView } from './towerView';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLLClimbingTower: { campIdx?: ECampTowerType } | void;
  }
}

const LAYER = 'lyLLClimbingTower';
const Link = { RANKING: 2031, BATTLE_PASS: 3031 };

/** The tower to heaven: fight the next floor, or sweep the highest cleared one. */
export class LyLLClimbingTower extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tower!: TowerView;

  private campIdx = NORMALCAMP;
  /** The floor that is shown as the current one; 0 before the first drawing. */
  private floorIdx = 0;

  private get record() {
    return liLianMgr.getCampTowerByType(this.campIdx);
  }

  override init(parameters: Layers['lyLLClimbingTower']): void {
    this.campIdx = liLianMgr.getTempData(LAYER, true)?.campIdx ?? parameters?.campIdx ?? NORMALCAMP;
    this.on(FightEvent.FIGHT_CLOSE, this.showFloor);
    // Floors that are won on screen are climbed when the player is back; those of a hung-up battle at once.
    this.on([LiLianEvent.CAMP_TOWER_CHANGE, ChongZhiEvent.CHANGE], () => {
      if (!fightMgr.fighting) this.showFloor();
    });
    fill(this, {
      btnTZ: () => this.challenge(),
      btn_sd: () => this.sweep(),
      btnBuy: () => this.offerSweep('LYLLCLIMBINGTOWER_11', () => this.buySweep()),
      btnDetail: () => previewFloor(floorsOf(this.campIdx)[this.floorIdx - 1]),
      btnReward: () => gui.openLayer('lyPassReward', { type: 'LLClimbingTower', tabIdx: this.campIdx }),
      btnRanking: () => uiLink.open(Link.RANKING),
      btnBattlePass: { show: isBattlePassShown(), click: () => uiLink.open(Link.BATTLE_PASS) },
    });
    redPointMgr.setRedPointNode('lyLLMain_lyLLClimbingTower_campTowerBattlePass', part(this, 'btnBattlePass'));
    part(this, 'pfBtnFormation', PfBtnFormation).init();
    part(this, 'pfStageRewardItem', PfStageRewardItem).init(MAIN_TOWER);
    this.showFloor();
    liLianMgr.markTowerVisited();
  }

  private showFloor(): void {
    const floors = floorsOf(this.campIdx);
    const lastIdx = this.floorIdx;
    this.floorIdx = this.record.maxFloor ?? 1;
    const floor = floors[this.floorIdx - 1];
    this.tower.show(floors, this.floorIdx);
    if (lastIdx && floor && this.floorIdx > lastIdx) this.tower.climb();
    const power = floor ? powerTextOf(floor.monsterTeam) : '';
    fill(this, { reward: !!floor, img_over: !floor, btnTZ: { grey: !floor }, power });
    part(this, 'box', GoodsRowView).show(goodsOf(floor?.firstReward));
    this.showSweeps();
  }

  private showSweeps(): void {
    const left = sweepsLeft(this.record, chongZhiMgr.perks);
    fill(this, {
      sweeps: this.floorIdx > 1,
      btn_sd: { dot: left > 0 },
      sdNumL: sprintf_g('LYLLCLIMBINGTOWER_SWEEPS', left),
    });
  }

  private challenge(): void {
    const battle = nextFloorOf(this.campIdx);
    const remember = () => liLianMgr.setTempData(LAYER, { campIdx: this.campIdx, fIdx: this.floorIdx });
    if (battle) fightMgr.fight(EFightType.CAMP_TOWER, battle, remember);
  }

  private sweep(): void {
    if (this.isWaiting) return;
    const { perks } = chongZhiMgr;
    const id = floorsOf(this.campIdx)[this.floorIdx - 2]?.id;
    const isSpend = (this.record.saoDangNum ?? 0) >= freeSweeps(perks);
    const send = () => this.waitFor(gnet.request(LiLianProto.CAMP_TOWER_SAODANG, { id, isSpend }));
    if (sweepsLeft(this.record, perks)) send();
    else this.offerSweep('LYLLCLIMBINGTOWER_10', send);
  }

  private buySweep(): void {
    if (!this.isWaiting) this.waitFor(gnet.request(LiLianProto.CAMP_TOWER_BUY_SD_NUM, { type: NORMALCAMP, num: 1 }));
  }

  /** Asks whether to pay for one more sweep, or shows the tip when none can be bought. */
  private offerSweep(soldOutTip: string, buy: () => void): void {
    const { buy: bought = 0 } = this.record;
    const left = (gxls.getter.getGlobalParamById('campTowerBuy') ?? 0) - bought;
    if (left <= 0) return gui.tidTip(soldOutTip);
    const price = sweepPrices(bought);
    gui.confirm(sprintf_g('LYLLCLIMBINGTOWER_9', ...priceArgsOf(price), left), () => hasEnoughSpends(price) && buy());
  }
}
