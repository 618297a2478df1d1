/*
 * Runs the tower page on top of the shared tower model, which holds the cleared floor and the
 * tries. Every change ends in `refresh`, which redraws stones, prizes and buttons from that model;
 * nothing is cached here. Fights, sweeps and purchases start from the buttons, and their results
 * come back through the events that `init` listens to.
 */
import { convertNum, goodsOf, gui, gxls, hasEnoughSpends, priceArgsOf, sprintf_g } from '@/game';
import { fill, part, TapPage } from '@/ui';
import { resolveTeam } from '@/battle/flow/enemySide';
import { fightMgr } from '@/battle/flow/fightMgr';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { PfBtnFormation } from '@/cards/formation/pfBtnFormation';
import type { GoodsRowView } from '@/items/kit';
import { priceOfPurchases } from '@/items/prices';
import { TemplateActivityEvent } from '../../template/templateEvents';
import { ipLinkId } from '../ipLinkRecord';
import { towerPrices } from '../ipLinkRules';
import type { IPLinkFloorRow } from '../ipLinkTypes';
import { IPLinkYaoTa } from '../ipLinkYaoTa';
import type { StonesView } from './stones';

const tower = IPLinkYaoTa.instance;

/** The tower of monsters: a fight a stone, and sweeps of the highest one that is cleared. */
export class PfIPLinkYaoTa extends TapPage {
  stones!: StonesView;
  goods!: GoodsRowView;

  override init(): void {
    // This also catches up on a change that came during the fight, which the listener below leaves
    // out.
    this.on(FightEvent.FIGHT_CLOSE, this.refresh);
    // A stone that is won on screen is climbed when the player is back.
    this.on(TemplateActivityEvent.CHANGE_INFO, ({ ids }) => {
      if (ids.includes(ipLinkId()) && !fightMgr.fighting) this.refresh();
    });
    fill(this, { btnFight: () => this.fight(), btnSweep: () => this.sweep(), btnBuy: () => this.offerTry() });
    part(this, 'pfBtnFormation', PfBtnFormation).init();
    this.refresh();
  }

  private get next(): IPLinkFloorRow | undefined {
    // Floor ids start at 1 and the list at 0, so the number of cleared floors is the index of the
    // next one: with 3 cleared, index 3 holds floor 4. Past the last floor this is undefined,
    // which the page takes as the top.
    return tower.getItems()[tower.cleared];
  }

  private refresh(): void {
    const { next } = this;
    const { cleared, fights } = tower;
    // The stones want the floor's number, hence the 1 that is added. A number above that of the
    // last call makes them climb.
    this.stones.show(tower.getItems(), cleared + 1, (floor) => this.preview(floor));
    this.goods.show(goodsOf(next?.firstReward));
    const team = next && resolveTeam(next.monsterTeam);
    // The sweep button stays hidden until a floor is cleared, and turns grey when no try is left
    // or for sale. The dot sits on the fight button while there is a next floor, and on the sweep
    // button at the top.
    fill(this, {
      next: !!next,
      top: !next,
      power: team ? sprintf_g('TRIAL_POWER', convertNum(gxls.getter.calcMonsterTeamCE(team))) : '',
      // At the top the tries that are left go into sweeps.
      btnFight: { grey: !next, dot: !!next && tower.redFunc() },
      btnSweep: { show: cleared > 0, grey: !fights.left && !fights.forSale, dot: !next && tower.redFunc() },
      tries: sprintf_g('IPLINK_TRIES', fights.left),
      btnBuy: fights.forSale > 0,
    });
  }

  private preview({ monsterTeam, reward, firstReward }: IPLinkFloorRow): void {
    const [rwd, firestRwds] = [goodsOf(reward), goodsOf(firstReward)];
    gui.openLayer('lyMonsterInfo', { monsterTeam, rwd, firestRwds, cb: false, fightType: EFightType.YT });
  }

  private fight(): void {
    const { next } = this;
    if (!next) gui.tidTip('IPLINK_TOP');
    else if (tower.fights.left) fightMgr.fight(EFightType.YT, { monsterTeam: next.monsterTeam });
    else this.offerTry();
  }

  private sweep(): void {
    const { left: free, forSale: buy, bought } = tower.fights;
    if (!free && !buy) return gui.tidTip('IPLINK_SOLD_OUT');
    // Purchases already made count towards the price, so the number bought is passed along with
    // the number wanted.
    const costFunc = (num: number) => priceOfPurchases(towerPrices, bought, num);
    gui.openLayer('lyIPLinkYaotaSaoDangTips', {
      sdID: tower.cleared,
      free,
      buy,
      costFunc,
      // The floor is read again when the player confirms, and nothing is sent while another
      // request is awaited.
      cb: (num) => this.isWaiting || this.waitFor(tower.saodangFightTower(tower.cleared, num)),
    });
  }

  private offerTry(): void {
    const { forSale, bought } = tower.fights;
    if (!forSale) return gui.tidTip('IPLINK_SOLD_OUT');
    // Prices are looked up by the purchases made so far: 0 for the first, 1 for the second.
    const price = towerPrices(bought);
    gui.confirm(sprintf_g('IPLINK_BUY_TRY', ...priceArgsOf(price)), () => {
      // The goods are checked on confirmation, as they may have been spent while the question was
      // open.
      if (hasEnoughSpends(price) && !this.isWaiting) this.waitFor(tower.buyFightTowerNum(1));
    });
  }
}
