import {
  convertNum,
  convertSecondToTime4,
  EXlsName,
  gd,
  getNumById,
  type Goods,
  gui,
  gutil_char,
  gxls,
  iconNameOf,
  sprintf_g,
} from '@/game';
import { copyNode, fill, type Node, part, type Skeleton, stopTweens, tween, UIBase, UIType } from '@/ui';
import { leaderOf } from '@/battle/flow/enemySide';
import { PfCardItemSpine } from '@/cards/art/pfCardItemSpine';
import { cardRowOf } from '@/cards/cardValues';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import { cardStorage } from '@/cards/store/cardStorage';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { BagEvent } from '@/items/bag/bagData';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { PfPlayerModelBig } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { userMgr } from '@/player/userMgr';
import { healthText } from '../healthText';
import { fillCityPlate } from '../map/cityTower';
import { beast, mapCityOf } from '../map/mapCities';
import { openSectCard } from '../sectCard';
import { isFight } from '../warPhases';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';
import type { CityInfo, Defender, FightNotice } from '../wmzbTypes';
import { hitInterval, hitsOf, isOnGuard } from './hitPlan';
import { showSpoils, type Spoils } from './spoils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBFight: { cityID: number; isBoss?: boolean };
  }
}

const FADE_SECONDS = 0.5;
/** One card cell is built every two frames. */
const CELL_SECONDS = 2 / 60;
const ENOUGH = '#63e172';
const SHORT = '#ff7558';

/** Attacks on a city, or on the beast that comes when all cities of a group have fallen. */
export class LyWMZBFight extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  figure!: Node;
  beast!: Skeleton;
  hit!: Skeleton;
  blast!: Skeleton;
  harm!: Node;

  private _cityID = 0;
  private _isBoss = false;
  private _city: CityInfo | null = null;
  /** The defender who is shown; none once the city has fallen. */
  private _defender: Defender | undefined;
  private _hits: (Defender | undefined)[] = [];
  private _isAnimating = false;
  private _interval = 0.6;
  private _look = '';
  private _cells = 0;
  /** What the latest attack has brought, until it is shown. */
  private _reply: Spoils | undefined;
  private _isRefilling = false;

  override onInit(): void {
    this.on(WmzbEvent.NOTIFY_FIGHT, this.onFight);
    this.on(WmzbEvent.FIGHT_JM_CITY, (reply) => {
      this._reply = reply;
      if (!this._isAnimating) this.showReward();
    });
    this.on([WmzbEvent.REFRESH_STAMINA, BagEvent.BAG_CHANGE], this.showStamina);
    this.on([WmzbEvent.REFRESH_INFO, WmzbEvent.GET_CURRENT_INFO], () => {
      this.showStamina();
      if (!this._isAnimating) this.refresh();
    });
    this.on(WmzbEvent.FIGHT_ROUND_END, () => gui.closeLayer(this));
    fill(this, {
      btnFight: () => this.attack(),
      btnRecord: () => gui.openLayer('lyWMZBFightRecord'),
      btnReward: () => this.previewSpoils(),
      stamina: () => void (this.restCount <= 0 && gotoItemSource({ id: this.cost[0] })),
      cityPanel: () => void (!this._isBoss && openSectCard(this, this._cityID)),
    });
  }

  override init({ cityID, isBoss = false }: { cityID: number; isBoss?: boolean }): void {
    this._cityID = cityID;
    this._isBoss = isBoss;
    fill(this, { ownCe: sprintf_g('WMZB_OWN_POWER', convertNum(userMgr.ce)) });
    if (isBoss) this.showBeast();
    this.refresh();
    this.showStamina();
    this.schedule(this.showRefill, 1);
    this.schedule(this.buildCell, CELL_SECONDS, FormationLength - 1, 0);
  }

  override onRemove(): void {
    this.showReward();
  }

  // --- The enemy

  private refresh(): void {
    if (this._isBoss) return;
    this._city = wmzbMgr.wmzbCityWar.getCityInfoByCityID(this._cityID);
    this.showDefender(this._city?.list?.find(isOnGuard));
  }

  private showDefender(defender: Defender | undefined): void {
    const city = this._city;
    this._defender = defender;
    if (city) fillCityPlate(part(this, 'cityPanel'), mapCityOf(city, wmzbMgr.getCurrentState(), -1));
    fill(this, {
      ruin: !defender,
      end: !defender,
      enemy: !!defender,
      enemyPanel: !!defender,
      beast: false,
      glow: !!defender,
    });
    if (!defender) return;
    const { name = '', lv = 1, ce = 0, attackedGuard = 0, clothes = 1001, gender = 0 } = defender;
    fill(this, {
      enemyName: name,
      enemyLv: levelNameOf(lv),
      enemyCe: convertNum(Math.round(ce * (1 + (city?.cityAddition ?? 0)))),
      guard: {
        progress: ce ? attackedGuard / ce : 0,
        text: sprintf_g('LYWMZBCITYMAP_21', healthText(attackedGuard, ce)),
      },
    });
    const look = `${clothes}/${gender}`;
    if (look === this._look) return;
    this._look = look;
    const model = this.figure.getComponent(PfPlayerModelBig)!;
    model.init({ clothes, gender });
    model.fadeIn();
  }

  private showBeast(): void {
    const { id, name } = leaderOf(gxls.getter.getYyzcBaseConfig().wmzbBattleArray ?? 0);
    const model = gxls.getter.getMonsterModelByMId(id) ?? 'nanzhu';
    fillCityPlate(part(this, 'cityPanel'), beast());
    fill(this, {
      ruin: false,
      end: false,
      enemy: true,
      pfPlayerModelBig: false,
      beast: true,
      enemyName: name,
      beastNote: gutil_char('WMZB_BEAST_NOTE'),
      enemyLv: '',
      enemyCe: '',
      guard: false,
    });
    this.beast.path = ECardSpineUrl.BIG + model;
  }

  // --- The player

  private get restCount(): number {
    return wmzbMgr.wmzbCityWar.restCount;
  }

  /** What the next attack costs when no free one is left. */
  private get cost(): Goods {
    const [[id, first, increase] = [0, 0, 0]] = gxls.getter.getYyzcBaseConfig().wmzbStaminaItem ?? [];
    return [id, first + increase * wmzbMgr.wmzbCityWar.payCount];
  }

  private buildCell(): void {
    const index = this._cells++;
    const slot = part(this, `slot${index}`);
    // The further cells are copies of the first one.
    if (!slot.children.length) slot.addChild(copyNode(part(this, 'slot0/pfCardItemSpine')));
    const entry = formationMgr.get(EFormationType.DEFAULT).find(({ position }) => position === index + 1);
    const card = entry && cardStorage.getCardByUid(entry.uniqueId);
    const { offPositon, offScale } = cardRowOf(card?.id) ?? {};
    // The cells are small here, and their text must not be.
    part(slot, 'lv').scale = 1.5;
    part(slot, 'pfCardItemSpine', PfCardItemSpine).setValue({
      id: card?.id ?? null,
      lv: card?.lv,
      pos: { x: offPositon?.[0]?.[0], y: (offPositon?.[0]?.[1] ?? 0) - 90 },
      scale: { x: offScale?.[0]?.[0], y: offScale?.[0]?.[1] },
    });
  }

  private showStamina(): void {
    const { maxCount } = wmzbMgr.wmzbCityWar;
    const [id, num] = this.cost;
    const held = getNumById(id);
    fill(this, {
      stamina:
        this.restCount > 0
          ? sprintf_g('LYWMZBCITYMAP_23', `${this.restCount}/${maxCount}`)
          : sprintf_g('LYWMZBCITYMAP_22', iconNameOf(id), held < num ? SHORT : ENOUGH, held, num),
    });
    this._isRefilling = false;
    this.showRefill();
  }

  private showRefill(): void {
    const { refreshTs, maxCount } = wmzbMgr.wmzbCityWar;
    const isGrowing = this.restCount < maxCount && refreshTs > 0;
    const seconds = Math.max(0, Math.ceil((refreshTs - gd.sysTs) / 1000));
    fill(this, {
      refill: { show: isGrowing, text: `${sprintf_g('LYWMZBCITYMAP_29', convertSecondToTime4(seconds))}+1` },
    });
    if (!isGrowing || seconds || this._isRefilling) return;
    this._isRefilling = true;
    wmzbMgr.refreshStamina();
  }

  private previewSpoils(): void {
    const row = gxls.getter.getByIdAndName(EXlsName.WMZB_REWARD, gxls.getter.getYyzcBaseConfig().wmzbKillReward);
    gui.openLayer('lyRewardsPreview', {
      title: gutil_char('LYWMZBCITYMAP_27'),
      dec: gutil_char('LYWMZBCITYMAP_28'),
      rewards: (row?.reward ?? []) as unknown as Goods[],
      isTop: true,
    });
  }

  // --- Attacks

  private attack(): void {
    if (this.isWaiting) return;
    if (this._isAnimating) return gui.tidTip('LYWMZBCITYMAP_33');
    if (!isFight(wmzbMgr.getCurrentState())) return gui.tidTip('LYWMZBCITYMAP_25');
    this.refresh();
    this.showStamina();
    if (!this._isBoss && !this._defender) return gui.tidTip('LYWMZBCITYMAP_44');
    const isPayFight = this.restCount <= 0;
    const [id, num] = this.cost;
    if (isPayFight && getNumById(id) < num) return gotoItemSource({ id });
    const { _cityID: cityId } = this;
    this.waitFor(this._isBoss ? wmzbMgr.sendFightBoss(isPayFight) : wmzbMgr.fightJmCity({ cityId, isPayFight }));
  }

  private onFight({ uid, specialFight }: FightNotice): void {
    if (uid !== userMgr.uid || specialFight || this._isAnimating) return;
    const { list = [] } = wmzbMgr.wmzbCityWar.getCityInfoByCityID(this._cityID) ?? {};
    this._hits = this._isBoss ? [undefined] : hitsOf(list, this._defender);
    this._isAnimating = true;
    this._interval = hitInterval(this._hits.length);
    this.playHit();
  }

  private playHit(): void {
    if (!this._hits.length) return this.endHits();
    const defender = this._hits.shift();
    this.hit.node.active = this.blast.node.active = true;
    this.blast.play('Skillsshouji', false);
    this.hit.play('animation', false, () => (this.hit.node.active = this.blast.node.active = false));
    this.showHarm();
    this.scheduleOnce(() => {
      const before = this._look;
      if (defender) {
        this._city = wmzbMgr.wmzbCityWar.getCityInfoByCityID(this._cityID);
        this.showDefender(defender);
      }
      this.scheduleOnce(this.playHit, this._look === before ? 0 : FADE_SECONDS);
    }, this._interval);
  }

  private showHarm(): void {
    const { harm } = this;
    fill(this, { harm: `-${convertNum(userMgr.ce)}` });
    stopTweens(harm);
    harm.opacity = 0;
    harm.y = 60;
    tween(harm).to(0.1, { opacity: 255 }).delay(0.3).to(0.4, { y: 80, opacity: 0 }, { easing: 'backOut' }).start();
  }

  private endHits(): void {
    this._isAnimating = false;
    this.showReward();
    this.refresh();
  }

  private showReward(): void {
    if (this._reply) showSpoils(this._reply);
    this._reply = undefined;
  }
}
