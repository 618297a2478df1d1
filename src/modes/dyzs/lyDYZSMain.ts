import { convertNum, gd, getNumById, gnet, gui, gutil_char, gxls, sprintf_g } from '@/game';
import { AttrListView, CountdownView, fill, ink, part, UIBase, UIType } from '@/ui';
import { input } from '@/engine/input/input';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { CardRecord } from '@/battle/sim/terms/battleInput';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { BagEvent } from '@/items/bag/bagData';
import { uiLink } from '@/shell/links/uiLink';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { isBattlePassShown } from '../trials/kit/floorInfo';
import { DYZS_EVENT_DIALOGS, liLianMgr } from '../trials/liLianMgr';
import { TrialDot } from '../trials/trialDots';
import { DaYuZhiShuiEvent, DaYuZhiShuiProto } from '../trials/liLianProto';
import { canBeFought, canSweep, FLOOR_BOSS, hpOf, monsterTeamOf } from './dyzsRules';
import type { FloorMapView } from './floor/floorMap';
import { getSameSkills } from './floor/floorModel';
import { EMedicine } from './supplies/medicine';
import { drawRunCards } from './team/runCards';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDYZSMain: void;
  }
}

const Link = { RANKING: 2051, BATTLE_PASS: 3098 };
const SKIP = 'LYDYZSMAIN_SKIP';
const FIRST_ENTER = 'LYDYZSMAIN_FIRST_ENTER';
/** These dialogs close when the run ends. */
const OF_THE_RUN = [...DYZS_EVENT_DIALOGS, 'lyDYZSShenMoChanllenge', 'lyDYZSMedicine'];

const run = () => ({ curFloor: 1, monsterHps: [], refreshTs: 0, ...liLianMgr.getDaYuZhiShui() });
const skipUnlock = () => gxls.getter.getGlobalParamById('dyzsSkipUnlock') ?? 0;
const isSkipping = (): boolean => gd.user.get(SKIP, false);
const heldOf = (item: 'dyzsTreatItem' | 'dyzsPoisonItem' | 'dyzsShopItem') =>
  getNumById(gxls.getter.getGlobalParamById(item)?.[0]?.[0] ?? 0);

/** The flood: the map of the current floor, the run's cards and its menus. */
export class LyDYZSMain extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  map!: FloorMapView;

  /** The card that the player wants to fight with. Another one stands in while it is dead. */
  private _chosenId: number | undefined;
  /** When the run that the map shows ends. */
  private _endTs = run().refreshTs;

  private get current(): CardRecord | undefined {
    const living = liLianMgr.getDaYuZhiShuiCards().filter((card) => hpOf(card) > 0);
    return living.find(({ id }) => id === this._chosenId) ?? living[0];
  }

  override onInit(): void {
    this.on([DaYuZhiShuiEvent.DYZS_REFRESH, BagEvent.BAG_CHANGE], this.refresh);
    if (!gd.user.get(FIRST_ENTER, false)) {
      gd.user.set(FIRST_ENTER, true);
      redPointMgr.refresh(TrialDot.DYZS);
    }
    fill(this, {
      btnStart: () => gui.openLayer('lyDYZSShenMoChoose'),
      btnShop: () => gui.openLayer('lyDYZSSpecialShop'),
      btnMerchant: () => gui.openLayer('lyDYZSSpecialShop'),
      btnReward: () => gui.openLayer('lyDYZSTargetRewards'),
      btnRank: () => uiLink.open(Link.RANKING),
      btnCure: () => this.openMedicine(EMedicine.CURE),
      btnToxic: () => this.openMedicine(EMedicine.POISON),
      btnAttr: () => {
        // The second click of a double click would close it.
        input.cover();
        fill(this, { attrPanel: true });
      },
      attrPanel: () => fill(this, { attrPanel: false }),
      btnSweep: () => this.sweepEvent(),
      skip: () => this.toggleSkip(),
      btnBattlePass: { show: isBattlePassShown(), click: () => uiLink.open(Link.BATTLE_PASS) },
    });
    redPointMgr.setRedPointNode('lyDFMain_lyBattlePassMain_dyzsBattlePass', part(this, 'btnBattlePass'));
    this._chosenId = formationMgr.get(EFormationType.DYZS)[0]?.id;
    this.map.show((monster) => this.attack(monster));
    this.refresh();
  }

  private refresh(): void {
    const { curFloor, cards, refreshTs } = run();
    if (refreshTs !== this._endTs) for (const name of OF_THE_RUN) gui.closeLayer(name);
    this._endTs = refreshTs;
    if (curFloor <= skipUnlock()) gd.user.set(SKIP, false);
    const blessings = getSameSkills(liLianMgr.getDaYuZhiShuiSkills());
    part(this, 'attrs', AttrListView).show(blessings.map(({ id, num }) => ({ attr: id, value: `+${num}` })));
    part(this, 'countdown', CountdownView).until(refreshTs, {
      template: gutil_char('DYZS_RESETS_IN'),
      onEnd: () => liLianMgr.refreshDYZSData(),
    });
    fill(this, {
      floor: sprintf_g('sameless_36', curFloor),
      btnStart: !cards,
      btnSweep: canSweep(run()),
      btnReward: { dot: liLianMgr.refreshDaYuZhiShuiRewardRedPoint() },
      'skip/box/mark': isSkipping(),
      attrEmpty: !blessings.length,
      'btnCure/num': convertNum(heldOf('dyzsTreatItem')),
      'btnToxic/num': convertNum(heldOf('dyzsPoisonItem')),
      'btnMerchant/num': convertNum(heldOf('dyzsShopItem')),
    });
    this.showCards();
  }

  private showCards(): void {
    const { current } = this;
    drawRunCards(this.node, liLianMgr.getDaYuZhiShuiCards(), current, (card) => this.choose(card));
    const boss = monsterTeamOf(run().curFloor, FLOOR_BOSS);
    const own = current ? gxls.getter.calcCE(current.baseAttr, current.skillConfigs) : 0;
    const needed = boss ? gxls.getter.calcMonsterTeamCE(boss) : 0;
    fill(this, {
      curPower: { text: sprintf_g('DYZS_OWN_POWER', convertNum(own)), color: own < needed ? ink.bad : ink.good },
      needPower: sprintf_g('DYZS_NEED_POWER', convertNum(needed)),
    });
  }

  private choose(card: CardRecord): void {
    if (hpOf(card) <= 0) gui.tidTip('LYFYZSSHENMOCHANLLENGE_4');
    else this._chosenId = card.id;
    this.showCards();
  }

  private toggleSkip(): void {
    input.cover();
    if (run().curFloor <= skipUnlock()) gui.tidTip('LYDYZSMAIN_15', skipUnlock());
    else gd.user.set(SKIP, !isSkipping());
    this.refresh();
  }

  private openMedicine(type: EMedicine): void {
    if (run().cards) gui.openLayer('lyDYZSMedicine', { type });
    else gui.openLayer('lyDYZSShenMoChoose');
  }

  private sweepEvent(): void {
    const cb = () => this.waitFor(gnet.request(DaYuZhiShuiProto.DYZS_SAO_DANG, {}));
    gui.confirm(sprintf_g('DYZS_SWEEP_ASK', run().sweepFloor), cb);
  }

  /** The battle starts on the reply to this screen's or the dialog's own save, never on another formation's. */
  private attack(mIdx: number): void {
    const [cards, selectCard] = [liLianMgr.getDaYuZhiShuiCards(), this.current];
    if (!cards.length) gui.openLayer('lyDYZSShenMoChoose');
    else if (!selectCard) gui.tidTip('LYDYZSMAIN_6');
    else if (!isSkipping()) {
      const chooseCb = (index: number) => this.choose(cards[index]!);
      gui.openLayer('lyDYZSShenMoChanllenge', { mIdx, selectCard, cards, chooseCb, fightCb: () => this.fight(mIdx) });
    } else if (!this.isWaiting) this.waitFor(liLianMgr.setDYZSFormation(selectCard), () => this.fight(mIdx));
  }

  private fight(idx: number): void {
    gui.closeLayer('lyDYZSShenMoChanllenge');
    const { curFloor, monsterHps } = run();
    const monsterTeam = monsterTeamOf(curFloor, idx);
    const selectCard = this.current;
    if (!monsterTeam || !selectCard || !canBeFought(monsterHps, idx)) return;
    fightMgr.fight(EFightType.DYZS, {
      id: curFloor,
      monsterTeam,
      monsterHpMpList: [{ id: gxls.getter.getBossId(monsterTeam), curHp: monsterHps[idx] }],
      selectCard,
      isJump: isSkipping(),
      ext: JSON.stringify({ idx }),
    });
  }
}
